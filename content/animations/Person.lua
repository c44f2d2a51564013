-- What people do. Each of these files brings its clips and says which triggers play them.
Include 'animations/people/Moving'
Include 'animations/people/Working'
Include 'animations/people/Fishing'
Include 'animations/people/Handling'
Include 'animations/people/Tending'
Include 'animations/people/Gestures'
Include 'animations/people/Resting'

-- BadWeather is -1 for sneaking and 1 in a storm, HotCold -1 for heat or tiredness and 1 for cold.
local standing = Blend 'BadWeather' {
	{-1, 'wait_sneak'},
	{0, Blend 'HotCold' { {-2, 'wait'}, {-1, 'wait_tired'}, {0, 'wait'}, {1, 'wait_cold'} }},
	{1, 'wait_storm'},
}
local going = Blend 'BadWeather' {
	{-1, 'walk_sneak'}, {0, Blend 'BlendTime' { {0, 'walk'}, {1, 'run'}, {2, 'dash'} }},
	{1, Blend 'BlendTime' { {0, 'walk_storm'}, {1, 'run_storm'} }} }

-- RideType is -1 on foot.
Include('animations/people/Actions').Layers {
	wait = Blend 'RideType' { {-1, standing}, {0, 'ride_wait'} },
	move = Blend 'RideType' { {-1, going}, {0, Blend 'BlendTime' { {0, 'ride_walk'}, {1, 'ride_run'} }} },
}
