-- Up before everybody else, and smells of bread.
local c = Include 'style/Palette'
local Person = Include 'models/parts/Person'

Object 'Baker' { table.unpack(Person {
	skin = c.SkinLight, hair = c.HairRed, hairLight = '#DB8350', style = 'Bun', shirt = '#7FA08A', shirtLight = '#9DBBA4', trousers = c.SkinLight,
	skirt = '#6E8F7B', skirtLight = '#7FA08A', apron = c.Paper, eyes = '#5F86A0',
}) }
