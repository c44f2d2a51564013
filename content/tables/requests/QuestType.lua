-- The story comes first. None ranks last, so that any request outranks it.
for priority, kind in ipairs { 'Main', 'Season', 'Unique', 'Common', 'Volunteer', 'None' } do
	Row(kind) { priority = priority, pin_icon_path = kind == 'Main' and 'Icon_Map_Todo_001' or 'Icon_Map_Quest_001' }
end
