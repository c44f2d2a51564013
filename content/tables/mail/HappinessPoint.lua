Row 'QuestClear' { point = 5 }
Row 'Likability' { point = 3 }
Row 'Win' { point = 30 }

-- Each way of selling gives a point for 200 G, up to 5 % of the level's limit.
for _, way in ipairs { 'Delivery', 'HonestyBox', 'Shop' } do
	Row(way) { point = 1 }
	Row(way .. 'Money') { point = 200 }
	Row(way .. 'Max') { point = 5 }
end
