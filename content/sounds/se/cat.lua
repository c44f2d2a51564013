-- Meow: from i over a to u.
Sound { level = -31, Voice(0.6, { 520, 660, 640, 480 }, { 480, 900, 1150, 700, 420 }):Shape { 0, 0.7, 1, 0.7, 0 } }
