-- Recipes, buildings and enlargements are sold once, and so nothing is ever refilled.
for row = ShopItemStock.Recipi_1, ShopItemStock.stock_EventItem_00_15 do
	Row(row) { stock = 1 }
end
