-- The leads and tasks of the story from its third chapter on.
local beats, goods = require 'shared/Beats', Include 'goods/All'

local FLAGS = 2
local PAY_A_CHAPTER, HAPPINESS, FAVOUR = 200, 20, 0.5

local function Note(person) return person.id == 'Toni' and 'Chf_F' or person.note or person.numbered end

local function AskForGoods(row, wants)
	local keys = {}
	for key in pairs(wants) do table.insert(keys, key) end
	table.sort(keys)
	row.Request = {}
	for i, key in ipairs(keys) do
		row.Request[i] = { item = assert(goods.byKey[key], key).items[1], num = wants[key] }
	end
end

local function AddTask(row, request)
	local task, pay = request.beat.task, PAY_A_CHAPTER * request.beat.chapter
	row.Reword = { { item = ItemParam.Money, num = pay, rich_num_1 = pay, rich_num_2 = pay } }
	row.target_culture_param, row.change_value = 'HappinessDefault', HAPPINESS
	row.target_npc, row.change_favorability = Note(request.client), FAVOUR
	row.quest_target_param, row.todo_info = task.clears, { request.work, request.moreWork }
	if task.goods then AskForGoods(row, task.goods) end
	if task.asks then
		row.RequestType, row.requestFlag, row.todo_info_on_flag = FLAGS, 'TodoGroup_CH10_06', 'TODO_GROUP_CH10_06'
	end
end

local written = {}
for _, request in ipairs(beats.Requests) do
	local row = { title = request.key .. '_TITLE', desc = request.key .. '_DESC', todo_next_info = request.next,
		crient_name = 'NAME_' .. request.client.id, crient_icon = 'ICON_NPC_' .. Note(request.client) }
	if request.beat then AddTask(row, request) end
	written[request.key] = row
end

for key in pairs(QuestParam) do
	if tonumber(key:match '^Que_Ch(%d%d)' or 0) > 2 then
		local row = written[key] or {}
		row.quest_type = 'Main'
		Row(key) (row)
	end
end
