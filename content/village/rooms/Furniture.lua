-- What the player may choose is set up by FurnitureCustomize. It also shows a doll for each of
-- four outfits that the player owns.
local c, s, Plan = Include 'style/Palette', Include 'models/parts/Simple', Include 'village/rooms/HomePlan'

local OUTFITS = { '01', '02', '03', '06' }
local SPACING = 0.3

return function(key)
	local plan = Plan(key)
	local shelf = {
		position = {plan.side - 0.14, 1.3, plan.dolls}, rotation = {0, -90, 0},
		MeshRenderer { mesh = Shapes {
			floats = true, s.Soft({SPACING * #OUTFITS + 0.1, 0.04, 0.26}, {0, -0.04, 0}, c.Wood),
			s.Pair(function(x) return s.Soft({0.04, 0.14, 0.18}, {x * 0.5, -0.18, -0.04}, c.WoodDark) end),
		} },
	}
	local dolls = { Men = {}, Wmn = {} }
	for i, outfit in ipairs(OUTFITS) do
		for _, who in ipairs { 'Men', 'Wmn' } do
			local name = who .. outfit .. '_Doll'
			dolls[who][i] = name
			table.insert(shelf, Copy('Assets/models/people/' .. name .. '.lua')(name) {
				active = false, position = {(i - 2.5) * SPACING, 0, 0}, rotation = {0, 40, 0},
			})
		end
	end
	return Object 'Furniture' {
		FurnitureCustomize { maleDolls = dolls.Men, femaleDolls = dolls.Wmn }, Object 'Dolls' (shelf),
	}
end
