-- The float bobs.
local splashes = Include 'effects/Splashes'

Object 'EF_FISHINGFLOAT_02' { splashes.Spray(0, 1, 1.8), splashes.Ring(16, 0.3, 0.05, 1.8) }
