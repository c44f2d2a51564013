-- Where people spend their hours out of doors: x, z, and the yaw that they face. North is -z, east is -x. Each lies
-- beside a road, never on one, and is reached from the nearest point of that road, or by way of `via`.
-- A `seat` is the bench or chair 0.6 m from the place, which people slide onto: its x, z and
-- yaw. `inWinter` is the house where they spend them then, and `unserved` the day on which they wait there for a meal in
-- vain.
local village = Include 'tables/shared/Village'
local SOUTH, WEST, NORTH, EAST = 0, 90, 180, 270

local places = {
	FarmGate = { 33.6, -1.2, WEST }, -- north of the road, where a balloon hides nobody who passes
	GateLookout = { 36, 3.6, WEST },
	Playground = { 27, 17, SOUTH },
	Green = { 28.5, 12, SOUTH },
	Bridgehead = { 5.5, -2.6, WEST },
	Workbench = { -13.5, -2.2, SOUTH },
	Paddock = { -5, 22.8, SOUTH },
	LowLane = { -30, 22.8, NORTH },
	Spoons = { -64.4, 18.2, EAST },
	KilnYard = { -56.5, 19.2, SOUTH },
	Beach = { -27, 48.6, SOUTH },
	Tideline = { -61, 48.8, SOUTH },
	JettyFoot = { -46.6, 47.8, SOUTH },
	JettyEnd = { -48.9, 61.2, SOUTH, via = { -50, 60 } },
	PlotsWest = { -33, -27.3, NORTH, via = { -38, -27.3 } },
	PlotsEast = { -43, -27.3, NORTH, via = { -38, -27.3 } },
	FurlongLane = { -24.5, -22.3, NORTH },
	OrchardGate = { -62.4, -26.2, EAST },
	Orchard = { -71.5, -26.3, NORTH },
	MineMouth = { -48, -60.5, SOUTH, via = { -50, -59.5 } },
	MineLane = { -45.8, -53.9, SOUTH },
	Bath = { -23.4, -53.8, SOUTH, seat = { -23.4, -54.4, 0 } },

	-- The square.
	HallSteps = { -44, -6, SOUTH },
	Sundial = { -47.7, -4.5, SOUTH, seat = { -47.4, -5, -30 } },
	Board = { -39.8, -6.2, SOUTH },
	ShopFront = { -36, -5.5, SOUTH },
	InnFront = { -52.3, -4.1, SOUTH, seat = { -52.6, -4.6, 30 } },
	InnTable = { -57, -6.8, NORTH, seat = { -57.02, -7.4, WEST }, inWinter = 'Restaurant', unserved = 'Monday' },
	InnTableToo = { -55.4, -6.8, NORTH, seat = { -55.38, -7.4, EAST }, inWinter = 'Restaurant', unserved = 'Monday' },
	SquareWest = { -34, 1.2, NORTH },
	SquareSouth = { -40, 1.4, NORTH },
	SquareEast = { -50, 1.4, NORTH },
}

-- A house is a place too: its doorstep, from which a path runs south to the road.
for _, building in ipairs(village.Buildings) do
	local x, z = table.unpack(building.door)
	places[building.key] = { x, z + 1.3, NORTH, via = { x, building.road }, house = building.key }
end

places.PCRoom_Lv3 = { 54, -3.7, NORTH, via = { 54, 0 }, house = 'PCRoom_Lv3' }

-- Those of the contests, such as JudgingPell.
for _, contest in ipairs(Include 'contests/Crowds') do
	for name, place in pairs(contest.people) do places[contest.id .. name] = place end
end

for name, place in pairs(places) do place.name = name end

return places
