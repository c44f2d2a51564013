-- Where the field's music and sounds change: the valley, the heights, the Inkwell, the square and the waters. Each
-- district has a volume of its own, which tells its name.
local tunes = Include 'village/Tunes'

local volumes = {
	tunes.Volume('Village', 1, {-59, -12}, {-18, 6}), -- with the workshop, to which one goes from the store
	tunes.Seasonal('', 0, {-110, 110}, {-80, 80}),
	tunes.Seasonal('Mt_', 1, {-110, 12}, {-80, -40}),
	tunes.Seasonal('God_fountain_', 2, {12, 44}, {-80, -40}),
}

for _, district in ipairs(Include 'tables/shared/Districts') do
	local area, _, x, z = table.unpack(district)
	volumes[#volumes + 1] = tunes.Volume(area, 0, x, z)
end

-- Water is heard in any weather while the player is near it, and comes from the place of its `source`.
local function Water(name, sound, x, z, source)
	local middle = {(x[1] + x[2]) / 2, 10, (z[1] + z[2]) / 2}
	volumes[#volumes + 1] = Object('SoundOf' .. name) {
		layer = 'IgnoreRaycast', position = middle,
		BoxCollider { trigger = true, size = {x[2] - x[1], 40, z[2] - z[1]} },
		SoundTriggerArea { soundFileId = sound, soundFileId2 = sound, soundFileId3 = sound, soundFileId4 = sound },
		source and Object 'Source' { position = {source[1] - middle[1], source[2] - middle[2], source[3] - middle[3]} },
	}
end
Water('Sea', 'ENV_010', {-110, 50}, {37, 80})
Water('Waterfall', 'ENV_009', {-2, 26}, {-80, -46}, {12, 7, -59})
Water('UpperRiver', 'ENV_008', {0, 21}, {-40, -11}, {10, 2, -22})
Water('HumpBridge', 'ENV_008', {2, 22}, {-11, 11}, {12, 2, 0})
Water('LowerRiver', 'ENV_008', {4, 24}, {11, 37}, {15, 2, 22})
return volumes
