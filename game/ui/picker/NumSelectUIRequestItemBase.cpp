/*
 * Fills one row from an ItemSelectNumSetData: name, icon and stars of the item, and an owned and a
 * chosen count for each quality. SetUp can be called again to show another item, and it leaves the
 * check mark's state as it is. SetCheck works apart from it and only plays tweens.
 */
#include "game/ui/picker/NumSelectUIRequestItemBase.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/items/ui/QualityViews.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIExtensions.h"
#include "game/ui/UIManager.h"
#include "game/ui/picker/ItemSelectNumSetData.h"
#include "game/ui/tween/BTweenGroup.h"

COMPONENT(NumSelectUIRequestItemBase)
void NumSelectUIRequestItemBase::Publish(Publisher& row) {
	row.Required("name", &NumSelectUIRequestItemBase::_name);
	row.Required("question", &NumSelectUIRequestItemBase::_question);
	row.Required("icon", &NumSelectUIRequestItemBase::_icon);
	row.Required("area", &NumSelectUIRequestItemBase::_area);
	row.Required("stars", &NumSelectUIRequestItemBase::_starView);
	row.Required("tweens", &NumSelectUIRequestItemBase::_BTweenGroup);
	row.Required("counts", &NumSelectUIRequestItemBase::_deliveryUIQualitieNums);
}

void NumSelectUIRequestItemBase::SetUp(const ItemSelectNumSetData& setData, Ref<SceneObject> disableObject) {
	UIExtensions::SetIgnoreTimeScale(*_BTweenGroup, true);
	const bool isKnown = setData.BaseItemId != ITEMPARAM::None;
	Host().SetActive(isKnown);
	if (disableObject) disableObject->SetActive(!isKnown);
	// The table lookups below need an item. A hidden row keeps its former contents until the next
	// SetUp with one.
	if (!isKnown) return;

	const ITEMPARAM& item = TableAccessor::ItemParam()->Item(setData.BaseItemId);
	_name->SetText(Msg::MessageManager::Instance()->GetMessage(int(item.name)));
	_name->SetEnabled(true);
	_question->SetEnabled(false);
	_icon->SetSprite(UIManager::Instance()->GetSprite(item.iconpath));
	_icon->SetEnabled(true);
	// Name and icon come from the item in normal quality, but the stars from ItemId, which keeps
	// the quality the record was made for.
	_starView->SetQuality(TableAccessor::ItemParam()->quality(setData.ItemId));
	_area->SetEnabled(false);
	for (std::size_t i = 0; i < _deliveryUIQualitieNums.size(); i++) {
		// There may be more views than qualities: with 3 views and 2 ids the third view hides. The
		// size test must stand first, as it guards the access to ItemIds.
		if (i < setData.ItemIds.size() && setData.ItemIds[i] != ITEMPARAM::None) {
			_deliveryUIQualitieNums[i]->Show(setData.HaveItemNum[i], setData.UseItemNum[i]);
		} else {
			_deliveryUIQualitieNums[i]->Hide();
		}
	}
}

void NumSelectUIRequestItemBase::SetCheck(bool isEnable) {
	// A repeated value doesn't restart the tween. The flag begins as false, so a first
	// SetCheck(false) plays nothing.
	if (isEnable == _isCheckEnable) return;
	_isCheckEnable = isEnable;
	_BTweenGroup->Play(isEnable ? CommonTweenID::ON : CommonTweenID::OFF);
}
