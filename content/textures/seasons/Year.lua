-- The colours of all that grows, from spring to winter.
local c = Include 'style/Palette'
local _, season = ...

local gone = '#00000000'
local year = {
	{
		grass = {'#6FA047', '#A3C563'}, leaf = {'#4C8443', '#A2C65E'}, cherry = {'#EC9FB2', c.BlossomLight}, maple = {'#5E9447', '#B5D06A'},
		pine = {'#33634F', c.PineLight}, hedge = {'#3F7440', '#86B254'}, stem = {c.LeafDark, c.LeafLight}, reed = {'#6C9450', '#C3CF7A'},
		petal = {c.Pink, c.BlossomLight}, petal2 = {c.Gold, '#FBE38A'}, petal3 = {'#E9E6F2', c.White},
	},
	{
		grass = {'#559142', '#8DBA55'}, leaf = {'#35723F', '#7FB350'}, cherry = {'#3F7C44', '#8FBC58'}, maple = {'#4A8A45', '#A0C85C'},
		pine = {'#2C5C48', '#5F9462'}, hedge = {'#31683C', '#72A64C'}, stem = {'#3F7440', '#86B254'}, reed = {'#548648', '#A9C566'},
		petal = {'#D4473C', '#F0705A'}, petal2 = {'#5C86C9', '#8FB4E6'}, petal3 = {'#E9E6F2', c.White},
	},
	{
		grass = {'#9A9548', '#C8B562'}, leaf = {'#B55A32', '#F0A844'}, cherry = {'#A83E34', '#E8784A'}, maple = {'#D09232', '#F8D865'},
		pine = {'#355F4B', '#6E9160'}, hedge = {'#66713A', '#B3A64C'}, stem = {'#66773E', '#A9AC58'}, reed = {'#A08545', '#E3C880'},
		petal = {'#8E68B0', '#C3A0DA'}, petal2 = {'#DB7A32', '#F5AE52'}, petal3 = {'#EFE0C0', '#FBF0D8'},
	},
	{
		snow = 1,
		grass = {'#CBD8E6', '#EEF2F6'}, leaf = {'#8E9AA3', '#DCE4EC'}, cherry = {'#A897A5', '#E8E0E8'}, maple = {'#A9A8A0', '#E4E6E6'},
		pine = {'#2C5548', '#557F68'}, hedge = {'#3D5C48', '#6C8A6A'}, stem = gone, reed = {'#9C8C6A', '#DCCDA5'},
		petal = gone, petal2 = gone, petal3 = gone, ripe = gone, ripe2 = gone,
	},
}
for i = 1, 3 do year[i].ripe, year[i].ripe2 = {c.Pumpkin, c.Amber}, {c.Wheat, c.Yellow} end
Swatch(year[tonumber(season)])
