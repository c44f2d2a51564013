-- A fish thrashes on a loose line.
local splashes = Include 'effects/Splashes'

Object 'EF_FISHINGSPLASH_03' { splashes.Spray(9, 2.7, 0.2), splashes.Ring(12, 0.9, 0.16, 0.2) }
