-- What belongs to no single map, and stays from the first travel until the title: the villagers' gates, which
-- the gate table hangs here, and events that may begin anywhere but in the mine.
Object 'BackgroundArea' {
	BackgroundController { placementRoot = 'Placements', eventRoot = 'Events' },
	Object 'Placements' {},
	Object 'Events' {},
}
