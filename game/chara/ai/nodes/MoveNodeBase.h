#pragma once

#include "engine/base/Math.h"
#include "game/chara/ai/NodeBase.h"

class NavMeshAgent;

namespace bt {

// Steers a character to a goal along its navigation agent's path, and round other characters.
class MoveCtrl {
public:
	void Initialize(Ref<chara::NpcCharacter> npc);
	// Forgets the path, also an invalid one, after which no new goal is taken.
	void ResetNavMeshAgent();
	void SetGoal(Vector3 goal);
	// Success on arrival, Failure when there is no path.
	NodeBase::Status OnUpdate();

	float Speed = -1; // metres a second; below 0, the character's own
	bool IsRunning = false;
	float Distance = 1; // metres from the path's end that count as arrived

private:
	Vector3 GetGoalPos();
	bool IsSomebodyAhead(Vector3 direction) const;

	Ref<chara::NpcCharacter> _npc;
	Ref<NavMeshAgent> _navi;
	Vector3 _goal;
	std::size_t _corner = 1; // of the path, that is being walked to
};

// Base of the nodes that take a character somewhere. A subclass sets _goal before it calls OnStart.
// The character stands while the player is within the tree's range in front of it.
class MoveNodeBase : public ActionNode {
public:
	static void Publish(Publisher& fields);

protected:
	void OnInitialize() override;
	void OnStart() override;
	Status OnUpdate() override;

	// Writes the direction and the gait, for this frame.
	void Steer(Vector3 direction);

	MoveCtrl _moveCtrl;
	Vector3 _goal;

private:
	bool _isRunning = false;
};

}
