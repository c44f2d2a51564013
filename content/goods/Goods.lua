-- What the families of goods share. A family's file lists its goods; the tables make their rows from that list, the
-- messages their texts, and the models their looks.
--
-- A good has:
--   key       the name that its icon and its texts bear
--   items     its keys in ItemParam, from no star to three
--   category  of ItemCategory
--   worth     its price in G without stars
--   en, de    { name, plural, description }
--   model     of StageObjectModel
local goods = {}

goods.STARS = { 1, 1.2, 1.5, 2 }  -- what 0 to 3 stars do to the worth
goods.SEASONS = { 'Sp', 'Su', 'Au', 'Wi' }

function goods.Round(money) return math.floor(money + 0.5) end

-- What shops ask for produce and materials.
function goods.ShopPrice(good) return good.price or 3 * good.worth end

-- Says that the craftsman makes a good of so many of another. Its worth and his fee follow from what goes in.
function goods.Refine(good, raw, count)
	good.worth, good.fee = goods.Round(1.2 * count * raw.worth), goods.Round(0.1 * count * raw.worth)
	good.madeOf = { { raw.key, count } }
	return good
end

-- 'SpAu' gives { true, false, true, false }.
function goods.Seasons(text)
	local seasons = {}
	for i, season in ipairs(goods.SEASONS) do seasons[i] = text == 'all' or text:find(season) ~= nil end
	return seasons
end

-- 'Turnip|s' gives Turnip and Turnips, 'Apfel|Äpfel' what it says, and 'Wheat' Wheat twice.
function goods.Words(name, description)
	local one, more = name:match '^(.-)|(.*)$'
	if not one then return { name, name, description } end
	return { one, more:match '^%l+$' and one .. more or more, description }
end

-- A list that also finds its goods by key.
function goods.Family()
	local family = { byKey = {} }
	function family.Add(good)
		good.items = good.items or { good.key }
		good.worth = good.worth or 0
		table.insert(family, good)
		family.byKey[good.key] = good
		return good
	end
	-- For goods that are written out: names and descriptions in English and German, then the other fields.
	function family.Write(key, en, de, enLine, deLine, good)
		good.key, good.en, good.de = key, goods.Words(en, enLine), goods.Words(de, deLine)
		return family.Add(good)
	end
	return family
end

-- The four grades of a product, from a pattern with a place for 1 to 4.
function goods.Grades(pattern)
	return { pattern:format(1), pattern:format(2), pattern:format(3), pattern:format(4) }
end

return goods
