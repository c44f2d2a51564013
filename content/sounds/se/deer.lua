-- A short, high call from the edge of the wood.
Sound { level = -31, Voice(0.4, { 620, 760, 640 }, { 900, 1300, 1000 }, 0.15):Shape { 0, 1, 0.8, 0 }:Room(0.9, 0.12) }
