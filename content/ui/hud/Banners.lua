-- What announces places, chapters and gains.
local kit = Include 'ui/Kit'
local c, size, At, Fill, Box, Tween = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Tween
local banners = {}

local inAndOut = { {0, 0}, {0.12, 1}, {0.85, 1}, {1, 0} }
function banners.AreaName()
	return Object 'AreaName' {
		At('Top', 0, -220, 10, 10), active = false,
		UIAreaName {
			first = 'First', again = 'Again', firstText = 'First/Board/Title', againText = 'Again/Name', firstTime = 3,
			againTime = 3,
		},
		Object 'First' {
			At('Center', 0, 0, 700, 104), active = false, BTweenGroup {}, CanvasGroup {},
			kit.InAndOut(0.7),
			kit.Sign('Board', Fill(), '', { look = { face = c.Wood, edge = c.WoodDark } }),
		},
		Object 'Again' {
			At('Center', 0, 0, 900, 80), active = false, BTweenGroup {}, CanvasGroup {},
			Tween(BTweenAlpha, 'On', 3, 0, 1, { mode = 'CanvasGroup', curve = inAndOut }),
			kit.Text('Name', Fill(), '', { size = size.title, color = c.White, material = 1, fit = true }),
		},
	}
end

-- The title stands still for the last two thirds of coming in.
local early = { {0, 0}, {0.3, 1}, {1, 1} }
function banners.Chapter()
	return Object 'Chapter' {
		kit.Screen(395), active = false, BTweenGroup {},
		UIChapterView { number = 'Number', title = 'Title', tweens = '.' },
		kit.Panel('Card', At('Center', 0, 30, 1240, 340), {
			CanvasGroup { alpha = 0 },
			Tween(BTweenAlpha, 'In', 3.2, 0, 1, { mode = 'CanvasGroup', curve = early }),
			Tween(BTweenScale, 'In', 3.2, {0.94, 0.94, 1}, {1, 1, 1}, { curve = early }),
			Tween(BTweenAlpha, 'Out', 0.6, 1, 0, { mode = 'CanvasGroup' }),
			kit.Icon(At('Top', 0, 6, 110, 110), 'Leaves'),
			kit.Text('Number', At('Center', 0, 58, 900, 60), '', { color = c.AccentDark }),
			kit.Text('Title', At('Center', 0, -44, 1100, 130), '', { size = size.hero, wrap = false, fit = true }),
		}),
	}
end

function banners.SkillUp()
	local stars = { At('Center', 0, 120, 10, 10), active = false, BTweenGroup {}, UIIngameSkillUp { tweens = '.' } }
	for i = 1, 7 do
		local angle = i / 7 * 2 * math.pi
		table.insert(stars, Object 'Star' {
			At('Center', 0, 0, 64, 64),
			Image { sprite = 'Assets/ui/icons/Star.png' },
			Tween(BTweenAlpha, 'On', 0.9, 0, 1, { curve = inAndOut }),
			Tween(BTweenPosition, 'On', 0.9, {0, 0, 0}, {170 * math.sin(angle), 170 * math.cos(angle), 0}, { anchored = true }),
		})
	end
	return Object 'SkillUp' (stars)
end

function banners.Log()
	local log, panels = { At('Left', 30, -150, 10, 10) }, {}
	for i = 1, 5 do
		panels[i] = 'Notice' .. i
		table.insert(log, Object(panels[i]) {
			At('Center', 0, 0, 10, 10),
			LogPanel { text = 'Words', icon = 'Picture', star = 'Quality', starCount = 'Stars', new = 'New', tweens = 'Card' },
			Object 'Card' {
				RectTransform { pivot = {0, 0.5}, size = {400, 64} },
				BTweenGroup {}, CanvasGroup {},
				Box('#FFF9ECEE', kit.Raised(8, { radius = 32 })),
				HorizontalLayout { spacing = 10, alignment = 'Left', sizeWidth = true, padding = { left = 14, right = 24 } },
				SizeFitter { width = 'Preferred' },
				Tween(BTweenPosition, 'In', 0.22, {-160, 0, 0}, {0, 0, 0}, { anchored = true }),
				Tween(BTweenAlpha, 'In', 0.16, 0, 1, { mode = 'CanvasGroup' }),
				Tween(BTweenPosition, 'Out', 0.2, {0, 0, 0}, {-160, 0, 0}, { anchored = true }),
				Tween(BTweenAlpha, 'Out', 0.2, 1, 0, { mode = 'CanvasGroup' }),
				Object 'Picture' { At('Left', 0, 0, 56, 56), LayoutElement { preferred = {56, 56} }, Image { keepAspect = true } },
				kit.Text('Words', At('Left', 0, 0, 100, 56), '', { size = 30, wrap = false }),
				Object 'Quality' {
					At('Left', 0, 0, 60, 40),
					LayoutElement { preferred = {60, 40} },
					kit.Icon(At('Left', 18, 0, 36, 36), 'Star'),
					kit.Text('Stars', At('Right', -10, 0, 26, 40), '', { size = size.small }),
				},
				kit.Text('New', At('Left', 0, 0, 60, 40), '', {
					size = size.small, color = c.Warning, message = 'HUD_NEW', wrap = false,
				}),
			},
		})
	end
	table.insert(log, LogContainer { panels = panels, logHeight = 74 })
	return Object 'Log' (log)
end

return banners
