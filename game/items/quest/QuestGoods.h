#pragma once

#include "game/items/ItemIds.h"
#include "game/items/quest/QuestData.h"
#include "game/ui/dialog/DialogButton.h"

#include <string>

// What a request asks for and gives. An everyday request takes both from the wish that was drawn for it.
namespace quest {

inline constexpr int ENTRIES = 3; // maximum number of requested items, and of rewards

struct Wish {
	item::ItemId item = item::NO_ITEM;
	int32_t num = 0;
	int32_t quality = 0; // the lowest accepted quality

	int32_t Held() const; // in the bag, of the qualities that will do
};

struct Reward {
	int32_t item = 0;             // or the number of a photo filter
	std::array<int32_t, 3> num{}; // by the quality of the delivered items
	bool isPhotoFilter = false;

	std::string Name() const;
	int32_t Icon() const;
};

Wish WishOf(Id<QUESTPARAM> request, int entry);
Reward RewardOf(Id<QUESTPARAM> request, int entry);
std::string TitleOf(Id<QUESTPARAM> request);

// Asks whether to follow this request in place of the one of its kind that the player follows now, and does so on Yes.
void AskToFollowInstead(Id<QUESTPARAM> next, DialogClosed answered);

}
