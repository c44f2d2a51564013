Row 'None' { IconId = 'None' }
Row 'Mine_01' { IconId = 'Mine_01', exitFastTravelId = 'Ft_Front_Mine' }
