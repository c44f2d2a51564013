-- Where the game starts: two logos on warm paper.
local c = Include 'style/Palette'

local function Logo(name, picture, title, line)
	return Object(name) {
		RectTransform { anchors = 'Stretch', size = {0, 0} },
		CanvasGroup { alpha = 0 },
		Object 'Picture' {
			RectTransform { position = {0, 90}, size = {420, 420} },
			Image { sprite = 'Assets/ui/boot/' .. picture .. '.png' },
		},
		Object 'Title' {
			RectTransform { position = {0, -185}, size = {1200, 90} },
			Label { text = title, size = 66, color = c.Ink, alignment = 'Center' },
		},
		Object 'Line' {
			RectTransform { position = {0, -250}, size = {1200, 50} },
			Label { text = line, size = 30, color = c.InkSoft, alignment = 'Center' },
		},
	}
end

Object 'Boot' {
	Canvas {},
	Object 'Paper' {
		RectTransform { anchors = 'Stretch', size = {0, 0} },
		Image { color = c.PaperShade, style = { topColor = c.Paper } },
	},
	Logo('Publisher', 'LanternHill', 'Lantern Hill', 'games for long evenings'),
	Logo('Developer', 'SparrowAndSpade', 'Sparrow & Spade', 'made by hand'),
	AudioSource { clip = 'Assets/sounds/boot/logos.wav' },
	BootSceneController { publishGroup = 'Publisher', developGroup = 'Developer' },
}
