-- The first row of the first level comes first; the others are drawn.
Row 'THEME_01' { type = 'Item', level = { 1, 1, 1 }, item = { ItemParam.CropLv1_Tnp_01, ItemParam.CropLv1_Crt_01, ItemParam.CropLv1_Pto_01 } }
Row 'THEME_02' { type = 'Item', level = { 1, 1, 1 }, item = { ItemParam.CropLv1_Cbg_01, ItemParam.CropLv1_Ltc_01, ItemParam.CropLv1_Spn_01 } }
Row 'THEME_03' { type = 'Item', level = { 0, 1, 1 }, item = { ItemParam.CropLv1_Tmt_01, ItemParam.CropLv1_Ept_01, ItemParam.CropLv1_Crn_01 } }
