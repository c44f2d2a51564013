-- All fields are of one size and soil, so they share the effects of compost.
for _, field in ipairs(require 'shared/Fields') do
	Row(field.key) {
		first_ep = 240, max_ep = 480, day_recovery = 48, level_threshold = { 0, 144, 336 },
		effect = { 'EF_FIELD_A_01', 'EF_FIELD_A_02', 'EF_FIELD_A_03' }, exe_effect = 'EF_FIELD_IMP_A_01',
	}
end
