-- The strip of items at the bottom of the field.
local kit = Include 'ui/Kit'
local c, size, At, Fill, Box = kit.c, kit.size, kit.At, kit.Fill, kit.Box

local function Element()
	return Object 'Element' {
		At('Center', 0, 0, 110, 110), active = false,
		SelectElement { icon = 'Picture', count = 'Number', seedMark = 'Seeds', unknownMark = 'Unknown', button = 'Cell' },
		Object 'Cell' {
			Fill(),
			kit.Tapped(),
			UIButtonBase {},
			kit.Tween(BTweenRotation, 'Empty', 0.3, {0, 0, 12}, {0, 0, 0}),
			Image {
				touchable = true,
				style = kit.Raised(8, { color = c.Paper, radius = 28, outline = 3, outlineColor = c.PaperEdge }),
			},
			Object 'Picture' { Fill(12), Image { keepAspect = true } },
			Object 'Unknown' { Fill(12), Image { keepAspect = true } },
			kit.Icon(At('TopLeft', 18, -18, 40, 40), 'Seeds'),
			Object 'Count' {
				At('BottomRight', -26, 14, 60, 32),
				Box(c.Ink, { radius = 16 }),
				kit.Text('Number', Fill(4, 2, 4, 0), '', { size = 24, color = c.White, wrap = false, fit = true }),
			},
		},
	}
end

return function()
	return Object 'Carousel' {
		At('Bottom', 0, 148, 1060, 190),
		SelectBar {
			element = 'Element', listParts = 'List', name = 'Name', itemsRoot = 'Items', strip = 'Strip',
			dragArea = 'Drag', scrollBar = 'Bar', cursor = 'Frame', guideIcon = 'Again', tweens = 'Shown',
			cancelPanel = 'CancelPanel', gap = 150,
		},
		Element(),
		Object 'Shown' {
			Fill(), active = false, BTweenGroup {}, CanvasGroup {},
			kit.InAndOut(0.9),
			Object 'List' {
				Fill(),
				Box('#3B2A2090', { radius = 60 }),
				Object 'Drag' { Fill(), Image { color = '#FFFFFF00' }, InputTouchTarget {} },
				Object 'Plate' {
					At('Bottom', 0, -14, 520, 56),
					Box(c.Paper, kit.Raised(8, { radius = 32, outline = 3, outlineColor = c.PaperEdge })),
					kit.Text('Name', Fill(26, 2, 26, 0), '', { size = size.label, wrap = false, fit = true }),
				},
				kit.Icon(At('Left', 34, 0, 52, 52), 'ArrowLeft'),
				kit.Icon(At('Right', -34, 0, 52, 52), 'ArrowRight'),
				Object 'Frame' {
					At('Center', 0, 0, 168, 168), BTweenGroup {},
					Box(c.White, { radius = 46, hollow = true, outline = 7, outlineColor = c.Gold }),
					kit.Tween(BTweenScale, 'Select_Cursol_Wait', 0.6, {1, 1, 1}, {1.03, 1.03, 1}, { style = 'PingPong' }),
				},
				Object 'Bar' {
					At('Top', 0, 14, 420, 10),
					Box('#3B2A2090', { radius = 5 }),
					ScrollBar { handle = 'Handle', direction = 'LeftToRight' },
					Object 'Handle' { RectTransform {}, Box(c.Gold, { radius = 5 }) },
				},
			},
			Object 'Items' { Fill(66, 0, 66, 0), ClipArea {}, Object 'Strip' { At('Center', 0, 0, 10, 10) } },
			kit.GuideIcon('Again', At('Center', 62, 58, 52, 52)),
		},
	}
end
