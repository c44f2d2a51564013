local people, goods = Include 'people/All', Include 'goods/All'

local FAVOURITES = { 0.25, 0.2, 0.2 } -- hearts

local function Likes(names)
	local likes = {}
	for i, name in ipairs(names) do
		for _, good in ipairs(goods) do
			if not likes[i] and good.en[1]:lower() == name:lower() then
				likes[i] = { item = good.items[1], value = FAVOURITES[i] }
			end
		end
		assert(likes[i], 'no good is called ' .. name)
	end
	return likes
end

-- Those who could marry open their heart scene by scene, everybody else at once. An empty cap would count as 0.
local function Caps(firstFlag)
	local caps = {}
	for step, limit in ipairs { 2, 4, 6, 10, 10, 10 } do
		caps[step] = firstFlag and { limit = limit, flag = step > 1 and firstFlag + math.min(step - 1, 3) or 0 }
			or { limit = 10 }
	end
	return caps
end

local function Note(key, person, character, hasPage)
	local function Label(what) return people.Label(person, what) end
	local born = person.born or { 0, 0 }
	Row(key) {
		chara_param = character, model_preview = rawget(ModelViewerParam, character) or rawget(ModelViewerParam, key),
		icon_path = rawget(UIAssetPath, 'ICON_NPC_' .. key), dear = rawget(DearParam, key), is_npc_note = hasPage,
		name_msg = Label 'NAME',
		desc_msg = {
			{ detail_msgid = Label 'ABOUT' },
			person.aboutLater and { detail_msgid = Label 'ABOUT_LATER', flag = person.aboutLater.flag } or nil,
		},
		birthday_season = born[1], birthday_day = born[2],
		like_item = Likes(person.likes), talk_favorability = 0.04,
		dont_like_item = 0.05, Favorability = Caps(person.hearts),
		serif_normal = Label 'THANKS', serif_like0 = Label 'DELIGHT1',
		serif_like1 = Label 'DELIGHT2', serif_twice = Label 'TWICE',
	}
end

Note('Chf_M', people.Toni, 'ChildhoodFriend_Male', true)
Note('Chf_F', people.Toni, 'ChildhoodFriend_Female', true)
for _, person in ipairs(people) do
	if person.about and person ~= people.Toni then
		Note(person.note or person.numbered, person, person.character, true)
	end
end

-- The player's child has one page. What it likes at each age stands in Child_01 to Child_03.
Note('Child', people.Child, 'Kid_M_01_01', true)
for age = 1, 3 do Note('Child_0' .. age, people.Child, ('Kid_M_0%d_01'):format(age), false) end
