Row 'Lv1' { rilative_diff = { { row = -1 }, { col = -1 }, { col = 1 }, { row = 1 } } }
Row 'Lv2' { range = 1 }
Row 'Lv3' { range = 2 }
