/*
 * Holds the riding contest's camera at a fixed offset from the first rider in the list. Initialize
 * has to come first and needs at least one rider: it takes the pose and the offset that
 * ExternalUpdate then works with.
 */
#include "game/player/camera/RidingTournamentCameraBehavior.h"

#include "engine/world/SceneObject.h"
#include "game/chara/CharacterBase.h"
#include "game/contests/TournamentManager.h"
#include "game/contests/riding/RidingTournament.h"

namespace cam {

namespace {
tournament::RidingTournament& Race() { return *tournament::TournamentManager::Instance()->RidingTournament(); }
}

void RidingTournamentCameraBehavior::Initialize() {
	const SceneObject& start = *Race().RidingTournamentInfo()->CameraPos;
	_ownerTransform.SetPose(start.Position(), start.Rotation());
	// Measured once at the start, so adding it to the rider's later position gives the same view
	// of him all along.
	_offset = start.Position() - Race().Riders().at(0).Chara->Host().Position();
}

void RidingTournamentCameraBehavior::ExternalUpdate(float) {
	if (Race().Riders().empty()) return;
	const tournament::RidingContainer& rider = Race().Riders().front();
	if (!rider.IsGoal) _ownerTransform.SetPosition(rider.Chara->Host().Position() + _offset);
}

float RidingTournamentCameraBehavior::CurrentYaw() const { return _ownerTransform.EulerAngles().y; }

}
