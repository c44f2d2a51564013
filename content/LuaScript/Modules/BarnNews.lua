-- What the night has brought the animals. The morning tells it.
local play, wait, story = require 'Play', require 'Wait', require 'Story'
local SUGGESTIONS = 6 -- names that the messages offer
local MOST_NAMES = 6 -- that fit into a line with the others
local news = {}

local function TellOfEach(count, Pop, line)
	for _ = 1, count do
		Message.SetArgMsgString(Pop())
		play.Tell(line)
	end
end

-- One line for all of them.
local function TellOfTheSick()
	local names = {}
	while AnimalHouse.IsExistSickInfo() do table.insert(names, AnimalHouse.PopSickAnimalName()) end
	if #names == 0 then return end
	local others = #names > MOST_NAMES and #names - MOST_NAMES + 1 or 1
	Message.SetArgMsgString(table.concat(names, ', ', 1, math.max(#names - others, 1)))
	Message.SetArgMesStringIdx(names[#names], 1)
	Message.SetArgNumIdx(others, 0)
	if #names == 1 then
		play.Tell { '{arg_mes 0} won’t get up today.\nBruna has medicine for that.',
			'{arg_mes 0} mag heute nicht aufstehen.\nBruna hat eine Arznei dafür.' }
	elseif others == 1 then
		play.Tell { '{arg_mes 0} and {arg_mes 1} won’t get up today. Bruna has medicine for that.',
			'{arg_mes 0} und {arg_mes 1} mögen heute nicht aufstehen. Bruna hat eine Arznei dafür.' }
	else
		play.Tell { '{arg_mes 0} and {arg_num 0} others won’t get up today. Bruna has medicine for that.',
			'{arg_mes 0} und {arg_num 0} andere mögen heute nicht aufstehen. Bruna hat eine Arznei dafür.' }
	end
end

local function Christen()
	if AnimalHouse.IsBirthAnimalFromEgg() then
		play.Tell { 'Something is cheeping in the barn.\nA chick has hatched!',
			'Im Stall piepst etwas.\nEin Küken ist geschlüpft!' }
	else
		play.Tell { 'The little one is on its feet already.\nAll it needs now is a name.',
			'Das Kleine steht schon auf den Beinen.\nJetzt fehlt ihm nur noch ein Name.' }
	end
	play.CloseWindow()
	UIWindow.OpenInputFieldDefault('ANIMAL_NAME_SUGGESTION_' .. ObjectUtil.GetRandom(1, SUGGESTIONS), false, true)
	wait.For(UIWindow.IsClose)
	Message.SetArgMsgString(UIWindow.GetInputString())
	AnimalHouse.ChangeAnimalName()
end

-- Mothers and their young aren't listed in one order, so no young one is said to be anybody's.
local function TellOfNightOutside()
	if not story.Has(story.LeftOutside) then return end
	story.Clear(story.LeftOutside)
	play.Tell { 'Nobody rang the bell last night. Your animals have slept outside, and they are not amused.',
		'Gestern hat niemand die Glocke geläutet. Deine Tiere haben draußen geschlafen und sind verstimmt.' }
end

function news.Tell()
	local anyIsSick = AnimalHouse.IsExistSickInfo()
	TellOfNightOutside()
	TellOfEach(#AnimalHouse.GetDeadAnimalName(), AnimalHouse.PopDeadAnimalName,
		{ '{arg_mes 0} was ill for a long time,\nand didn’t wake up this morning.',
			'{arg_mes 0} war lange krank\nund ist heute früh nicht mehr aufgewacht.' })
	TellOfTheSick()
	TellOfEach(#AnimalHouse.GetParentAnimalName(), AnimalHouse.PopBirthParentAnimalName,
		{ '{arg_mes 0} has become a mother in the night!', '{arg_mes 0} ist in der Nacht Mutter geworden!' })
	while AnimalHouse.IsExistBirthInfo() do Christen() end
	play.CloseWindow()
	if anyIsSick then play.Tip 'Anim_008' end
end

return news
