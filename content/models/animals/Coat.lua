-- A trunk in its coat: plain, or with patches, spots or stripes of a second colour.
local Paint = Include 'models/people/kit/Paint'
local In, Ball = Paint.In, Paint.Ball

-- Marks are flat balls that lie in the trunk's skin: {how many, their width, their length}, on a trunk of size 1.
local marks = { patches = {6, 0.5, 0.44}, spots = {16, 0.17, 0.13}, stripes = {5} }

return function(body, color, kind, second, puff)
	local shapes = {
		In(color, Sphere { size = body, detail = puff and 9 or 6, puff = puff, puffSize = puff and body[1] * 0.26 }),
	}
	local mark = marks[kind] or {0}
	for i = 1, mark[1] do
		local z = (i - 0.5) / mark[1] * 0.74 - 0.37
		local radius = math.sqrt(0.25 - z * z)
		local shape = kind == 'stripes' and Ball({radius * 1.9, radius * 1.6, 0.13}, {0, radius * 0.26, z}, 4) or Group {
			turn = {0, 0, (i * 137 + 40) % 220 - 110},
			Ball({mark[2], mark[2] * 0.5, mark[3]}, {0, radius - mark[2] * 0.17, z}, 4, {math.deg(math.asin(z * 2)), 0, 0}),
		}
		shapes[i + 1] = In(second, Group { scale = body, shape }, 0.2)
	end
	return shapes
end
