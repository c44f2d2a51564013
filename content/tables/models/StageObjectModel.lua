local Address = Include 'tables/shared/ModelAddress'

for key, row in pairs(StageObjectModel) do
	if row > 0 then
		Row(key) { template_name = Address(key, rawget(ToolParam, key)), max_view_count = 3 }
	end
end
