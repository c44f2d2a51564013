/*
 * Implements a button that stands in for another: state set on the holder is also passed to the
 * item it holds. Hold first brings a new item up to the holder's state, and from then on the state
 * setters act on both. Questions about selection and id go to the item once there is one, and
 * touches are handed to the item alone. Without an item the holder keeps its state as a plain
 * button, but touches do nothing.
 */
#include "game/ui/list/ItemHolderBase.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"

void AnyItemHolder::Publish(Publisher& holder) {
	UIButtonBase::Publish(holder);
	holder.Optional("canvasGroup", &AnyItemHolder::_canvasGroup);
}

void AnyItemHolder::Hold(Ref<UIButtonBase> item) {
	// Selection and id are read before _item is set, as afterwards IsSelected and GetId would ask
	// the new item itself. If another item was held until now, that one answers.
	if (IsSelected()) item->Select();
	item->SetId(GetId());
	_item = item;
	item->SetClickAction(GetClickAction());
	item->SetInputIndex(InputIndex());
	RectTransform& place = RectTransform::Of(item->Host());
	place.SetAnchors(Anchors::Center);
	place.SetAnchoredPosition(Vector2::Zero);
	// Touches come to the item through the holder, so its own touch starts switched off. A later
	// SetActiveTouch on the holder sets both.
	item->SetActiveTouch(false);
}

void AnyItemHolder::SetAlpha(float alpha) {
	if (_canvasGroup) _canvasGroup->SetAlpha(alpha);
}

void AnyItemHolder::SetInputIndex(int index) {
	UIButtonBase::SetInputIndex(index);
	if (_item) _item->SetInputIndex(index);
}

void AnyItemHolder::SetActiveTouch(bool active) {
	if (_item) _item->SetActiveTouch(active);
	UIButtonBase::SetActiveTouch(active);
}

void AnyItemHolder::SetClickAction(ClickAction action) {
	// The item gets its copy first, because the move below gives the action away.
	if (_item) _item->SetClickAction(action);
	UIButtonBase::SetClickAction(std::move(action));
}

void AnyItemHolder::ResetClickAction() {
	UIButtonBase::ResetClickAction();
	if (_item) _item->ResetClickAction();
}

void AnyItemHolder::Select() {
	UIButtonBase::Select();
	if (_item) _item->Select();
}

void AnyItemHolder::Unselect() {
	UIButtonBase::Unselect();
	if (_item) _item->Unselect();
}

void AnyItemHolder::SetSelectBase(bool enable) {
	if (_item) _item->SetSelectBase(enable);
	UIButtonBase::SetSelectBase(enable);
}

void AnyItemHolder::Decide() {
	UIButtonBase::Decide();
	if (_item) _item->Decide();
}

void AnyItemHolder::Enable() {
	UIButtonBase::Enable();
	if (_item) _item->Enable();
}

void AnyItemHolder::Disable() {
	UIButtonBase::Disable();
	if (_item) _item->Disable();
}

void AnyItemHolder::SetId(int id) {
	UIButtonBase::SetId(id);
	if (_item) _item->SetId(id);
}

bool AnyItemHolder::IsSelected() const { return _item ? _item->IsSelected() : UIButtonBase::IsSelected(); }

int AnyItemHolder::GetId() const { return _item ? _item->GetId() : UIButtonBase::GetId(); }

bool AnyItemHolder::SetCursorParent(Ref<SceneObject> cursorTrans) {
	return _item ? _item->SetCursorParent(cursorTrans) : UIButtonBase::SetCursorParent(cursorTrans);
}

void AnyItemHolder::OnPress(InputTouch& touch, bool isMostFrontLayer) {
	if (_item) _item->OnPress(touch, isMostFrontLayer);
}

void AnyItemHolder::OnDrag(InputTouch& touch, bool isMostFrontLayer) {
	if (_item) _item->OnDrag(touch, isMostFrontLayer);
}

void AnyItemHolder::OnRelease(InputTouch& touch, bool isMostFrontLayer) {
	if (_item) _item->OnRelease(touch, isMostFrontLayer);
}

void AnyItemHolder::OnExit(InputTouch& touch, bool isMostFrontLayer) {
	if (_item) _item->OnExit(touch, isMostFrontLayer);
}
