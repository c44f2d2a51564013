-- The requests that the player has taken: their kinds, their titles, and the chosen one.
local kit = Include 'ui/Kit'
local page = Include 'ui/menu/Page'
local requests = Include 'ui/items/Requests'
local c, At, Fill = kit.c, kit.At, kit.Fill

local categories, names = { Fill(), kit.PadCursor('CategoryCursor', 150) }, {}
for i, category in ipairs {
	{ 'Main', 'REQUEST_TAB_MAIN', 'Star' },
	{ 'Common', 'REQUEST_TAB_COMMON', 'Request' },
	{ 'Unique', 'REQUEST_TAB_UNIQUE', 'Heart' },
	{ 'Volunteer', 'VOLUNTEER_TITLE', 'People' },
} do
	names[i] = category[1]
	table.insert(categories, i + 1, kit.Category(names[i], At('TopLeft', 176, 40 - i * 104, 300, 90), {
		message = category[2], icon = category[3], wrap = true,
		Button = function(fields)
			fields.type = category[1]
			return QuestCategoryItem(fields)
		end,
	}))
end

local function Caption(name, message)
	return kit.Text(name, Fill(24, 9, 24, 4), '', {
		message = message, color = c.White, material = 2, wrap = false, fit = true,
	})
end

local fields = {
	categories = names, categoryCursor = 'CategoryCursor', pinned = 'Pinned', list = 'List', follow = 'Follow',
	detail = 'Detail',
}
local list = requests.List(Fill(), fields)
page.Make('QuestMenu', QuestMenuManager(fields), {
	Object 'Categories' (categories),
	Object 'Requests' {
		At('TopLeft', 620, -336, 540, 636),
		Object 'Pinned' { RectTransform { anchors = 'Top', pivot = {0.5, 1}, size = {540, 106} } }, -- as high as a row
		list,
	},
	requests.Nothing(At('Center', 180, 0, 1100, 120)),
	Object 'Detail' {
		At('Right', -376, 0, 740, 756),
		kit.Box(c.Paper, { radius = 40 }),
		QuestMenuDetailItem {
			client = 'Asker', description = 'Words', goods = 'Goods', followed = 'Followed',
			notFollowed = 'NotFollowed',
		},
		requests.Words(740, 220),
		requests.Goods(At('Bottom', 0, 290, 700, 290), 344, true),
		requests.Button('Follow', At('Bottom', 0, 74, 400, 100), nil, {
			Caption('NotFollowed', 'REQUEST_FOLLOW'),
			Caption('Followed', 'REQUEST_UNFOLLOW'),
		}),
	},
})
