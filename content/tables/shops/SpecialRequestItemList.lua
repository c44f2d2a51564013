-- What the town may be short of: at first the early crops, later whatever the farm can bring.
local early = { 'Tnp_01', 'Pto_01', 'Crt_01', 'Cbg_01', 'Oni_01', 'Ltc_01', 'Wet_01', 'Tlp_01' }
local later = {
	'Eg_01', 'Mk_01', 'Sbr_01', 'Tmt_01', 'Crn_01', 'Ept_01',
	'Spn_01', 'Brc_01', 'Pmk_01', 'Mgt_01', 'Psy_01', 'Fish_Sd_01',
	'Fish_Cc_01', table.unpack(early),
}

Row 'List_Default' { item_list = early }
Row 'List_03' { activeFlag = 'Flag_203', item_list = later }
