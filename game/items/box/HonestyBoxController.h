#pragma once

#include "game/items/box/SellingScreen.h"

// The three slots of the stall, as far as they are filled.
class HonestyBoxView : public ItemBagView {
public:
	void OnCreate() override;

protected:
	std::span<const item::HaveItemData> GetItemData(item::CategoryGroup groupId) override;

private:
	std::vector<item::HaveItemData> _slots;
};

// Lays goods from the bag out on the stall, below the theme of the day. It ends by confirming them, or by giving
// them all back: no goods stay on the stall undecided.
class HonestyBoxController : public SellingScreen {
public:
	void Initialize();
	static void Publish(Publisher& screen);

private:
	int32_t RoomInBox(item::ItemId id) const override;
	int32_t UnitPrice(item::ItemId id) const override;
	COMMONDIALOGPARAM::Defs RequestWarning() const override;
	void Put(item::ItemId id, int32_t num) override;
	void Take(int32_t slot, int32_t num) override;
	void ShowBox(int32_t change) override;
	void OnBack() override;

	void OnDecideButton();

	Ref<MeshTextEx> _requestText;
	Ref<UIButtonBase> _decideButton;
};
