#pragma once

#include "engine/navigation/Navigation.h"
#include "engine/world/Component.h"

// Knows the way for its object, and never moves it: whoever walks the character follows the
// corners of the path. Paths are there as soon as they are asked for.
class NavMeshAgent : public Component {
public:
	// Plans the way from where the object stands. False when the agent is off or stands beside the
	// ground, or when there is no way; a partial way counts as one.
	bool SetDestination(Vector3 goal);
	Vector3 Destination() const { return _destination; }
	// The same into any path, also the agent's own, without a new destination.
	bool CalculatePath(Vector3 goal, NavMeshPath& path) const;

	// An agent that is new or was switched on again has a complete path without corners.
	NavMeshPath& Path() { return _path; }
	void ResetPath();

	bool IsOnNavMesh() const;

	// Check this before following the path.
	bool IsStopped() const { return _stopped; }
	void SetStopped(bool stopped) { _stopped = stopped; }

	// How the character walks; the one who moves it goes by these.
	float speed = 3.5f;       // metres a second
	float angularSpeed = 120; // degrees a second
	float acceleration = 8;
	bool autoBraking = true; // slows down before the goal
	float baseOffset = 0;    // height of the object's origin above the ground
	float radius = 0.5f;
	float height = 2;

	void OnEnable() override;

	static void Publish(Publisher&);

private:
	NavMeshPath _path;
	Vector3 _destination;
	bool _stopped = false;
};
