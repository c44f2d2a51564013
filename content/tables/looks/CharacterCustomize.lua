-- Textures and icons are numbered as the choices are: textures from 00, icons from 001.
local function Choices(count, textures, icons)
	local list = {}
	for i = 1, count do
		list[i] = {}
		for field, name in pairs(textures) do list[i][field] = ('%s%02d'):format(name, i - 1) end
		for field, name in pairs(icons) do list[i][field] = ('%s_%03d_00'):format(name, i) end
	end
	return list
end

local function Hair(textures, shine, icons)
	return Choices(14,
		{ hair = textures .. 'HairC', hair_s = textures .. 'HairS', hair_matcap = shine or 'HairMatcap' }, icons or {})
end

local function Look(key, textures, shine, portrait, menu, outfits)
	local function Icons(part) return { icon_part_path = portrait .. part, dressup_ui = menu and menu .. part } end
	Row(key) {
		Skin = Choices(6, {
			body = 'BodyC', body_s = 'BodyS', head = textures .. 'HeadC', head_s = textures .. 'HeadS',
		}, Icons 'SKIN'),
		Hair = Hair(textures, shine, Icons 'HAIR'), Eye = Choices(14, { eye = 'Eye' }, Icons 'EYE'), Body = outfits,
	}
end

for who, name in pairs { Men = 'Male', Wmn = 'Female' } do
	local sex, outfits = name:sub(1, 1), {}
	for i = 1, 10 do
		local model = who .. ('%02d'):format(i)
		outfits[i] = { type = model, fashion_param = model }
	end
	Look('Player_' .. name, who, nil, 'ICON_PC_02_' .. sex .. '_', 'Icon_PC_01_' .. sex .. '_', outfits)
end

for _, sex in ipairs { 'M', 'W' } do
	for number = 1, 3 do
		local textures, icons =
			('NpKid0%d_%s'):format(number, sex), ('ICON_CH_0%d_%s_'):format(number, sex == 'W' and 'F' or 'M')
		local shine = rawget(CustomizeTexturePath, textures .. 'HairMatcap00') and textures .. 'HairMatcap'
		Look(('Player_Child_%s_%d'):format(sex, number), textures, shine, icons)
	end
end

-- Hair that goes with one outfit.
Row 'Player_Male04' { Hair = Hair 'Men04' }
for outfit = 2, 10 do
	Row(('Player_Female%02d'):format(outfit)) { Hair = Hair(('Wmn%02d'):format(outfit),
		outfit == 3 and 'Wmn03HairMatcap') }
end
