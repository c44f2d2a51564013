-- The menu, and the strip of button prompts that it lends to all screens.
local kit = Include 'ui/Kit'
local c, At, Fill, Box = kit.c, kit.At, kit.Fill, kit.Box

-- A prompt is as wide as its pictures and its words.
local function Prompt(name, contents)
	return Object(name) { At('Left', 0, 0, 200, 64), HorizontalLayout { spacing = 12, alignment = 'Left', sizeWidth = true }, contents }
end
local function Key(name, gauge)
	return Object(name) { At('Left', 0, 0, 60, 60), Image { keepAspect = true }, gauge }
end
local function Words() return kit.Text('Words', At('Left', 0, 0, 100, 56), '', { size = 33, color = c.White, align = 'Left', wrap = false, material = 1 }) end
local function Gauge(name)
	return Object(name) { Fill(-7), Image { fill = 'Clockwise', fillAmount = 0, color = c.Gold, style = { radius = 100, hollow = true, outline = 8, outlineColor = c.White } } }
end

Object 'MainMenu' { kit.Screen(380), MainMenuManager { guideUI = 'Guide' },
	kit.Safe { Object 'Guide' { RectTransform { anchors = 'StretchBottom', position = {0, 38}, size = {0, 76} }, Canvas {},
		OperateGuideUI { guideParent = 'Prompts', guideBtnBase = 'Prompt', guideHoldBtnBase = 'HeldPrompt', canvas = '.', baseObj = {'Strip', 'LongStrip'} },
		Object 'LongStrip' { Fill(-300, 0), Box('#3B2A20B8') },
		Object 'AsNeeded' { RectTransform { anchors = {1, 0, 1, 1}, pivot = {1, 0.5}, size = {0, 0} },
			HorizontalLayout { sizeWidth = true, sizeHeight = true, spreadHeight = true }, SizeFitter { width = 'Preferred' },
			Object 'Strip' { Fill(0, 0, -300, 0), LayoutElement { ignored = true }, Box('#3B2A20B8', { radius = 38 }) },
			Object 'Prompts' { RectTransform {}, HorizontalLayout { spacing = 44, alignment = 'Right', sizeWidth = true, padding = { left = 40, right = 44 } } } },
		Prompt('Prompt', { OperateGuideButton { iconImage = {'First', 'Second'}, operateBrief = 'Words' }, Key 'First', Key 'Second', Words() }),
		Prompt('HeldPrompt', { OperateGuideHoldButton { iconImage = {'First', 'Second'}, operateBrief = 'Words', holdImage = {'FirstGauge', 'SecondGauge'} },
			Key('First', Gauge 'FirstGauge'), Key('Second', Gauge 'SecondGauge'), Words() }) } },
}
