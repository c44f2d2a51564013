for key in pairs(OptionDialogType) do
	if key ~= 'None' then Row(key) { option_message = 'OPTION_' .. key } end
end
