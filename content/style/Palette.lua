-- The colours of Dellby, for its models and for its screens. Warm and a little faded, as if the sun had
-- been on them for years. An unknown name is an error.
local colors = {
	-- earth and stone
	Soil = '#8A6242', SoilDark = '#6E4B34', SoilWet = '#5A3F30', Path = '#D9BE94', PathEdge = '#C4A57A',
	Sand = '#EBD9AE', Stone = '#B9B2A6', StoneDark = '#8F897F', StoneWarm = '#CDBFA9',
	-- grass and leaves through the year
	Grass = '#93B85C', GrassDark = '#7BA24C', GrassLight = '#B4CF75',
	GrassSummer = '#7FAE50', GrassAutumn = '#BCA45A', Snow = '#F3F5F4', SnowShade = '#D5E0E8',
	Leaf = '#6E9E4A', LeafLight = '#9CC160', LeafDark = '#4F7F45', Pine = '#4B7A5B', PineLight = '#6B9A6A',
	Blossom = '#F4B9C2', BlossomLight = '#FCE0E0', Amber = '#E5A03F', Rust = '#CB6B3B', Gold = '#F0C04F',
	-- wood
	Wood = '#B07F50', WoodDark = '#7F5839', WoodLight = '#D3A871', Bark = '#8A6A50', BarkPale = '#B09377',
	-- houses
	Plaster = '#F6E8CF', PlasterWarm = '#F2D6AE', PlasterRose = '#EEC3AC', Timber = '#8A5F41',
	RoofRed = '#CF6A4C', RoofRedDark = '#B25540', RoofBlue = '#5E8CA0', RoofBlueDark = '#4B7389',
	RoofStraw = '#DDB765', Window = '#FFE3A1', WindowFrame = '#FBF3E4', Door = '#6D9688', DoorRed = '#B95848',
	-- water and sky
	Water = '#74BBC6', WaterDeep = '#4A93AB', Foam = '#EAF7F4', Sky = '#A9D4E6', Horizon = '#FBEBD2',
	-- flowers and crops
	Red = '#DB5A4B', Orange = '#EE9148', Yellow = '#F6CE58', Pink = '#EFA0AE', Violet = '#A886C0', Blue = '#6F9CCB',
	White = '#FCF7EC', Turnip = '#F4E9E4', TurnipTop = '#C98BAF', Carrot = '#EE8A3E', Cabbage = '#B8D584',
	Tomato = '#DC4F3C', Wheat = '#E6C267', Pumpkin = '#E5893B',
	-- people
	SkinLight = '#F9D5B8', Skin = '#EFBD97', SkinTan = '#CF9468', SkinDark = '#8F5F42', Cheek = '#EF9C85',
	HairBrown = '#7A4F35', HairDark = '#43332F', HairBlond = '#E5BE72', HairRed = '#BD5F38', HairGrey = '#C5BDB3',
	Eye = '#3F332E', Mouth = '#B4524A', ClothBlue = '#5F87A6', ClothRed = '#C95C4C', ClothGreen = '#7B9C66',
	ClothCream = '#F5E6CB', ClothYellow = '#EBBB57', Leather = '#7C543A',
	-- metal
	Iron = '#7E858B', Steel = '#B6BEC2', Brass = '#D6A94E',
	-- screens
	Paper = '#FFF9EC', PaperShade = '#F4E7CD', PaperEdge = '#E0C79F', Ink = '#5B4232', InkSoft = '#8E735C',
	Accent = '#E58B4A', AccentDark = '#C56C31', Leafy = '#86AF5B', LeafyDark = '#648F42', Calm = '#79AEBE',
	Warning = '#D55646', Shadow = '#4A2F1F55', Dim = '#2D1E1599',
}

return setmetatable(colors, { __index = function(_, name) error('no colour ' .. tostring(name), 2) end })
