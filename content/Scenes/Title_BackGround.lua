-- A corner of the village behind the title.
local c = Include 'style/Palette'

Object 'Sun' { rotation = {44, 38, 0}, Light { kind = 'Sun', color = '#FFEBC8', intensity = 1.2 } }
Object 'Air' { SceneAtmosphere { atmosphere = { fogColor = '#D5E6E8', fogDensity = 0.0035 } } }
Object 'Camera' { tag = 'MainCamera', position = {0, 5.2, -17}, rotation = {11, 0, 0},
	Camera { fieldOfView = 34, bloom = { enabled = true, threshold = 0.86, intensity = 0.35 },
		depthOfField = { enabled = true, focusDistance = 19, focalLength = 46, aperture = 4 } } }
Object 'Land' { MeshRenderer { castsShadow = false, mesh = Shapes {
	Ground { size = {120, 90}, cell = 1.5, patches = 5, color = c.Grass, topColor = c.GrassLight },
	Path { points = {{-1.5, -20}, {-0.6, -8}, {0.6, -1}, {-0.5, 6}, {2, 22}}, width = 1.8, color = c.Path, topColor = '#E6CFA6', edgeColor = c.PathEdge },
} } }

local function Put(name, x, z, yaw, scale)
	Copy('Assets/models/' .. name .. '.lua') { position = {x, 0, z}, rotation = {0, yaw or 0, 0}, scale = scale or 1 }
end
Put('House', -6.2, 4, 12)
Put('Cottage', 5.6, 3.2, -16)
Put('Well', 2.2, -3.4)
Put('Signpost', -2.4, -6.4, 20)
for i = 0, 3 do Put('Fence', -9.4 + i * 1.9, -3.2, 0) end
for _, at in ipairs { {-11.5, 7}, {10.6, 6.4}, {1.4, 12}, {-3, 15}, {8.2, 14} } do Put('TreeSpring', at[1], at[2], at[1] * 40, 1 + at[2] % 3 * 0.1) end
for i = 0, 12 do Put('Pine', -27 + i * 4.6, 22 + i * 7 % 5, i * 70, 1.2 + i * 3 % 4 * 0.15) end
for _, at in ipairs { {-8.6, -0.6}, {8.4, -0.4}, {3.8, -0.9}, {-3.2, 2} } do Put('Bush', at[1], at[2], at[2] * 90) end

Scene { sun = 'Sun' }
