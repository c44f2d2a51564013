-- An item's picture that hops out of what gave it, and flies to the player.
Object 'DropIcon' { active = false, DropIconItem2DEntity { icon = 'Icon' },
	Object 'Icon' { position = {0, 0.25, 0}, scale = 0.01, RectTransform { size = {50, 50} }, Canvas { space = 'World' }, Image { keepAspect = true } } }
