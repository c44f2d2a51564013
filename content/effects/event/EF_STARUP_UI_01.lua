-- Around a star that has just been won.
local look = Include 'effects/Looks'
Object 'EF_STARUP_UI_01' { layer = 'UI', look.Sparkles { radius = 1.1, size = {0.3, 0.6}, speed = {0.4, 1.4}, unscaledTime = true,
	bursts = {{ count = 9 }, { time = 0.12, count = 7 }, { time = 0.24, count = 5 }} } }
