-- Moo: the mouth opens slowly and closes again.
Sound { level = -29, Voice(1.1, { 118, 148, 146, 128, 108 }, { 260, 420, 520, 480, 300 }):Shape { 0, 0.7, 1, 1, 0.8, 0 } }
