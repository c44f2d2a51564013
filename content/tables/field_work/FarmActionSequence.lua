for action, row in pairs(FarmActionSequence) do
	Row(action) { farm_action = { 5 * row + 1, 5 * row + 2, 5 * row + 3, 5 * row + 4, 5 * row + 5 } }
end
