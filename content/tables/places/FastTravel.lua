Row 'EnterMine' { partmapID = 'MineRoot', debug_name = 'EnterMine', sub_area = 'Default' }
