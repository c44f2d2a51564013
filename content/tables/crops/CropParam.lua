-- How crops grow follows from their days and seasons. Well watered, a crop gathers the same quality however long it
-- takes; out of season it withers. Forms and giants grow as their plain plant does.
local crops = Include 'goods/Crops'

local function Models(name)
	local models = {}
	for phase = 1, 7 do models[phase] = rawget(StageObjectModel, ('%s_%02d'):format(name, phase)) end
	return models
end

local function Forms(plain)
	local forms = {}
	for number = 2, 8 do
		local form = plain.forms[number]
		forms[number - 1] = form and { model = table.remove(Models(form.name)), product = form.name } or {}
	end
	return forms
end

local function Crop(key, plant)
	local plain, days = plant.plain or plant, plant.days
	local function PerDay(points) return math.ceil(points / days) end
	local seasonQp, seasonTp = {}, {}
	for season = 1, 4 do
		seasonQp[season], seasonTp[season] = { spring = plant.seasons[season] and 0 or -PerDay(900) }, { spring = 1 }
	end
	Row(key) {
		product = plant.name, grow_model = Models(plant.name),
		giant_grow_model = plain.giant and plain.name .. '_04_Giant' or 0,
		grow_day = { days }, continue_num = plant.harvests or 1,
		continue_day = plant.regrow or 0, bloom_night = plain.bloomsAtNight and 1 or 0,
		first_qp = { 100, 150, 200 },
		watering_qp = { PerDay(300), PerDay(400), PerDay(500) },
		non_watering_qp = days == 3 and -70 or -40,
		SeasonQp = seasonQp, weather_qp = { 0, 5, 0, -60, 10 }, SeasonTp = seasonTp, transform_crop = Forms(plain),
		reduce_ep = 1, reduce_qp_1 = 0.3, reduce_qp_2 = 0.3, qp_min = 200, reduce_tp_1 = 1, reduce_tp_2 = 1,
	}
end

for _, plant in ipairs(crops.plants) do Crop(plant.name, plant) end
Crop('Tnp_00', crops.byName.Tnp_01)
