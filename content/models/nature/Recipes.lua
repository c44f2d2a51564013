Recipe 'Ob_stn_gs_01_0%d' 'models/nature/Weed'
Recipe 'Ob_stn_st_0%d_01' 'models/nature/Stone'
Recipe 'Ob_pic_.+' 'models/nature/Find'
Recipe 'Ob_min_or_0([12])_(%d%d)' 'models/nature/Mineral'
