-- What the story's rows have in common.
local Story = {}

-- The flags of a beat that is done, and of a chapter.
function Story.Beat(chapter, beat) return 200 + 10 * chapter + beat end
function Story.Chapter(chapter) return 200 + chapter end

-- The happiness that the bottle of a level (0 to 7) holds, and the condition that it is full.
function Story.BottleLimit(level) return 80 + 30 * level end
function Story.BottleIsFull(level)
	return { type = 'Happiness', param0 = HappinessParam.HappinessDefault, param1 = Story.BottleLimit(level) }
end

-- The fifteen who can be asked about the stars: their name, their key among the villagers, and the event of asking.
-- `heard` is set once they have answered, `flag` once they needn't be asked any more: eight answers set them all.
Story.Asked = {}
for i, entry in ipairs {
	'Ivo Sro_01 2203', 'Trudy Ana_01 2204', 'Caspar Ygo_01 2205', 'Osbert Unq_03 2206', 'Maud Unq_04 2207',
	'Hedda Brd_01 2209', 'Gregor Unq_05 2210', 'Dorrit Unq_06 2211', 'Ulf Unq_07 2212', 'Felix Unq_08 2213',
	'Rosalba Unq_09 2214', 'Bruna Unq_10 2215', 'Eskil Unq_11 2216', 'Nils Hrt_01 2217', 'Winnie Unq_12 2219',
} do
	local name, key, event = entry:match '(%S+) (%S+) (%d+)'
	Story.Asked[i] = { name = name, key = key, event = tonumber(event), flag = 410 + i, heard = 430 + i }
end

-- The events that villagers offer, by the key of their pattern.
Story.Offers = { Ev_Ptn_Chf_01 = { 1201, 2002, 2102 }, Ev_Ptn_Unq_05 = { 2003, 2103 } }
for _, person in ipairs(Story.Asked) do
	local pattern = 'Ev_Ptn_' .. person.key
	Story.Offers[pattern] = Story.Offers[pattern] or {}
	table.insert(Story.Offers[pattern], person.event)
end

return Story
