-- A written sheet, for a scene in which somebody reads a letter aloud.
local kit = Include 'ui/Kit'
local c, At = kit.c, kit.At

local lines = {}
for i, width in ipairs { 220, 460, 420, 450, 300 } do
	lines[i] = Object 'Line' { At('TopLeft', 70 + width / 2, -30 - i * 76, width, 10), kit.Box(c.InkSoft, { radius = 5 }) }
end

Object 'PrologueLetterPaper' { kit.Screen(600), BTweenGroup {}, InOutController { tweens = '.', canvasGroup = 'Sheet' },
	Object 'Sheet' { At('Center', 0, 150, 600, 520), CanvasGroup { touchable = false }, kit.InAndOut(0.9),
		kit.Box(c.Paper, kit.Raised(20, { radius = 12, outline = 5, outlineColor = c.PaperEdge })), lines },
}
