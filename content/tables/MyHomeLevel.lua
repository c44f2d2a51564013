-- The ways into house and barn, from level 0 to 3
Row 'MyHomeLevel' {
	Level = { { ftId = 'Ft_my_room_01' }, { ftId = 'Ft_my_room_01' }, { ftId = 'Ft_my_room_02' }, { ftId = 'Ft_my_room_03' } },
}
Row 'MyAnimalHouseLevel' {
	Level = { { ftId = 'Ft_my_room_04' }, { ftId = 'Ft_my_room_04' }, { ftId = 'Ft_my_room_05' }, { ftId = 'Ft_my_room_06' } },
}
