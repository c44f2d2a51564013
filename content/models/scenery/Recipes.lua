-- 'Oak', or 'Oak_2' for another of the kind.
Recipe '(%a+)_?(%d*)' 'models/scenery/Piece'
