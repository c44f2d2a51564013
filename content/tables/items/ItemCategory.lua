for _, category in ipairs { 'Flower', 'Crop', 'Fish', 'FieldPopItem', 'Fruits', 'Egg', 'Milk', 'Ore', 'Wool' } do
	Row(category) { request_by_unmanned_store = true }
end
