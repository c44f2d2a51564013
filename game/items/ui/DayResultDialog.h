#pragma once

#include "engine/world/Component.h"
#include "game/items/ItemIds.h"
#include "game/ui/dialog/UIWindow.h"
#include "game/ui/widget/KestleScrollRect.h"

class Image;
class ItemBagQualityStarView;
class MeshTextEx;
class ParticleSystem;
class UIButtonBase;
namespace keys::EffectFile {
enum Defs : int32_t;
}

// A line of a day's result: so many of an item, and what they brought beyond their price.
class DayResultDialogListItem : public Component {
public:
	// The bonus shows for goods that were asked for, and with showsBonus for all.
	void SetData(item::ItemId itemId, bool isSpecialDemand, int32_t num, int32_t bonus, bool showsBonus);
	static void Publish(Publisher& row);

private:
	Ref<Image> _icon;
	Ref<MeshTextEx> _itemNameTxt;
	Ref<ItemBagQualityStarView> _qualityStar;
	Ref<MeshTextEx> _numTxt;
	Ref<SceneObject> _specialDemandMark;
};

// A window of the night that tells what the day has earned, with more stars the happier that has made the village.
// Its caller makes it from its template, calls Initialize and Open, waits for IsClose and destroys it.
class DayResultDialogBase : public Component {
public:
	enum class State { Init, Starting, Idle, Closing, Close };

	void Initialize();
	void Open();
	bool IsClose() const { return _window.IsClosed() && !_effectStar; }
	bool StateIsIdle() const { return _window.IsOpen(); }
	void DEBUG_SetTargetEffectID(keys::EffectFile::Defs id);

	void OnUpdate() override;
	static void Publish(Publisher& dialog);

protected:
	virtual void ViewSettings() = 0; // fills the window with the results
	void ViewHappinessImpl(float happiness);
	DayResultDialogListItem& AddRow();

	bool _ignoreParticlePlay = false; // the dialog doesn't wait for its particles when it closes

private:
	void OnIdle();
	void OnClickOK();
	void EndStars();

	Ref<SceneObject> _root;
	Ref<BTweenGroup> _rootAnim;
	Ref<UIButtonBase> _okButton;
	Ref<SceneObject> _effectPosition;
	// A dialog without a list has none of these.
	Ref<RectTransform> _scrollButtonParent;
	Ref<DayResultDialogListItem> _listItem;
	Ref<InputTouchTarget> _dragArea;
	Ref<ScrollBar> _scrollBar;

	KestleScrollRect _scrollRect;
	UIWindow<State, State::Starting, State::Idle, State::Closing, State::Close> _window;
	Ref<ParticleSystem> _effectStar;
	keys::EffectFile::Defs _effectID{};
	bool _debugPlay = false;
};

// The income from the shipping box.
class DayResultDialogDeliveryBox : public DayResultDialogBase {
public:
	static void Publish(Publisher& dialog);

private:
	void ViewSettings() override;

	Ref<MeshTextEx> _moneyText;
};

// What was taken from the honesty box, and what was left and went off cheaply.
class DayResultDilalogHonestyBox : public DayResultDialogBase {
public:
	static void Publish(Publisher& dialog);

private:
	void ViewSettings() override;

	Ref<MeshTextEx> _moneyText;
	Ref<MeshTextEx> _moneyAddText;
	Ref<SceneObject> _sellItemPlate; // headings in the list
	Ref<SceneObject> _unsoldItemPlate;
	Ref<SceneObject> _detailObject; // explains the mark on goods that were asked for
};

// A product has become a speciality. The same window may be opened again for the next.
class DayResultDialogSpecialItem : public DayResultDialogBase {
public:
	void SetItemId(Id<ITEMPARAM> item) { _targetItem = item::ItemId(int32_t(item)); }
	static void Publish(Publisher& dialog);

private:
	void ViewSettings() override;

	Ref<MeshTextEx> _itemName;
	Ref<MeshTextEx> _bonus;
	Ref<Image> _icon;
	item::ItemId _targetItem = item::NO_ITEM;
};
