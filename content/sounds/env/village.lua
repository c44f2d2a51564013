-- Somebody hammers, somebody laughs, a door, a dog: life, two streets away.
local function Far(sound) return sound:Low(1300):Room(1.4, 0.4) end
local laugh = Voice(0.09, { 300, 340 }, { 700, 900 }):Shape { 0, 1, 0 }
local things = {
	Far(Knock(700, 0.01)),
	Far(laugh + laugh:At(0.14) + laugh:At(0.28)),
	Far(Thud(150, 0.02) + Knock(240, 0.015)),
	Far(Voice(0.15, { 240, 320, 190 }, { 450, 800 }, 0.3):Shape { 0, 1, 0 }),
}
local function Side() return Scatter(20, 0.7, table.unpack(things)) + Noise(22):Band(420, 0.5):Fade(2, 2) * 0.25 end
Sound { level = -40, loop = 20, Side(), Side() }
