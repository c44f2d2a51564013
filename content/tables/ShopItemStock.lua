-- A recipe is sold once.
for key in pairs(ShopItemStock) do
	if key:match '^Recipi_' or key:match '^Craft_Recipi_' then Row(key) { stock = 1 } end
end
