Row 'Default' { map_cover_open_se = 'SE_068' }
