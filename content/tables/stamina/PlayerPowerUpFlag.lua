for step = 1, 20 do
	Row('Flag_' .. step) { flag = 1900 + step }
end
