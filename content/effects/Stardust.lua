-- Happiness that has been won, in three amounts.
local look = Include 'effects/Looks'
local stardust = {}

local function Bursts(amount, first)
	local bursts = {}
	for i = 0, amount + 1 do bursts[i + 1] = { time = 0.12 * i, count = first * amount - 2 * i } end
	return bursts
end

-- Rises from somebody's head.
function stardust.Overhead(amount)
	return Object 'Sparks' {
		position = {0, 1.6, 0},
		look.Sparkles {
			bursts = Bursts(amount, 5), life = {0.7, 1.1}, radius = 0.15 + 0.1 * amount,
			size = {0.14, 0.2 + 0.05 * amount}, gravity = -0.2,
		},
	}
end

-- Around a star on the screen.
function stardust.OnScreen(amount)
	return look.Sparkles {
		bursts = Bursts(amount, 9), radius = 0.8 + 0.3 * amount, size = {0.3, 0.5 + 0.1 * amount},
		speed = {0.4, 1 + 0.4 * amount}, unscaledTime = true,
	}
end

return stardust
