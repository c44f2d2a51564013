-- What shows only while the thing itself is there
for i = 1, 6 do
	Row('PCExpansionField_0' .. i) { placementParam = 'Area_001_ExpansionField_0' .. i }
end
for level = 1, 3 do
	Row('PCRoom_Lv' .. level) { placementParam = ('PC_Room_lv%d_Hedge_Map'):format(level) }
	Row('PCRanch_Lv' .. level) { placementParam = ('PCRanch_Lv%d_Map'):format(level) }
end
Row 'Fence_ForestArea' { placementParam = 'Pinewood_Gate' }
Row 'Fence_Orchard' { placementParam = 'Orchard_Gate' }
