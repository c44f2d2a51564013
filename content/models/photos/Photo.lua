-- What is set up for one photograph, of Otto's album or of a tip: the sitters, the light and the camera.
local _, kind, key = ...
local photo = Include(kind == 'Tip' and 'ui/tips/Views' or 'models/photos/Album')[key]
local v = Include 'tables/shared/Village'
local festivals, people = Include 'festivals/All', Include 'people/All'

local lights = {
	day = { sun = '#FFEBC8', strength = 1.15, height = 42, sky = '#B9DDEB', atmosphere = {} },
	evening = {
		sun = '#FFD4A0', strength = 1.25, height = 26, sky = '#F6C79C',
		atmosphere = { ambientSky = '#98A0C8', ambientEquator = '#B0A0A4', fogColor = '#F6C79C' },
	},
	night = {
		sun = '#9CB0FF', strength = 0.35, height = 50, sky = '#161B3C', flash = true,
		atmosphere = { ambientSky = '#48548C', ambientEquator = '#484470', ambientGround = '#383450', fogColor = '#161B3C' },
	},
}

lights.rain = {
	sun = '#D5E2EA', strength = 0.6, height = 62, sky = '#B5C6CF',
	atmosphere = { ambientSky = '#B6C6D0', ambientEquator = '#ABB8BE', ambientGround = '#8C9698', fogColor = '#B5C6CF' },
}
-- For places that have lamps of their own.
lights.lamps = {
	sun = '#FFE6C4', strength = 0.5, height = 60, sky = '#1B1626',
	atmosphere = { ambientSky = '#A296A2', ambientEquator = '#94848A', ambientGround = '#6C5E60', fogColor = '#1B1626' },
}

local light, turn = lights[photo.light or 'day'], photo.turn or 0
local origin = photo.origin or {0, 0, 0}
local x, z = photo.at[1] + origin[1], photo.at[2] + origin[3]
local y = photo.y or photo.origin and origin[2] or v.LevelAt(x, z)

local function Model(name, position, yaw, more, scale)
	return Copy('Assets/models/' .. name .. (name:match '^scenery/' and '.lua' or '.prefab')) {
		position = position, rotation = {0, yaw or 0, 0}, scale = scale, more or {},
	}
end

local CHEST = 'Body_Joint/Hips/Spine/Spine0/Spine1/'
local function Hand(side)
	return ('%sUpperArm.%s/LowerArm.%s/Hand.%s/%sHand_Attach')
		:format(CHEST, side, side, side, side == 'L' and 'Left' or 'Right')
end
local function Person(model, position, yaw, state, more)
	more = more or {}
	return Model('people/' .. model, position, yaw, {
		Rigidbody { kinematic = true },
		Animator { start = state or 'Wait', startAt = more.moment or 0.02, speed = 0 },
		more.hat and At(CHEST .. 'Head') { Model('scenery/GardenHat_' .. more.hat, {0, 0.42, -0.02}) } or {},
		more.right and At(Hand 'R') { Model(more.right, {0, 0, 0}) } or {},
		more.left and At(Hand 'L') { Model(more.left, {0, 0, 0}) } or {},
	})
end

-- These count from where the camera looks, and turn with it.
local sitters = {}
for i, sitter in ipairs(photo.people or {}) do
	local more = photo.hats and { hat = i } or sitter
	table.insert(sitters, Person(sitter[1], {-sitter[2], sitter.up or 0, sitter[3]}, sitter.yaw or sitter[2] * 12, sitter[4],
		more))
end
for _, thing in ipairs(photo.things or {}) do
	local isAlive = thing[1]:match '^animals/'
	table.insert(sitters, Model(thing[1], {-thing[2], thing.up or 0, thing[3]}, thing[4] or thing[2] * 20, {
		isAlive and Rigidbody { kinematic = true } or {},
		thing.does and Animator { start = thing.does, startAt = thing.moment or 0.02, speed = 0 } or {},
	}, thing.scale))
end

-- These stand at their own places in the village.
local setting, festival = {}, festivals[photo.festival]
for _, pieces in ipairs(festival and { festival.decor, festival.lit } or {}) do
	for _, piece in ipairs(pieces) do
		table.insert(setting, Model('scenery/' .. piece[1], {piece[2], y, piece[3]}, piece[4]))
	end
end
for i, name in ipairs(photo.everybody and festivals.Guests(festival) or {}) do
	local place, model = festival.guests[name], name == 'Toni' and 'Wmn_02' or people[name].numbered:gsub('^Ch_', '')
	local pose = ({ 'CheerLoop', 'Clap', 'HappyLoop' })[i % 3 + 1]
	if name ~= 'Otto' then
		table.insert(setting, Person(model, {place[1] * 0.6 + x * 0.4, y, place[2] - 0.6}, place[3] / 3, pose))
	end
end
if photo.house then
	table.insert(setting, Copy(('Assets/Prefab/3D/Stage/Area_all/Event/MyHouse_Lv%d.prefab')
		:format(photo.house)) { position = {v.House.door[1], y, v.House.door[2]} })
end

if photo.barn then
	table.insert(setting, Copy(('Assets/Prefab/3D/Stage/Area_all/Event/MyBarn_Lv%d.prefab')
		:format(photo.barn)) { position = {v.Barn.door[1], y, v.Barn.door[2]} })
end
if photo.field then
	local ground, field = Include 'village/farm/Ground', Include('tables/shared/Fields')[1]
	table.insert(setting, Object 'Field' {
		position = {field.x, y, field.z},
		Object 'Soil' { ground.Soil(("Assets/models/photos/Tiles.lua?'%s'"):format(photo.field)) },
		Object 'Edging' { ground.Edging() },
	})
end
for _, tile in ipairs(photo.frames or {}) do
	table.insert(sitters, Copy 'Assets/ui/screens/ActionArea.lua' { position = {-tile[1], 0, tile[2]} })
end
for _, file in ipairs(photo.files or {}) do table.insert(setting, Include(file)) end
for _, piece in ipairs(photo.pieces or {}) do table.insert(setting, Model(piece, origin)) end

-- What the screen shows there, 1000 by 725 units before the camera.
local function Screen(parts)
	local away, units = 2, 725
	return Object 'Screen' {
		position = {0, 0, away}, scale = 2 * away * math.tan(math.rad(34 / 2)) / units,
		Object 'Canvas' { RectTransform { size = {1000, units} }, Canvas { space = 'World' }, parts },
	}
end

local distance = photo.distance or 7
local camera = Object 'Tripod' {
	position = {0, photo.height or 0.95, 0}, rotation = {photo.pitch or 9, 180, photo.tilt or 0},
	Object 'Camera' {
		position = {0, 0, -distance},
		Camera {
			enabled = false, fieldOfView = photo.height and photo.height > 2 and 55 or 34, clear = 'Color',
			background = light.sky,
			bloom = { enabled = true, threshold = 0.93, intensity = 0.25 },
			depthOfField = { enabled = not light.flash and not photo.screen, focusDistance = distance, focalLength = 46, aperture = 4 },
		},
		photo.screen and Screen(photo.screen()) or {},
		photo.stars and Object 'Sky' { position = {0, 7, 40}, scale = 2, Include('models/parts/NightSky').Whole() } or {},
	},
}

Object 'Photograph' {
	SceneAtmosphere { atmosphere = light.atmosphere },
	setting,
	Object 'Sitting' {
		position = {x, y, z}, rotation = {0, turn, 0}, sitters, camera,
		Object 'Sun' {
			rotation = {light.height, 208, 0},
			Light { kind = 'Sun', color = light.sun, intensity = light.strength },
		},
		light.flash and Object 'Flash' { position = {0, 2.6, 3}, Light { color = '#FFDCA8', intensity = 1.5, range = 13 } } or {},
	},
}
