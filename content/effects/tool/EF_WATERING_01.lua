-- Water runs out of the can.
local look = Include 'effects/Looks'
Object 'EF_WATERING_01' { look.Drops { bursts = {}, rate = 90, duration = 0.45, speed = {0.5, 1}, radius = 0.04, angle = 40 } }
