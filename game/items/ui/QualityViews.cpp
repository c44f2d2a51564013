/*
 * Shows quality as a row of lit stars, and for one quality the number owned against the number
 * chosen. Both views write straight to their scene objects and keep no numbers, so callers pass
 * the values again when these change. Showing a value also switches the view's object on;
 * resetting or hiding switches it off.
 */
#include "game/items/ui/QualityViews.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/items/ItemInfo.h"
#include "game/services/message/MeshTextEx.h"

#include <string>

COMPONENT(ItemBagQualityStarView)
void ItemBagQualityStarView::Publish(Publisher& view) {
	view.Required("stars", &ItemBagQualityStarView::_starImage);
	view.Optional("text", &ItemBagQualityStarView::_qualityText);
	view.Optional("base", &ItemBagQualityStarView::_base);
}

void ItemBagQualityStarView::SetQuality(int quality) {
	Show(quality);
	if (_qualityText) _qualityText->SetText(std::to_string(quality));
	Host().SetActive(true);
}

void ItemBagQualityStarView::ResetView() {
	Host().SetActive(false);
	Show(0);
}

// Giant quality lights no star and turns the base image off, as 0 does; 2 lights the first two.
void ItemBagQualityStarView::Show(int stars) {
	if (stars == item::ItemInfo::GIANT_QUALITY) stars = 0;
	for (std::size_t i = 0; i < _starImage.size(); i++) _starImage[i]->SetActive(int(i) < stars);
	if (!_base) _base = Host().Get<Image>();
	if (_base) _base->SetEnabled(stars > 0);
}

COMPONENT(ui::DeliveryUIQualityUnitNumView)
void ui::DeliveryUIQualityUnitNumView::Publish(Publisher& view) {
	view.Required("possession", &DeliveryUIQualityUnitNumView::_possesionTxt);
	view.Required("use", &DeliveryUIQualityUnitNumView::_numberUseTxt);
	view.Required("unselected", &DeliveryUIQualityUnitNumView::_unselected);
}

void ui::DeliveryUIQualityUnitNumView::Show(int possesion, int use) {
	// 99 is written as 99, and 100 or more as +99.
	_possesionTxt->SetText(possesion > ITEM_MAX ? "+" + std::to_string(ITEM_MAX) : std::to_string(possesion));
	_numberUseTxt->SetText(std::to_string(use));
	_unselected->Host().SetActive(use == 0);
	Host().SetActive(true);
}

void ui::DeliveryUIQualityUnitNumView::Hide() { Host().SetActive(false); }
