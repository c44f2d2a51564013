-- Effects on screens play far below the world, where only their own camera sees them. A pixel of the
-- screen's reference size is a hundredth there.
Object 'EffectManager' {
	EffectManager { effectRoot = 'View', effectCamera = 'Camera', effectParent = 'ScreenEffects', effectImage = 'Picture' },
	Object 'ScreenEffects' {},
	Object 'View' {
		Object 'Camera' {
			position = {0, -2000, 0},
			Camera {
				orthographic = true, orthographicSize = 5.4, near = -10, far = 10, layers = {'UI'}, clear = 'Color',
				background = '#00000000',
			},
		},
		Object 'Canvas' {
			Canvas { sortingOrder = 900 },
			Object 'Picture' { RectTransform { anchors = 'Stretch', size = {0, 0} }, RawImage {} },
		},
	},
}
