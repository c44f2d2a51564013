-- The line comes out empty.
local splashes = Include 'effects/Splashes'

Object 'EF_FISHINGFLOAT_03' { splashes.Spray(12, 2.2), splashes.Ring(14, 0.6, 0.1) }
