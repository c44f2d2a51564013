for _, colony in ipairs(require 'shared/Colonies') do
	Row(colony.key) {
		item_id = colony.kinds, partMapId = 'Area_001', popRange = 0.8, popMinDistance = 0.5, popMaxCount = colony.most,
		oncePopMin = 0, oncePopMax = 2, rowRangeCastFlag = 1,
	}
end
