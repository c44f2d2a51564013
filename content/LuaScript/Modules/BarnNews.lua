-- What the night has brought the animals. The morning tells it.
local play, wait, story = require 'Play', require 'Wait', require 'Story'
local SUGGESTIONS = 6 -- names that the messages offer
local news = {}

local function TellOfEach(count, Pop, line)
	for _ = 1, count do
		Message.SetArgMsgString(Pop())
		play.Tell(line)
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
	TellOfEach(#AnimalHouse.GetSickAnimalName(), AnimalHouse.PopSickAnimalName,
		{ '{arg_mes 0} won’t get up today.\nBruna has medicine for that.',
			'{arg_mes 0} mag heute nicht aufstehen.\nBruna hat eine Arznei dafür.' })
	TellOfEach(#AnimalHouse.GetParentAnimalName(), AnimalHouse.PopBirthParentAnimalName,
		{ '{arg_mes 0} has become a mother in the night!', '{arg_mes 0} ist in der Nacht Mutter geworden!' })
	while AnimalHouse.IsExistBirthInfo() do Christen() end
	play.CloseWindow()
	if anyIsSick then play.Tip 'Anim_008' end
end

return news
