-- The villagers' own requests, for the tables and the messages.
--
-- A request has: text (the stem of its labels), lines, and client; an everyday one a chapter and goods, the others wants.
local everyday, occasional = Include 'requests/Everyday', Include 'requests/Occasional'
local Reach, all = Include 'requests/Reach', Include 'goods/All'
local requests = { texts = {}, clients = {} }
local LAST_CHAPTER, CHOICE = 10, 3

-- By tag: the name, the key of the villager's note, the first chapter in which they ask, and their number in the keys.
for tag, entry in pairs {
	Chf = 'Toni Chf_F 3 01', Ori = 'Midge Unq_02 3 03', Pen = 'Dorrit Unq_06 3 11',
	Jns = 'Felix Unq_08 3 13', Fre = 'Winnie Unq_12 3 19',
	Ana = 'Trudy Ana_01 4 04', Sro = 'Ivo Sro_01 6 08', Brd = 'Hedda Brd_01 6 09',
	Ptr = 'Ulf Unq_07 6 12', Phi = 'Bruna Unq_10 7 15',
	Hrt = 'Nils Hrt_01 7 17', Mlk = 'Paloma Mrk_01 7 18', Tsa = 'Maud Unq_04 8 07',
	And = 'Gregor Unq_05 8 10', Frd = 'Osbert Unq_03 10 06',
	Abr = 'Eskil Unq_11 10 16', God = 'Eventide God 10 90',
	Aut = 'Tick Aut_01 10 91', Est = 'Cross Est_01 10 92', Vel = 'Blot Vel_01 10 93',
	Wil = 'Pell Unq_01 99 02',
} do
	local name, note, from, number = entry:match '(%S+) (%S+) (%d+) (%d+)'
	local isMoth = tag == 'Aut' or tag == 'Est' or tag == 'Vel'
	requests.clients[tag] = {
		name = name, note = note, from = tonumber(from), number = number,
		character = tag == 'Chf' and 'ChildhoodFriend_Female' or tag == 'God' and 'God_01_01'
			or (isMoth and 'Ch_' or '') .. note .. '_01',
		pattern = 'Ev_Ptn_' .. (tag == 'Chf' and 'Chf_01' or tag == 'God' and 'np_god_01'
			or isMoth and 'cl_' .. note:lower() or note),
	}
end

for tag, list in pairs(everyday) do
	for i, request in ipairs(list) do requests.texts[('Wish_%s_%d'):format(tag, i)] = { table.unpack(request, 2) } end
end
for key, request in pairs(occasional) do requests.texts[key] = request end

function requests.Everyday(tag, chapter)
	local client = requests.clients[tag]
	local turn = (chapter - client.from) % #everyday[tag] + 1
	local goods = {}
	for good in everyday[tag][turn][1]:gmatch '%S+' do
		local _, from = Reach(all.byKey[good])
		if from <= chapter and #goods < CHOICE then table.insert(goods, good) end
	end
	assert(#goods == CHOICE, ('wish %d of %s has too few goods for chapter %d'):format(turn, tag, chapter))
	return {
		text = ('Wish_%s_%d'):format(tag, turn), client = client, chapter = chapter, goods = goods, isEveryday = true,
	}
end

-- By its key in QuestParam; none for one that isn't written.
function requests.Find(key)
	local chapter, tag = key:match '^Que_Common_Ch(%d%d)_%d%d_(%a+)$'
	if tag then return requests.Everyday(tag, tonumber(chapter)) end
	local request = occasional[key]
	if request then request.text, request.client = key, requests.clients[request.who] end
	return request
end

-- The keys of the events that offer it and take it in.
function requests.Events(key)
	local request = requests.Find(key)
	local offer = request and (request.isEveryday and key or request.event)
	if offer then return offer, request.handIn or offer:gsub('10_And', '19_And') .. '_End' end
end

-- The keys of all events with which one of them offers a request.
function requests.OffersOf(tag)
	local client, offers = requests.clients[tag], {}
	for chapter = client.from, LAST_CHAPTER do
		table.insert(offers, ('Que_Common_Ch%02d_%s_%s'):format(chapter, client.number, tag))
	end
	for _, request in pairs(occasional) do
		if request.who == tag and request.event then table.insert(offers, request.event) end
	end
	table.sort(offers)
	return offers
end

function requests.AskersIn(chapter)
	local count = 0
	for _, client in pairs(requests.clients) do count = count + (client.from <= chapter and 1 or 0) end
	return count
end

return requests
