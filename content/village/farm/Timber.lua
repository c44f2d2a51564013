-- The trees that can be felled and the rocks that can be broken. A group's children only mark their places.
local land = Include 'village/Kit'
local s = Include 'models/parts/Simple'
local places = Include 'village/farm/Places'

local function Groups(Controller, groups)
	return s.Times(#groups, function(index)
		local group = groups[index]
		return Object(group.key) {
			Controller { group = group.key },
			group.comesAndGoes and Placement { id = group.key } or {},
			s.Times(#group, function(i)
				local x, z = table.unpack(group[i])
				return Object 'Place' { position = land.On(x, z), rotation = {0, (x * 40 + i * 137) % 360, 0} }
			end),
		}
	end)
end

return { Groups(TreeGroupController, places.trees), Groups(StoneGroupController, places.rocks) }
