-- The tips that the player has come across: categories, titles, and the chosen tip.
local kit = Include 'ui/Kit'
local page = Include 'ui/menu/Page'
local c, size, At, Fill, Box = kit.c, kit.size, kit.At, kit.Fill, kit.Box

local categories, names = { Fill() }, {}
for i, category in ipairs {
	{ 'ALL', 'Tip' }, { 'COMMON', 'Sun' }, { 'CROP', 'Turnip' }, { 'ANIMAL', 'Egg' }, { 'HOUSE', 'Heart' },
	{ 'OTHERS', 'Leaves' },
} do
	names[i] = 'Category' .. i
	table.insert(categories, kit.Category(names[i], At('TopLeft', 186, 40 - i * 104, 300, 90),
		{ message = 'TIPS_' .. category[1], icon = category[2] }))
end
table.insert(categories, kit.PadCursor('CategoryCursor', 150))
local dots, counts, currents = kit.PageDots(At('Bottom', 0, 30, 500, 24), 10)

page.Make('TipsMenu',
	TipsMenuManager {
		row = 'Holder', categories = names, categoryCursor = 'CategoryCursor', content = 'Titles/View/Content',
		dragArea = 'Titles/View', scrollBar = 'Titles/Bar', cursor = 'Titles/View/Content/Cursor', nothing = 'Nothing',
		detail = 'Detail', picture = 'Picture', text = 'Words', pageCountMarks = counts, pageCurrentMarks = currents,
		arrowL = 'ArrowL', arrowR = 'ArrowR', loadTween = 'Loading', flickTarget = 'Detail', guideL = 'GuideL',
		guideR = 'GuideR',
	},
	{
		Object 'Categories' (categories),
		kit.List('Titles', At('Left', 620, 0, 480, 756), {
			kit.Holder(TipsMenuItemHolder, 480, 76),
		}),
		kit.Text('Nothing', At('Center', 180, 0, 1100, 120), '', { message = 'TIPS_NOTHING', color = c.InkSoft }),
		Object 'Detail' {
			At('Right', -392, 0, 760, 756),
			Box(c.White, { radius = 40 }),
			InputOnceFlickTarget {},
			Object 'Frame' {
				At('Top', 0, -214, 510, 372),
				Box(c.Horizon, { topColor = c.Sky, radius = 36, outline = 5, outlineColor = c.PaperEdge }),
				Object 'Loading' {
					At('Center', 0, 0, 130, 130), BTweenGroup {},
					Image { sprite = 'Assets/ui/icons/Tip.png' },
					kit.Tween(BTweenAlpha, 'In', 0.1, 0, 1),
					kit.Tween(BTweenAlpha, 'Out', 0.1, 1, 0),
				},
				Object 'Picture' { Fill(5), active = false, RawImage { radius = 32 } },
			},
			kit.Text('Words', At('Bottom', 0, 200, 680, 270), '', { size = size.label, fit = true }),
			dots,
			kit.IconButton('ArrowL', At('TopLeft', 62, -214, 84, 84), 'ArrowLeft',
				{ contents = kit.GuideIcon('GuideL', At('Center', 0, -90, 96, 66)) }),
			kit.IconButton('ArrowR', At('TopRight', -62, -214, 84, 84), 'ArrowRight',
				{ contents = kit.GuideIcon('GuideR', At('Center', 0, -90, 96, 66)) }),
		},
	})
