-- A shop's counter serves through whoever stands behind it.
return Object 'Counter' { position = {0, 0, -4}, layer = 'StageObject', ShopCounter { front = 'Front' },
	BoxCollider { trigger = true, center = {0, 0.45, -0.5}, size = {3.1, 0.9, 1.9} },
	Object 'Front' { position = {0, 0, 1} } }
