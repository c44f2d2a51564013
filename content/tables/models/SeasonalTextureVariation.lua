local function Follows(name, texture)
	local row = { ref_name = name }
	for number, season in ipairs { 'spring', 'summer', 'autumn', 'winter' } do
		row['color_' .. season] = ('%s_0%d_c'):format(texture, number)
	end
	return row
end

-- The ground wears the season's swatch, and shares its colours with all that grows.
Row 'mt_sv_centerground_01' { TextureAssign = { Follows('_swatch', 'tx_grassground') } }

-- The soil of the player's fields, and of the villagers'.
local litter = Follows('_litter', 'tx_Vantor_GrassArrangement_01')
Row 'mt_sv_CropField_Edge' { TextureAssign = { Follows('_soil', 'tx_dirtroad'), litter } }
Row 'mt_sv_CropField_Edge_Mob' { TextureAssign = { litter } }
