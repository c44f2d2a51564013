-- Someone who has come to stay.
local c = Include 'style/Palette'
local Person = Include 'models/parts/Person'

Object 'Farmer' { table.unpack(Person {
	skin = c.Skin, hair = c.HairBrown, hairLight = '#9A6A48', style = 'Short', shirt = c.ClothRed, shirtLight = '#D97A66', trousers = c.ClothBlue,
	hat = c.ClothGreen, scarf = c.ClothYellow, eyes = '#6F8C4E',
}) }
