#pragma once

#include "engine/navigation/Navigation.h"
#include "engine/world/Component.h"

// Finds paths for its object, and never moves it: the code that walks the character follows the
// path's corners. Paths are calculated at once, inside the call.
class NavMeshAgent : public Component {
public:
	// Finds the path from the object's position. False when the agent is disabled or isn't on walkable ground,
	// or when there is no path; a partial one counts.
	bool SetDestination(Vector3 goal);
	Vector3 Destination() const { return _destination; }
	// The same, but the path goes into `path`, which may be the agent's own, and the destination stays.
	bool CalculatePath(Vector3 goal, NavMeshPath& path) const;

	// A new agent, or one that was enabled again, has a complete path without corners.
	NavMeshPath& Path() { return _path; }
	void ResetPath();

	bool IsOnNavMesh() const;

	// Check this before following the path.
	void SetStopped(bool stopped) { _stopped = stopped; }

	// Settings for the code that moves the character.
	float speed = 3.5f;       // metres a second
	float angularSpeed = 120; // degrees a second
	float acceleration = 8;
	bool autoBraking = true; // slows down before the goal
	float baseOffset = 0;    // height of the object's origin above the ground, in metres
	float radius = 0.5f;
	float height = 2;

	void OnEnable() override;

	static void Publish(Publisher&);

private:
	NavMeshPath _path;
	Vector3 _destination;
	bool _stopped = false;
};
