-- Manure and fertiliser raise quality; each of the seven mixes draws a crop towards one of its forms.
Row 'RoomDirt_01' { qp_bonus = 20, season = -1, effective_days = 3 }
Row 'Fertilizer_01' { qp_bonus = 50, season = -1, effective_days = 6 }
for form = 0, 6 do
	Row(('Fertilizer_%02d'):format(5 + form)) { tp_bonus = 10, season = form, effective_days = 6 }
end
