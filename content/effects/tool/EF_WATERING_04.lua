-- Water sinks into a tile.
local look = Include 'effects/Looks'
Object 'EF_WATERING_04' {
	look.Drops { bursts = {{ count = 10 }, { time = 0.1, count = 10 }}, speed = {0.7, 1.2}, radius = 0.35, angle = 15 },
}
