-- Blinking, now once and now twice. The game sets the second layer's weight by how far the eyes are open.
local clip = { length = 7, loop = true }
for _, time in ipairs { 0.6, 3.6, 3.95 } do
	for offset, shut in pairs { [0] = 0, [0.06] = 100, [0.09] = 100, [0.2] = 0 } do
		clip[#clip + 1] = At(time + offset) { ['..'] = { ['eye_mdl.Blink'] = shut } }
	end
end
Clip 'blink' (clip)

Layer 'Rest' { State 'None' {} }
Layer 'Blink' { State 'eye_blink' { clip = 'blink' } }
