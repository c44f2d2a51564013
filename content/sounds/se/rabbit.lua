-- Two sniffs and a squeak.
local sniff = Noise(0.06):Band({ 2400, 3300 }, 2):Shape { 0, 1, 0 }
Sound { level = -35, sniff + sniff:At(0.11) + Sine(0.1, { 1500, 1850, 1600 }):Shape { 0, 1, 0 }:At(0.24) * 0.25 }
