-- Lets a scene be written like a play. README.md shows one.
--
-- A role can:
--	say       Toni { 'en', 'de' }, or with a face Toni.Smile { … }: Serious Smile Sad Surprise Amazed Shy Proud Sleep
--	ask       Toni.Asks(question, answer, answer, …) gives the number of the answer, from 1
--	appear    Stands(x, z, facing), StandsBy(role, dx, dz), Is(Target) for the one who is talked to, Vanishes()
--	move      Walks(x, z), Runs(x, z), and Arrives() to wait for that; Faces(role or 'north')
--	show      Does 'Nod' (an action state), Feels 'SWEAT' (a sign above the head), Looks 'Shy' (a face),
--	          Holds 'Star' (of Props.lua, or a key of ItemParam) up to the next step or action,
--	          HandsOver(role, 'Axe_01'), which the other then holds,
--	          Glances 'Left' (the eyes alone: Left Right Upper Lower, or LeftLower and its like)
--
-- While the camera is staged, people who face each other keep half turned to it and look across with their eyes, and
-- the player's face answers whoever speaks.
require 'Vectors'
local wait, people, camera = require 'Wait', require 'Cast', require 'Camera'
local play = { Camera = camera }

local FADE, SLIDE, LETTER = 0.4, 0.3, 8 -- seconds; a letter is read for as long as a line of its text
-- The two southern quarters are a little nearer to the south, where the camera is: a face needs both its eyes.
local HEADINGS = {
	south = 0, southwest = 34, west = 90, northwest = 135, north = 180, northeast = 225, east = 270, southeast = 326,
}
local SOUNDS = {
	COIN = 'SE_027', STAMP = 'SE_046', BUILD = 'SE_060', APPEAR = 'SE_122', HEN = 'SE_080', CHEEP = 'SE_088',
	PAGE = 'SE_068', SHUTTER = 'SE_145', APPLAUSE = 'SE_065', SPLASH = 'SE_054', SIP = 'SE_033',
}
local MUSIC = {
	home = 1, shop = 2, night = 7, village = 9, tender = 12, merry = 13, wedding = 16, spirits = 17, ending = 18,
	suspense = 19,
}
local NEW_IN_THE_NOTES, MOST_PROPS = 1, 6
-- In degrees: how far short of each other people stop, how far from the camera at most, and how far heads turn back.
local SHORT, WIDEST, HEAD = 44, 50, 10

-- What goes with a face: a mark on it, and where the eyes go.
local MARKS, GLANCES = { Shy = 'Shy', Amazed = 'Amezed' }, { Shy = 'Lower', Sad = 'Lower' }
-- With which face the player listens to another. The others are answered with themselves.
local ANSWERS = { Proud = 'Smile', Shy = 'Serious', Sleep = 'Smile' }

-- What the running scene has set up.
local scene

local function Begin()
	scene = { roles = {}, made = {}, portraits = {}, props = {}, busy = {}, slots = 0 }
	camera.Forget()
end
Begin()

-- The window

-- A line is its two texts, or the label of a message.
local function Label(line) return line.label or Message.GetLineLabel(line[1], line[2]) end

local function OpenWindow()
	if not scene.hasWindow then BustUp.OpenTextBox() end
	scene.hasWindow = true
end

function play.CloseWindow()
	if scene.hasWindow then BustUp.CloseTextBox() end
	scene.hasWindow = false
end

-- Shows a line without waiting. Opening the window anew takes the last speaker's name and hearts away.
local function Show(role, line)
	if role ~= scene.speaker then scene.hasWindow = false end
	scene.speaker = role
	OpenWindow()
	if not role then
		BustUp.AddCharaMsg(CharaLabel.System, Label(line))
	elseif role.IsOnStage() then
		BustUp.AddCharaMsg(role.label, Label(line))
	else
		BustUp.AddCharaMsg(role.person.id, Label(line))
	end
end

-- A line that nobody speaks.
function play.Tell(line)
	if wait.IsSkipping() then return end
	Show(nil, line)
	wait.Until(BustUp.IsTalkEnd)
end

-- The last answer of a question with `cancel` backs out, and one with `start` begins on that answer, counted from 1.
-- Whoever skips gives the first.
local function Ask(role, question, ...)
	if wait.IsSkipping() then return 1 end
	Show(role, question)
	wait.Until(BustUp.IsTextEnd)
	if wait.IsSkipping() then return 1 end
	BustUp.DisplayAll()
	local labels = {}
	for i, answer in ipairs { ... } do labels[i] = Label(answer) end
	LuaManager.SetActiveSkipButton(false)
	BustUp.OpenChoices(labels, (question.start or 1) - 1, question.cancel and #labels - 1 or -1)
	wait.For(BustUp.IsClosedChoices)
	LuaManager.SetActiveSkipButton(not scene.isOver)
	return BustUp.GetChoiceIdx() + 1
end

function play.Ask(...) return Ask(nil, ...) end

-- Roles

local function IsOutdoors() return FastTravel.GetCurrentPartMap() == PartMapId.Area_001 end

-- The ground is looked for near the height of the Tops, the Strand or the Dell; in a room, near the player's.
local function Ground(x, z)
	local height = not IsOutdoors() and CharacterCS.GetCharaPos(CharaLabel.Player).y or z < -40 and 7 or z > 37 and 0.6 or 2
	return CharacterCS.GetGroundPos(Vector3(x, height, z))
end

local function Meet(person)
	if not person.met or GameInfo.GetEventFlag(person.met) then return end
	GameInfo.SetEventFlag(person.met, true)
	if person.note ~= NpcNoteParam.None then CharacterCS.SetNpcNoteState(person.note, NEW_IN_THE_NOTES) end
end

local function AddAppearing(role)
	local label = role.label

	function role.Position() return CharacterCS.GetCharaPos(label) end
	function role.IsInField() return CharacterCS.GetChara(label) ~= nil end
	function role.IsOnStage()
		if next(scene.portraits) then return scene.portraits[role] end
		return role.IsInField()
	end

	function role.Is(object) CharacterCS.SetChara(label, object) end

	-- A villager's own self stays out of sight meanwhile, wherever their day has taken them.
	function role.Stands(x, z, facing)
		local place, turn = Ground(x, z), Vector3(0, HEADINGS[facing or 'south'], 0)
		if role.IsInField() then
			CharacterCS.Warp(label, place, turn)
			wait.For(function() return CharacterCS.IsWarpEnd(label) end)
		else
			if role.person.name then CharacterCS.HideFieldChara(role.person.id) end
			CharacterCS.CreateChara(label, role.person.id, place, turn, false)
			wait.For(function() return CharacterCS.CreateCharaEnd end)
			scene.made[role] = true
		end
		role.HoldsHead(0)
	end

	function role.StandsBy(other, dx, dz)
		local place = other.Position()
		role.Stands(place.x + dx, place.z + dz)
		CharacterCS.TurnToNoAnim(label, place)
	end

	function role.Vanishes()
		CharacterCS.DestroyChara(label)
		scene.made[role] = nil
	end
end

local function AddMoving(role)
	local label = role.label

	local function Going(operation)
		return function(x, z)
			play.CloseWindow()
			if not wait.IsSkipping() then CharacterCS[operation](label, Ground(x, z)) end
			return role
		end
	end
	role.Walks, role.Runs = Going 'WalkTo', Going 'RunTo'

	-- Somebody who is held up by something doesn't hold up the scene for long.
	function role.Arrives()
		local frames = 0
		wait.Until(function()
			frames = frames + 1
			return CharacterCS.IsMoveEnd(label) or frames > 600
		end)
		CharacterCS.StopMove(label)
		if camera.IsTaken() then role.HoldsHead(0) end
	end

	local function Turns(heading)
		local round = math.rad(heading)
		CharacterCS.TurnToPos(label, role.Position() + Vector3(math.sin(round), 0, math.cos(round)))
	end

	-- On a staged picture heads stay where they are put. Else they turn to whoever is near, and out of sight.
	function role.HoldsHead(angle)
		if role.person and not role.person.name then return end
		CharacterCS.LookAt(label, angle, 0)
		role.holdsHead = true
	end

	function role.Faces(whom)
		if wait.IsSkipping() then return end
		role.gaze = 'Normal'
		if HEADINGS[whom] then
			Turns(HEADINGS[whom])
			if camera.IsTaken() then role.HoldsHead(0) end
		elseif camera.IsTaken() then
			local way = whom.Position() - role.Position()
			local aside = (math.deg(math.atan(way.x, way.z)) - camera.Side() + 180) % 360 - 180
			local side = aside < 0 and -1 or 1
			Turns(camera.Side() + side * math.max(0, math.min(math.abs(aside) - SHORT, WIDEST)))
			role.HoldsHead(-side * HEAD)
			role.gaze = side < 0 and 'Left' or 'Right'
		else
			CharacterCS.TurnToChara(label, whom.label)
		end
		role.Glances(role.gaze)
	end
end

local function AddShowing(role)
	local label = role.label

	-- The portrait acts where there is one, else the figure in the field.
	local function Body()
		if wait.IsSkipping() then return nil end
		return scene.portraits[role] and BustUp or role.IsInField() and CharacterCS or nil
	end

	function role.Looks(face)
		local body, mark = Body(), MARKS[face] or 'None'
		if not body then return end
		body.ChangeFace(label, FaceId[face])
		if mark ~= role.mark then body.ChangeOptionMesh(label, OpMeshId[mark]) end
		role.mark = mark
		role.Glances(GLANCES[face] or role.gaze)
	end

	function role.Glances(where)
		if Body() then Body().ChangeEyeMove(label, EyeMoveId[where]) end
	end

	-- An action would cut a turn or a walk short.
	function role.Does(action)
		if action == 'Letter' and Body() == CharacterCS then return role.KeepsOn(action, LETTER) end
		if Body() == CharacterCS and not CharacterCS.IsMoveEnd(label) then role.Arrives() end
		if Body() then Body().ChangeState(label, ActionStateId[action]) end
	end

	-- Keeps up an action that would end by itself, for `seconds`, or up to the next one.
	function role.KeepsOn(action, seconds)
		if Body() ~= CharacterCS then return end
		if not CharacterCS.IsMoveEnd(label) then role.Arrives() end
		CharacterCS.ChangeStateTime(label, ActionStateId[action], seconds or 0)
		scene.busy[role] = true
	end

	function role.Holds(thing)
		if Body() ~= CharacterCS then return end
		role.Does 'Wait' -- an action takes what the hands hold with it when it ends
		local prop = require('Props')[thing]
		if prop then
			CharacterCS.SetHandObject(label, ObjectId[prop])
		else
			CharacterCS.SetCharaHandItem(label, ItemId[thing])
		end
		role.KeepsOn 'KeepItem'
	end

	function role.HandsOver(other, thing)
		role.Holds(thing)
		play.Pause(0.6)
		role.Does 'GiveItem'
		if Body() == CharacterCS and not require('Props')[thing] then
			CharacterCS.AttachHandItemObj(label, ItemId[thing])
		end
		play.Pause(0.4)
		if role.IsInField() then CharacterCS.DetachHandItemObj(label) end
		other.Holds(thing)
		play.Pause(0.8)
	end

	function role.Feels(emotion)
		local key = emotion .. (scene.portraits[role] and '_01' or '_01_FIELD')
		if Body() then Body().PlayEmotion(label, EmotionId[key]) end
	end
end

-- The player's own face answers whoever speaks.
local function Listen(face)
	if not camera.IsTaken() then return end
	for _, role in ipairs(scene.roles) do
		if not role.person then role.Looks(not scene.isTender and ANSWERS[face] or face) end
	end
end

-- From now on the player blushes with the other.
function play.BecomesTender() scene.isTender = true end

local function AddSpeaking(role)
	-- A line may bring its own face, action and sign: { 'en', 'de', face = 'Shy', does = 'Nod', feels = 'HEART' }.
	local function Prepare(line, face)
		Meet(role.person)
		role.Looks(face or line.face or 'Normal')
		Listen(face or line.face or 'Normal')
		if line.does then role.Does(line.does) end
		if line.feels then role.Feels(line.feels) end
	end

	function role.Says(line, face)
		Prepare(line, face)
		if wait.IsSkipping() then return end
		Show(role, line)
		wait.Until(BustUp.IsTalkEnd)
	end

	function role.Asks(question, ...)
		Prepare(question)
		return Ask(role, question, ...)
	end

	setmetatable(role, {
		__call = function(_, line) role.Says(line) end,
		__index = function(_, face)
			local _ = FaceId[face]
			return function(line) role.Says(line, face) end
		end,
	})
end

local function Role(person)
	local role = {
		person = person, label = person and scene.slots or CharaLabel.Player, gaze = 'Normal', mark = 'None', holdsHead = false,
	}
	AddAppearing(role)
	AddMoving(role)
	AddShowing(role)
	if person then
		AddSpeaking(role)
		scene.slots = scene.slots + 1
	end
	table.insert(scene.roles, role)
	return role
end

-- Gives a role for each name. 'You' is the player, who speaks only through answers.
function play.Join(...)
	local roles = {}
	for i, name in ipairs { ... } do roles[i] = Role(name ~= 'You' and people.Named(name) or nil) end
	return table.unpack(roles)
end

-- Begins a scene with these roles.
function play.Cast(...)
	Begin()
	return play.Join(...)
end

-- Begins a scene with whoever the player has spoken to, and gives their role, then the player's.
function play.CastTarget()
	Begin()
	local person = people.Of(Target) or {
		name = 'Tripper', id = CharacterCS.GetCharacterParamFromObj(Target),
		note = NpcNoteParam.None, met = FlagId.Flag_81,
	}
	local role = Role(person)
	role.Is(Target)
	return role, Role(nil)
end

-- A role without a name, by its key in CharacterParam: an animal, or a tripper.
function play.Extra(kind) return Role { id = CharaId[kind] } end

-- The set. The curtain takes all of it down again.

-- Puts something that Props.lua names on the ground, or `height` metres above it. Six can stand at once.
-- The prop can go somewhere, prop.Moves(x, z, height, seconds), while the scene goes on; and prop.Vanishes().
function play.Prop(name, x, z, yaw, height)
	local label, prop = 0, {}
	while scene.props[label] do label = label + 1 end
	assert(label < MOST_PROPS, 'too many props')
	ObjectUtil.CreateObj(label, ObjectId[require('Props')[name]], Ground(x, z) + Vector3(0, height or 0, 0),
		Vector3(0, yaw or 0, 0))
	wait.For(ObjectUtil.IsObjCreated)
	scene.props[label] = prop

	function prop.Moves(toX, toZ, toHeight, seconds)
		ObjectUtil.SlideObj(label, Ground(toX, toZ) + Vector3(0, toHeight or 0, 0), seconds or 0)
	end
	function prop.Vanishes()
		ObjectUtil.DestroyObj(label)
		scene.props[label] = nil
	end
	return prop
end

-- The sound of a name in SOUNDS or MUSIC, or of a key of SoundFile.
function play.SoundOf(name) return SoundId[SOUNDS[name] or MUSIC[name] and ('BGM_%03d'):format(MUSIC[name]) or name] end

-- Without a name, silence. It lasts to the curtain, wherever the scene goes and whatever its hour.
function play.Music(name)
	if wait.IsSkipping() then return end
	scene.hasMusic = true
	Sound.SetLockBGM(false)
	if name then Sound.PlayBGM(play.SoundOf(name)) else Sound.StopBGM() end
	Sound.SetLockBGM(true)
end

local function RestoreMusic()
	Sound.SetLockBGM(false)
	if IsOutdoors() then Sound.ResetToFieldBGM() else Sound.ResetToRoomBGM() end
end

-- For a scene that wants its own time of day.
function play.Hour(hour)
	scene.time = scene.time or GameInfo.GetCurrentTime()
	EnvironmentCS.SetClock(hour, 0)
end

-- Has the curtain put the player back where they stand now.
function play.ComesBack() scene.place = CharacterCS.GetCharaPos(CharaLabel.Player) end

local function ClearStage()
	for role in pairs(scene.made) do role.Vanishes() end
	for _, prop in pairs(scene.props) do prop.Vanishes() end
end

local function HedgeStands() return not Fade.IsWipePlaying() end

-- In the dark, goes to a travel point of another map, such as 'Ft_room_08', and stays there. Nobody is on stage afterwards.
-- The hedge hides the loading screen, until the light comes.
function play.GoesTo(point)
	ClearStage()
	camera.Follows()
	if not wait.IsSkipping() then
		scene.isBehindHedge = true
		Fade.PlayWipeIn()
		wait.For(HedgeStands)
	end
	Fade.SetLoadingFadeLock(true)
	FastTravel.Goto(FastTravelId[point])
	wait.For(FastTravel.IsFinished)
	wait.Frame()
	wait.Frame() -- in which the place's own sounds come up
	Fade.SetLoadingFadeLock(false)
	scene.place = nil
end

local function StrikeSet()
	ClearStage()
	if scene.time then EnvironmentCS.SetClock(scene.time.Hour, scene.time.Minute) end
	if scene.place then
		CharacterCS.Warp(CharaLabel.Player, scene.place, Vector3(0, 0, 0))
		wait.For(function() return CharacterCS.IsWarpEnd(CharaLabel.Player) end)
	end
	if scene.hasMusic then RestoreMusic() end
end

-- Light and dark

function play.FadeOut(seconds)
	play.CloseWindow()
	if wait.IsSkipping() then return end
	Fade.BlackFade(seconds or FADE, FadeType.Out, false)
	wait.For(Fade.IsFadeFinish)
end

function play.FadeIn(seconds)
	local isBehindHedge = scene.isBehindHedge
	scene.isBehindHedge = false
	if not wait.IsSkipping() then
		Fade.BlackFade(isBehindHedge and 0 or seconds or FADE, FadeType.In, false)
		wait.For(Fade.IsFadeFinish)
	end
	if isBehindHedge then
		Fade.PlayWipeOut()
		wait.For(HedgeStands)
	end
end

-- Sets people and camera in their places while the screen is black.
function play.Stage(setUp, seconds)
	play.FadeOut()
	setUp()
	wait.Seconds(0.1)
	play.FadeIn(seconds)
end

-- The same for a scene that begins with the screen black.
function play.StageFromBlack(setUp)
	setUp()
	wait.Seconds(0.1)
	play.FadeIn()
end

function play.Pause(seconds)
	play.CloseWindow()
	wait.Seconds(seconds)
end

function play.Sound(sound)
	if not wait.IsSkipping() then Sound.PlaySe(play.SoundOf(sound)) end
end

-- Portraits

-- Blurs the world and slides roles in, by their places: Left, FrontLeft, FrontRight, Right.
function play.Portraits(places)
	if wait.IsSkipping() then return end
	if not next(scene.portraits) then
		wait.Frame() -- in which balloons close that would else be seen in the blur
		BustUp.PauseBustUp()
		wait.Frame()
		wait.Frame()
		BustUp.FadeOut(1.0, SLIDE / 2, Easing.Linear)
		wait.For(BustUp.FadeEnd)
		BustUp.Setup()
	end
	for place, role in pairs(places) do
		if not scene.portraits[role] then
			BustUp.SetChara(role.label, role.person.id,
				place:find 'Left' and BustUpPosition.OutLeft or BustUpPosition.OutRight)
		end
		scene.portraits[role] = true
	end
	wait.For(BustUp.SetCharaEnd)
	for place, role in pairs(places) do
		BustUp.CharaMove(role.label, BustUpPosition[place], SLIDE, Easing.EaseOutCubic)
	end
	wait.Seconds(SLIDE / 2)
end

local function EndPortraits()
	if not next(scene.portraits) then return end
	scene.portraits = {}
	if wait.IsSkipping() then return BustUp.OnSkip() end
	BustUp.AllCharaMoveOut(SLIDE / 2, Easing.EaseInCubic)
	wait.Seconds(SLIDE / 2)
	BustUp.UnSetup()
	BustUp.FadeIn(SLIDE / 2, Easing.Linear)
	wait.For(BustUp.FadeEnd)
	BustUp.UnPauseBustUp()
end

-- The end of a scene

-- Gives the field back to the player: under a fade if anybody or the camera has to go. A skip ends here.
-- `meanwhile` is done in the dark.
function play.Curtain(meanwhile)
	play.CloseWindow()
	scene.isOver = true
	LuaManager.SetActiveSkipButton(false)
	wait.For(Fade.IsFadeFinish) -- a skip that has just begun
	wait.Frame()
	EndPortraits()
	local needsDark = meanwhile or camera.IsTaken() or next(scene.made) or next(scene.props)
	if needsDark then play.FadeOut() end
	if LuaManager.OnReachSkipPoint(1) then
		LuaManager.EndSkipTask()
		needsDark = true
	end
	StrikeSet()
	for _, role in ipairs(scene.roles) do
		if role.IsInField() then
			role.gaze = 'Normal'
			role.Looks 'Normal'
			if role.holdsHead then CharacterCS.CancelLookAt(role.label) end
			if scene.busy[role] then CharacterCS.ChangeState(role.label, ActionStateId.Wait) end
			if not CharacterCS.IsMoveEnd(role.label) then CharacterCS.StopMove(role.label) end
		end
	end
	if meanwhile then meanwhile() end
	camera.Follows()
	if needsDark and not scene.staysBlack then
		wait.Seconds(0.1)
		play.FadeIn()
	end
end

-- Ends a scene and leaves the screen black, for a contest that goes on from there.
function play.CurtainToBlack()
	scene.staysBlack = true
	play.Curtain(function() end)
end

-- For the dark of a curtain that the ending roll follows: the light doesn't come back.
function play.StayDark() scene.staysBlack = true end

-- What a scene leaves the player with

function play.Give(item, count) GameInfo.AddItem(ItemId[item], count or 1, true) end

function play.Task(request)
	Quest.StartQuest(QuestId[request])
	Sound.PlaySe(SoundId.SE_075)
end

function play.TaskDone(request)
	if Quest.IsQuestReceived(QuestId[request]) then Quest.FinishQuest(QuestId[request], true) end
end

-- Lets the player hand over what a request asks for, which finishes it. False when they think better of it.
function play.HandIn(request) return require('Requests').HandIn(QuestId[request]) end

local function FlagOfTip(name) return UIWindow.GetTipsShowFlag(TipsDialogId['Tips_' .. name]) end
local function TipForDevice(name)
	return UIWindow.IsGamepadInUse() and rawget(TipsDialogId, 'Tips_Controller_' .. name) or TipsDialogId['Tips_' .. name]
end

-- Shows a tip, such as 'Crop_001', in the words for the device in use, unless the player has seen it.
function play.Tip(name)
	if play.KnowsTip(name) then return end
	GameInfo.SetEventFlag(FlagOfTip(name), true)
	UIWindow.OpenTipsWindow(TipForDevice(name))
	wait.For(UIWindow.IsClose)
end

function play.KnowsTip(name) return GameInfo.GetEventFlag(FlagOfTip(name)) end

-- Puts tips among those that the menu keeps, marked as new, without opening them.
function play.NoteTips(...)
	for _, name in ipairs { ... } do
		if not play.KnowsTip(name) then
			GameInfo.SetEventFlag(FlagOfTip(name), true)
			UIWindow.SetTipsOpenState(TipForDevice(name), 1)
		end
	end
end

function play.ChapterTitle(chapter)
	UIWindow.ShowChapterTitle(chapter)
	wait.For(UIWindow.IsHideChapter)
end

return play
