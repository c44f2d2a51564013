#pragma once

#include "game/mine/floor/MineData.h"
#include "game/mine/floor/MineFloorCell.h"

#include <optional>

// What a blow of the hammer can hit in the mine: the floor of an element, or a rock on it.
class IMineCanHitObject {
public:
	enum class MineHitObjectType : int32_t { none = -1, mineObject, floor };

	// A floor is hit at that cell, and may spare the player the falling stones. A rock minds neither.
	virtual void ApplyHit(int32_t cellIdx, bool doLotteryFallStone) = 0;

	// What the next blow gives, if its event is Item. Ask for the number once a blow, before it.
	virtual MineFloorCell::CellEventType GetHitEvent() const = 0;
	virtual keys::ItemParam::Defs GetItemId() const = 0;
	virtual int32_t GetItemNum() = 0;

	virtual Vector3 GetObjectPos() const = 0;
	virtual MineHitObjectType GetHitObjectType() const = 0;
	virtual bool CanCrushStone() const = 0;     // whether the player's hammer is good enough
	virtual bool CanCrushStoneNext() const = 0; // it would still stand after the next blow

protected:
	~IMineCanHitObject() = default;
};

// Something that lies on an element and takes its turns from it: a trap hole, an outcrop.
class IMineElementPart {
public:
	bool ActiveUpdate = true; // false while a rock stands on its cell

	virtual int32_t CellIndex() const { return -1; }
	virtual std::optional<MineData::ExtendData> GetExtendsData(int32_t elmIndex) const { return {}; }
	virtual void ExUpdate(float dt) {}
	// A cell of the element has been hit.
	virtual void ApplyCellHit(MineCellIndex cell) {}

protected:
	~IMineElementPart() = default;
};
