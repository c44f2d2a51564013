#pragma once

#include "game/core/ISaveDataInfo.h"

#include <array>
#include <string>

// Stand-in: for a part of the saved game whose real class isn't built yet. It writes version 0 and nothing
// else. No real class accepts that, so a game saved now is refused later, never misread.
//
// Whoever builds one of those below removes its line here and includes the real header in GameInfo.cpp.
class UnbuiltState : public ISaveDataInfo {
public:
	void Initialize() {}
	void OnLoadFinished() {}
	void OnDayFinished() {}
	void OnHourChange() {}
	void OnDisplayInfo() const {}
	void UpdateQuestStep(bool noticeTodoChange) {}

	bool ReadData(BinaryReader& reader) override { return reader.ReadInt32() == 0; }
	void WriteData(BinaryWriter& writer) const override { writer.WriteInt32(0); }
};

class FarmInfo : public UnbuiltState {};
class FurnitureInfo : public UnbuiltState {};
class HonestyBoxInfo : public UnbuiltState {};
class MineInfo : public UnbuiltState {};
class WorldMapInfo : public UnbuiltState {};
namespace chara {
class ChildInfo : public UnbuiltState {
public:
	bool IsDecideName() const { return false; }
	int CharaParam() const { return 0; }
	std::string Name() const { return {}; }
	int Sex() const { return 0; } // 0: a boy
};
}
namespace cooking {
class CookingInfo : public UnbuiltState {};
}
namespace craft {
class HomeCraftInfo : public UnbuiltState {};
}
namespace deliverybox {
class DeliveryBoxInfo : public UnbuiltState {};
}
namespace farm {
class AnimalHouseInfo : public UnbuiltState {};
}
namespace feeding {
class FeedingInfo : public UnbuiltState {};
}
namespace grass {
class GrassInfo : public UnbuiltState {};
}
namespace item {
class DropIconItemInfo : public UnbuiltState {};
class FieldPopItemInfo : public UnbuiltState {};
class ItemInfo : public UnbuiltState {
public:
	std::array<int, 6> GetSpecialyItemCounts() const { return {}; }

	// What a new player owns, and what a tester does.
	void InitHaveItem() {}
	void InitHaveItemForTestMode() {}

	struct ItemRecord {
		int _getCount = 0;
		bool _found = false;
	};
	ItemRecord GetItemRecord(uint32_t itemId) const { return {}; }

	// Nobody owns anything yet, and no item is known to come in better kinds.
	enum InventoryType { Itembag, Storage };
	int GetHaveItem(uint32_t itemId, InventoryType type, bool containLv) const { return 0; }
	static uint32_t GetNormalQualityItem(uint32_t itemId) { return itemId; }
	static std::array<uint32_t, 4> GetAllQualityItem(uint32_t itemId) { return {itemId, itemId, itemId, itemId}; }
};
}
namespace npc {
class NpcInfo : public UnbuiltState {
public:
	enum NewState { NotFound, New };
	void ChangeAllNpcState(NewState state) {}
};
}
namespace quest {
class QuestInfo : public UnbuiltState {
public:
	std::array<bool, 4> SeasonQuestFlag() const { return {}; }
	void ChangeAllQuestOrder(bool receive) {}
	bool IsHappinessLevelMax(int town) const { return false; }
	float GetHappinessValueTemp(int town) const { return 0; }
	float GetHappinessValueOneDayMax(int town) const { return 0; }

	// What a villager has asked for this time.
	struct ProbabilityData {
		int commonQuestId;
	};
	const ProbabilityData* GetProbabilityData(uint32_t quest) const { return nullptr; }
	int GetRemainLimitDay(uint32_t quest) const { return 0; }
	static void SetRequestItemNameNumToSlot(uint32_t quest) {}

	// The request of each kind that the player has in view.
	int GetTodoQuestId(int type) const { return _todo.at(type); }
	void SetTodoQuestId(int type, int questId) { _todo.at(type) = questId; }

private:
	std::array<int, 5> _todo{};
};
}
namespace shop {
class ShopInfo : public UnbuiltState {};
}
namespace stage {
class StageObjectInfo : public UnbuiltState {};
}
namespace tournament {
class TournamentInfo : public UnbuiltState {};
}
