-- Everything that can be found: categories, a grid of their entries, and a view of the chosen entry for each category.
local kit = Include 'ui/Kit'
local page = Include 'ui/menu/Page'
local parts = Include 'ui/items/Parts'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text

local WIDTH, STAGE, FORMS = 620, 350, 5

-- A fact stands on one of three lines below the description: what it is at the left, its value at the right.
local function Line(name, line, message, contents)
	return Object(name) { At('Bottom', 0, 204 - line * 54, WIDTH - 20, 50), Box('#F4E7CD90', { radius = 25 }),
		message and parts.Label('Label', At('Left', 150, 1, 260, 44), message, 'Left') or {}, contents }
end
local function Value(name) return parts.Value(name, At('Right', -180, 1, 320, 48)) end

local price = Line('PriceLine', 1, 'BAG_SELLS_FOR', Value 'Price')
local function Count(line)
	return Line('CountLine', line, nil, Text('Count', Fill(20, 2, 20, 0), '',
		{ size = size.small, color = c.InkSoft, align = 'Left' }))
end
local days = Line('DaysLine', 2, 'BOOK_DAYS', Value 'Days')
local hearts = parts.Hearts('Gives', At('BottomRight', -200, 40, 360, 42), 'Right')
local specialty = Object 'SpecialtyFrame' {
	At('TopLeft', 52, -52, 72, 72),
	Box('#FFFFFF70', { radius = 36, outline = 3, outlineColor = c.White }),
	kit.Icon(Fill(8), 'StarEmpty'),
	Object 'Specialty' { Fill(-2), Image { sprite = 'Assets/ui/icons/Medal.png' } },
}

-- A window lies over the stage while its button says so.
local function Window(icon, title, contents)
	return {
		Object 'More' {
			Fill(), active = false,
			Box(c.Paper, { radius = 32, outline = 5, outlineColor = c.PaperEdge }),
			Text('Heading', At('TopLeft', 260, -40, 460, 50), '', {
				message = title, size = size.label, align = 'Left', color = c.AccentDark,
			}),
			contents,
		},
		parts.Tool('MoreButton', At('TopRight', -50, -48, 80, 84), icon),
	}
end

local function FormsWindow()
	local slots, forms, frames = {}, {}, {}
	for i = 1, FORMS do
		local place = At('TopLeft', 260, -40 - i * 54, 470, 50)
		forms[i], frames[i] = 'Form' .. i, 'Frame' .. i
		slots[i] = {
			Object(frames[i]) {
				place,
				Box(c.PaperShade, { radius = 25 }),
				EncyclopediaMutationItem { question = 'Question' },
				Text('Question', Fill(), '?', { size = size.label, color = c.InkSoft }),
			},
			Object(forms[i]) {
				place,
				Box(c.White, { radius = 25 }),
				EncyclopediaMutationItem { icon = 'Icon', name = 'FormName', area = 'Season' },
				parts.Picture('Icon', At('Left', 36, 0, 56, 56)),
				parts.Picture('Season', At('Right', -28, 0, 38, 38)),
				Text('FormName', Fill(74, 2, 54, 0), '', { size = size.small, align = 'Left', wrap = false, fit = true }),
			},
		}
	end
	return Window('Seeds', 'BOOK_FORMS', slots), forms, frames
end

local function View(name, Kind, fields, onStage, facts)
	fields.name, fields.description, fields.noModel, fields.model = 'Name', 'Description', 'Unknown',
		{ image = 'Model', dragArea = 'Model' }
	return Object(name .. 'View') {
		Fill(), active = false,
		Kind(fields),
		Object 'Stage' {
			At('Top', 0, -16 - STAGE / 2, WIDTH, STAGE),
			Box(c.Horizon, { topColor = c.Sky, radius = 32 }),
			Object 'Model' { Fill(), RawImage { touchable = true }, InputTouchTarget {} },
			Text('Unknown', Fill(), '?', { size = 170, color = c.White }),
			onStage,
		},
		Text('Name', At('Top', 0, -STAGE - 52, WIDTH - 20, 60), '', {
			size = size.title - 4, color = c.AccentDark, wrap = false, fit = true,
		}),
		Text('Description', At('Top', 0, -STAGE - 152, WIDTH - 20, 130), '', { size = 31, align = 'Top', fit = true }),
		facts,
	}
end

-- The fields that all goods have, and those of whatever can become a speciality.
local function Good(fields)
	fields.priceLine, fields.price = 'PriceLine', 'Price'
	return fields
end
local function Produce(fields)
	fields.count, fields.specialty, fields.specialtyFrame = 'Count', 'Specialty', 'SpecialtyFrame'
	return Good(fields)
end

local function Plant(name, isEaten)
	local window, forms, frames = FormsWindow()
	return View(name, EncyclopediaDetailCrop,
		Produce {
			days = 'Days', seasons = 'Seasons', hearts = isEaten and 'Gives' or nil, window = 'More',
			windowButton = 'MoreButton', forms = forms, formFrames = frames,
		}, { specialty, parts.Seasons(true), isEaten and hearts or {}, window }, { price, days, Count(3) })
end

local function Food(name, Kind)
	return View(name, Kind, Produce { hearts = 'Gives' }, { specialty, hearts }, { price, Count(2) })
end

local fish = View('Fishing', EncyclopediaDetailFish,
	Produce { hearts = 'Gives', seasons = 'Seasons', window = 'More', windowButton = 'MoreButton', place = 'Place' },
	{
		specialty,
		parts.Seasons(true),
		hearts,
		Window('Map', 'ENCYCLOPEDIA_FISH_PLACE', Text('Place', Fill(30, 20, 30, 100), '',
			{ size = size.label, align = 'TopLeft', fit = true })),
	}, { price, Count(2) })

local ore = View('Ore', EncyclopediaDetailOre, Good { place = 'Place' }, {},
	{ price, Line('PlaceLine', 2, 'BOOK_FIRST_PLACE', Value 'Place') })

local animal = View('Animal', EncyclopediaDetailAnimal, { skill = 'Skill' }, {},
	Object 'SkillLine' { At('Bottom', 0, 96, WIDTH - 20, 158), Box('#F4E7CD90', { radius = 25 }),
		Text('Skill', Fill(24, 10, 24, 10), '', { size = 31, color = c.InkSoft, fit = true }) })

local buttons, buttonNames, viewNames = { Fill() }, {}, {}
for i, category in ipairs {
	{ 'Crop', 'Turnip' }, { 'Flower', 'Flower' }, { 'Collection', 'Mushroom' }, { 'Cooking', 'Pot' },
	{ 'Fishing', 'Fish' },
	{ 'Ore', 'Pickaxe' }, { 'Animal', 'Paw' },
} do
	local item, icon = table.unpack(category)
	buttonNames[i], viewNames[i] = item .. 'Button', item .. 'View'
	table.insert(buttons, kit.Category(buttonNames[i], At('TopLeft', 186, 44 - i * 108, 300, 92), {
		message = 'BOOK_' .. item:upper(), icon = icon,
		Button = function(fields)
			fields.item = item
			return EncyclopediaCategoryItem(fields)
		end,
	}))
end
table.insert(buttons, kit.PadCursor('CategoryCursor', 150))

page.Make('Encyclopedia',
	EncyclopediaManager {
		place = 'Holder', content = 'Entries/View/Content', cursor = 'Entries/View/Content/Cursor',
		dragArea = 'Entries/View', scrollBar = 'Entries/Bar', categories = buttonNames,
		categoryCursor = 'CategoryCursor', details = viewNames,
	},
	{
		Object 'Categories' (buttons),
		kit.List('Entries', At('Left', 672, 0, 620, 756), {
			kit.Holder(EncyclopediaItemHolder, 114, 114),
		}),
		Object 'Detail' {
			At('Right', -334, 0, WIDTH + 32, 756),
			Box(c.White, { radius = 40 }),
			Plant('Crop', true),
			Plant('Flower', false),
			Food('Collection', EncyclopediaDetailCollection),
			Food('Cooking', EncyclopediaDetailCooking),
			fish, ore, animal,
		},
	})
