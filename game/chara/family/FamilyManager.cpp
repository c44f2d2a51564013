#include "game/chara/family/FamilyManager.h"

#include "engine/world/Publish.h"

namespace chara {

COMPONENT(FamilyManager)

void FamilyManager::SetUpdatePriority() { InvalidAllUpdate(); }

void FamilyManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

} // namespace chara
