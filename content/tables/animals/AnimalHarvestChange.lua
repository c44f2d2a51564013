-- What a day of care brings the next product nearer, by love. A hundred points make one.
for key, row in pairs(AnimalHarvestChange) do
	if row > 0 then
		Row(key) { value = key:find '^Sheep' and { 15, 15, 20, 20, 25, 25 } or { 50, 50, 100, 100, 100, 100 } }
	end
end
