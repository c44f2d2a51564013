-- A fish leaves the water.
local splashes = Include 'effects/Splashes'

Object 'EF_FISHINGSPLASH_CATCH_01' { splashes.Spray(44, 4.2), splashes.Ring(32, 1.6, 0.22) }
