-- Low Lane: long low roofs and hanging signs, the paddock, and the Spoons under their willows.
local land = Include 'village/Kit'

return {
	land.House 'NewspaperShop', land.House 'SouvenirShop', land.House 'AnimalShop', land.House 'AnimalHut',
	land.Line('Rails', {{-9.4, 24}, {-22, 24}, {-22, 33}, {0, 33}, {0, 24}, {-6.6, 24}}), land.Put('Trough', -3, 25.2), land.Several('Bale', { {-1.6, 31.6, 20}, {-8.4, 17.4, 80} }),
	land.Several('LampPost', { {2.6, 19}, {-23, 19.2}, {-42, 19.2}, {-58.5, 19.2}, {-45, 33} }), land.Put('Signpost_2', -46.2, 19), land.Put('Cart', -25.5, 16.6, 170), land.Put('Rick', -9, 9.6, 0, 0.8),
	land.Line('Pickets', {{-32.4, 19}, {-27, 19}}), land.Several('Lupins_2', { {-31.6, 18.4}, {-29.6, 18.2}, {-27.8, 18.5} }), land.Several('Lupins_3', { {-30.6, 18.3}, {-28.6, 18.4} }), land.Put('Washing_3', -29.6, 14.6),
	land.Put('Bench_3', -40.6, 17.6), land.Several('Crate', { {-47.2, 16.4, 20}, {-56.2, 17.4} }), land.Put('Woodpile', -57, 15.4, 90), land.Several('Pot', { {-34, 23}, {-50.5, 23} }), land.Put('Barrel_2', -20.8, 17.4),
	land.Several('Hen_3', { {-6.4, 19.2, 120}, {0.8, 19.4, 300} }), land.Put('Milestone', -42, 26), land.Put('BirdTable', -26.5, 24),
	land.Several('Oak', { {-25, 10, 0, 1.05}, {0, 8.5, 90, 0.9} }), land.Several('Birch', { {-40.6, 11.5}, {-47.5, 10.5, 120}, {7.8, 27} }), land.Put('Cherry_2', -32, 9.5),
	land.Several('Roses_3', { {-38, 23.6}, {-55, 23.8}, {7.4, 12} }), land.Several('Bush', { {-42, 6}, {-24.6, 30}, {3, 24.6}, {-51, 31}, {7.2, 6}, {-41, 32} }), land.Put('Boulder_2', 4, 31),

	land.Several('Willow', { {-65.2, 9.6, 0, 1.1}, {-77.6, 12.4, 120} }), land.Several('Willow_2', { {-79.5, 20, 40, 1.1}, {-59.5, 11, 200, 0.9} }), land.Put('Bench', -63, 19, 0), land.Put('Log', -70, 26, 10),
	Copy 'Assets/models/scenery/Boat.lua' { position = {-72.5, 1.42, 19.5}, rotation = {0, 25, 0} }, Copy 'Assets/models/scenery/Lilies.lua' { position = {-69, 1.6, 16} },
}
