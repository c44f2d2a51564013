-- Where one can walk in the village, with every gate open.
NavMeshData {
	ground = {'Assets/Scenes/Area_001.lua'}, layers = {'Stage', 'StageObject', 'RoadClosed'}, cell = 0.25,
	radius = 0.25,
}
