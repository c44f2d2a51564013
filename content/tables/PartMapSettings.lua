-- The village is one map in one scene: a grid of a single cell with its middle at the world's origin.
Row 'Settings_Default' { SideGridCount = 1, GridSize = 1024, OrigineOffset = 512, OrigineOffsetZ = 512 }
Row 'Settings_Common' {
	SideGridCount = 1, GridSize = 1024, OrigineOffset = 512, OrigineOffsetZ = 512,
	NpcScheduleAsset = 'Prefab/Field/NpcSchedule',
}
Row 'Settings_Room' { SideGridCount = 1, GridSize = 1024, OrigineOffset = 512, OrigineOffsetZ = 512 }
