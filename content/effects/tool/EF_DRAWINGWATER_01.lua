-- The can is dipped.
local look = Include 'effects/Looks'
Object 'EF_DRAWINGWATER_01' { look.Drops { bursts = {{ count = 14 }, { time = 0.15, count = 10 }}, radius = 0.2 } }
