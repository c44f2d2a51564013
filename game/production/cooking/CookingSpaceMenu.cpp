/*
 * Fills the stove buttons of the kitchen menu from the stored batches. Fill sizes the card for the
 * kitchen and then sets up the buttons, while UpdateCookSpace can also be called alone to refresh
 * them, as after a cancel. The plates and texts change only in CookingSpaceItem::Initialize, so
 * they show the batch as it was at that call.
 */
#include "game/production/cooking/CookingSpaceMenu.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/items/ui/QualityViews.h"
#include "game/masterdata/TableAccessor.h"
#include "game/production/CookingInfo.h"
#include "game/production/ProductionUtil.h"
#include "game/production/cooking/CookingController.h"
#include "game/services/message/MeshTextEx.h"
#include "masterdata/ItemParam.h"

#include <cmath>

namespace cooking {

COMPONENT(CookingSpaceItem)
void CookingSpaceItem::Publish(Publisher& space) {
	UIButtonBase::Publish(space);
	space.Required("empty", &CookingSpaceItem::_emptyPlate);
	space.Required("cooking", &CookingSpaceItem::_cookingPlate);
	space.Required("name", &CookingSpaceItem::_name);
	space.Required("count", &CookingSpaceItem::_num);
	space.Required("time", &CookingSpaceItem::_time);
	space.Required("icon", &CookingSpaceItem::_itemIcon);
	space.Required("stars", &CookingSpaceItem::_starIcon);
}

void CookingSpaceItem::Initialize(int32_t idx) {
	const bool isCooking = CookingController::IsCookingSpace(idx);
	_emptyPlate->SetActive(!isCooking);
	_cookingPlate->SetActive(isCooking);
	if (!isCooking) return;
	const CookingInfo::CookingData batch = GameInfo::Instance()->CookingInfo().GetCookingData(idx);
	const item::ItemId dish = CookingController::DishIn(idx);
	_name->SetText(item::NameOf(dish));
	_num->SetText(std::to_string(batch._cookingNum));
	// Rounded up, so that 12.3 minutes show as 13 and a batch with any time left doesn't show 0.
	_time->SetText(production::TimeText(int32_t(std::ceil(batch._finishMinute))));
	item::ShowIcon(_itemIcon, dish);
	_starIcon->SetQuality(TableAccessor::ItemParam()->quality(dish));
}

COMPONENT(CookingSpaceMenu)
void CookingSpaceMenu::Publish(Publisher& menu) {
	ButtonMenu::Publish(menu);
	menu.Required("card", &CookingSpaceMenu::_card);
	menu.Required("heights", &CookingSpaceMenu::_heights);
}

void CookingSpaceMenu::UpdateCookSpace() {
	for (int32_t idx = 0; idx < std::ssize(_buttons); idx++) {
		ShowButton(idx, idx < CookingController::SpaceCount());
		// Hidden buttons are set up too, so GetCookingData must accept the index of each button.
		_buttons[idx]->Host().Get<CookingSpaceItem>()->Initialize(idx);
	}
}

void CookingSpaceMenu::Fill() {
	// The first height is for one space, so a kitchen with three uses index 2. A count of 0, or
	// one above the number of heights, makes at() throw.
	_card->SetSize({_card->Size().x, _heights.at(CookingController::SpaceCount() - 1)});
	UpdateCookSpace();
	ButtonMenu::Fill();
}

}
