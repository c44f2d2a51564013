-- The rarest fish glitter.
local look = Include 'effects/Looks'

Object 'EF_RAREFISH_01' {
	look.Sparkles {
		loop = true, duration = 0.9,
		bursts = {{ count = 2 }, { time = 0.3, count = 1 }, { time = 0.6, count = 2 }},
		size = {0.14, 0.26},
	},
}
