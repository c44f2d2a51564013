-- What a day of care brings the next product nearer, by love. A hundred points make one.
local points = {
	Chicken = { 100, 100, 100, 100, 100, 100 }, Cow = { 50, 50, 100, 100, 100, 100 }, Sheep = { 15, 15, 20, 20, 25, 25 },
}
for key, row in pairs(AnimalHarvestChange) do
	if row > 0 then Row(key) { value = points[key:match '^%a+'] } end
end
