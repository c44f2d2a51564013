-- What the player can do with each kind of animal. The later an event stands in its list, the sooner it is offered.
local function Offers(pattern, cursor, distance, ...)
	local events = {}
	for rank, event in ipairs { ... } do events[rank] = { id = EventList[event], priority = rank } end
	table.insert(events, { id = EventList.Give, priority = #events + 1 })
	Row(pattern) { cursor = cursor, distance = distance, events = events }
end

for _, small in ipairs { 'ChickenChild', 'Chicken', 'Dog', 'Cat' } do
	Offers(small, 'Cursor_10', 1.3, 'Carry', 'Stroke')
end
for _, young in ipairs { 'CowChild', 'SheepChild', 'SheepCut' } do
	Offers(young, 'Cursor_15', 1.6, 'Stroke', 'Brushing')
end
Offers('Sheep', 'Cursor_15', 1.6, 'Stroke', 'Brushing', 'Shear')
Offers('Cow', 'Cursor_20', 1.9, 'Stroke', 'Brushing', 'Milk')
Offers('Horse', 'Cursor_20', 1.9, 'Stroke', 'Ride', 'Brushing')
