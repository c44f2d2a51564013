-- Rock that covers some cells of a room, in the form of an L or a C. It is low enough to see over. A column lies
-- towards -x, and a row towards -z.
local name, set, form = ...
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Chance = Include 'models/parts/Chance'
local kit = Include 'models/mine/Kit'
local colors, chance = kit.sets[tonumber(set)], Chance(set + form:byte())

local cells = form == 'L' and { {1, 0}, {2, 0}, {0, 1} } or { {0, 1}, {0, -1}, {1, 1}, {1, -1} }
local function Place(i, y) return i == 0 and {0, y, 0} or {-cells[i][1] * kit.CELL, y, -cells[i][2] * kit.CELL} end
local function EachCell(make) return s.Times(#cells + 1, function(i) return make(i - 1) end) end

Object(name) {
	layer = 'StageObject',
	MineRoomExtends {
		cells = s.Times(#cells, function(i) return { x = cells[i][1], y = cells[i][2] } end),
		atEdge = { { objects = { 'Prop' }, cells = { #cells - 1 } } },
	},
	EachCell(function(i) return BoxCollider { center = Place(i, 0.3), size = {kit.CELL, 0.7, kit.CELL} } end),
	MeshRenderer {
		mesh = Shapes {
			floats = true,
			EachCell(function(i)
				local height = chance(0.75, 1.15)
				return Group {
					at = Place(i, -0.2),
					kit.Crag({1.56, height, 1.56}, {0, 0, 0}, s.Shade(colors.rock, chance(0.95, 1.15)), i + 3, chance(-7, 7)),
					i % 2 == 0 and kit.Crag({0.9, 0.6, 0.8}, {chance(-0.2, 0.2), height - 0.2, chance(-0.2, 0.2)},
						s.Shade(colors.rock, 1.2), i + 9, chance(0, 90)) or i == 1
						and kit.Crystals({0, height - 0.05, 0}, colors.crystal, 1.1) or {},
				}
			end),
		},
	},
	-- Where it meets the wall, somebody has shored it up.
	Object 'Prop' {
		position = Place(#cells, 0),
		MeshRenderer {
			mesh = Shapes {
				floats = true,
				s.Soft({0.24, 1.5, 0.24}, {0.5, 0, 0.5}, c.WoodDark, { topColor = c.Wood }),
				kit.Lantern {0.5, 1.5, 0.5},
			},
		},
	},
}
