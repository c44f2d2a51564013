#pragma once

#include "game/event/EventTouchObject.h"
#include "game/gimmick/stone/IStone.h"
#include "game/mine/floor/MineParts.h"
#include "masterdata/MineOreParam.h"

// A vein or a plain stone on the mine's floor. It gives its items blow by blow, and frees its cells when it breaks.
class MineCrashableObjects : public evet::EventTouchObject, public IMineCanHitObject, public IStone {
public:
	CellOffset ObjCellSize = {1, 1}; // columns and rows that it covers
	int32_t ObjIndex = -1;           // index in the rocks of its element

	void SetOreParam(MINEOREPARAM::Defs id) { _oreParam = id; }
	bool IsStone() const { return _oreParam == MINEOREPARAM::Stone; }
	void Init(std::vector<int32_t> cellIndex, MineElementController& owner);
	void SetPosition(Vector3 pos, Vector3 slideVec); // slideVec only applies to stones
	void Crash();                                    // breaks it without a reward

	void ApplyHit(int32_t, bool) override;
	MineFloorCell::CellEventType GetHitEvent() const override { return MineFloorCell::CellEventType::Item; }
	keys::ItemParam::Defs GetItemId() const override { return Param().itemid; }
	int32_t GetItemNum() override;
	Vector3 GetObjectPos() const override;
	MineHitObjectType GetHitObjectType() const override { return MineHitObjectType::mineObject; }
	bool CanCrushStone() const override;
	bool CanCrushStoneNext() const override;

	keys::StoneParam::Defs GetStoneParam() const override;
	using IStone::IsEnableCrush;
	bool IsEnableCrush(evet::EventUndone& undone) const override;

	// Its one event is for those who walk up to it. A finger that goes down on it within reach starts it too.
	bool CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) override;
	bool OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) override;
	void OnCancelTapApproach() override;

	static void Publish(Publisher& fields);

private:
	const MINEOREPARAM& Param() const;

	MINEOREPARAM::Defs _oreParam = MINEOREPARAM::Stone;
	Ref<MineElementController> _owner;
	std::vector<int32_t> _cellIndex;
	int32_t _hp = 0, _maxHp = 0;
	int32_t _sumDamage = 0;    // of a vein: what hasn't become an item yet
	int32_t _reward = 0;       // total number of items
	int32_t _rewardParam = 0;  // of a vein: hit points an item; of a stone: items that are left
	int32_t _maxHitCount = -1; // blows until it breaks anyway; below 0: no limit
};
