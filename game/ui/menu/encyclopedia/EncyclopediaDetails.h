#pragma once

#include "engine/world/Component.h"
#include "game/ui/CharacterView.h"
#include "game/ui/menu/encyclopedia/EncyclopediaUtil.h"

#include <vector>

class Image;
class ItemBagItemHeartView;
class ItemUIAreaSeasonView;
class MeshTextEx;
class UIButtonBase;
struct ENCYCLOPEDIAPARAM;
struct ITEMPARAM;
namespace keys::MsgId {
enum Defs : int32_t;
}

namespace ui {

// The encyclopedia's page about the chosen entry: a model that the player can turn, its name, its description and the
// facts of its category. While the entry isn't found, question marks stand in their places. Each category has a view.
class EncyclopediaDetailBase : public Component {
public:
	virtual void Open();
	void Close();
	// Shows an entry. One that is found counts as read from then on.
	void SetId(EncyclopediaUtil::Category category, int idx);
	void StopModelView() { _modelView.StopModelView(); }
	void SetActiveTouch(bool active);
	void ShowPadButton();
	void OnTouchDetailButtonFromGamepad();

	static void Publish(Publisher& view);

protected:
	virtual void ShowFound(const ENCYCLOPEDIAPARAM& entry) = 0;
	virtual void ShowUnknown(const ENCYCLOPEDIAPARAM& entry);
	virtual void MarkAsRead(const ENCYCLOPEDIAPARAM& entry) = 0;

	Ref<MeshTextEx> _name;
	Ref<MeshTextEx> _desc;
	CharacterView _modelView;
	Ref<SceneObject> _detailWindow; // More about the entry, behind a button. Not all views have one.

private:
	void OnTouchDetailbutton();

	Ref<SceneObject> _modelNone;
	Ref<UIButtonBase> _detailButton;
};

// What the views of items share. A template leaves out the facts that its category hasn't got.
class EncyclopediaDetailItem : public EncyclopediaDetailBase {
public:
	void OnCreate() override;

	static void Publish(Publisher& view);

protected:
	void ShowFound(const ENCYCLOPEDIAPARAM& entry) override;
	void ShowUnknown(const ENCYCLOPEDIAPARAM& entry) override;
	void MarkAsRead(const ENCYCLOPEDIAPARAM& entry) override;
	virtual keys::MsgId::Defs CountMessage() const;
	virtual bool CanBeSpecialty(const ITEMPARAM& item) const { return true; }

private:
	void ShowCommonFacts(const ITEMPARAM& item, int count);

	Ref<SceneObject> _priceRoot;
	Ref<MeshTextEx> _class; // The price in a shop.
	Ref<MeshTextEx> _count;
	Ref<ItemBagItemHeartView> _heartView;
	Ref<ItemUIAreaSeasonView> _seasonView;
	Ref<SceneObject> _isSpecialtyIcon;
	Ref<SceneObject> _isSpecialtyIconBase;
};

// One of the forms into which a plant can turn. Each place in the window has two of these: one for a form that is
// found, and a frame for the others.
class EncyclopediaMutationItem : public Component {
public:
	void SetMutation(keys::ItemParam::Defs item, bool isFound);
	void SetNoneMutation(keys::ItemParam::Defs item, bool isFound);

	static void Publish(Publisher& slot);

private:
	Ref<Image> _icon;
	Ref<MeshTextEx> _name;
	Ref<Image> _area;
	Ref<SceneObject> _question;
};

// Crops and flowers: how long they grow, and in the window their forms.
class EncyclopediaDetailCrop : public EncyclopediaDetailItem {
public:
	void Open() override;

	static void Publish(Publisher& view);

private:
	void ShowFound(const ENCYCLOPEDIAPARAM& entry) override;
	void ShowUnknown(const ENCYCLOPEDIAPARAM& entry) override;
	void MarkAsRead(const ENCYCLOPEDIAPARAM& entry) override;
	void ShowMutations(const std::vector<keys::ItemParam::Defs>& forms);

	Ref<MeshTextEx> _cropDays;
	std::vector<Ref<EncyclopediaMutationItem>> _mutation;
	std::vector<Ref<EncyclopediaMutationItem>> _mutationNone;
};

// Finds, fruit, milk and eggs.
class EncyclopediaDetailCollection : public EncyclopediaDetailItem {
private:
	bool CanBeSpecialty(const ITEMPARAM& item) const override;
};

class EncyclopediaDetailCooking : public EncyclopediaDetailItem {
public:
	// What the player may call themselves after so many of a dish. The view doesn't show it yet.
	static keys::MsgId::Defs GetCookingClass(keys::ItemParam::Defs dish);

private:
	void MarkAsRead(const ENCYCLOPEDIAPARAM& entry) override;
	keys::MsgId::Defs CountMessage() const override;
};

// Fish: the window says where they swim, and stays open from one fish to the next.
class EncyclopediaDetailFish : public EncyclopediaDetailItem {
public:
	static void Publish(Publisher& view);

private:
	void ShowFound(const ENCYCLOPEDIAPARAM& entry) override;
	void ShowUnknown(const ENCYCLOPEDIAPARAM& entry) override;
	void MarkAsRead(const ENCYCLOPEDIAPARAM& entry) override;
	keys::MsgId::Defs CountMessage() const override;

	Ref<MeshTextEx> _place;
};

// Ores and gems: the floor of the mine from which on they lie, or where else they are had.
class EncyclopediaDetailOre : public EncyclopediaDetailItem {
public:
	static void Publish(Publisher& view);

private:
	void ShowFound(const ENCYCLOPEDIAPARAM& entry) override;
	void ShowUnknown(const ENCYCLOPEDIAPARAM& entry) override;

	Ref<MeshTextEx> _place;
};

class EncyclopediaDetailAnimal : public EncyclopediaDetailBase {
public:
	static void Publish(Publisher& view);

private:
	void ShowFound(const ENCYCLOPEDIAPARAM& entry) override;
	void ShowUnknown(const ENCYCLOPEDIAPARAM& entry) override;
	void MarkAsRead(const ENCYCLOPEDIAPARAM& entry) override;

	Ref<MeshTextEx> _skill;
};

}
