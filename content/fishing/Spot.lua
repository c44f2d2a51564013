-- A fishing spot and, beside it, the place on the bank from which it is fished. Both are in the parent's space.
--
--	Spot('Lake', { spot = 'Mine_Lake_001', position = {0, -0.4, -4}, stand = {0, 0, 0}, radius = 2 })
--
-- The position is the middle of the spot, at the surface or up to 3 m below a collider of the layer Water. All within the
-- radius has to be water. The spot's children are its fish, so nothing else may stand below it.
return function(name, wish)
	local position, stand, radius = wish.position, wish.stand, wish.radius or 2
	local reach = math.sqrt((position[1] - stand[1]) ^ 2 + (position[2] - stand[2]) ^ 2 + (position[3] - stand[3]) ^ 2) + 0.5
	return {
		Object(name .. 'Bank') { position = stand },
		Object(name) { position = position,
			BoxCollider { size = {2 * radius + 0.6, 0.2, 2 * radius + 0.6}, trigger = true },
			EventController { events = { { event = 'Fishing', distance = reach } } },
			FishingController { spot = wish.spot, stand = name .. 'Bank', fishRadius = radius, aimRadius = radius } },
	}
end
