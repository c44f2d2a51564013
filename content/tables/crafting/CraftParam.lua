-- All that is made or built, in the order of the craftsman's list. What is bought once has a stock line of its own.
local all, levels = Include 'goods/All', require 'shared/WorkLevels'
local row, stock = CraftParam.GOODS_CRAFT_START, ShopItemStock.House_LV_2

local function Write(good, fields)
	fields.item_id, fields.price_gold, fields.request = good.key, good.fee, {}
	for i, material in ipairs(good.madeOf) do fields.request[i] = { item_id = material[1], num = material[2] } end
	row = row + 1
	assert(row < CraftParam.DEBUG_CRAFT_START, 'the list has no room for more')
	Row(row)(fields)
end

local function WriteAll(category, isGem)
	for _, good in ipairs(all) do
		if good.category == category and good.fee and (good.form ~= 'Cut') == not isGem then Write(good, {}) end
	end
end

-- What everything else is made of comes first, and gems last, of which nothing is made.
WriteAll 'Wood'
WriteAll 'Ore'
WriteAll 'Wool'
WriteAll 'FarmItem'

-- A tool's next level is offered once the one before has been made. A better hoe opens better work by hand, too.
local function MadeFlag(tool) return 1110 + ToolParam[tool] end
for _, tool in ipairs(Include 'goods/Tools') do
	if tool.fee then
		Write(tool, {
			disp_flag_and = { tool.level > 2 and MadeFlag(tool.madeOf[1][1]) or nil },
			create_flag_on = { MadeFlag(tool.key), tool.kind == 'Hoe' and levels.flag[tool.level] or nil },
		})
	end
end

for _, work in ipairs(Include 'goods/Works') do
	Write(work,
		{ type = work.craft, shop_item_stock = stock, disp_flag_and = work.after, create_flag_on = { work.flag } })
	stock = stock + 1
end

WriteAll('Ore', true)
