-- The orchestra: an instrument gets a pitch, a time and a loudness, and gives the note.

-- Sines that fade each in its own time: { times the pitch, volume, half-life }.
local function Partials(hertz, list)
	local sum
	for _, partial in ipairs(list) do
		local ratio, volume, half = table.unpack(partial)
		if hertz * ratio < 15000 then
			local tone = Sine(half * 9, hertz * ratio):Strike(0.002, half) * volume
			sum = sum and sum + tone or tone
		end
	end
	return sum
end

-- Plucked and struck: they ring as long as they like.

function Harp(hertz, seconds, loudness)
	return Pluck(2.6, hertz, 0.25 + 0.3 * loudness, 0.35 + 40 / hertz):Fade(0, 0.8) * loudness
end

function Guitar(hertz, seconds, loudness)
	local length = math.min(seconds + 0.15, 2.2)
	return Pluck(length, hertz, 0.2 + 0.35 * loudness, 0.3 + 30 / hertz):Low(3400):Fade(0, 0.14) * loudness
end

function Kalimba(hertz, seconds, loudness)
	return (Partials(hertz, { { 1, 0.5, 0.22 }, { 2.02, 0.05, 0.1 }, { 5.6, 0.07 * loudness, 0.02 } })
		+ Noise(0.02):Band(1800):Strike(0.001, 0.004) * 0.12) * loudness
end

function MusicBox(hertz, seconds, loudness)
	return Partials(hertz, { { 1, 0.4, 0.35 }, { 2, 0.09, 0.2 }, { 3.01, 0.08, 0.12 }, { 6.2, 0.05 * loudness, 0.03 } })
		* loudness
end

function Marimba(hertz, seconds, loudness)
	return Partials(hertz, { { 1, 0.55, 0.12 }, { 3.98, 0.1 * loudness, 0.035 }, { 9.9, 0.04 * loudness, 0.01 } }) * loudness
end

function Bell(hertz, seconds, loudness)
	return Partials(hertz, { { 1, 0.3, 0.5 }, { 2.0, 0.14, 0.4 }, { 2.76, 0.1, 0.22 }, { 5.4, 0.06 * loudness, 0.08 } })
		* loudness
end

-- A soft electric piano: one sine bends the other, less and less.
function Piano(hertz, seconds, loudness)
	local length = math.min(seconds + 0.25, 3)
	local bend = Sine(length, hertz):Strike(0.001, 0.25) * (0.22 * loudness)
	local tine = Sine(length, hertz * 7):Strike(0.001, 0.04) * (0.02 * loudness)
	return Sine(length, hertz, bend + tine):Strike(0.003, 0.5 + 60 / hertz):Fade(0, 0.22) * (0.42 * loudness)
end

function Bass(hertz, seconds, loudness)
	local length = seconds + 0.1
	local string = Pluck(length, hertz, 0.3, 0.35):Low(1100)
	return (string * 1.8 + Sine(length, hertz):Strike(0.008, 0.35) * 0.6):Fade(0, 0.09) * loudness
end

-- Blown and bowed: they last as long as the note.

local function Vibrato(length, hertz, depth, speed)
	return Sine(length, speed):Fade(math.min(0.5, length), 0) * (hertz * depth) + hertz
end

function Flute(hertz, seconds, loudness)
	local length = seconds + 0.07
	local pitch = Vibrato(length, hertz, 0.006, 5.1)
	local tone = Sine(length, pitch) + Sine(length, pitch * 2) * (0.22 * loudness) + Sine(length, pitch * 3) * (0.1 * loudness)
	local breath = Noise(length):Band(hertz * 2, 3) * 0.05
	return (tone * 0.3 + breath):Fade(0.045, 0.09) * loudness
end

function Ocarina(hertz, seconds, loudness)
	local length = seconds + 0.05
	local pitch = Vibrato(length, hertz, 0.004, 4.6)
	return (Sine(length, pitch) * 0.36 + Sine(length, pitch * 3) * 0.02 + Noise(length):Band(hertz, 4) * 0.03)
		:Fade(0.03, 0.07) * loudness
end

function Clarinet(hertz, seconds, loudness)
	local length = seconds + 0.06
	local pitch = Vibrato(length, hertz, 0.003, 4.8)
	return Square(length, pitch):Low(math.min(hertz * (1.6 + 2 * loudness), 5000), 0.6):Fade(0.04, 0.07) * (0.3 * loudness)
end

function Accordion(hertz, seconds, loudness)
	local length = seconds + 0.05
	local reeds = Saw(length, hertz * 0.9985) + Saw(length, hertz * 1.0015)
	return reeds:Low(1900, 0.6):High(200):Fade(0.05, 0.07) * (0.3 * loudness)
end

-- Many bows, a little apart, left and right.
function Strings(hertz, seconds, loudness)
	local length = seconds + 0.5
	local function Side(a, b)
		local bows = Saw(length, hertz * a) + Saw(length, hertz * b)
		return bows:Low(math.min(500 + hertz * 1.5, 2200), 0.6):Fade(math.min(0.35, seconds), 0.6) * (0.34 * loudness)
	end
	return Side(0.9975, 1.0012), Side(0.9988, 1.0027)
end

function Choir(hertz, seconds, loudness)
	local length = seconds + 0.6
	local function Side(speed)
		local pitch = Vibrato(length, hertz, 0.004, speed)
		local voice = Saw(length, pitch)
		return (voice:Band(620, 3) + voice:Band(1100, 5) * 0.4 + Sine(length, pitch) * 0.4)
			:Fade(math.min(0.4, seconds), 0.7) * (0.7 * loudness)
	end
	return Side(4.3), Side(5.0)
end

-- Drums, written as x.

function Shaker(hertz, seconds, loudness)
	return Noise(0.09):High(5500):Strike(0.018, 0.012) * (0.9 * loudness)
end

function Brush(hertz, seconds, loudness)
	return Noise(0.22):Band(2400, 0.5):Strike(0.012, 0.035) * (1.5 * loudness)
end

function Woodblock(hertz, seconds, loudness)
	return Sine(0.12, { 880, 820 }):Strike(0.001, 0.012) * (1.4 * loudness)
end

function Kick(hertz, seconds, loudness)
	return Sine(0.3, { 105, 52, 46 }):Strike(0.002, 0.05) * (1.4 * loudness)
end

function Tambourine(hertz, seconds, loudness)
	return (Noise(0.2):Band(8200, 2) + Noise(0.2):Band(11000, 4)):Strike(0.002, 0.03) * (1.3 * loudness)
end

function Rest(bars)
	return ("| . "):rep(bars)
end

-- A long piece, written section by section. Each player is a part with a name in place of its notes. A section
-- has its chords first, or a number of bars, and then what each player plays in it: notes, or a function of the
-- chords and their bars. Players whom it doesn't name rest.
function Piece(piece)
	local music = { tempo = piece.tempo, beats = piece.beats, level = piece.level }
	for _, player in ipairs(piece.players) do
		local part, notes = {}, ""
		for key, value in pairs(player) do part[key] = value end
		for _, section in ipairs(piece) do
			local chords, plays = section[1], section[player[2]]
			local bars = math.type(chords) and chords or select(2, chords:gsub("|%s*[^|%s]", ""))
			notes = notes .. (type(plays) == "function" and plays(chords, bars) or plays or Rest(bars))
		end
		part[2] = notes
		music[#music + 1] = part
	end
	Music(music)
end

-- What a player of such a piece can do with any chords.
function Pattern(pattern, lowest) return function(chords) return Over(chords, pattern, lowest) end end
function Held(lowest) return function(chords) return Chords(chords, lowest) end end
function Beat(bar) return function(_, bars) return ("| " .. bar .. " "):rep(bars) end end
