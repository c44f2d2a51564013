-- The float lands.
local splashes = Include 'effects/Splashes'

Object 'EF_FISHINGFLOAT_01' { splashes.Spray(8, 1.8), splashes.Ring(18, 0.7, 0.1) }
