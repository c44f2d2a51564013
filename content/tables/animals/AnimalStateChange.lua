-- What care and neglect do. All animals feel them alike.
local happenings = {
	'Stroke', 'Touch', 'EatFeedFromPlayer', 'EatFeed', 'EatLikeFood', 'GetLikeItem', 'EatLoveFood', 'GetLoveItem',
	'DoSomething', 'DoNothing', 'Hungry', 'Dirty', 'GrazeOneHour', 'GrazeNeglect',
}
local changes = {
	Love = {
		Stroke = 2, Touch = 1, EatFeedFromPlayer = 1, EatLikeFood = 1,
		GetLikeItem = 1, EatLoveFood = 3, GetLoveItem = 3,
		DoNothing = -1, Hungry = -3, Dirty = -1, GrazeOneHour = 1, GrazeNeglect = -3,
	},
	Health = {
		EatFeedFromPlayer = 5, EatFeed = 5, EatLikeFood = 5, EatLoveFood = 5,
		Hungry = -15, Dirty = -5, GrazeOneHour = 3, GrazeNeglect = -10,
	},
	Grow = { DoSomething = 1, DoNothing = 1 },
}

for key, row in pairs(AnimalStateChange) do
	if row > 0 then
		-- How fast a product comes stands in its own table; an animal that nobody looks after gives none.
		local amounts = changes[key:match '%a+$'] or { DoSomething = AnimalHarvestChange[key] }
		local change = {}
		for i, happening in ipairs(happenings) do
			local amount = amounts[happening] or 0
			-- Hunger costs the pregnant nothing: they can't get up to reach a trough.
			change[i] = { normal = amount, sick = amount, pregnant = happening == 'Hungry' and 0 or amount }
		end
		Row(key) { change = change }
	end
end
