-- One saved game, in lists of slots: a portrait, a name, and how far the game has come.
local kit = Include 'ui/Kit'
local c, size, At, Fill, Box = kit.c, kit.size, kit.At, kit.Fill, kit.Box

local function Portrait(name, rect, color)
	local layers = {}
	for _, part in ipairs { 'Skin', 'Hair', 'Eyes' } do
		table.insert(layers, Object(name .. part) { Fill(4), active = false, Image { keepAspect = true } })
	end
	return Object(name) { rect, Box(color, { radius = 80 }), layers }
end

-- Style: touchable, where the slot is a button by itself.
return function(name, rect, style)
	return Object(name) {
		rect,
		kit.Tapped(),
		Image { touchable = style and style.touchable, style = { color = c.White, radius = 32 } },
		Object 'Selected' { Fill(), active = false, Box('#FFF1CC', { radius = 32, outline = 5, outlineColor = c.Accent }) },
		SaveSlotButton {
			selectBase = 'Selected', name = 'PlayerName', playTime = 'PlayTime', date = 'Date', clearText = 'ClearText',
			clearMark = 'Clear', noDataText = 'NoDataText', noData = 'NoData',
			player = {'PlayerSkin', 'PlayerHair', 'PlayerEyes'},
			partner = 'PartnerFace', child = {'ChildSkin', 'ChildHair', 'ChildEyes'}, summary = 'Summary',
		},
		Object 'Summary' {
			Fill(), CanvasGroup {},
			Portrait('Player', At('Left', 76, 0, 112, 112), c.Horizon),
			kit.Text('PlayerName', RectTransform { anchors = 'StretchTop', position = {-50, -36}, size = {-400, 46} }, '',
				{ size = size.label, align = 'Left', fit = true }),
			kit.Text('Date', RectTransform { anchors = 'StretchTop', position = {-10, -78}, size = {-320, 36} }, '',
				{ size = size.small, color = c.InkSoft, align = 'Left', fit = true }),
			kit.Text('PlayTime', RectTransform { anchors = 'StretchTop', position = {-10, -112}, size = {-320, 36} }, '',
				{ size = size.small, color = c.InkSoft, align = 'Left', fit = true }),
			Object 'Clear' {
				At('TopRight', -118, -32, 200, 40), active = false,
				Box(c.Gold, { radius = 20 }),
				kit.Text('ClearText', Fill(14, 2, 14, 0), '', { size = size.small, fit = true }),
			},
			Object 'Partner' {
				At('Right', -126, -20, 72, 72),
				Object 'PartnerFace' { Fill(), active = false, Image { keepAspect = true } },
			},
			Portrait('Child', At('Right', -48, -20, 72, 72), '#FFFFFF00'),
		},
		Object 'NoData' {
			Fill(), active = false,
			kit.Text('NoDataText', Fill(20), '', { size = size.label, color = c.InkSoft }),
		},
	}
end
