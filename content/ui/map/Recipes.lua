Recipe 'Icon_Map_(.+)' 'ui/map/Signs'
Recipe 'MAP_ICON_COMMON_001_(%d+)' 'ui/map/Signs'
Recipe 'Piece_(.+)' 'ui/map/Piece'
