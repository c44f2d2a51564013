-- Mr Eventide, clerk of the Night Office, and his three filing moths.
local name = ...
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local Figure = Include 'models/people/kit/Figure'
local Clothes = Include 'models/people/kit/Clothes'
local Hats = Include 'models/people/kit/Hats'
local ladleNight = Include 'LuaScript/Modules/FestivalEvents'[5]
local In, Ball, Both, Rod = Paint.In, Paint.Ball, Paint.Both, Paint.Rod

-- It stands on the square on Ladle Night.
local function Stepladder(body)
	local ladder = { Both { Rod({{0.17, -0.55, 0}, {0.11, 0.85, 0}}, 0.02, 4) } }
	for i = 1, 6 do
		ladder[i + 1] = Rod({{-0.17 + i * 0.009, -0.6 + i * 0.22, 0}, {0.17 - i * 0.009, -0.6 + i * 0.22, 0}}, 0.016, 4)
	end
	local back = body.Front(0, 0.15, -0.07)
	return Object 'Stepladder' {
		ChangedByStory { flag = ladleNight.flag, before = 'Folded', after = 'Unfolded' },
		Object 'Folded' { MeshRenderer { mesh = Shapes { In(c.WoodLight, ladder) } } },
		Object 'Unfolded' {},
	}, {back[1], back[2] + 0.05, back[3]}, {-6, 0, -22}
end

local function Eventide()
	local coat = '#2C3568'
	return {
		size = 1.34, head = 0.7, girth = 0.66, trunk = 1.3, stoop = 7, skin = '#EDE4EA', hair = '#DDE3F2',
		browColor = '#9AA0BC', style = 'Wisp', eyes = '#7F8FD0', eyeSize = 0.85, nose = 2, smile = -0.5, top = coat,
		legs = '#20264A', shoes = '#1C1E30', gloves = c.White,
		wears = {
			Clothes.Skirt(coat, -0.52, -0.03),
			Clothes.Collar(c.White),
			Hats.Glasses(c.Steel),
			function(body) return Group { glow = 0.6, Clothes.Spots({ c.Window }, 9)(body) } end,
		},
		onBack = Stepladder,
	}
end

-- A moth is a person under the fluff, and so it knows every gesture. Its wings stand on its back.
local function Moth(fur, wings, build)
	local lean = build.lopsided or 0
	local function Feeler(side)
		return Group {
			scale = {side, 1, 1},
			Group {
				at = {0.09, 0.38, 0.04},
				turn = {10, 0, -22 - (side > 0 and lean * 3 or 0)},
				Rod({{0, 0, 0}, {0, 0.16, 0}}, 0.014),
				Ball({0.12, 0.26, 0.04}, {0, 0.25, 0}),
			},
		}
	end
	local function Wing(side)
		return Group {
			scale = {side, 1, 1},
			Group {
				turn = {0, 22, side * lean}, scale = 1 - side * lean * 0.012,
				In(wings, {
					Ball({0.72, 0.46, 0.05}, {0.44, 0.24, -0.05}, 4, {0, 0, 32}),
					Ball({0.46, 0.32, 0.05}, {0.32, -0.12, -0.05}, 4, {0, 0, -28}),
				}),
				In(Paint.Lighter(fur, 0.6), Ball({0.18, 0.16, 0.07}, {0.56, 0.31, -0.05}), 0),
			},
		}
	end
	local fluff = function(body)
		return In(fur, {
			Sphere {
				size = {0.52 * body.girth, 0.75 * (build.trunk or 1), 0.5 * body.girth},
				at = {0, body.Y(-0.02), 0}, detail = 6, puff = 0.03, puffSize = 0.14,
			},
			In(Paint.Lighter(fur, 0.55), Sphere {
				size = {0.62, 0.24, 0.56}, at = {0, body.Y(0.31), 0}, detail = 6, puff = 0.04, puffSize = 0.12,
			}),
		})
	end
	local dark = Paint.Darker(wings, 0.5)
	return Paint.With({
		size = 0.36, head = 1.6, layer = 'Coockle', skin = Paint.Lighter(fur, 0.15), hair = fur, style = 'Shaved',
		browColor = dark, eyes = '#3A2F45', eyeSize = 1.3, nose = 0.3, top = fur, legs = dark, shoes = dark,
		gloves = dark,
		wears = { fluff, Clothes.OnHead(In(wings, { Feeler(-1), Feeler(1) })), Clothes.OnBack { Wing(-1), Wing(1) } },
	}, build)
end

local staff = {
	God_01 = Eventide,
	Aut_01 = function() return Moth('#F0B055', '#D9803C', { girth = 1.35, smile = 1.5 }) end, -- Tick
	Est_01 = function()
		return Moth('#F6F1EA', '#C9CEDF', { size = 0.4, head = 1.35, girth = 0.85, trunk = 1.4, smile = -0.6 })
	end, -- Cross
	Vel_01 = function() return Moth('#6664A0', '#3C3A6E', { girth = 1.1, lopsided = 16, stoop = 6 }) end, -- Blot
}

return Figure(name, staff[name]())
