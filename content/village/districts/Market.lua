-- The Market: steep gables round the square, and Plumb's yard on the way there.
local land = Include 'village/Kit'

return {
	land.House 'VillageHall', land.House 'Restaurant', land.House 'GeneralShop', land.House 'CraftShop',
	land.Put('Assets/models/buildings/Wagon.lua', -67, -4),

	-- The square.
	land.Put('Board', -38.6, -7.4),
	land.Put('Sundial', -50, -6),
	land.Put('PavingStar', -44, -3),
	land.Lantern('Ft_Area_001_01', -41.5, 2.4),
	land.Several('Table', { {-56.2, -7.4}, {-32.3, 0.8} }),
	land.Several('Planter', { {-42.2, -9.3}, {-45.8, -9.3}, {-37, -9} }),
	land.Put('Stall_2', -29.6, -7.6),
	land.Several('LampPost',
		{ {-48.6, -9.2}, {-39.6, -9.6}, {-57.6, -4.4}, {-30.4, -4.4}, {-10.4, -3.4}, {2, -2.6}, {-72, -2.4} }),
	land.Several('Planter', { {-53, 2.6}, {-48.5, 2.6} }),
	land.Several('Planter_2', { {-39.5, 2.6}, {-35, 2.6} }),
	land.Several('Bench_2', { {-52.6, -4.6, 30}, {-47.4, -5, -30} }),
	land.Put('Bunting', -44, -9.9),
	land.Several('Oak_2', { {-39, -14.5, 0, 1.15}, {-27.2, -11.5, 70} }),
	land.Put('Cherry', -59, -14, 0, 1.05),

	-- Between the square and the bridge.
	land.Put('Signpost_2', -5.6, -3.2),
	land.Put('Planks', -24.4, -3.4, 12),
	land.Put('Woodpile', -12.8, -4.4),
	land.Put('Stump', -12.6, -2.7),
	land.Put('Cart_2', -25.2, -6.4, 200),
	land.Put('Log', -24, -9, 70),
	land.Several('Barrel', { {-29.8, -10.6}, {-58.6, -10.4} }),
	land.Put('Trough', -2, -3),
	land.Put('Washing_2', -30, -17.5),
	land.Put('Bench', -14, 3.4),
	land.Put('Boulder', 5, -7),
	land.Several('Oak', { {-12, -13, 30, 1.1}, {-2.6, -18.5, 130}, {4.6, -4.6, 0, 0.9}, {-48, -20.5} }),
	land.Several('Birch', { {-3.6, -7}, {-11, -19.5, 90} }),
	land.Several('Roses', { {-22, 4}, {-3, 2.4}, {-27.5, 2.6} }),
	land.Several('Bush_2', { {-9.6, 2.6}, {-10, -8}, {-4.6, -13}, {-58.6, -19}, {-63.4, -10} }),

	-- The way out of the village.
	land.Put('Shelter', -78, -3.4),
	land.Put('Rug', -74.2, -3.4, 8),
	land.Put('Milestone', -83.5, -2.2),
	land.Put('Signpost', -63, -3.4),
	land.Several('Crate', { {-70.2, -4.6, 15} }),
	land.Several('Oak', { {-72.5, -8.5, 10, 1.1}, {-82.5, -7, 200} }),
	land.Put('Birch_2', -77, -11),
	land.Several('Roses_3', { {-81.5, -3.4}, {-64, 2}, {-76, 3} }),
	land.Put('Assets/village/landmarks/Arch.lua', -87, 0),
}
