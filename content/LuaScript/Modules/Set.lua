-- The set of a scene between the player and somebody dear: where the two stand, props, animals, music and the hour.
-- Strike takes it all down, and puts the player back where they were.
require 'Vectors'
local play, wait, people = require 'Play', require 'Wait', require 'Cast'
local set = {}

local PROPS = { Den = 'Fn_npc_17_01', Dish = 'Fn_npc_18_01', Buns = 'Fn_npc_19_01', Birds = 'Fn_npc_20_01', Bench = 'Fn_npc_21_01',
	Boat = 'Fn_npc_22_01', Glasses = 'Fn_npc_23_01', Case = 'Fn_npc_24_01', Arch = 'Wed_01_01' }
local ANIMAL = CharaLabel.Chara19
local APART = 0.7 -- metres from the middle to each of the two

local standing = {}

local function Ground(x, z) return CharacterCS.GetGroundPos(Vector3(x, CharacterCS.GetCharaPos(CharaLabel.Player).y, z)) end

function set.Prop(name, x, z, yaw)
	ObjectUtil.CreateObj(0, ObjectId[PROPS[name]], Ground(x, z), Vector3(0, yaw or 0, 0))
	wait.For(ObjectUtil.IsObjCreated)
	standing.hasProp = true
end

local function Animal(kind, x, z, yaw)
	CharacterCS.CreateChara(ANIMAL, CharaId[kind], Ground(x, z), Vector3(0, yaw, 0), false)
	wait.For(function() return CharacterCS.CreateCharaEnd end)
	standing.hasAnimal = true
end

-- Begins in the dark, with nobody looking on. The player stands on the left, the other on the right, both half turned to the camera.
--	x, z      their middle                     prop, animal    what stands behind them
--	hour      of a scene that wants its own    more            is done before the light comes
--	music     in place of the tender tune      distance, pitch, turn    of the camera
function set.Up(you, them, scene)
	local x, z = scene[1], scene[2]
	standing = { place = you.Position(), time = scene.hour and GameInfo.GetCurrentTime() }
	play.Stage(function()
		if scene.hour then EnvironmentCS.SetClock(scene.hour, 0) end
		Sound.PlayBGM(SoundId[scene.music or 'BGM_012'])
		people.SendAway()
		you.Stands(x + APART, z, 'southeast')
		them.Stands(x - APART, z, 'southwest')
		if scene.prop then set.Prop(scene.prop, x, z - (scene.behind or 1)) end
		if scene.animal then Animal(scene.animal, x, z - (scene.behind or 1), -60) end
		if scene.more then scene.more() end
		play.Camera.Shows { you, them, distance = scene.distance or 7.5, pitch = scene.pitch or 16, turn = scene.turn, height = 0.5 }
	end)
end

-- The two turn to each other and the camera comes near, for what the scene is about.
function set.Closer(you, them)
	you.Faces(them)
	them.Faces(you)
	play.Camera.Shows { you, them, distance = 5.4, pitch = 9, height = 0.7, seconds = 2 }
end

local function RestoreMusic()
	local place = FastTravel.GetCurrentPartMap()
	if place == PartMapId.Area_001 then return Sound.ResetToFieldBGM() end
	Sound.PlayBGM(place == PartMapId.Restaurant and SoundId.BGM_002 or SoundId.BGM_001)
end

-- `meanwhile` is done in the dark.
function set.Strike(meanwhile)
	play.Curtain(function()
		if standing.hasProp then ObjectUtil.DestroyObj(0) end
		if standing.hasAnimal then CharacterCS.DestroyChara(ANIMAL) end
		if standing.time then EnvironmentCS.SetClock(standing.time.Hour, standing.time.Minute) end
		CharacterCS.Warp(CharaLabel.Player, standing.place, Vector3(0, 0, 0))
		wait.For(function() return CharacterCS.IsWarpEnd(CharaLabel.Player) end)
		RestoreMusic()
		if meanwhile then meanwhile() end
		standing = {}
	end)
end

return set
