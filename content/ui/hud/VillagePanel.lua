-- The village's name over its happiness in stars.
local kit = Include 'ui/Kit'
local c, At, Fill, Tween = kit.c, kit.At, kit.Fill, kit.Tween

local function Picture(name) return Image { sprite = 'Assets/ui/icons/' .. name .. '.png' } end
local function Swell(groups, seconds, size)
	return Tween(BTweenScale, groups, seconds, {1, 1, 1}, {size, size, 1}, { curve = { {0, 0}, {0.4, 1}, {1, 0} } })
end

local stars, names = {}, {}
for i = 1, 5 do
	names[i] = 'Star' .. i
	stars[i] = Object(names[i]) {
		At('Left', 80 + i * 62, -26, 56, 56), BTweenGroup {},
		UIIngameCultureStar { tweens = '.', star = 'Gold', effects = {'Glow'} },
		Swell('Up', 0.3, 1.2),
		Swell('Wait', 0.8, 1.15),
		Swell('Full', 0.5, 1.5),
		Swell('Max', 0.9, 1.3),
		Object 'Glow' { Fill(-4), active = false, kit.Box('#F6CE5866', { radius = 32 }) },
		Object 'Empty' { Fill(), Picture 'StarEmpty' },
		Object 'Gold' { Fill(), Image { sprite = 'Assets/ui/icons/Star.png', fill = 'LeftToRight' } },
	}
end

Object 'VillagePanel' {
	kit.Screen(100),
	Object 'Village' {
		At('Top', 0, -100, 460, 140), Canvas {}, BTweenGroup {}, CanvasGroup {},
		kit.InAndOut(),
		kit.Box(c.Paper, kit.Raised(12, { radius = 40 })),
		UIIngameCultureInfo {
			canvas = '.', tweens = '.', canvasGroup = '.', name = 'Name', icon = 'Emblem', stars = names,
			flyingStar = 'FlyingStar', trailPiece = 'TrailPiece', starRoot = 'Flight', trailRoot = 'Trail',
			flightMiddle = {-320, -260}, flightEnd = {0, -26},
		},
		Object 'Emblem' { At('Left', 60, 0, 84, 84), Image { keepAspect = true } },
		kit.Text('Name', At('Left', 270, 34, 310, 50), '', { fit = true, wrap = false }),
		stars,
		Object 'Trail' {
			Fill(),
			Object 'TrailPiece' {
				At('Center', 0, 0, 40, 40), active = false,
				Picture 'Star',
				BTweenGroup {},
				Tween(BTweenAlpha, 'In', 0.5, 1, 0),
			},
		},
		Object 'Flight' {
			Fill(),
			Object 'FlyingStar' {
				At('Center', 0, 0, 80, 80), active = false,
				Picture 'Star',
				BTweenGroup {},
				Swell('In', 0.3, 1.5),
				Swell('move', 1, 0.7),
			},
		},
	},
}
