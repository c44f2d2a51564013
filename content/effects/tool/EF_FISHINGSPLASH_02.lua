-- A fish that is held against its run ploughs the water.
local splashes = Include 'effects/Splashes'

Object 'EF_FISHINGSPLASH_02' { splashes.Spray(9, 3.2, 0.12), splashes.Ring(9, 0.9, 0.2, 0.12) }
