local function Steps(prefix, count)
	local steps = {}
	for i = 1, count do
		steps[i] = ('%s_%02d'):format(prefix, i)
	end
	return steps
end

Row 'TODO_GROUP_CH01_06' { todoParams = { 'Todo_Que_Ch01_06' } }
Row 'TODO_GROUP_CH02_01' { todoParams = Steps('Todo_Ch02_01', 15) }
Row 'TODO_GROUP_CH10_06' { todoParams = Steps('Todo_Ch10_01', 23) }
