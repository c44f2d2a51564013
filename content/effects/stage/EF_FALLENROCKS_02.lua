-- A stone has met a head.
local look = Include 'effects/Looks'
Object 'EF_FALLENROCKS_02' { look.Sparkles { bursts = {{ count = 9 }}, speed = {1.5, 2.4}, size = {0.2, 0.34}, radius = 0.1 } }
