-- The barn looks the same at every level.
for key in pairs(IconFacillityType) do
	Row(key) { iconPath = 'Icon_Map_' .. key:gsub('_Lv%d$', '') }
end
