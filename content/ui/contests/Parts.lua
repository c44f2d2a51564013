-- What the screens of the contests are made of. Everything here is unseen until its animation plays.
local kit = Include 'ui/Kit'
local c, size, At, Fill, Box, Tween = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Tween
local parts = { ORDER = 150 } -- above the field, and below talks and menus

local function Shout(message, letters, width)
	return kit.Text('Word', At('Center', 0, 0, width, 300), '', {
		message = message, size = letters, color = c.White, material = 1, wrap = false, fit = true,
	})
end

-- Three, two, one, go: a second each, on a coloured disc.
function parts.Countdown()
	local SECONDS, words = 3.6, {}
	for i, word in ipairs { 'TOURNAMENT_START_3', 'TOURNAMENT_START_2', 'TOURNAMENT_START_1', 'TOURNAMENT_START' } do
		local function When(seconds) return math.min((i - 1 + seconds) / SECONDS, 1) end
		local stays = i == 4 and 0.45 or 0.8
		words[i] = Object 'Count' {
			At('Center', 0, 0, 280, 280),
			CanvasGroup { alpha = 0 },
			Box(i == 4 and c.Leafy or c.Accent, kit.Raised(20, { radius = 140, outline = 10, outlineColor = c.White })),
			Shout(word, i == 4 and 110 or 180, 240),
			Tween(BTweenAlpha, 'Start_Count', SECONDS, 0, 1, {
				mode = 'CanvasGroup',
				curve = { {When(0), 0}, {When(0.08), 1}, {When(stays), 1}, {When(stays + 0.14), 0} },
			}),
			Tween(BTweenScale, 'Start_Count', SECONDS, {1.5, 1.5, 1}, {1, 1, 1}, { curve = { {When(0), 0}, {When(0.2), 1} } }),
		}
	end
	return Object 'Countdown' { At('Center', 0, 200, 10, 10), BTweenGroup {}, words }
end

function parts.Banner(message, name)
	return Object(name or 'Banner') { At('Center', 0, 180, 860, 190), BTweenGroup {}, CanvasGroup { alpha = 0 }, kit.InAndOut(0.5),
		Box(c.RoofRed, kit.Raised(20, { radius = 95, outline = 10, outlineColor = c.White })), Shout(message, 110, 760) }
end

-- A pill at the upper edge. The HUD's notices appear in the same place, and cover it while they are read.
function parts.Plate(name, x, y, width, contents)
	return Object(name) {
		At('Top', x, y, width, 96),
		Canvas { sortingOrder = 99, overrideSorting = true }, -- the HUD has 100
		Box(c.Paper, kit.Raised(12, { radius = 48, outline = 5, outlineColor = c.PaperEdge })),
		contents,
	}
end

function parts.Score()
	return parts.Plate('ScorePlate', 0, -84, 420, {
		kit.Icon(At('Left', 56, 0, 76, 76), 'Medal'),
		kit.Text('Caption', At('Left', 170, 0, 130, 60), '', {
			message = 'CONTEST_POINTS', size = size.label, align = 'Left', wrap = false,
		}),
		kit.Text('Score', At('Right', -110, 0, 150, 80), '0', { size = 60, align = 'Right', wrap = false }),
		Object 'GainPlace' {
			At('Bottom', 110, -50, 10, 10), BTweenGroup {},
			Canvas { sortingOrder = parts.ORDER, overrideSorting = true }, -- stays in sight during a notice
			Object 'Rising' {
				At('Center', 0, 0, 10, 10),
				CanvasGroup { alpha = 0 },
				Tween(BTweenAlpha, 'In', 1.8, 0, 1, { mode = 'CanvasGroup', curve = { {0, 0}, {0.1, 1}, {0.75, 1}, {1, 0} } }),
				Tween(BTweenPosition, 'In', 1.8, {0, -40, 0}, {0, 0, 0}, { anchored = true }),
				kit.Text('Gain', At('Center', 0, 0, 300, 80), '', { size = 64, color = c.White, material = 1 }),
			},
		},
	})
end

-- The fields of a UIScoredTournament that is made of the three above, and any more.
function parts.Scored(more)
	more.countdown, more.gainTweens, more.timeUp, more.score, more.gain = 'Countdown', 'GainPlace', 'Banner', 'Score', 'Gain'
	return more
end

return parts
