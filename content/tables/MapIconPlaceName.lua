local kinds = { Region_01 = 'Region', PN_01 = 'PlaceName', VillageName = 'PlaceName', PcFarm = 'PlaceName' }
for key in pairs(MapIconPlaceName) do
	Row(key) { type = kinds[key] or 'DetailPlaceName' }
end
