-- The marks that show what somebody feels, each as a picture and as the material that wears it. They are drawn on a
-- square of 100, and most stand in a balloon.
local _, mark, wanted = ...
local c = Include 'style/Palette'

local function Line(path, color, width)
	return ('<path d="%s" fill="none" stroke="%s" stroke-width="%d" stroke-linecap="round" stroke-linejoin="round"/>'):format(
		path, color, width or 7)
end
local function Shape(path, color)
	return ('<path d="%s" fill="%s" stroke="%s" stroke-width="2" stroke-linejoin="round"/>'):format(path, color, color)
end
local function Dot(x, y, radius, color) return ('<circle cx="%g" cy="%g" r="%g" fill="%s"/>'):format(x, y, radius, color) end
local function Drop(x, y, size, color)
	return ('<g transform="translate(%g %g) scale(%g)">%s</g>'):format(x, y, size,
		Shape('M0 -20 C6 -10 13 -2 13 6 A13 13 0 0 1 -13 6 C-13 -2 -6 -10 0 -20Z', color))
end
local function Star(x, y, size, color)
	return ('<g transform="translate(%g %g) scale(%g)">%s</g>'):format(x, y, size,
		Shape('M0 -20 Q3 -3 18 0 Q3 3 0 20 Q-3 3 -18 0 Q-3 -3 0 -20Z', color))
end
local function Petals(color)
	local petals = ''
	for i = 1, 5 do petals = petals .. Dot(50 + 14 * math.sin(i * 1.257), 45 - 14 * math.cos(i * 1.257), 10, color) end
	return petals .. Dot(50, 45, 8, c.Yellow)
end
local heart, water = 'M50 67 C20 48 26 24 41 26 Q47 27 50 34 Q53 27 59 26 C74 24 80 48 50 67Z', '#5FA8DC'

local drawings = {
	Surprise = Line('M50 24 V48', c.Red, 11) .. Dot(50, 64, 6, c.Red),
	Question = Line('M38 34 C39 20 63 20 63 35 C63 44 50 43 50 53', '#4F88C4', 8) .. Dot(50, 66, 5, '#4F88C4'),
	Dull = Line('M34 28 V52 M45 26 V64 M56 26 V56 M67 30 V48', '#7B78B0', 5),
	Enjoy = Line('M45 58 V28 L67 24 V53', c.Orange, 5) .. Dot(39, 59, 8, c.Orange) .. Dot(61, 54, 8, c.Orange),
	Anger = Line('M43 25 Q43 38 30 38 M57 25 Q57 38 70 38 M43 65 Q43 52 30 52 M57 65 Q57 52 70 52', c.Red),
	Happy = Petals(c.Pink),
	Sweat = Drop(50, 48, 1.15, water),
	Sweats = Drop(37, 42, 0.7, water) .. Drop(60, 34, 0.55, water) .. Drop(57, 60, 0.6, water),
	Silence = Dot(32, 46, 5.5, c.InkSoft) .. Dot(50, 46, 5.5, c.InkSoft) .. Dot(68, 46, 5.5, c.InkSoft),
	Flair = Dot(50, 42, 15, c.Gold) .. Line('M45 60 H55 M47 66 H53', c.InkSoft, 5)
		.. Line('M50 16 V20 M28 26 L31 29 M72 26 L69 29', c.Amber, 4),
	Problem = Line('M30 52 C24 26 62 20 64 42 C66 62 36 66 38 46 C40 28 76 32 70 54 C64 70 46 60 52 44', c.InkSoft, 4),
	Heart = Shape(heart, '#EC6A84'),
	Sickness = Line('M50 46 C56 44 56 54 48 54 C36 53 38 34 52 34 C70 36 68 64 48 65 C26 62 24 26 52 23', '#8E6CB8', 5),
	Sleep = Line('M28 42 H47 L28 63 H47', '#6A84C8', 6) .. Line('M55 27 H70 L55 44 H70', '#6A84C8', 5),
	Hunger = Shape('M27 44 H73 C72 58 64 66 50 66 C36 66 28 58 27 44Z', c.Rust)
		.. Line('M42 36 Q38 31 42 25 M57 36 Q53 31 57 25', c.InkSoft, 3),
	Pregnancy = Shape(heart, c.Pink) .. ('<g transform="translate(29 25) scale(0.42)">%s</g>'):format(Shape(heart, c.White)),
	Thanks = Petals(c.Orange),
	Twinkle = Star(44, 48, 1, c.Gold) .. Star(66, 31, 0.5, c.Amber),
	Hot = Dot(50, 45, 13, c.Orange)
		.. Line('M50 20 V25 M50 65 V70 M25 45 H30 M70 45 H75 M32 27 L36 31 M68 27 L64 31 M32 63 L36 59 M68 63 L64 59',
			c.Red, 4),
	Cold = Line('M50 23 V67 M31 34 L69 56 M69 34 L31 56 M44 27 L50 33 L56 27 M44 63 L50 57 L56 63', water, 4),
	Milk = Shape('M39 38 H61 V66 H39Z', '#BFDDEE') .. Shape('M38 33 H62 V39 H38Z', c.Pink)
		.. Shape('M45 32 Q45 20 50 20 Q55 20 55 32Z', c.Amber),
	Fishing = Shape('M25 45 Q44 24 64 43 L75 33 V57 L64 47 Q44 66 25 45Z', water) .. Dot(37, 43, 2.5, c.White),
	Cry = Drop(38, 48, 0.85, water) .. Drop(63, 48, 0.85, water),
}

if wanted == 'Material' then
	return Material(mark) {
		shader = 'Particle', blend = 'Transparent',
		_texture = ('Assets/effects/marks/%s_Picture.png'):format(mark),
		_hardness = 0.99, _daylight = 0,
	}
end
local balloon = ('<path d="M42 80.1 A36 36 0 1 1 58 80.1 L50 93Z" fill="%s" \z
	stroke="%s" stroke-width="3.5" stroke-linejoin="round"/>')
	:format(c.Paper, c.InkSoft)
return Svg('<svg xmlns="http://www.w3.org/2000/svg" width="128" height="128" viewBox="0 0 100 100">' .. balloon
	.. drawings[mark] .. '</svg>')
