#pragma once

#include "game/core/save/SavedState.h"
#include "game/masterdata/Id.h"

#include <memory>
#include <vector>

struct STONEGROUPPARAM;
struct TREEGROUPPARAM;
namespace keys::StoneGroupParam {
enum Defs : int32_t;
}
namespace keys::TreeGroupParam {
enum Defs : int32_t;
}

namespace stage {

// The saved state of a tree that can be felled.
struct TreeInfo {
	static constexpr int32_t LAST_PHASE = 3;

	int32_t RemainDay = 0; // days until its next phase, or that of its fruit once it is grown
	int32_t Hp = 0;
	int32_t SumDamage = 0;     // damage that hasn't dropped wood yet
	int32_t CurrentPhase = 0;  // 0: felled; 3: grown
	int32_t CurrentPhaseF = 0; // phase of its fruit
	bool IsStump = false;
};

// The saved state of a rock that can be broken.
struct StoneInfo {
	int32_t RemainDay = 0; // days until it is restored; 0: it isn't broken
	int32_t Hp = 0;
	int32_t SumDamage = 0; // damage that hasn't dropped stones yet
};

// The saved state of the field's trees and rocks, by group and index. Loading changes the existing records, so
// references to them stay valid.
class StageObjectInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 1;

	using Trees = OrderedMap<keys::TreeGroupParam::Defs, std::vector<std::shared_ptr<TreeInfo>>>;
	using Stones = OrderedMap<keys::StoneGroupParam::Defs, std::vector<std::shared_ptr<StoneInfo>>>;

	// Resets all trees to grown with fruit, and all rocks to unbroken.
	void Initialize();

	// Null for an unknown group or index.
	std::shared_ptr<TreeInfo> GetTreeInfo(Id<TREEGROUPPARAM> group, int32_t index) const;
	std::shared_ptr<StoneInfo> GetStoneInfo(Id<STONEGROUPPARAM> group, int32_t index) const;
	// How many of a group are felled or broken.
	int32_t CountBreakNum(keys::TreeGroupParam::Defs group) const;
	int32_t CountBreakNum(keys::StoneGroupParam::Defs group) const;

	const Trees& TreeData() const { return _treeData; }
	const Stones& StoneData() const { return _stoneData; }

private:
	void Fields(SaveFields& fields) override;

	Trees _treeData;
	Stones _stoneData;
};

} // namespace stage
