-- Events that compiled code runs. While one works in the field or with animals, time goes on.
local function Compiled(event, executor, timeGoesOn)
	Row { eventUid = EventList[event], c_sharp_scripting = executor, ignoreTimeStop = timeGoesOn or false }
end
local function Work(list)
	for _, entry in ipairs(list) do
		Compiled(entry[1], entry[2] or entry[1], true)
	end
end

Work {  -- crops
	{ 'Job_Plow' }, { 'Job_Plant' }, { 'Job_Watering' }, { 'Job_Fertilize' }, { 'Job_Harvest' },
	{ 'WaterCharge' }, { 'SetFarmItem' }, { 'UnSetFarmItem' }, { 'SelectSeed' }, { 'SelectFertilizer' },
	{ 'Weeding' }, { 'CrushStone' }, { 'KillCrop' },
	{ 'Tap_Plow' }, { 'Tap_Plant' }, { 'Tap_Watering' }, { 'Tap_Fertilize' }, { 'Tap_Harvest' }, { 'Tap_Weeding' },
}
Work {  -- animals
	{ 'Stroke' }, { 'Carry' }, { 'Brushing' }, { 'Ride' }, { 'Milk' }, { 'Shear' }, { 'Ev_Feed', 'Feed' }, { 'Clean' },
	{ 'Give' }, { 'UnRide' }, { 'PickEgg' }, { 'Incubator' },
	{ 'Put', 'PutDownAnimal' },
	{ 'ForceOff' }, { 'ForceCarryOff' },
}
Work {  -- what the field gives
	{ 'Pick' }, { 'CutTreeField' }, { 'CrushStoneField' }, { 'Fishing' },
	{ 'EndFishing' }, { 'HarvestFruits' }, { 'GrassCut' },
}
Work {  -- the mine
	{ 'MineCrashFloor' }, { 'MineCrashObject' }, { 'MineCrashFloor_Touch' }, { 'MineCrashObject_Touch' },
}

Compiled('Compost', 'Compost')
Compiled('GiveMilk', 'GiveMilk')
Compiled('PlayWithChild', 'PlayWithChild')
Compiled('Cuddle', 'Cuddle')
Compiled('PutDown', 'PutDownChild')
Compiled('GiveChildItem', 'GiveChildItem')
Compiled('DontGiveBabyItem', 'DontGiveBabyItem')
Compiled('GiveNpcItem', 'GiveNpcItem')
Compiled('WarpCancel', 'WarpCancel')
Compiled('OnDayFinish', 'OnDayFinish')
Compiled('EnterMine', 'EnterMine')
Compiled('EnterMine_Touch', 'EnterMine')
Compiled('ExitMine', 'ExitMine')
Compiled('MineGoDown', 'MineGoDown')
Compiled('HitFallStone', 'HitFallStone')
Compiled('MineOnHole', 'MineOnHole')
Compiled('TestModel', 'TestModel')
