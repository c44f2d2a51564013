-- How a rival's horse runs a race: its pace, as a factor, by the share of the course that lies behind it.
local _, number = ...

local paces = {
	{ {0, 0.8}, {0.05, 1.1}, {0.5, 1.05}, {1, 0.9} },             -- Trudy storms off.
	{ {0, 0.7}, {0.06, 1.01}, {1, 1.01} },                        -- Ivo lets the horse decide.
	{ {0, 0.7}, {0.06, 0.94}, {0.55, 0.97}, {0.8, 1.13}, {1, 1.15} }, -- Toni is late, and hurries.
}

BehaviorTreeAsset { root = RidingTournamentEnemyNode { curve = paces[tonumber(number)] or paces[2] } }
