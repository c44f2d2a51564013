/*
 * Registers an enabled obstacle with Navigation and takes it out again when it is disabled. Its
 * fields merely hold values: Navigation::Update reads them afresh on each call, so a change takes
 * effect there.
 */
#include "engine/navigation/NavMeshObstacle.h"

#include "engine/navigation/Navigation.h"
#include "engine/world/Publish.h"

COMPONENT(NavMeshObstacle)

void NavMeshObstacle::OnEnable() { Navigation::Join(*this); }
void NavMeshObstacle::OnDisable() { Navigation::Leave(*this); }

void NavMeshObstacle::Publish(Publisher& obstacle) {
	obstacle.Optional("form", &NavMeshObstacle::form);
	obstacle.Optional("center", &NavMeshObstacle::center);
	obstacle.Optional("size", &NavMeshObstacle::size);
	obstacle.Optional("radius", &NavMeshObstacle::radius);
	obstacle.Optional("height", &NavMeshObstacle::height);
	obstacle.Optional("carving", &NavMeshObstacle::_carving);
}
