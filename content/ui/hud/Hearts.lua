-- Hearts of strength.
--
--	local hearts = Include 'ui/hud/Hearts'
--	hearts.Bar('Hearts', kit.At('TopLeft', 330, -60, 600, 64))
local kit = Include 'ui/Kit'
local c, At, Fill, Tween = kit.c, kit.At, kit.Fill, kit.Tween
local hearts = {}

local function Picture(name) return 'Assets/ui/icons/' .. name .. '.png' end
local function Effect(name, sprite, tweens)
	return Object(name) { Fill(), active = false, BTweenGroup {}, Image { sprite = Picture(sprite) }, tweens }
end
local function Beat(group, seconds)
	return Tween(BTweenScale, group, seconds, {1, 1, 1}, {1.25, 1.25, 1}, { style = 'PingPong' })
end

function hearts.Heart(name, rect)
	return Object(name) {
		rect,
		UIHeart {
			heart = 'Filled', full = Picture 'Heart', recovery = Picture 'HeartRecovery', overlay = 'Meal',
			warningTweens = 'Warning', recoveryTweens = 'Refill', addTweens = 'Gained',
		},
		Object 'Rim' { -- tells the hearts from a red roof behind them, and keeps touches from that
			Fill(), Image { sprite = Picture 'HeartRim', keepAspect = true, touchable = true }, InputTouchTarget {},
		},
		Effect('Warning', 'Heart', {
			Beat('Warning_01', 0.6),
			Beat('Warning_02', 0.3),
			Tween(BTweenAlpha, {'Warning_01', 'Warning_02'}, 0.2, 0, 0.55),
		}),
		kit.Icon(Fill(), 'HeartEmpty'),
		Object 'Meal' { Fill(), active = false, Image { sprite = Picture 'HeartRecovery', fill = 'LeftToRight' } },
		Object 'Filled' { Fill(), Image { sprite = Picture 'Heart', fill = 'LeftToRight' } },
		Effect('Refill', 'Heart', {
			Tween(BTweenScale, 'Recovery_01', 0.4, {1, 1, 1}, {1.7, 1.7, 1}),
			Tween(BTweenAlpha, 'Recovery_01', 0.4, 0.7, 0),
		}),
		Effect('Gained', 'Heart', {
			Tween(BTweenScale, 'HeartUp_efe', 0.8, {3.5, 3.5, 1}, {1, 1, 1}),
			Tween(BTweenAlpha, 'HeartUp_efe', 0.4, 0, 1),
		}),
	}
end

-- Ten hearts, from the left. The balloon is the name of a hearts.Balloon.
function hearts.Bar(name, rect, balloon)
	local bar = { rect, Canvas {}, UIHpBar { canvas = '.', balloon = balloon } }
	for i = 1, 10 do table.insert(bar, hearts.Heart('Heart' .. i, At('Left', i * 60 - 30, 0, 62, 62))) end
	return Object(name)(bar)
end

function hearts.Balloon(name)
	return Object(name) {
		At('Center', 0, 0, 10, 10),
		UIHeartBalloon { root = 'Bubble', tweens = 'Bubble', half = 'Half', full = 'Full', time = 2.5 },
		Object 'Bubble' {
			At('Center', 0, 50, 92, 92), active = false, BTweenGroup {}, CanvasGroup {},
			kit.InAndOut(0.5),
			kit.Box(c.Paper, kit.Raised(10, { radius = 46 })),
			Object 'Place' {
				Fill(18),
				Effect('Full', 'Heart', Beat('Warning_01', 0.6)),
				Effect('Half', 'HeartEmpty', Beat('Warning_02', 0.3)),
			},
		},
	}
end

return hearts
