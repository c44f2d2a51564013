/*
 * Hands out the house and village parts that have registered, or none if the manager or the part
 * is missing, and passes the end of the day on to the house alone.
 */
#include "game/chara/family/FamilyManager.h"

#include "engine/world/Publish.h"
#include "game/chara/family/FamilyManagerField.h"
#include "game/chara/family/FamilyManagerRoom.h"

namespace chara {

COMPONENT(FamilyManager)

Ref<FamilyManagerRoom> FamilyManager::InstanceRoom() { return ExistsInstance() ? Instance()->_room : nullptr; }

Ref<FamilyManagerField> FamilyManager::InstanceField() { return ExistsInstance() ? Instance()->_field : nullptr; }

void FamilyManager::OnDayFinished() {
	if (_room) _room->OnDayFinished();
}

void FamilyManager::SetUpdatePriority() { InvalidAllUpdate(); }

void FamilyManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

} // namespace chara
