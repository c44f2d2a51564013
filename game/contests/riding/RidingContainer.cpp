/*
 * Loads a course and its rivals' lanes, and places a rider on that course by the x of its
 * character alone. Progress and HasRunOut need Chara to be set.
 */
#include "game/contests/riding/RidingContainer.h"

#include "engine/world/Publish.h"
#include "game/barn/ride/RideController.h"
#include "game/chara/npc/NpcCharacter.h"

namespace tournament {

void TournamentNpcData::Publish(Publisher& lane) {
	lane.Required("start", &TournamentNpcData::NpcStartPos);
	lane.Optional("aimGoalTime", &TournamentNpcData::_aimGoalTime);
	lane.Optional("variance", &TournamentNpcData::_variance);
}

COMPONENT(RidingTournamentInfo)
void RidingTournamentInfo::Publish(Publisher& course) {
	course.Required("goal", &RidingTournamentInfo::GoalPos);
	course.Required("playerStart", &RidingTournamentInfo::PlayerStartPos);
	course.Required("camera", &RidingTournamentInfo::CameraPos);
	course.Required("rivals", &RidingTournamentInfo::TournamentNpcData);
}

// Not clamped: from 10 to 110, an x of 120 gives 1.1.
float RidingContainer::Progress() const { return (Chara->Host().Position().x - StartX) / (GoalX - StartX); }

bool RidingContainer::HasRunOut() const { return Chara->Host().Position().x >= GoalX + RUN_OUT; }

void RidingContainer::Terminate() {
	if (!Chara) return;
	// The mount is reached through its rider, so it must go first.
	if (const auto mount = Chara->RideCtrl()->RidingAnimal()) mount->Host().Destroy();
	Chara->Host().Destroy();
}

}
