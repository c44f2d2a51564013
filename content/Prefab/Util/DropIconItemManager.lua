Object 'DropIconItemManager' {
	DropIconItemManager { entity2D = 'Assets/field/DropIcon.prefab', entity3D = 'Assets/field/DropModel.prefab' },
}
