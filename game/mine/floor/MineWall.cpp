#include "game/mine/floor/MineWall.h"

#include "engine/world/Publish.h"

COMPONENT(MineWall)
void MineWall::Publish(Publisher& wall) {
	wall.Required("tall", &MineWall::_tall);
	wall.Required("low", &MineWall::_low);
}

void MineWall::FitToCamera() {
	const bool isInFront = Host().Forward().z > 0.5f;
	_tall->SetActive(!isInFront);
	_low->SetActive(isInFront);
}
