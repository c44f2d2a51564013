-- Where things stand in the player's house at each of its three levels, as {x, z, yaw} from the middle of the doorway.
-- From west to east along the north wall it is always beds, dresser, hearth, shelf, refrigerator and range.
local v = Include 'tables/shared/Village'

local plans = {
	function(side, back)
		return {
			dresser = 1.38, shelf = 0, refrigerator = -1.45, windows = {2.3}, dolls = -3.1,
			bed = {side - 0.85, back + 1.2},
			mixer = {side - 0.65, -2.1},
			table = {-2.05, -1.9},
			carpet = {0.3, back / 2},
		}
	end,

	-- A parlour around a hearth, and a kitchen to eat in.
	function(side, back)
		return {
			dresser = 2.8, hearth = 1.15, shelf = -0.7, refrigerator = -2,
			windows = {3.9}, dolls = -3.55, sink = back + 2.15,
			bed = {side - 0.85, back + 1.2}, mixer = {side - 0.65, -1.6}, table = {-2.75, -3.5}, carpet = {2, -3.9},
			sofa = {side - 0.55, -3.55, -90}, armchair = {-0.5, -4.6, 70},
		}
	end,

	-- Room for a second bed beside the first, and for a nursery behind the sofa's back.
	function(side, back)
		return {
			dresser = 2.45, hearth = 0.8, shelf = -1.05, refrigerator = -2.35,
			windows = {4.5}, dolls = -1.9, sink = back + 2.25,
			bed = {side - 2.15, back + 1.2}, mixer = {side - 0.65, -1.1}, table = {-3.5, -5}, carpet = {0.7, -5.6},
			sofa = {2.5, -5.1, -90}, armchair = {-1.15, -5.9, 75},
			partnerBed = {side - 0.85, back + 1.2}, cradle = {side - 1.1, -4.9}, childBed = {side - 0.7, -4.6},
		}
	end,
}

-- By the level, or by the key of its room. `side` is the x of the west wall, and `back` the z of the north wall.
return function(house)
	local level = tonumber(house) or tonumber(house:sub(-1))
	local size = v.House[level].size
	local side, back = size[1] / 2 + 1, -size[2] - 2
	local plan = plans[level](side, back)
	plan.level, plan.side, plan.back = level, side, back
	return plan
end
