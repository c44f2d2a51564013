local Ways = Include 'land/Ways'

Object 'Find' {
	FieldItemEntity {}, SphereCollider { trigger = true, radius = 0.55, center = {0, 0.2, 0} }, Ways.Use('Pick', 1.4),
}
