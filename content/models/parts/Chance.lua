-- Chance that falls the same way every time, so that a tree stays the tree it was.
--	local chance = Chance(7); chance(2, 3)  -- something from 2 to 3
return function(seed)
	local state = seed * 7919 + 17
	return function(from, to)
		state = (state * 1103515245 + 12345) % 2147483648
		return from + (to - from) * (state / 2147483648)
	end
end
