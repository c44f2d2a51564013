-- The names that are written on the map: their row, their text, how near one must look, and where they stand (x, z).
local function Name(key, text, kind, x, z) return { key = key, text = text, kind = kind, x = x, z = z } end
local function Small(key, text, x, z) return Name(key, 'MAP_' .. text, 'DetailPlaceName', x, z) end
local function Water(number, text, x, z)
	local name = Small('PundName_0' .. number, text, x, z)
	name.isWater = true
	return name
end

return {
	Name('Region_01', 'MAP_Dell', 'Region', 29, -27),
	Name('VillageName', 'MAP_Village', 'Region', -19, -17),
	Name('PN_01', 'MAP_Tops', 'PlaceName', -28, -46.5),
	Name('D_PN_01', 'MAP_Strand', 'PlaceName', -23, 37.5),
	Name('PcFarm', 'PC_Ranch_Name', 'PlaceName', 64, -35),
	Water(1, 'Saucer', 28, -17),
	Water(2, 'Spoons', -71, 25),
	Water(3, 'Kettle', 12, -58),
	Water(4, 'Inkwell', 30, -65),
	Water(5, 'Tarn', -76, -64.6),
	Small('StructureName_01', 'Square', -44, 5.5),
	Small('StructureName_02', 'Green', 30, 18),
	Small('StructureName_03', 'HumpBridge', 12, 4),
	Small('StructureName_04', 'RopeBridge', 12, -48),
	Small('StructureName_05', 'Waterfall', 12, -66.5),
	Small('StructureName_06', 'Jetty', -57.5, 62),
	Small('StructureName_07', 'Beach', -19, 49.6),
	Small('StructureName_08', 'Paddock', -11, 29),
	Small('StructureName_09', 'Orchard', -73, -20),
	Small('StructureName_11', 'Pinewood', -74, -47),
	Small('StructureName_12', 'FurlongPlots', -38, -37),
	Small('StructureName_13', 'BusStop', -77, 3.6),
	Small('StructureName_14', 'Arch', -92, -4.5),
	Small('StructureName_15', 'RiverMouth', 12, 55),
}
