-- One piece of scenery as an object of its own. The families give shapes, so that houses and rooms can build the
-- same pieces into their own meshes. Among its shapes a piece may say:
--	blot = 1.2      the radius of the shade that it lays on the ground
--	coarse = 0.4    how much of its detail goes in the distance, or the shapes that it has there: { from = 28, … }
--	crown = {2.5, 4}  the width and height, and perhaps the depth, of what fades when it hides the player
--	passable = true it has no solid shapes
--	objects = …     a function that gives what else belongs to it: smoke, a lamp's glow
local Ways = Include 'land/Ways'
local s = Include 'models/parts/Simple'
local _, name, number = ...

local make
for _, family in ipairs { 'Plants', 'Stones', 'Yard', 'Street', 'Shore', 'Fair' } do
	make = make or (Include('models/scenery/' .. family))[name]
end
assert(make, 'no scenery called ' .. name)

local piece = make(tonumber(number) or 1)
local objects = piece.objects and piece.objects() or {}
piece.objects = nil

Object(name) {
	layer = 'StageObject',
	MeshRenderer {
		mesh = Shapes {
			outdoors = true, coarse = s.Far(piece.coarse), piece,
			piece.blot and Disc {
				radius = piece.blot, sides = 10, at = {0, 0.03, 0}, outdoors = false,
				material = 'Assets/materials/Blot.lua',
			} or {},
		},
	},
	piece.passable and {} or MeshCollider {},
	piece.crown and Ways.Fading(piece.crown[1], piece.crown[2], piece.crown[3] or piece.crown[1]) or {},
	objects,
}
