-- One jet of a sprinkler of level 3.
local look = Include 'effects/Looks'
Object 'EF_SPRINKLER_03' { Object 'Jet' { rotation = {52, 0, 0},
	look.Drops { loop = true, bursts = {}, rate = 70, speed = {1.6, 5.2}, life = {0.5, 0.7}, radius = 0.02, angle = 8 } },
	look.Drops { loop = true, bursts = {}, rate = 6, speed = {0.4, 0.8} } }
