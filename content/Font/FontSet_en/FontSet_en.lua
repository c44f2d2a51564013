-- The letters of all languages that are written in Latin ones.
MeshTextFontSet {
	font = 'Assets/fonts/House.asset',
	materials = { 'Assets/fonts/House_000.asset', 'Assets/fonts/House_001.asset', 'Assets/fonts/House_002.asset' },
}
