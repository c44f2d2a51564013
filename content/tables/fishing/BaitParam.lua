-- Fish notice a bait from so many metres further, and so many seconds sooner, than the bare hook.
for number, lure in pairs { [0] = 0, 0.5, 1, 1.5, 1.5, 1.5 } do
	Row('Bait_0' .. number) { distance = lure, time = lure }
end
