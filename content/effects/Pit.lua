-- The floor of the mine gives way, in the colour of its set.
local look = Include 'effects/Looks'
local sets = (Include 'models/mine/Kit').sets

return function(set)
	return Object('EF_PITFALL_0' .. set) {
		look.Crumbs {
			color = sets[set].floor, endColor = sets[set].rock, bursts = {{ count = 60 }}, size = {0.15, 0.45},
			speed = {1, 2.6}, life = {0.6, 0.9}, radius = 2,
		},
		Object 'Dust' { look.Dust { bursts = {{ count = 24 }}, life = {0.8, 1.4}, size = {0.5, 0.9}, radius = 2.1 } },
	}
end
