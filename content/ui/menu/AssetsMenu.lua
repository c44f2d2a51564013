-- The records: tabs at the left, and behind them the player's profile, harvests, contests and achievements.
local kit = Include 'ui/Kit'
local page = Include 'ui/menu/Page'
local parts = Include 'ui/items/Parts'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text

local WIDTH, HEIGHT = 1260, 756

local function Category(name, controller, contents)
	return Object(name) { At('Right', -WIDTH / 2 - 52, 0, WIDTH, HEIGHT), active = false, controller, contents }
end

-- Contents of this height, which scroll when it is more than the page's. Scrolling(fields) names its parts.
local function Scroller(rect, height, contents)
	return Object 'Scroller' { rect,
		Object 'View' { RectTransform { anchors = 'Stretch', pivot = {0.5, 1}, size = {0, 0} }, ClipArea {},
			Image { touchable = true, color = '#FFFFFF00' }, InputTouchTarget {},
			Object 'Content' { RectTransform { anchors = 'StretchTop', pivot = {0.5, 1}, size = {0, height} }, contents } },
		kit.ScrollBar('Bar', RectTransform { anchors = 'StretchRight', position = {28, 0}, size = {16, -20} }) }
end
local function Scrolling(fields)
	fields.content, fields.dragArea, fields.scrollBar = 'Content', 'View', 'Bar'
	return fields
end

local function Profile()
	local fields, lines = { name = 'Name', model = { image = 'Model', dragArea = 'Model' } }, {}
	for i, line in ipairs {
		{ 'playTime', 'PLAY_TIME', 'Sun' }, { 'years', 'YEARS', 'Calendar' },
		{ 'partner', 'PARTNER', 'icon_marriage_001_00' },
		{ 'child', 'CHILD', 'Heart' }, { 'animals', 'ANIMALS', 'Egg' }, { 'pets', 'PETS', 'Paw' },
		{ 'shipped', 'SHIPPED', 'Sack' }, { 'mostMoney', 'MOST_MONEY', 'Coin' }, { 'wins', 'WINS', 'Medal' },
	} do
		local field, label, icon = table.unpack(line)
		fields[field] = field:gsub('^.', string.upper) .. 'Value'
		lines[i] = Object('Line' .. i) {
			At('Top', 0, 46 - i * 84, 820, 76),
			Box(c.White, { radius = 30 }),
			kit.Icon(At('Left', 48, 0, 52, 52), icon),
			Text('Label', Fill(92, 2, 340, 0), '', {
				message = 'RECORDS_' .. label, size = size.label, color = c.InkSoft, align = 'Left', wrap = false,
				fit = true,
			}),
			parts.Value(fields[field], At('Right', -180, 1, 300, 60)),
		}
	end
	return Category('Profile', AssetsProfileController(Scrolling(fields)), {
		Object 'Stage' { At('Left', 205, 0, 410, HEIGHT), Box(c.Horizon, { topColor = c.Sky, radius = 40 }), ClipArea {},
			Object 'Model' { At('Center', 0, -30, 680, 680), RawImage { touchable = true }, InputTouchTarget {} },
			Text('Name', At('Top', 0, -56, 370, 70), '', { size = size.title, wrap = false, fit = true }) },
		Scroller(At('Right', -410, 0, 820, HEIGHT), HEIGHT - 4, lines) })
end

-- Three in a row below a heading, from so far below the top. Also gives the names of their counts.
local function Tiles(heading, top, kinds)
	local tiles, counts = {
		Text(heading, At('TopLeft', 410, -top - 30, 800, 56), '', {
			message = 'RECORDS_' .. heading:upper(), align = 'Left', color = c.AccentDark,
		}),
	}, {}
	for i, kind in ipairs(kinds) do
		local name, good = table.unpack(kind)
		counts[i] = heading .. name
		table.insert(tiles, Object(counts[i] .. 'Tile') {
			At('Top', ((i - 1) % 3 - 1) * 424, -top - 134 - (i - 1) // 3 * 146, 410, 132),
			Box(c.White, { radius = 34 }),
			Object 'Plate' {
				At('Left', 70, 0, 108, 108),
				Box(c.PaperShade, { radius = 54 }),
				Object 'Icon' { Fill(8), Image { sprite = 'Assets/ui/items/ITEM_ICON_' .. good .. '.png', keepAspect = true } },
			},
			parts.Label('Label', Fill(140, 72, 16, 16), 'RECORDS_' .. name:upper(), 'Left'),
			parts.Value(counts[i], Fill(140, 16, 16, 60), 'Left'),
		})
	end
	return tiles, counts
end

local function Harvests()
	local crops, flowers, fish = { 'Crops', 'Crop_Tnp_01' }, { 'Flowers', 'Crop_Tlp_01' }, { 'Fish', 'Fish_Rt_01' }
	local gathered, harvests = Tiles('Gathered', 0, {
		{ 'Milk', 'Mk_01_01' }, { 'Eggs', 'Eg_01_02' }, { 'Wool', 'WL_01_01' }, crops, flowers, { 'Wood', 'Mtl_02_00' },
		fish, { 'Ore', 'Mtl_00_02' }, { 'Finds', 'Mr_04_01' },
	})
	local known, specialties = Tiles('Specialties', 520, {
		crops, flowers, fish, { 'Dairy', 'Mk_01_02' }, { 'Dishes', 'Dish_13_01' },
	})
	return Category('Harvests', AssetsCropController(Scrolling { harvests = harvests, specialties = specialties }),
		Scroller(Fill(), 880, { gathered, known }))
end

local function Contests()
	local cards, names = {}, {}
	for i, contest in ipairs { { 'Fishing', 'Fish' }, { 'Evaluation', 'Turnip' }, { 'Riding', 'Horseshoe' } } do
		local type, icon = table.unpack(contest)
		local places, medals = {}, {}
		for level = 1, 3 do
			medals[level] = 'Medal' .. level
			places[level] = Object('Level' .. level) {
				At('Right', level * 232 - 820, 20, 150, 150),
				Box(c.PaperShade, { radius = 75 }),
				Object(medals[level]) { Fill(4), Image { sprite = 'Assets/ui/icons/Medal.png' } },
				parts.Label('Label', At('Bottom', 0, -26, 226, 40), 'RECORDS_LEVEL_' .. level),
			}
		end
		names[i] = type
		cards[i] = Object(type) {
			At('Top', 0, 138 - i * 258, WIDTH, 240),
			Box(c.White, { radius = 40 }),
			AssetsTournamentItem { type = type, medals = medals },
			kit.Icon(At('Left', 110, 0, 130, 130), icon),
			Text('Name', At('Left', 420, 0, 440, 140), '', {
				message = 'RECORDS_' .. type:upper(), size = size.title, color = c.AccentDark, align = 'Left',
				fit = true,
			}),
			places,
		}
	end
	return Category('Contests', AssetsTournamentController { contests = names }, cards)
end

local function Achievements()
	return Category('Achievements',
		AssetsAchievementController {
			row = 'Holder', content = 'View/Content', cursor = 'View/Content/Cursor', dragArea = 'View', scrollBar = 'Bar',
			rate = 'Rate',
		},
		{
			kit.Icon(At('TopLeft', 70, -50, 72, 72), 'Star'),
			Text('Rate', At('TopLeft', 330, -50, 400, 70), '', { size = size.title, color = c.AccentDark, align = 'Left' }),
			kit.List('List', At('Bottom', 10, 324, 1220, 636), {
				kit.Holder(AssetsAchievementItemHolder, 1220, 100),
			}),
		})
end

local tabs, tabNames = { Fill() }, {}
for i, tab in ipairs {
	{ 'Profile', 'People' }, { 'Crop', 'Carrot' }, { 'Tournament', 'Medal' }, { 'Achievement', 'Star' },
} do
	local item, icon = table.unpack(tab)
	tabNames[i] = item .. 'Records'
	table.insert(tabs, kit.Category(tabNames[i], At('TopLeft', 196, 44 - i * 108, 320, 92), {
		message = 'RECORDS_TAB_' .. item:upper(), icon = icon,
		Button = function(fields)
			fields.item = item
			return AssetsMenuCategoryItem(fields)
		end,
	}))
end
table.insert(tabs, kit.PadCursor('RecordsCursor', 160))

page.Make('AssetsMenu', AssetsMenuManager { tabs = tabNames, tabCursor = 'RecordsCursor', profile = 'Profile',
	categories = { 'Profile', 'Harvests', 'Contests', 'Achievements' } }, {
	Object 'Tabs' (tabs), Profile(), Harvests(), Contests(), Achievements(),
})
