for key, uid in pairs(BehaviorTreeAssetParam) do
	if uid > 0 then
		Row(key) { asset_path = 'Assets/BehaviorTree/' .. key .. '.asset' }
	end
end
