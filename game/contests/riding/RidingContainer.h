#pragma once

#include "engine/world/Component.h"

#include <vector>

namespace chara {
class CharacterBase;
class NpcCharacter;
}

namespace tournament {

class RidingTournamentStamina;

// A rival's lane and pace.
struct TournamentNpcData {
	Ref<SceneObject> NpcStartPos;
	float _aimGoalTime = 60; // seconds from the start to the goal
	float _variance = 0;     // the share by which the pace may be faster or slower

	static void Publish(Publisher& lane);
};

// A course, in its own scene. It runs toward +x.
class RidingTournamentInfo : public Component {
public:
	Ref<SceneObject> GoalPos, PlayerStartPos, CameraPos;
	std::vector<tournament::TournamentNpcData> TournamentNpcData; // by the rival's slot

	static void Publish(Publisher& course);
};

// One rider of a race.
struct RidingContainer {
	static constexpr float RUN_OUT = 20; // metres behind the goal at which riders stop

	Ref<chara::CharacterBase> Chara;
	Ref<chara::NpcCharacter> RideAnimal;
	TournamentNpcData NpcData;                  // only for a rival
	RidingTournamentStamina* Stamina = nullptr; // only for the player
	float StartX = 0, GoalX = 0;
	bool IsGoal = false;

	float Progress() const; // 0 at the start and 1 at the goal
	bool HasRunOut() const;
	void Terminate(); // Destroys rider and mount.
};

}
