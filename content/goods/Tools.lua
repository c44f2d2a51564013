-- Tools. The craftsman makes each level of the one before, which he keeps.
local goods = Include 'goods/Goods'
local levels = Include 'tables/shared/WorkLevels'
local tools = goods.Family()

local METALS = {
	[2] = { 'Copper', 'Kupfer', bar = 'Mtl_01_02', fee = 500,
		'Quicker than the old one.', 'Flinker als zuvor.' },
	[3] = { 'Iron', 'Eisen', bar = 'Mtl_01_03', fee = 2000, 'It means business.', 'Jetzt wird es ernst.' },
	[4] = { 'Silver', 'Silber', bar = 'Mtl_01_04', fee = 6000,
		'It does half the work by shining.',
		'Die halbe Arbeit macht der Glanz.' },
	[5] = { 'Gold', 'Gold', bar = 'Mtl_01_05', fee = 15000,
		'There is no better in the valley.',
		'Im ganzen Tal gibt es nichts Besseres.' },
}

local function Add(kind, level, en, de, enLine, deLine, more)
	local key = ('%s_0%d'):format(kind, level)
	more.category, more.kind, more.model, more.level = kind, kind, key, level
	return tools.Write(key, en, de, enLine, deLine, more)
end

local function Better(plain, level, metal, fee, bars, enLine, deLine)
	Add(plain.kind, level, metal[1] .. ' ' .. plain.en[1]:lower(),
		metal[2] .. plain.de[1]:sub(1, 1):lower() .. plain.de[1]:sub(2), plain.en[3] .. ' ' .. enLine,
		plain.de[3] .. ' ' .. deLine,
		{ fee = fee, madeOf = { { ('%s_0%d'):format(plain.kind, level - 1), 1 }, { metal.bar, bars } } })
end

-- What each level of a field tool can do.
local gains = {
	Jorro = function(level)
		return ('It holds %d patches’ worth, and waters %d in one go.'):format(levels.water[level], levels.tiles[level]),
			('Reicht für %d Stellen, %d davon auf einmal.'):format(levels.water[level], levels.tiles[level])
	end,
	Hoe = function(level)
		return ('You hoe, sow and pick %d patches in one go.'):format(levels.tiles[level]),
			('Du hackst, säst und erntest %d Stellen auf einmal.'):format(levels.tiles[level])
	end,
	Sickle = function() return 'It cuts a wider swathe.', 'Mäht mehr auf einen Streich.' end,
	FishingRod = function() return 'Its line lasts longer.', 'Die Schnur hält länger.' end,
}
local function HitsHarder(level)
	local times = ('%g'):format(levels.damage[level] / levels.damage[1])
	return ('It hits %s times as hard as a plain one.'):format(times),
		('Trifft %s-mal so hart wie am Anfang.'):format((times:gsub('%.', ',')))
end
gains.Hammer, gains.Axe = HitsHarder, HitsHarder

local function FieldTool(kind, ...)
	local en, de, enLine, deLine = ...
	local plain = Add(kind, 1, en, de, enLine, deLine, {})
	for level = 2, 5 do
		local metal = METALS[level]
		local enGain, deGain = gains[kind](level)
		Better(plain, level, metal, metal.fee, 3, metal[3] .. ' ' .. enGain, metal[4] .. ' ' .. deGain)
	end
end

local function BarnTool(kind, price, fee, en, de, enLine, deLine, enBetter, deBetter)
	Better(Add(kind, 1, en, de, enLine, deLine, { price = price }), 2, METALS[4], fee, 2, enBetter, deBetter)
end

FieldTool('Jorro', 'Watering can', 'Gießkanne',
	'Rain by hand. Fill it at the well.',
	'Regen von Hand. Füll sie am Brunnen.')
FieldTool('Hoe', 'Hoe', 'Hacke',
	'Turns ground into a bed for seeds.',
	'Macht aus Boden ein Beet.')
FieldTool('Hammer', 'Hammer', 'Hammer',
	'Settles arguments with stones.',
	'Klärt jeden Streit mit Steinen.')
FieldTool('Axe', 'Axe', 'Axt',
	'For trees. They grow back in a week.',
	'Für Bäume. Die wachsen in einer Woche nach.')
FieldTool('Sickle', 'Sickle', 'Sichel',
	'Gives long grass a short answer.',
	'Macht mit langem Gras kurzen Prozess.')
FieldTool('FishingRod', 'Fishing rod', 'Angel',
	'A good reason to stand by the water.',
	'Ein guter Grund, am Wasser zu stehen.')
BarnTool('Brush', 300, 2000, 'Brush', 'Bürste',
	'Animals lean into it.',
	'Tiere lehnen sich hinein.',
	'This one does twice the good.',
	'Diese tut doppelt gut.')
BarnTool('Milker', 600, 25000, 'Milker', 'Melkeimer',
	'For cows. Warm your hands first.',
	'Für Kühe. Wärm dir vorher die Hände.',
	'It gives twice the milk.',
	'Bringt doppelt so viel Milch.')
BarnTool('Scissors', 600, 6000, 'Shears', 'Schere',
	'For sheep that can no longer see out.',
	'Für Schafe, die nicht mehr hinaussehen können.',
	'They give twice the wool.',
	'Bringt doppelt so viel Wolle.')
BarnTool('Fork', nil, 1000, 'Pitchfork', 'Mistgabel',
	'Somebody has to muck out.',
	'Einer muss ja ausmisten.',
	'This one is lighter work.',
	'Mit dieser geht es leichter.')

return tools
