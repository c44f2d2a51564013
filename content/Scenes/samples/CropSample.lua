-- Sheets of what grows, for whoever works on it:
--   --scene Assets/Scenes/samples/CropSample.lua                                every kind, ripe
--   --scene 'Assets/Scenes/samples/CropSample.lua?{family = "Root"}'            a family in all phases, with its produce
--   --scene 'Assets/Scenes/samples/CropSample.lua?{"trees/Blf_01_03", step = 3}' these models
local with = ...
with = type(with) == 'table' and with or {}
local c = Include 'style/Palette'
local crops = Include 'goods/Crops'
local Plants = Include 'models/crops/Plants'

local models = { table.unpack(with) }
for _, plant in ipairs(#with == 0 and crops.plants or {}) do
	local phases = Plants.PhasesOf(plant.code)
	local function Phase(phase) return ('crops/%s_%02d'):format(plant.name, phase) end
	if not plant.plain and not with.family then models[#models + 1] = Phase(phases) end
	if not plant.plain and plant.family == with.family then
		for phase = 1, 5 do models[#models + 1] = phase <= phases and Phase(phase) end
		models[#models + 1] = 'items/' .. plant.model
	end
end

local columns, step = math.min(#models, with.columns or (with.family and 12 or 9)), with.step or 1
local rows = math.ceil(#models / columns)
for i, model in ipairs(models) do
	if model then
		Copy('Assets/models/' .. model .. '.prefab') {
			position = {((columns - 1) / 2 - (i - 1) % columns) * step, 0, ((i - 1) // columns - (rows - 1) / 2) * step * 1.5},
		}
	end
end

Scene { sun = 'Sun' }
Object 'Air' { SceneAtmosphere { atmosphere = { fog = false } } }
Object 'Sun' { rotation = {48, 205, 0}, Light { kind = 'Sun', color = '#FFEBC8', intensity = 1.15 } }
Object 'Soil' {
	SharedSwatch {},
	MeshRenderer { castsShadow = false, mesh = Shapes { Ground { size = {90, 90}, cell = 3, color = c.Soil } } },
}
Object 'Camera' { tag = 'MainCamera', position = {0, 0.35 * step + 12.6, 18}, rotation = {35, 180, 0},
	Camera { orthographic = true, orthographicSize = math.max(columns * 0.29, rows * 0.44 + 0.2) * step } }
