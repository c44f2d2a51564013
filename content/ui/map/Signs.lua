-- The signs on the map. Most are a pale picture on a round shield, in a box of 64 by 64.
local _, name = ...
local c = Include 'style/Palette'

local function Path(path, fill, stroke, width)
	return ('<path d="%s" fill="%s" stroke="%s" stroke-width="%g" stroke-linejoin="round" stroke-linecap="round"/>'):format(
		path, fill, stroke or 'none', width or 0)
end
local function Ring(radius)
	return ('M%g 32a%g %g 0 1 0 %g 0a%g %g 0 1 0 %g 0z')
		:format(32 - radius, radius, radius, 2 * radius, radius, radius, -2 * radius)
end

-- What is filled, what is drawn as lines, and what is cut out of the two again.
local function Shield(color, filled, lines, cut)
	return Path(Ring(30), c.White, c.Ink, 2.5) .. Path(Ring(25.5), color)
		.. (filled and Path(filled, c.White, c.White, 2) or '') .. (lines and Path(lines, 'none', c.White, 4) or '')
		.. (cut and Path(cut, 'none', color, 3) or '')
end

local HOME, SHOP, PLACE, FEAST = '#B9865A', '#5F9A6B', '#7C86B4', '#D9668A'
local house, door = 'M17 31L32 17L47 31H43V45H21V31z', 'M32 45v-8'
local barn, barnDoor = 'M18 45V29L24 20L32 16L40 20L46 29V45z', 'M26 32l12 12M38 32L26 44'
local fish, eye = 'M15 32Q26 18 40 30L48 23V41L40 34Q26 46 15 32z', 'M22 31v.1'
local corners = 'M6 21V12Q6 6 12 6H21M43 6H52Q58 6 58 12V21M58 43V52Q58 58 52 58H43M21 58H12Q6 58 6 52V43'
local function Lantern(light)
	return Path('M32 2L62 32L32 62L2 32z', c.White, c.Ink, 2.5) .. Path('M32 8L56 32L32 56L8 32z', '#4A4468')
		.. Path('M22 27L32 18L42 27zM24 37H40V39H35V45H29V39H24z', c.White, c.White, 1.5)
		.. Path('M27 29H37V35H27z', light, light, 1.5)
end

local signs = {
	house_01 = Shield(HOME, house, nil, door), house_02 = Shield(HOME, house, nil, door),
	myhome = Shield(c.RoofRed, house, nil, 'M32 39l-4-5q2-3 4 0q2-3 4 0z'),
	fissherman_house = Shield(HOME, nil, 'M32 20V47M25 26H39M19 36Q21 47 32 47T45 36M32 17v1'),
	animal_hut = Shield(c.RoofRed, barn, nil, barnDoor),
	animal_hut_village = Shield(HOME, barn, nil, barnDoor),
	town_hall = Shield(PLACE, Ring(14), nil, 'M32 23V32L38 36'),
	newspaper = Shield(PLACE, 'M20 18H44V46H20z', nil, 'M26 25H38M26 32H38M26 39H33'),
	souvenir = Shield(PLACE, 'M29 16H35V26Q42 30 42 37V47H22V37Q22 30 29 26z', nil, 'M28 36v5'),
	seed_shop = Shield(SHOP, 'M31 35Q17 36 17 23Q30 22 31 35zM33 30Q33 17 47 18Q47 31 33 30z', 'M32 30V46M24 46H40'),
	animal_shop = Shield(SHOP, 'M19 25Q20 17 27 20Q31 23 31 30Q39 30 45 22Q49 42 32 43Q19 42 21 29L16 27z', 'M32 43v5',
		'M24 24v.1'),
	craft_shop = Shield(SHOP, 'M26 22L33 15L49 30L42 37z', 'M36 28L19 45'),
	restaurant = Shield(SHOP, 'M19 31H45V38Q45 46 38 46H26Q19 46 19 38z', 'M15 32H49M27 24q-2-3 0-6M37 24q-2-3 0-6'),
	honesty_box = Shield(SHOP, 'M24 18H40V21H24zM25 25H39L43 30V46H21V30z', nil, 'M32 41l-4-5q2-3 4 0q2-3 4 0z'),
	mine = Shield('#7E7468', 'M21 18Q41 14 47 41Q39 25 21 18z', 'M38 25L20 45'),
	hotspring = Shield(PLACE, 'M16 38H48Q46 48 32 48T16 38z', 'M23 32q-3-4 0-7t0-6M32 32q-3-4 0-8t0-8M41 32q-3-4 0-7t0-6'),
	evaluation_tournament = Shield(FEAST, 'M23 18H41V28Q41 37 32 37T23 28z',
		'M32 37v8M25 46H39M22 22Q14 24 23 32M42 22Q50 24 41 32'),
	fishing_tournament = Shield(FEAST, fish, nil, eye),
	riding_tournament = Shield(FEAST, nil, 'M20 45H25Q16 30 23 22Q32 14 41 22Q48 30 39 45H44'),
	Search_001 = Shield('#4F9DB8', fish, nil, eye),
	Fish_001 = Shield('#4F9DB8', fish, nil, eye),
	Crop_001 = Shield(SHOP, 'M31 35Q17 36 17 23Q30 22 31 35zM33 30Q33 17 47 18Q47 31 33 30z', 'M32 30V46'),
	Animal_001 = Shield('#9A7B5C', 'M32 33Q42 36 42 43Q40 48 32 46Q24 48 22 43Q22 36 32 33z', 'M20 29v1M27 21v2M37 21v2M44 29v1'),
	Item_001 = Shield(c.Amber, 'M17 33Q19 18 32 18T47 33zM28 36H36V46H28z'),
	FastTravel_001 = Lantern(c.Gold), FastTravel_002 = Lantern(c.StoneDark),
	fasttravel_menu_001_00 = Lantern(c.Gold),
	fasttravel_menu_001_01 = Shield(c.RoofRed, house, nil, door),
	fasttravel_menu_001_02 = Shield(PLACE, house, nil, door),
	Player_001 = Path('M32 5L54 55L32 44L10 55z', c.White, c.Ink, 9)
		.. Path('M32 5L54 55L32 44L10 55z', c.Warning, c.White, 5) .. Path('M32 11L49 50L32 41z', '#B8402F'),
	Pin_001 = Path('M32 60V30', 'none', c.Ink, 4) .. Path('M18 18a14 14 0 1 0 28 0a14 14 0 1 0-28 0z', c.Warning, c.White, 4),
	Goal = Path('M12 58a8 3.5 0 1 0 16 0a8 3.5 0 1 0-16 0z', c.Ink) .. Path('M20 57V6', 'none', c.Ink, 4.5)
		.. Path('M22 7Q34 2 41 9T58 12V32Q48 36 41 29T22 28z', c.Leafy, c.Ink, 3),
	Pointer = Path('M32 1L43 15H21z', c.White, c.Ink, 2.5),
	Fade = '<radialGradient id="edge"><stop offset=".7" stop-color="#3B2A20" stop-opacity="0"/>'
		.. '<stop offset="1" stop-color="#3B2A20" stop-opacity=".45"/></radialGradient>' .. Path(Ring(32), 'url(#edge)'),
	['00'] = Path(corners, 'none', c.Ink, 10) .. Path(corners, 'none', c.White, 6) .. Path(Ring(6.5), c.White, c.Ink, 2)
		.. Path(Ring(4), c.Warning),
	['01'] = Path(corners, 'none', c.Ink, 7) .. Path(corners, 'none', c.Gold, 3.5),
}
local festival = Shield(FEAST, 'M17 24L26 27L20 38zM28 27H36L32 40zM38 27L47 24L44 38z', 'M14 22Q32 30 50 22')

local drawing = name:match '_festival$' and festival or signs[name] or error('the map has no sign ' .. name)
return Svg('<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80" viewBox="0 0 64 64">' .. drawing .. '</svg>')
