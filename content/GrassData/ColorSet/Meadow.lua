-- The low grass through the year: its colour at the tips, then at the foot. Its areas are five bands from north to south.
local snowed = {'#F4F1E2', '#C3CBBF'}

GrassColorSet {
	centerArea = { {'#A9CE84', '#457C48'}, {'#92C06E', '#3F7849'}, {'#D3A868', '#857B48'}, snowed },
	springArea = { {'#C3D87C', '#4E833F'}, {'#B2CA60', '#4D823B'}, {'#E3C06C', '#958740'}, snowed },
	summerArea = { {'#BFDA75', '#4B843D'}, {'#A5CA5A', '#46803B'}, {'#DEC370', '#918A42'}, snowed },
	autumnArea = { {'#BBD96F', '#4A843C'}, {'#9CC957', '#437F3B'}, {'#DCC470', '#8F8A43'}, snowed },
	winterArea = { {'#BBD96F', '#4A843C'}, {'#9CC957', '#437F3B'}, {'#DCC470', '#8F8A43'}, snowed },
	evergreen = {'#6DB556', '#24603A'},
}
