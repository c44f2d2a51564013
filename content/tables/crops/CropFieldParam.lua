-- Behind good fences a storm leaves two packets of plain seed, and behind very good ones that of a form as well.
local fields = require 'shared/Fields'

local plain = { 'Tnp', 'Ltc', 'Crt', 'Wet', 'Mgt', 'Oni', 'Cly', 'Soy', 'Tlp', 'Gpr' }
local forms = { 'Tnp_02', 'Ltc_02', 'Sbr_02', 'Wet_02', 'Mgt_02', 'Tmt_02', 'Cly_02', 'Soy_02', 'Ros_02' }

for i, field in ipairs(fields) do
	local first, second = 'Seed_' .. plain[i] .. '_01', 'Seed_' .. plain[i + 1] .. '_01'
	Row(field.key) {
		row = fields.rows, col = fields.cols, flag = field.flag,
		area_type = 'Default', sub_area_type = 'Default', soil_build = field.key,
		init_param_start = i == 1 and 101 or 0, init_param_end = i == 1 and 112 or 0,
		probability = { 1, 3 }, max_ratio = 20,
		reward0 = { first, second }, reward1 = { first, second, 'Seed_' .. forms[i] },
	}
end
