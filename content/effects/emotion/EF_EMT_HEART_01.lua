-- One heart after another rises above the head.
Object 'EF_EMT_HEART_01' {
	Object 'Hearts' { position = {0, 0.62, 0}, ParticleSystem {
		loop = false, duration = 1.2, rate = 0, bursts = {{ count = 1 }, { time = 0.35, count = 1 }, { time = 0.7, count = 1 }},
		life = {1, 1.2}, speed = {0.35, 0.45}, size = {0.14, 0.2}, angle = 25, radius = 0.1, rotation = {-14, 14}, turbulence = 0.12,
		sizeOverLife = {{0, 0}, {0.15, 1.15, 0, 0}, {0.3, 1}, {1, 0.9}}, opacityOverLife = {{0, 1}, {0.7, 1}, {1, 0}},
		material = 'Assets/materials/Heart.lua' } },
}
