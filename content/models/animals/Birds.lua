-- Hens, their chicks, and the songbird.
local name, kind, number = ...
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local Beast = Include 'models/animals/Beast'
local Coat = Include 'models/animals/Coat'
local In, Ball = Paint.In, Paint.Ball

local isSilky, isChick, isSongbird = kind == 'Slk' or kind == 'Sck', kind == 'Cik' or kind == 'Sck', kind == 'Bir'
local feathers = ({
	Ckn = { c.White, '#C07A44' }, Cik = { '#FADB68', '#E6B060' }, Slk = { '#F4EFF2' }, Sck = { '#F6ECD0' },
	Bir = { [4] = '#6F9CCB' },
})[kind][tonumber(number)]
local body = {0.34, 0.33, isChick and 0.34 or 0.42}

local crest = {}
if isSilky then
	crest = In(feathers, Sphere { size = {0.19, 0.15, 0.19}, at = {0, 0.1, -0.01}, detail = 5, puff = 0.02, puffSize = 0.06 })
elseif not isChick and not isSongbird then
	crest = In(c.Red, {
		Ball({0.035, 0.09, 0.06}, {0, 0.115, 0.04}),
		Ball({0.035, 0.11, 0.06}, {0, 0.125, -0.005}),
		Ball({0.035, 0.08, 0.06}, {0, 0.105, -0.05}),
		Ball({0.04, 0.07, 0.04}, {0, -0.07, 0.085}),
	})
end

local tail = {}
for i = -1, 1 do
	tail[i + 2] = Ball({0.07, isChick and 0.1 or 0.23, 0.1}, {i * 0.04, 0.05, -0.03}, 3,
		{isSongbird and -70 or -32, 0, -i * 18})
end

return Beast(name, {
	family = isSongbird and 'Bir' or 'Ckn', size = (isChick or isSongbird) and 0.5 or 1, body = body,
	neck = {0, isChick and 0.14 or 0.18, 0.02}, coat = feathers, legs = c.Amber, feet = c.Amber, leg = 0.015,
	eyes = {0.064, 0.018, 0.072}, eyeSize = 0.038,
	trunk = {
		Coat(body, feathers, nil, nil, isSilky and 0.025 or nil),
		isSongbird and In(c.Orange, Ball({0.25, 0.24, 0.2}, {0, -0.02, 0.13})) or {},
	},
	head = {
		In(feathers, Ball(0.205, nil, 4), 0.15),
		In(isSilky and c.Iron or c.Orange, Cone {
			radius = 0.034, height = 0.075, at = {0, -0.012, 0.085}, turn = {95, 0, 0}, sides = 6,
		}),
		crest,
	},
	tail = In(Paint.Darker(feathers, 0.1), tail),
	wings = In(Paint.Darker(feathers, 0.08), Ball({0.07, 0.2, 0.27}, {0.02, -0.08, -0.02}, 4)),
})
