#include "game/player/camera/RidingTournamentCameraBehavior.h"

#include "engine/world/SceneObject.h"
#include "game/fishing/TournamentManager.h"

namespace cam {

namespace {}

// Stand-in: does nothing.
void RidingTournamentCameraBehavior::Initialize() {}

// Stand-in: does nothing.
void RidingTournamentCameraBehavior::ExternalUpdate(float) {}

float RidingTournamentCameraBehavior::CurrentYaw() const { return _ownerTransform.EulerAngles().y; }

}
