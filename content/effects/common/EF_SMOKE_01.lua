-- Under a step.
local look = Include 'effects/Looks'
Object 'EF_SMOKE_01' { look.Dust { bursts = {{ count = 4 }}, size = {0.08, 0.13}, speed = {0.2, 0.4}, radius = 0.06 } }
