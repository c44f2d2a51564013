-- Each colony of finds can be searched for.
for i, colony in ipairs(require 'shared/Colonies') do
	Row(MapIconItem.ItemMapIcon_A1_01 + i - 1) { CollectionPointID = colony.key }
end
