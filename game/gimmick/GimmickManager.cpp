#include "game/gimmick/GimmickManager.h"

#include "engine/world/Publish.h"

namespace gimmick {

COMPONENT(GimmickManager)

void GimmickManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

} // namespace gimmick
