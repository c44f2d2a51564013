#pragma once

#include "game/ui/widget/UIButtonBase.h"

class CanvasGroup;

// The part of ItemHolderBase that is independent of the item's type.
class AnyItemHolder : public UIButtonBase {
public:
	void SetAlpha(float alpha);

	// These act on the holder and on its item.
	using UIButtonBase::Init;
	void SetInputIndex(int index) override;
	void SetActiveTouch(bool active) override;
	void SetClickAction(ClickAction action) override;
	void ResetClickAction() override;
	void Select() override;
	void Unselect() override;
	void SetSelectBase(bool enable) override;
	void Decide() override;
	void Enable() override;
	void Disable() override;
	void SetId(int id) override;

	// These answer for the item, if there is one.
	bool IsSelected() const override;
	int GetId() const override;
	bool SetCursorParent(Ref<SceneObject> cursorTrans) override;

	// Forwards touches to the item.
	void OnPress(InputTouch& touch, bool isMostFrontLayer) override;
	void OnDrag(InputTouch& touch, bool isMostFrontLayer) override;
	void OnRelease(InputTouch& touch, bool isMostFrontLayer) override;
	void OnExit(InputTouch& touch, bool isMostFrontLayer) override;

	static void Publish(Publisher& holder);

protected:
	void Hold(Ref<UIButtonBase> item);

	Ref<UIButtonBase> _item;

private:
	Ref<CanvasGroup> _canvasGroup;
};

// A row of a list, which shows nothing itself: it holds the button T that does. So a long list has its
// rows at once, and gets their looks little by little, or another row's. The list knows the holder only.
template <class T>
class ItemHolderBase : public AnyItemHolder {
public:
	virtual void SetItem(Ref<T> item) { Hold(item); }
	Ref<T> Item() const { return static_cast<T*>(_item.Get()); }
};
