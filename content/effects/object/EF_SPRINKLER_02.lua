-- One jet of a sprinkler of level 2.
local look = Include 'effects/Looks'
Object 'EF_SPRINKLER_02' { Object 'Jet' { rotation = {52, 0, 0},
	look.Drops { loop = true, bursts = {}, rate = 55, speed = {1.6, 4.2}, life = {0.5, 0.7}, radius = 0.02, angle = 8 } },
	look.Drops { loop = true, bursts = {}, rate = 6, speed = {0.4, 0.8} } }
