-- Where the story's tasks lead.
local v, story = require 'shared/Village', require 'shared/Story'

local function Place(key, x, z, height)
	Row('Todo_Que_' .. key) { x = x, z = z, balloon_x = x, balloon_y = v.LevelAt(x, z) + height, balloon_z = z }
end
local function Person(key, name, character, whileOpen)
	Row(key) { character_ID = character, chara_name = name, link_request = whileOpen and 1 or 0 }
end

Place('Ch01_01', 52, 5.5, 1)
Place('Ch01_02', 52, 8, 1)
Place('Ch01_06', 61, -4, 2.8) -- the well, and then the field
Place('Ch01_08', 52, 8, 1)
Place('Ch01_03', 46, -3, 1.6)
Place('Ch01_04', -34, -3, 2)
Place('Ch01_05', 41, 0, 2)
Place('Ch01_07', 54, -4.6, 2.6)

Place('Ch02_07', 54, -24, 4)
Place('Ch02_04', 24, -56, 2.4)
Person('Todo_Que_Ch02_02', 'Toni', 'ChildhoodFriend_Female')
Person('Todo_Que_Ch02_03', 'Gregor', 'Unq_05_01')
for i, person in ipairs(story.Asked) do
	Person(('Todo_Ch02_01_%02d'):format(i), person.name, person.key .. '_01', true)
end
