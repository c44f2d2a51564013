Row 'List_Default' { item_list = { 'Tnp_01', 'Pto_01', 'Crt_01', 'Cbg_01', 'Oni_01', 'Ltc_01' } }
