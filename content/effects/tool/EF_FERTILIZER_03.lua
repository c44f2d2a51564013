-- A mix that changes a crop's form sinks into a tile.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_FERTILIZER_03' { look.Sparkles { color = c.BlossomLight, endColor = c.Violet, size = {0.12, 0.24} } }
