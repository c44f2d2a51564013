-- What the world's noises are made of. Everything is soft: it will be heard ten thousand times.

-- A dull blow: something heavy meets something that gives.
function Thud(hertz, half)
	return Sine(half * 8, { hertz * 1.5, hertz, hertz * 0.9 }):Strike(0.003, half)
end

-- A short scrape of many small things: blades, crumbs, flakes.
function Crunch(seconds, hertz, grains)
	return Scatter(seconds, grains, Noise(0.012):Band(hertz, 1.2):Strike(0.002, 0.002),
		Noise(0.02):Band(hertz * 0.7, 1.5):Strike(0.003, 0.004), Noise(0.01):Band(hertz * 1.5, 1.5):Strike(0.001, 0.002))
end

-- Air or cloth that sweeps by.
function Sweep(seconds, glide)
	return Noise(seconds):Band(glide, 0.8):Shape { 0, 0.5, 1, 0.4, 0 }
end

-- A bubble closes: every drop of water is one.
function Drop(hertz, half)
	return Sine(half * 7, { hertz, hertz * 1.15, hertz * 1.5 }):Strike(0.002, half)
end

function Splash(seconds, hertz)
	return Noise(seconds):Band({ hertz * 1.6, hertz, hertz * 0.7 }, 0.6):Strike(0.01, seconds / 7) * 0.7
		+ Scatter(seconds * 0.8, 40, Drop(hertz * 0.5, 0.012), Drop(hertz * 0.8, 0.008), Drop(hertz * 0.35, 0.02)) * 0.25
end

-- Wood and stone ring for a moment, each in its own tones.
function Knock(hertz, half)
	return Sine(half * 8, hertz):Strike(0.001, half) + Sine(half * 5, hertz * 2.6):Strike(0.001, half / 2) * 0.4
		+ Noise(0.02):Band(hertz * 3, 1):Strike(0.001, 0.003) * 0.5
end

-- Notes one after the other, each so many seconds after the last, damped as quickly as told.
function Run(instrument, gap, notes, half)
	local sum
	for i, note in ipairs(notes) do
		local tone = instrument(Hertz(note), 0.3, 0.7 + 0.1 * (i % 2)):Strike(0.001, half or 0.12):At((i - 1) * gap)
		sum = sum and sum + tone or tone
	end
	return sum
end

-- A throat: a buzzing pitch through a mouth that moves. Both may glide.
function Voice(seconds, hertz, mouth, breath)
	local throat = Saw(seconds, hertz) + Noise(seconds) * (breath or 0.1)
	local high = {}
	for i, value in ipairs(mouth) do high[i] = value * 2.3 end
	return throat:Band(mouth, 2.2) + throat:Band(high, 3.5) * 0.35 + throat:Low(mouth[1] * 0.6) * 0.3
end

-- Feet. The right one is a little lighter.
Steps = {
	Stone = function()
		return Knock(310, 0.007) * 0.25 + Thud(130, 0.012) * 0.3 + Noise(0.05):Band(1500, 0.7):Strike(0.003, 0.008) * 0.7
	end,
	Grass = function()
		return Noise(0.14):Band({ 1900, 1300 }, 0.6):Strike(0.025, 0.018) * 0.8 + Thud(110, 0.014) * 0.2
			+ Crunch(0.09, 2300, 220) * 0.7
	end,
	Soil = function()
		return Thud(100, 0.018) * 0.35 + Noise(0.1):Band(420, 0.6):Strike(0.008, 0.014) * 1.4 + Crunch(0.07, 1100, 250) * 0.8
	end,
	Snow = function()
		return Crunch(0.17, 1300, 900):Shape { 0.2, 1, 0.9, 0.3, 0 }
			+ Noise(0.16):Band({ 500, 800 }, 1):Strike(0.03, 0.025) * 1.5
	end,
	Water = function() return Splash(0.22, 1100) + Thud(110, 0.014) * 0.12 end,
	Mine = function()
		return (Knock(260, 0.008) * 0.25 + Noise(0.05):Band(1100, 0.7):Strike(0.003, 0.01) * 0.8
			+ Crunch(0.06, 1900, 160) * 0.8):Room(0.7, 0.16)
	end,
	Wood = function()
		return Thud(170, 0.014) * 0.35 + Knock(240, 0.011) * 0.25 + Noise(0.05):Band(650, 0.8):Strike(0.003, 0.01) * 1.2
	end,
	Cloth = function() return Thud(95, 0.014) * 0.2 + Noise(0.11):Band(300, 0.6):Strike(0.014, 0.016) * 1.4 end,
}
