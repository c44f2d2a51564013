-- The tasks of the story's first two chapters. One that asks for nothing only says what to do and marks the place,
-- and a scene ends it.
local FLAGS = 2

local clients = { Toni = 'Chf_F', Pell = 'Unq_01', Midge = 'Unq_02', Gregor = 'Unq_05', Eventide = 'God' }
local tasks = {
	Que_Ch01_01 = { 'Toni', 'Ch01_01' }, Que_Ch01_02 = { 'Toni', 'Ch01_02' },
	Que_Ch01_06 = {
		'Toni', 'Ch01_08',
		{ RequestType = FLAGS, requestFlag = 'TodoGroup_CH01_06', todo_info_on_flag = 'TODO_GROUP_CH01_06' },
	},
	Que_Ch01_03 = { 'Midge', 'Ch01_03' }, Que_Ch01_04 = { 'Toni', 'Ch01_04' }, Que_Ch01_05 = { 'Pell', 'Ch01_05' },
	Que_Ch01_07 = { 'Toni', 'Ch01_07' },

	Que_Ch02_01 = { 'Eventide', 'Ch02_07', { quest_target_param = 'TreeGroup_1', todo_info = { 'Todo_Que_Ch02_07' } } },
	Que_Ch02_05 = { 'Eventide', 'Ch02_02' },
	Que_Ch02_02 = {
		'Toni', 'Ch02_02',
		{ RequestType = FLAGS, requestFlag = 'TodoGroup_CH02_01', todo_info_on_flag = 'TODO_GROUP_CH02_01' },
	},
	Que_Ch02_07 = { 'Toni', 'Ch02_02' },
	Que_Ch02_06 = { 'Toni', 'Ch02_03' },
	Que_Ch02_03 = {
		'Gregor', 'Ch02_03',
		{
			Request = { { item = 'Mtl_02_00', num = 10 } }, todo_info = { 'Todo_Que_Ch02_07' },
			target_npc = 'Unq_05', change_favorability = 0.3,
		},
	},
	Que_Ch02_04 = { 'Gregor', 'Ch02_04' },
}

for key in pairs(QuestParam) do
	local task = tasks[key]
	if task then
		local client, row = task[1], task[3] or {}
		row.quest_type, row.title, row.desc = 'Main', key .. '_TITLE', key .. '_DESC'
		row.crient_name, row.crient_icon, row.todo_next_info =
			'NAME_' .. client, 'ICON_NPC_' .. clients[client], 'Todo_Que_' .. task[2]
		Row(key) (row)
	elseif key:find '^Que_Ch0[12]' then
		Row(key) { quest_type = 'Main' }
	end
end
