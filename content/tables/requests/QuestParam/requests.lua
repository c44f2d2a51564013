-- The requests that aren't the story's. What kind one is follows from its key.
local requests, goods = Include 'requests/All', Include 'goods/All'
local e, story = require 'shared/Events', require 'shared/Story'

local kinds = { Unique = 'Unique', Season = 'Season', Common = 'Common', Volunteer = 'Volunteer' }
local FIRST_CHAPTER, LAST_CHAPTER, FESTIVAL_DAY = 3, 10, 23
local PAY, HAPPINESS, FAVOUR = 1000, 5, 0.2

-- Better goods earn more: a star on each of them, and two.
local function AskFor(row, wants, stars)
	local keys, count = {}, 0
	for key in pairs(wants) do table.insert(keys, key) end
	table.sort(keys)
	row.Request = {}
	for i, key in ipairs(keys) do
		row.Request[i] = { item = goods.byKey[key].items[1], num = wants[key], quality = stars }
		count = count + (#goods.byKey[key].items > 1 and wants[key] or 0)
	end
	row.threshold_1, row.threshold_2 = count, 2 * count
	row.Reword = { { item = ItemParam.Money, num = PAY, rich_num_1 = PAY * 5 // 4, rich_num_2 = PAY * 3 // 2 } }
end

local function Describe(row, key, request)
	local client, chapter = request.client, request.chapter or FIRST_CHAPTER
	row.title, row.desc = request.text .. '_TITLE', request.text .. '_DESC'
	row.crient_name, row.crient_icon, row.todo_next_info = 'NAME_' .. client.name, 'ICON_NPC_' .. client.note, key
	row.target_npc, row.change_favorability = client.note, FAVOUR
	row.target_culture_param, row.change_value = 'HappinessDefault', HAPPINESS
	row.condition = {
		e.On(story.Chapter(chapter - 1)),
		request.isEveryday and chapter < LAST_CHAPTER and e.Off(story.Chapter(chapter)) or nil,
	}
	if request.wants then AskFor(row, request.wants, request.stars) end
end

for key in pairs(QuestParam) do
	local row, request = { quest_type = kinds[key:match '^Que_(%a+)'] }, requests.Find(key)
	if row.quest_type == 'Common' then row.common_prob = key end
	if row.quest_type == 'Season' then row.season, row.season_day = tonumber(key:match '%d+') - 1, FESTIVAL_DAY end
	if request then Describe(row, key, request) end
	if row.quest_type then Row(key)(row) end
end
