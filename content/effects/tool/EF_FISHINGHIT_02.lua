-- A fish bites, and is struck.
local splashes = Include 'effects/Splashes'

Object 'EF_FISHINGHIT_02' { splashes.Spray(26, 3.2), splashes.Ring(26, 1.3, 0.17) }
