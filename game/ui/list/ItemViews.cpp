/*
 * Fills small item panels, mostly from the master tables: quality, days to grow, areas and
 * seasons. Days and seasons come from the crop record that a seed's param names, so other
 * categories show neither. The area view needs Init before Show, since Show and Reset both work on
 * the tweens collected there.
 */
#include "game/ui/list/ItemViews.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/CropParam.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"

#include <string>

COMPONENT(ItemUIQualityStarView)
void ItemUIQualityStarView::Publish(Publisher& view) {
	view.Required("star", &ItemUIQualityStarView::_starImage);
	view.Required("text", &ItemUIQualityStarView::_qualityText);
}

void ItemUIQualityStarView::SetQuality(int quality) {
	Host().SetActive(quality > 0);
	_starImage->SetActive(quality > 0);
	_qualityText->SetText(std::to_string(quality));
}

void ItemUIQualityStarView::ResetView() {
	_starImage->SetActive(false);
	_qualityText->SetText("0");
}

COMPONENT(ItemUIDaysView)
void ItemUIDaysView::Publish(Publisher& view) { view.Optional("text", &ItemUIDaysView::_daysText); }

void ItemUIDaysView::SetItemID(uint32_t itemid) {
	const ITEMPARAM& item = TableAccessor::ItemParam()->Item(itemid);
	const bool isSeed = item.category == ITEMCATEGORY::Seed;
	if (isSeed && _daysText) {
		_daysText->SetText(std::to_string(TableAccessor::CropParam()->grow_day(CROPPARAM::Defs(item.param), 0)));
	}
	Host().SetActive(isSeed);
}

void ItemUIDaysView::Reset() {
	if (_daysText) _daysText->SetText("0");
	Host().SetActive(false);
}

COMPONENT(ItemUIAreaSeasonView)
void ItemUIAreaSeasonView::Publish(Publisher& view) { view.Required("areas", &ItemUIAreaSeasonView::_itemAreaImage); }

void ItemUIAreaSeasonView::Init() {
	// Keeps the order of the pictures, so a tween's index is its area number less 1. A second call
	// would append them all again.
	for (const Ref<Image>& image : _itemAreaImage) _itemAreaBtween.push_back(image->Host().Get<BTweenGroup>());
}

void ItemUIAreaSeasonView::Show(uint32_t itemId) {
	// Has to come first, as it plays OFF on all the areas, including those about to be lit.
	Reset();
	for (const int area : TableAccessor::ItemParam()->Item(itemId).area) {
		// Area numbers count from 1, so area 3 lights entry 2. Zero and numbers beyond the
		// pictures are passed over.
		if (area > 0 && area <= int(_itemAreaBtween.size())) {
			_itemAreaBtween[std::size_t(area) - 1]->Play(CommonTweenID::ON);
		}
	}
}

void ItemUIAreaSeasonView::Reset() {
	for (const Ref<BTweenGroup>& area : _itemAreaBtween) {
		area->Skip(CommonTweenID::ON);
		area->Play(CommonTweenID::OFF);
	}
}

COMPONENT(ItemSeasonView)
void ItemSeasonView::Publish(Publisher& view) { view.Required("seasons", &ItemSeasonView::_seasonList); }

// Those in which a seed's crop gets better. Nothing else has seasons.
void ItemSeasonView::ViewSeasons(const ITEMPARAM& itemParam) {
	// Clears before the category check, so an item that is no seed leaves no seasons of the
	// previous one showing.
	ResetView();
	if (itemParam.category != ITEMCATEGORY::Seed) return;
	const CROPPARAM& crop = TableAccessor::CropParam()->Item(uint32_t(itemParam.param));
	// Stops at the shorter of the two, so the table and the panel may differ in length.
	for (int i = 0; i < crop.SeasonQp.size() && i < int(_seasonList.size()); i++) {
		_seasonList[std::size_t(i)]->SetActive(crop.SeasonQp[i].spring > 0);
	}
}

void ItemSeasonView::ResetView() {
	for (const Ref<SceneObject>& season : _seasonList) season->SetActive(false);
}
