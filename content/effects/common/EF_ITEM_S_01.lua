-- A small thing lies there to be found.
local look = Include 'effects/Looks'
Object 'EF_ITEM_S_01' { look.Sparkles { loop = true, rate = 2.2, bursts = {}, radius = 0.2, size = {0.06, 0.12} } }
