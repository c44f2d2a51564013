#pragma once

#include "game/items/box/SellingScreen.h"

// The thirty slots of the shipping box, whichever tab the bag shows.
class DeliveryBoxView : public ItemBagView {
protected:
	std::span<const item::HaveItemData> GetItemData(item::CategoryGroup groupId) override;

private:
	std::vector<item::HaveItemData> _slots;
};

// Moves goods between the bag and the shipping box, and shows what the box will bring.
class DeliveryBoxController : public SellingScreen {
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

	Ref<MeshTextEx> _moneyText; // of the goods in the box
};
