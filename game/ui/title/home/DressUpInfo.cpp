/*
 * Copies the four choices of a look out of the player's profile and back, so that a look can be
 * kept and compared.
 */
#include "game/ui/title/home/DressUpInfo.h"

#include "game/core/state/GameInfo.h"
#include "game/player/PlayerInfo.h"

DressUpInfo DressUpInfo::OfProfile() {
	const PlayerInfo& player = GameInfo::Instance()->PlayerInfo();
	return {.HairType = player.HairType,
			.SkinType = player.SkinType,
			.EyeType = player.EyeType,
			.FashionType = player.FashionType};
}

// Writes the numbers as they are, without checking them against their lists.
void DressUpInfo::ToProfile() const {
	PlayerInfo& player = GameInfo::Instance()->PlayerInfo();
	player.HairType = HairType;
	player.SkinType = SkinType;
	player.EyeType = EyeType;
	player.FashionType = FashionType;
}
