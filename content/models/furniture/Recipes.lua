-- A kind, its style and the level of the house: 'Bed_01_03_Lv2'.
Recipe '(%a+)_01_(%d+)_Lv(%d)' 'models/furniture/Piece'
