-- The village is one map in one scene: a grid of a single cell with its middle at the world's origin. Other
-- scenes have the same.
for key in pairs(PartMapSettings) do
	Row(key) {
		SideGridCount = 1, GridSize = 1024, OrigineOffset = 512, OrigineOffsetZ = 512,
		NpcScheduleAsset = key == 'Settings_Default' and 'Prefab/Field/NpcSchedule' or '',
	}
end
