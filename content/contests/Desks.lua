-- On a contest's day, a desk with a bell stands at its place. Whoever rings is entered by the mayor.
local land, c, s, Street =
	Include 'village/Kit', Include 'style/Palette', Include 'models/parts/Simple', Include 'models/scenery/Street'

local function Desk(name, x, z, cloth, events)
	return land.Built(name, land.On(x, z), {
		s.Soft({1.7, 0.66, 0.7}, {0, 0, 0}, cloth), s.Box({1.76, 0.05, 0.76}, {0, 0.64, 0}, c.ClothCream),
		s.Turned({{0.11, 0}, {0.09, 0.08}, {0.02, 0.13}, {0, 0.18}}, {0.62, 0.69, 0.2}, c.Brass),
		s.Plate(0.16, 0.03, {0, 0.36, 0.36}, c.Gold), s.Plate(0.09, 0.03, {0, 0.36, 0.38}, c.White),
		s.Pair(function(side)
			return {
				s.Post(0.035, 2, {side * 0.95, 0, -0.3}, c.White), s.Ball(0.07, {side * 0.95, 2.04, -0.3}, c.Gold),
			}
		end),
		Street.Pennants({-0.95, 1.95, -0.3}, {0.95, 1.95, -0.3}),
	}, { land.Barring(name, {1.8, 1.2, 0.8}), EventTouchObjectCommon {}, EventController { events = events } })
end

local function Event(event, priority) return { event = event, distance = 1.9, priority = priority } end

return {
	Desk('Judging_Desk', -47, -7.6, c.ClothRed, { Event 'EvaluationTournament' }),
	Desk('Fishing_Desk', -16.6, 44.3, c.RoofBlue,
		{ Event('FishingTournament', 1), Event('FishingTournament_Retire', 0) }),
	Desk('Race_Desk', -11.2, 23.1, c.ClothGreen, { Event 'RidingTournament' }),
}
