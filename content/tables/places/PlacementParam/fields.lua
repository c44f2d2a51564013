-- The fields of one step open together: their edgings appear, and the brambles are gone.
for step = 1, 5 do
	local flag = 330 + step
	Row('Area_001_ExpansionField_0' .. step) { condition = { { type = 'FlagGreater', param0 = flag, param1 = 1 } } }
	Row('Area_001_Brambles_0' .. step) { condition = { { type = 'FlagEqual', param0 = flag, param1 = 0 } } }
end
Row 'Area_001_CompostHeap' { condition = { { type = 'FlagGreater', param0 = 358, param1 = 1 } } }
