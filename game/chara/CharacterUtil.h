#pragma once

#include "engine/base/Math.h"
#include "engine/base/Task.h"
#include "game/core/util/AssetLoadRequestCue.h"
#include "masterdata/ActionStateId.h"
#include "masterdata/CharacterParam.h"

#include <string>

class SceneObject;
namespace chara {
class NpcCharacter;
}

// Questions about the people of the game that belong to none of them.
class CharacterUtil {
public:
	// Makes a character's model, without a character on it.
	static Task<Ref<SceneObject>> CreateCharacter(CHARACTERPARAM::Defs param, CancellationToken token = {},
												  AssetLoadPriority priority = AssetLoadPriority::Default,
												  Vector3 position = {}, Quaternion quaternion = {});
	// The address of that model. The player's depends on the outfit.
	static std::string GetTemplatePath(Id<CHARACTERPARAM> param);

	// Whom the player is married to, or else goes out with; None for nobody.
	static CHARACTERPARAM::Defs GetPartnerID();

	static bool IsSitDown(ACTIONSTATEID::Defs action);
	// Whether a villager can reach out for a gift: the Night Office never does, nor does anybody who sits.
	static bool IsEnableReceiveItemAction(const chara::NpcCharacter& npc);
};
