-- Each picture bears its tip's name.
for key, row in pairs(TipsImageParam) do
	local loading = key:match '^Tips_Load_00(%d)_01$'
	if loading then
		Row(key) { sprite_path_android = 'tips_loading_0' .. loading }
	elseif row > 0 then
		Row(key) { sprite_path_android = key }
	end
end
