Recipe 'Icon_Map_(.+)' 'ui/map/Signs'
Recipe 'MAP_ICON_COMMON_001_(%d+)' 'ui/map/Signs'
Recipe 'Piece_(.+)' 'ui/map/Piece'
Recipe 'icon_(fasttravel_menu_001_%d+)' 'ui/map/Signs'
