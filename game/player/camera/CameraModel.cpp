#include "game/player/camera/CameraModel.h"

#include "game/masterdata/TableAccessor.h"
#include "game/player/camera/CameraManager.h"

namespace cam {

// Stand-in: does nothing.
void CameraModel::Change(CAMERASETTING::Defs defs) {}

}
