-- What Otto sets up in the village for one photograph of the album: the sitters, the light and his camera.
local _, key = ...
local photo, v = Include('models/photos/Album')[key], Include 'tables/shared/Village'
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

local light, turn = lights[photo.light or 'day'], photo.turn or 0
local x, z = photo.at[1], photo.at[2]
local y = photo.y or v.LevelAt(x, z)

local function Model(name, position, yaw, more)
	return Copy('Assets/models/' .. name .. (name:match '^scenery/' and '.lua' or '.prefab')) {
		position = position, rotation = {0, yaw or 0, 0}, more or {},
	}
end

local HEAD = 'Body_Joint/Hips/Spine/Spine0/Spine1/Head'
local function Person(model, position, yaw, state, hat)
	return Model('people/' .. model, position, yaw, {
		Rigidbody { kinematic = true },
		Animator { start = state or 'Wait', startAt = 0.02, speed = 0 },
		hat and At(HEAD) { Model('scenery/GardenHat_' .. hat, {0, 0.42, -0.02}) } or {},
	})
end

-- These count from where the camera looks, and turn with it.
local sitters = {}
for i, sitter in ipairs(photo.people or {}) do
	table.insert(sitters, Person(sitter[1], {-sitter[2], 0, sitter[3]}, sitter[2] * 12, sitter[4], photo.hats and i))
end
for _, thing in ipairs(photo.things or {}) do
	table.insert(sitters, Model(thing[1], {-thing[2], 0, thing[3]}, thing[4] or thing[2] * 20,
		thing[1]:match '^animals/' and Rigidbody { kinematic = true }))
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

local distance = photo.distance or 7
local camera = Object 'Tripod' {
	position = {0, photo.height or 0.95, 0}, rotation = {photo.pitch or 9, 180, photo.tilt or 0},
	Object 'Camera' {
		position = {0, 0, -distance},
		Camera {
			enabled = false, fieldOfView = photo.height and photo.height > 2 and 55 or 34, clear = 'Color',
			background = light.sky,
			bloom = { enabled = true, threshold = 0.93, intensity = 0.25 },
			depthOfField = { enabled = not light.flash, focusDistance = distance, focalLength = 46, aperture = 4 },
		},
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
