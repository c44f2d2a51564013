-- What people do. Each of these files brings its clips and says which triggers play them.
Include 'animations/people/Moving'
Include 'animations/people/Working'
Include 'animations/people/Handling'
Include 'animations/people/Gestures'
Include 'animations/people/Resting'

Include('animations/people/Actions').Layers {
	-- BadWeather is -1 for sneaking and 1 in a storm, HotCold -1 for heat or tiredness and 1 for cold.
	wait = Blend 'BadWeather' {
		{-1, 'wait_sneak'}, {0, Blend 'HotCold' { {-2, 'wait'}, {-1, 'wait_tired'}, {0, 'wait'}, {1, 'wait_cold'} }}, {1, 'wait_storm'} },
	move = Blend 'BadWeather' {
		{-1, 'walk_sneak'}, {0, Blend 'BlendTime' { {0, 'walk'}, {1, 'run'}, {2, 'dash'} }},
		{1, Blend 'BlendTime' { {0, 'walk_storm'}, {1, 'run_storm'} }} },
}
