#pragma once

#include "engine/base/Math.h"
#include "game/barn/FoodSlotInfo.h"
#include "game/event/EventTouchObject.h"

#include <array>
#include <vector>

namespace farm {

class FoodSlot;

// A trough, or a pet's bowl.
class FoodPlace : public Component {
public:
	enum class Dir { Front, Back, Right, Left, None };

	std::vector<Ref<FoodSlot>> FoodSlots;
	std::array<bool, 4> Accessible{}; // the sides from which one can eat, by Dir

	void Init(FoodPlaceInfo& data);
	int IsExistFood() const;                      // the first slot that holds any; -1: none
	Dir GetAccessibleDir(Vector3 position) const; // the open side nearest to it
	Vector3 GetDirection(Dir dir) const;

	static void Publish(Publisher& fields);
};

// One slot of a trough. It shows its feed, and a touch on it fills it by hand.
class FoodSlot : public evet::EventTouchObject {
public:
	void Init(FoodSlotInfo& data, Ref<FoodPlace> place);
	FoodSlotInfo& Data() const;
	int32_t GetFoodNum() const { return Data().FoodCount(); }
	Task<> FeedFall(); // fills it from the feed machine

	bool CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) override;
	bool OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) override;
	bool JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
							  bool& updatedCursor) override;
	bool OnNearbyPlayerGamepad(Ref<UIGuideAction> guide, bool changedEvent, bool& operatedGuide,
							   bool& forceMove) override;
	bool GetEventPosition(Vector3& target) override;
	void OnStart() override {}
	static void Publish(Publisher&) {}

private:
	static constexpr float FALL_DELAY = 0.6f; // seconds
	static constexpr float UP_OFFSET = 0.2f;  // of the cursor, in metres

	void ShowFood(FoodState state);
	Task<> LoadImpl(int32_t model);

	FoodSlotInfo* _data = nullptr;
	Ref<FoodPlace> _place;
	Ref<SceneObject> _foodObj;
	int _shown = 0; // counts the changes, to know a late model by
};

}
