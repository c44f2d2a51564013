-- Where one can walk in the village, with every gate open.
NavMeshData {
	ground = {'Assets/Scenes/Area_001.lua'}, layers = {'Stage', 'StageObject', 'RoadClosed'}, cell = 0.25,
	radius = 0.25, places = {{40, 2, 0}, {-20, 6.6, -59}}, -- the farm gate, and the hot spring
}
