-- Sheets of figures, for whoever works on them:
--   --scene Assets/Scenes/samples/FigureSample.lua                                       five people, from small to large
--   --scene 'Assets/Scenes/samples/FigureSample.lua?{"people/Unq_01", "animals/Cow_01"}'  these models
--   --scene 'Assets/Scenes/samples/FigureSample.lua?{motions = {PlowExe = "Hoe_01"}}'     five frames of each, with that tool
--   --scene 'Assets/Scenes/samples/FigureSample.lua?{faces = "people/Unq_02"}'            all expressions
local with = ...
local c = Include 'style/Palette'

with = type(with) == 'table' and with
	or { 'people/np_kid_w_02', 'people/Unq_02', 'people/Men01', 'people/Unq_07', 'people/God_01' }
local hand = 'Body_Joint/Hips/Spine/Spine0/Spine1/UpperArm.R/LowerArm.R/Hand.R/RightHand_Attach'
local figures = {}

for i, model in ipairs(with) do figures[i] = { model, { rotation = {0, with.turn or -16, 0} } } end

local states = {}
for state in pairs(with.motions or {}) do states[#states + 1] = state end
table.sort(states)
for _, state in ipairs(states) do
	local tool = with.motions[state]
	for frame = 0, 4 do
		figures[#figures + 1] = {
			with.model or 'people/Men01',
			{
				rotation = {0, with.turn or -62, 0},
				Animator { start = state, startAt = frame * 0.21 + 0.02, speed = 0 },
				tool ~= '' and At(hand) { Copy('Assets/models/tools/' .. tool .. '.prefab') {} } or nil,
			},
		}
	end
end

for _, face in ipairs(with.faces
	and { 'Normal', 'Serious', 'Smile', 'Sad', 'Surprise', 'Amazed', 'Shy', 'Proud', 'Hot', 'Cold', 'Sleep' } or {}) do
	figures[#figures + 1] = {
		with.faces,
		{ Animator { graph = ('Assets/animations/samples/Expression.lua?{"%s"}'):format(face) } },
	}
end

local columns = math.min(#figures, with.columns or (with.motions and 10 or 7))
local rows, step, depth = math.ceil(#figures / columns), with.step or 1.4, with.depth or 4.6
for i, figure in ipairs(figures) do
	figure[2].position = {((columns - 1) / 2 - (i - 1) % columns) * step, 0, ((i - 1) // columns - (rows - 1) / 2) * depth}
	table.insert(figure[2], Rigidbody { kinematic = true })
	Copy('Assets/models/' .. figure[1] .. '.prefab')(figure[2])
end

Scene { sun = 'Sun' }
Object 'Air' { SceneAtmosphere { atmosphere = { fog = false } } }
Object 'Sun' { rotation = {48, 205, 0}, Light { kind = 'Sun', color = '#FFEBC8', intensity = 1.15 } }
Object 'Land' {
	MeshRenderer {
		castsShadow = false,
		mesh = Shapes { Ground { size = {90, 90}, cell = 3, color = c.Grass, topColor = c.GrassLight } },
	},
}
Object 'Camera' { tag = 'MainCamera', position = {0, 0.85 + 9.6, 22}, rotation = {23.6, 180, 0},
	Camera { orthographic = true, orthographicSize = math.max(columns * step * 0.29, rows * depth * 0.2 + 0.3) } }
