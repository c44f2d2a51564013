-- Each area's grass through the year: its colour at the tips, then at the foot.
local snowed = {'#F4F1E2', '#C3CBBF'}

GrassColorSet {
	centerArea = { {'#BBD96F', '#4A843C'}, {'#9CC957', '#437F3B'}, {'#DCC470', '#8F8A43'}, snowed },
	springArea = { {'#CBE07E', '#518A42'}, {'#ABCF60', '#4A863E'}, {'#E0C878', '#93904A'}, snowed },
	summerArea = { {'#A5D066', '#427E3E'}, {'#8CC356', '#3B793C'}, {'#C9C26A', '#7C8743'}, snowed },
	autumnArea = { {'#CDD672', '#57853C'}, {'#C9CC62', '#5A8539'}, {'#EDC166', '#A07F3C'}, {'#EBDDB8', '#C3C5B5'} },
	winterArea = { {'#A9CE84', '#457C48'}, {'#92C06E', '#3F7849'}, {'#D3A868', '#857B48'}, snowed },
	evergreen = {'#6DB556', '#24603A'},
}
