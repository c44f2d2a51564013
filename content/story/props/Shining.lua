-- What shines: a halo, and a light on whoever stands near. Neither the thing nor its halo should throw a shadow.
local flask = Include 'models/happiness/Flask'

return function(height, radius, color)
	return
		Object 'Halo' {
			position = {0, height, 0}, rotation = {-12, 180, 0},
			MeshRenderer { castsShadow = false, mesh = Shapes { flask.Halo(radius * 1.3, {0, 0, 0}, color or '#FFD27A') } },
		},
		Object 'Light' {
			position = {0, height + 0.35, 0.4}, Light { color = color or '#FFC27A', intensity = 0.9, range = radius * 4 },
		}
end
