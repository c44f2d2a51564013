-- An item's picture that hops out of what gave it, and flies to the player.
Object 'DropIcon' {
	active = false, DropIconItem2DEntity { icon = 'Icon' },
	Object 'Icon' {
		scale = 0.01,
		RectTransform { size = {50, 50}, pivot = {0.5, 0} },
		Canvas { space = 'World' },
		Image { keepAspect = true },
	},
}
