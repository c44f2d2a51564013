#include "game/player/camera/RidingTournamentCameraBehavior.h"

#include "engine/world/SceneObject.h"
#include "game/contests/TournamentManager.h"

namespace cam {

namespace {
auto Race() { return tournament::TournamentManager::Instance()->RidingCameraView(); }
}

void RidingTournamentCameraBehavior::Initialize() {
	const auto race = Race();
	_ownerTransform.SetPose(race.CameraPos->Position(), race.CameraPos->Rotation());
	_offset = race.CameraPos->Position() - race.firstRider->Position();
}

void RidingTournamentCameraBehavior::ExternalUpdate(float) {
	const auto race = Race();
	if (race.firstRider && !race.isGoal) _ownerTransform.SetPosition(race.firstRider->Position() + _offset);
}

float RidingTournamentCameraBehavior::CurrentYaw() const { return _ownerTransform.EulerAngles().y; }

}
