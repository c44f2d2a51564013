-- A few sparks stay about a lantern that waits to be lit.
local look = Include 'effects/Looks'
Object 'EF_WARPACTIVE_02' {
	look.Sparkles { loop = true, rate = 5, bursts = {}, life = {0.8, 1.2}, radius = 0.45, size = {0.1, 0.2} },
}
