-- A fish nibbles.
local splashes = Include 'effects/Splashes'

Object 'EF_FISHINGHIT_01' { splashes.Spray(2, 1), splashes.Ring(16, 0.55, 0.07) }
