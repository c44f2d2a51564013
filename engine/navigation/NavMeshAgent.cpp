/*
 * Answers questions about paths from where its object stands, and keeps the latest goal and path:
 * SetDestination first checks for walkable ground within `radius`, then lets CalculatePath hand
 * the search to Navigation.
 */
#include "engine/navigation/NavMeshAgent.h"

#include "engine/world/Publish.h"

COMPONENT(NavMeshAgent)

void NavMeshAgent::OnEnable() { ResetPath(); }

void NavMeshAgent::ResetPath() {
	_path.status = NavMeshPath::Status::Complete;
	_path.corners.clear();
}

bool NavMeshAgent::SetDestination(Vector3 goal) {
	if (!IsActiveAndEnabled() || !IsOnNavMesh()) return false;
	// Kept even if the search then fails, so Destination() may be a place without a path.
	_destination = goal;
	return CalculatePath(goal, _path);
}

bool NavMeshAgent::CalculatePath(Vector3 goal, NavMeshPath& path) const {
	if (IsActiveAndEnabled()) return Navigation::FindPath(Host().Position(), goal, path);
	// Clears the caller's path too, so no old corners are left to follow.
	path.status = NavMeshPath::Status::Invalid;
	path.corners.clear();
	return false;
}

bool NavMeshAgent::IsOnNavMesh() const {
	return IsActiveAndEnabled() && Navigation::NearestPoint(Host().Position(), radius).has_value();
}

void NavMeshAgent::Publish(Publisher& agent) {
	agent.Optional("speed", &NavMeshAgent::speed);
	agent.Optional("angularSpeed", &NavMeshAgent::angularSpeed);
	agent.Optional("acceleration", &NavMeshAgent::acceleration);
	agent.Optional("autoBraking", &NavMeshAgent::autoBraking);
	agent.Optional("baseOffset", &NavMeshAgent::baseOffset);
	agent.Optional("radius", &NavMeshAgent::radius);
	agent.Optional("height", &NavMeshAgent::height);
}
