Row 'FT_ICON_MY_HOME' { fastTravelId = 'Ft_my_house_01' }
