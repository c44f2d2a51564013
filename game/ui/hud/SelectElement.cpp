/*
 * Presents one item as a picture, a count and a button, scaled by a rate that the caller sets.
 * Setup fills the element anew and leaves it touchable at its small size; afterwards count, scale,
 * input index and touch can change without choosing the picture again.
 */
#include "game/ui/hud/SelectElement.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIManager.h"
#include "game/ui/widget/UIButtonBase.h"

static constexpr int MOST_SHOWN = 999;

COMPONENT(SelectElement)
void SelectElement::Publish(Publisher& element) {
	element.Required("icon", &SelectElement::Icon);
	element.Required("count", &SelectElement::Count);
	element.Required("seedMark", &SelectElement::_seedMark);
	element.Required("unknownMark", &SelectElement::_unknownMark);
	element.Required("button", &SelectElement::_button);
}

void SelectElement::Setup(ITEMPARAM::Defs item, int count, Delegate<void(int)> clickAction) {
	Show();
	SetItemSprite(item);
	UpdateCount(count);
	Count->Host().Parent()->SetActive(item != ITEMPARAM::Bait_00); // the bare hook is unlimited
	_button->Init(std::move(clickAction));
	SetActiveTouch(true);
	SetSizeRate(0);
}

void SelectElement::SetItemSprite(ITEMPARAM::Defs item) {
	const auto& items = GameInfo::Instance()->ItemInfo();
	// An item counts as a seed when this lookup returns a different id, so other items must come
	// back unchanged.
	const ITEMPARAM::Defs shown = items.GetCropItemIdFromSeed(item);
	const bool isSeed = shown != item;
	const bool isUnknown = isSeed && items.GetItemHarvestCount_TotalQuality(shown) == 0;
	const auto show = [](Image& image, ITEMPARAM::Defs pictured, bool on) {
		image.SetSprite(UIManager::Instance()->GetSprite(TableAccessor::ItemParam()->iconpath(pictured)));
		// An image without a sprite stays off, even when it is the one chosen.
		image.SetEnabled(on && image.GetSprite());
	};
	show(*Icon, shown, !isUnknown);
	show(*_unknownMark, item, isUnknown);
	_seedMark->SetActive(isSeed);
}

// 999 is still written out; 1000 is the first to become "999+".
void SelectElement::UpdateCount(int count) { Count->SetText(count > MOST_SHOWN ? "999+" : std::to_string(count)); }

void SelectElement::SetSizeRate(float rate) {
	// Relative to the small size: rate 0 gives scale 1, and with 110 and 150, rate 0.5 gives 130 /
	// 110, about 1.18.
	const float scale = Lerp(_initSize, _selectSize, Clamp01(rate)) / _initSize;
	Host().SetLocalScale({scale, scale, 1});
}

void SelectElement::SetInputIdx(int idx) { _button->SetInputIndex(idx); }
void SelectElement::SetActiveTouch(bool active) { _button->SetActiveTouch(active); }
void SelectElement::PlayEmpty() { _button->PlayTween("Empty"); }
