-- A model's template is named as its key. Folders: crops and flowers, what is held, trees, the field, the home.
local function Folder(key, isTool)
	if key:match '^Item_' or key:match '^Craft_' or key:match '^SP_' or key:match '^FC_' then return 'items' end
	if key:match '^Ob_stn' or key:match '^Ob_min' or key:match '^Ob_wod' or key:match '^Ob_pic' then return 'nature' end
	if key:match '^Ob_fis' or key:match '^Ob_sea' then return 'fish' end
	if key:match '^Ob_dsh' then return 'dishes' end
	if key:match '^Ob_' then return 'items' end
	if key:match '^Fn_nsi_0[12]_01' or key == 'Fn_bok_02_01' or key == 'Fn_nsp_01_01' then return 'tools' end
	if key:match '^Fn_f[eo]d_' then return 'barn' end
	if key:match '^Fn_' or key:match '^Wed_' or key:match '^Dcp_' then return 'furniture' end
	if key:match '^Frt_' then return 'trees' end
	for _, tree in ipairs { 'Blf', 'Cbl', 'Skr', 'Plm', 'Mpl', 'Cns', 'Ded' } do
		if key:sub(1, 4) == tree .. '_' then return 'trees' end
	end
	if isTool or key:match '^Tl_' or key:match '^Bobber_' then return 'tools' end
	return 'crops'
end

return function(key, isTool) return 'Assets/models/' .. Folder(key, isTool) .. '/' .. key .. '.prefab' end
