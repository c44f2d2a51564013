-- The letters of all languages that are written in Latin ones.
MeshTextFontSet {
	font = 'Assets/Font/MainFont-B.otf',
	materials = { 'Assets/Font/House_000.asset', 'Assets/Font/House_001.asset', 'Assets/Font/House_002.asset', 'Assets/Font/House_003.asset' },
}
