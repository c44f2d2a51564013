Row 'FT_ICON_MY_HOME' { fastTravelId = 'Ft_my_house_01' }
for i, place in ipairs { 'Square', 'Beach', 'Tops', 'Inkwell' } do
	Row('FT_ICON_' .. place) { fastTravelId = 'Ft_Area_001_0' .. i }
end
Row 'FT_ICON_Farm' { fastTravelId = 'Ft_my_house_01' } -- The door stays where it is as the house grows.
