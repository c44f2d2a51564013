/*
 * Runs the compost panel from opening to confirmation. Open fills the slots from the bag and the
 * field's soil and picks the first held compost. Taps arrive through the button callbacks and the
 * gamepad through UserInput; both lead to Choose, which sets the selection, the caption and the
 * cursor. Decided opens a dialog and blocks input until OnCloseDialog, which passes the choice to
 * OnExecute or gives input back.
 */
#include "game/farm/compost/CompostSelectController.h"

#include "engine/base/Time.h"
#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/farm/CropFieldInfo.h"
#include "game/gimmick/FieldWork.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtons.h"
#include "masterdata/CompostParam.h"
#include "masterdata/FarmText.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/SoilBuildParam.h"

#include <algorithm>

namespace farm {

namespace {

// The slots hold the composts in the order of their rows, from the first that isn't None.
COMPOSTPARAM::Defs CompostOfSlot(int idx) { return COMPOSTPARAM::Defs(idx + 1); }
const ITEMPARAM& ItemOf(COMPOSTPARAM::Defs compost) {
	return TableAccessor::ItemParam()->Item(TableAccessor::CompostParam()->item(compost));
}
Vector2 PlaceOf(const SceneObject& object) { return {object.LocalPosition().x, object.LocalPosition().y}; }

}

void CompostSelectController::CompostItem::Publish(Publisher& slot) {
	slot.Required("button", &CompostItem::button);
	slot.Required("icon", &CompostItem::icon);
	slot.Required("count", &CompostItem::count);
	slot.Required("disabled", &CompostItem::disabled);
}

// A compost that the player has never had stays a blank.
void CompostSelectController::CompostItem::Show(COMPOSTPARAM::Defs compost, bool isOfUse) {
	const ITEMPARAM& item = ItemOf(compost);
	const int32_t held = fieldwork::Items().GetHaveItem(item.uid);
	// Kept beyond the drawing: Open, UserInput and OnSelectItem read it to tell which slots can be
	// chosen, so it is as old as the last Open.
	isHeld = held > 0;
	icon->Host().SetActive(isHeld || fieldwork::Items().GetItemRecord(item.uid)._getCount > 0);
	icon->SetSprite(UIManager::Instance()->GetSprite(item.iconpath));
	count->SetText(std::to_string(held));
	// Held compost is shaded too when the soil has its full strength, since spreading it would
	// gain nothing.
	disabled->SetActive(!isHeld || !isOfUse);
}

COMPONENT(CompostSelectController)
void CompostSelectController::Publish(Publisher& panel) {
	panel.Required("items", &CompostSelectController::_items);
	panel.Required("cursor", &CompostSelectController::_cursor);
	panel.Required("caption", &CompostSelectController::_caption);
	panel.Required("decide", &CompostSelectController::_decideButton);
	panel.Required("tweens", &CompostSelectController::_btween);
}

void CompostSelectController::OnCreate() {
	_window.Initialize(Host(), _btween);
	_decideButton->Init({this, &CompostSelectController::Decided});
	// idx is captured by value because the callbacks outlive the loop.
	for (int idx = 0; idx < COMPOST_SIZE; idx++) _items[idx].button->Init([this, idx](int) { OnSelectItem(idx); });
}

void CompostSelectController::Open(const CropFieldInfo& field) {
	Host().SetActive(true);
	const auto opening = _window.Begin();
	// With 80 of 100 points the soil is tired; with 100 of 100 it needs no compost and nothing can
	// be chosen.
	const bool isTired = field.EarthPoint < field.Soil().max_ep;
	for (int idx = 0; idx < COMPOST_SIZE; idx++) _items[idx].Show(CompostOfSlot(idx), isTired);
	// Must follow the loop above, which sets isHeld. Counts of 0, 4 and 2 give slot 1.
	const auto first = std::ranges::find(_items, true, &CompostItem::isHeld);
	const bool canSpread = isTired && first != _items.end();

	_atWork = field.CompostId;
	_selectedCompost = COMPOSTPARAM::None;
	// Input stays blocked after a Yes, so a panel that is opened again has to be released here.
	_disableInput = false;
	_cursor->SetActive(canSpread);
	if (canSpread)
		_decideButton->Enable();
	else
		_decideButton->Disable();
	// Choose below replaces this text with the item's name, so it remains only when nothing can be
	// spread.
	_caption->SetText(UIUtil::Message(isTired ? FarmText::COMPOST_NONE : FarmText::COMPOST_RESTED));
	if (canSpread) Choose(int(first - _items.begin()), true);
	_window.In();
}

bool CompostSelectController::Close() {
	if (!_window.IsOpen()) return false;
	_window.Out();
	return true;
}

void CompostSelectController::OnUpdate() {
	_window.Update();
	if (Vector2 place; _animCursor.Update(Time::UnscaledDelta(), place))
		_cursor->SetLocalPosition({place.x, place.y, 0});
}

// The cursor passes over the composts that the bag lacks.
bool CompostSelectController::UserInput() {
	// Input counts as used while the panel slides or the dialog is up.
	if (!TakesInput()) return true;
	if (!_selectedCompost) return false;
	if (bool left = false, right = false; UIUtil::GetNavigationDirectionHorizontal(left, right)) {
		int idx = _selectedCompost - 1;
		// Adding COMPOST_SIZE - 1 steps left without a negative operand: from slot 0, (0 + 2) % 3
		// is 2. The loop ends because the chosen slot is itself held; if it is the only one,
		// OnSelectItem ignores the result.
		do idx = (idx + (left ? COMPOST_SIZE - 1 : 1)) % COMPOST_SIZE;
		while (!_items[idx].isHeld);
		OnSelectItem(idx);
		return true;
	}
	if (!UIUtil::IsPressedSubmitAction()) return false;
	Decided(0);
	return true;
}

void CompostSelectController::OnSelectItem(int idx) {
	if (!TakesInput() || !_selectedCompost || !_items[idx].isHeld || CompostOfSlot(idx) == _selectedCompost) return;
	UIUtil::PlaySeUICursorMove();
	Choose(idx, false);
}

void CompostSelectController::Choose(int idx, bool isImmediately) {
	_selectedCompost = CompostOfSlot(idx);
	_caption->SetText(UIUtil::Message(ItemOf(_selectedCompost).name));
	// Starts from where the cursor is now, so a new choice in the middle of a slide doesn't make
	// it jump.
	Vector2 place = PlaceOf(*_cursor);
	_animCursor.Stop();
	_animCursor.Start(place, PlaceOf(_items[idx].button->Host()), isImmediately ? 0 : MOVE_TIME, place,
					  util::anim::ValueAnimMode::ModeDown1);
	_cursor->SetLocalPosition({place.x, place.y, 0});
}

// A weaker compost can't replace a stronger one.
void CompostSelectController::Decided(int) {
	if (!TakesInput() || !_selectedCompost) return;
	// Ids rise with strength: 2 over 3 is weaker and is refused, while 2 over 2 asks whether to
	// overwrite.
	const bool isWeaker = _selectedCompost < _atWork;
	_disableInput = true;
	// The name has to be in place before the message text is fetched below.
	Msg::MessageManager::Instance()->SetArgMessage(ItemOf(_selectedCompost).name, 0);
	UIManager::Instance()->OpenCommonDialog({
		.text = UIUtil::Message(!_atWork   ? MsgId::COMPOST_USE
								: isWeaker ? MsgId::COMPOST_LOWER_RANK
										   : MsgId::COMPOST_OVERWRITE),
		.type = isWeaker ? DialogType::OK : DialogType::YesNo,
		.defaultButton = isWeaker ? DialogButton::OK : DialogButton::No,
		.closed = {this, &CompostSelectController::OnCloseDialog},
	});
}

void CompostSelectController::OnCloseDialog(DialogButton button) {
	// No and OK give input back. The dialog for a weaker compost offers just OK, so it can't reach
	// OnExecute.
	_disableInput = button == DialogButton::Yes;
	if (button == DialogButton::Yes) OnExecute(_selectedCompost);
}

} // namespace farm
