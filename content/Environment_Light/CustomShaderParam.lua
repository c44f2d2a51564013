-- Things that ask for attention breathe once, and rest.
CustomShaderParam {
	animationResetTime = 2.6,
	emphasisX = { {0, 0}, {0.15, 1}, {0.35, -0.6}, {0.55, 0.25}, {0.8, 0} },
	emphasisY = { {0, 0}, {0.15, -1}, {0.35, 0.8}, {0.55, -0.25}, {0.8, 0} },
	emphasisIntensity = { {0, 0}, {0.35, 1}, {1.1, 0} },
	emphasisIntensityTP = { {0, 0}, {0.35, 0.6}, {1.1, 0} },
	warningResetTime = 1, warningIntensity = { {0, 0}, {0.5, 1}, {1, 0} },
	windFogColorRate = { storm = 0.5, snowStorm = 1 },
}
