-- The player's bed, in the north-west corner of the house.
local f = Include 'models/rooms/Furnishings'
local Ways = Include 'land/Ways'
local v = Include 'tables/shared/Village'

return function(key)
	local beside = v[key].bed
	return Object 'Bed' { position = {beside[1] + 1.5, 0, beside[2] - 0.4}, layer = 'StageObject',
		MeshRenderer { mesh = Shapes(f.Bed()) }, BoxCollider { center = {0, 0.4, 0}, size = {1.3, 0.8, 2.1} }, Ways.Use('Sleep', 2),
		Object 'GetUp' { position = {-1.5, 0, 0.4} } } -- the first child is where the player stands in the morning
end
