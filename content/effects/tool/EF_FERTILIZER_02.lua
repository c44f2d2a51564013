-- Fertiliser sinks into a tile.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_FERTILIZER_02' { look.Sparkles { color = c.White, endColor = c.LeafLight } }
