-- Shows a land (engine/land/Land.h) and stands things on it. Every function gives objects for a scene.
--
--	local land = (Include 'land/Kit')('Assets/village/Land.lua')
--	Object 'Village' { land.Ground(), land.Put('Bench', 4, -2, 90), land.Line('Fence', {{0, 0}, {12, 0}}) }
local s = Include 'models/parts/Simple'
local Chance = Include 'models/parts/Chance'

return function(key)
	local land = {}

	function land.On(x, z, up) return {x, GroundAt(key, x, z) + (up or 0), z} end

	local function Tiles(part, material)
		local tiles = {}
		for i, tile in ipairs(LandTiles(key, part)) do
			tiles[i] = Object(part) {
				MeshRenderer {
					mesh = LandMesh { land = key, part = part, tile = tile },
					materials = {material}, castsShadow = false,
				},
				i == 1 and part == 'Ground' and SharedSwatch {} or {},
			}
		end
		return tiles
	end

	local function Solid(part, layer, tag)
		return Object(part) { layer = layer, tag = tag, MeshCollider { mesh = LandMesh { land = key, part = part } } }
	end

	-- The ground and its waters, with their colliders, the sounds of steps and the walls that nobody sees.
	function land.Ground()
		return Object 'Land' {
			Tiles('Ground', 'Assets/materials/Ground.lua'), Tiles('Water', 'Assets/materials/LandWater.lua'),
			Solid('Floor', 'Stage'), Solid('Surface', 'Water'), Solid('Walls', 'RoadClosed'),
			Solid('Soil', 'SoundCollision', 'Soil'), Solid('Stone', 'SoundCollision', 'Stone'),
		}
	end

	-- A piece of models/scenery by its name, or any template by its key. `more` is the rest of the Copy's body.
	function land.Put(name, x, z, yaw, scale, more)
		local model = name:match '^Assets/' and name or 'Assets/models/scenery/' .. name .. '.lua'
		return Copy(model) { position = land.On(x, z), rotation = {0, yaw or 0, 0}, scale = scale or 1, more or {} }
	end

	-- Several of a kind: {x, z, yaw, scale} each.
	function land.Several(name, places)
		local copies = {}
		for i, place in ipairs(places) do copies[i] = land.Put(name, table.unpack(place)) end
		return copies
	end

	-- Pieces that are 2 m long along their x, end to end through points {x, z}. They stretch a little to fit.
	function land.Line(name, points)
		local pieces = {}
		for i = 2, #points do
			local from, dx, dz = points[i - 1], points[i][1] - points[i - 1][1], points[i][2] - points[i - 1][2]
			local length = math.sqrt(dx * dx + dz * dz)
			local count = math.max(1, math.floor(length / 2 + 0.5))
			for piece = 1, count do
				local along = (piece - 0.5) / count
				pieces[#pieces + 1] = land.Put(name, from[1] + dx * along, from[2] + dz * along,
					-math.deg(math.atan(dz, dx)), {length / count / 2, 1, 1})
			end
		end
		return pieces
	end

	-- Models of those names, scattered as the wish says, each with a turn and a size between wish.sizes.
	function land.Scatter(names, wish)
		local chance, sizes, copies = Chance(wish.seed or 1), wish.sizes or {0.85, 1.2}, {}
		for i, place in ipairs(Scatter(key, wish)) do
			copies[i] = land.Put(names[i % #names + 1], place[1], place[3], chance(0, 360), chance(sizes[1], sizes[2]))
		end
		return copies
	end

	-- Very many small things that nobody bumps into, in one draw. Each wish scatters some. Like pieces, they may have
	-- `coarse` shapes.
	function land.Strew(name, shapes, wishes)
		local instances = {}
		for _, wish in ipairs(wishes) do
			local chance, sizes = Chance(wish.seed or 1), wish.sizes or {0.8, 1.25}
			for _, place in ipairs(Scatter(key, wish)) do
				instances[#instances + 1] = { at = place, yaw = chance(0, 360), scale = chance(sizes[1], sizes[2]) }
			end
		end
		return Object(name) { InstanceRenderer {
			mesh = Shapes { outdoors = true, coarse = s.Far(shapes.coarse), shapes }, instances = instances, farthest = 45,
		} }
	end

	return land
end
