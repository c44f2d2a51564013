#include "game/chara/looks/CharaCustomizeController.h"

#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "masterdata/CharacterParam.h"

namespace chara {

namespace {

const PlayerInfo& Player() { return GameInfo::Instance()->PlayerInfo(); }

}

int32_t CharaCustomizeController::GetPlayerSkinIndex() { return Player().SkinType; }
int32_t CharaCustomizeController::GetPlayerHairIndex() { return Player().HairType; }
int32_t CharaCustomizeController::GetPlayerEyeIndex() { return Player().EyeType; }
int32_t CharaCustomizeController::GetChildSkinIndex() { return Player().ChildSkinType; }
int32_t CharaCustomizeController::GetChildHairIndex() { return Player().ChildHairType; }
int32_t CharaCustomizeController::GetChildEyeIndex() {
	return TableAccessor::CharacterParam()->child_eye_type(uint32_t(Player().ParentType));
}

} // namespace chara
