-- What the last bottle can't hold spreads over the desk.
Clip 'spread' { length = 1, At(0) { Puddle = { scale = {0.2, 1, 0.2} } }, At(1) { Puddle = { scale = 1 } } }
Layer 'Pond' { State 'fn_stb_03_01_full' { clip = 'spread' } }
