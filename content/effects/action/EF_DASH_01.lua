-- Behind running feet, until they stop.
local look = Include 'effects/Looks'
Object 'EF_DASH_01' {
	look.Dust { loop = true, rate = 9, bursts = {}, size = {0.09, 0.16}, speed = {0.1, 0.35}, radius = 0.1 },
}
