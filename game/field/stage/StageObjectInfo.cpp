/*
 * Builds a record for each tree and rock from the master tables, hands the records out as shared
 * pointers, and carries them to and from the save. Initialize has to run before a load, because
 * reading only fills records that exist already. Saving and loading go through the same functions,
 * which pass each field by reference to be written out or overwritten. Callers work on the records
 * themselves, and both the counts and the next save are taken from these.
 */
#include "game/field/stage/StageObjectInfo.h"

#include "game/masterdata/TableAccessor.h"
#include "masterdata/StoneGroupParam.h"
#include "masterdata/StoneParam.h"
#include "masterdata/TreeGroupParam.h"
#include "masterdata/TreeParam.h"
#include "masterdata/TreeSeasonParam.h"

#include <algorithm>

namespace stage {

namespace {

constexpr int32_t MOST = 1'000'000; // Days and damage stay far enough from the ends of the numbers to go on counting.

template <class Info>
std::vector<std::shared_ptr<Info>> Records(int32_t count, const Info& first) {
	std::vector<std::shared_ptr<Info>> records;
	// Each place gets an object of its own; copies of one pointer would make the whole group share
	// its damage.
	for (int32_t i = 0; i < count; i++) records.push_back(std::make_shared<Info>(first));
	return records;
}

template <class Info>
std::shared_ptr<Info> At(const std::vector<std::shared_ptr<Info>>* records, int32_t index) {
	// The sign is checked before the cast, which would turn -1 into a huge index.
	return records && index >= 0 && index < std::ssize(*records) ? (*records)[std::size_t(index)] : nullptr;
}

void Carry(SaveFields& fields, TreeInfo& tree) {
	fields.Int(tree.RemainDay, -MOST, MOST);
	fields.Int(tree.Hp, 0, MOST);
	fields.Int(tree.SumDamage, 0, MOST);
	fields.Int(tree.CurrentPhase, 0, TreeInfo::LAST_PHASE);
	fields.Int(tree.CurrentPhaseF, 0, TreeInfo::LAST_PHASE);
	fields.Bool(tree.IsStump);
}

void Carry(SaveFields& fields, StoneInfo& stone) {
	fields.Int(stone.RemainDay, -MOST, MOST);
	fields.Int(stone.Hp, 0, MOST);
	fields.Int(stone.SumDamage, 0, MOST);
}

// The file names each group and each record, which have to exist; those that it doesn't name stay as they are.
template <class Key, class Records>
void CarryGroups(SaveFields& fields, const OrderedMap<Key, Records>& groups) {
	auto next = groups.begin();
	for (int32_t left = fields.Count(std::size_t(groups.Count())); left > 0; left--) {
		// Only writing moves through the map. Reading starts from a blank key, which the next line
		// fills from the file.
		Key key = fields.IsReading() ? Key() : next++->first;
		fields.Int(key);
		const Records& records = groups[key];
		const int32_t count = fields.Count(records.size());
		for (int32_t i = 0; i < count; i++) {
			// A copy, since reading replaces it with the file's index while i goes on counting.
			int32_t index = i;
			fields.Int(index);
			// An index outside the group makes at() throw, and so does a negative one, which the
			// cast makes huge.
			Carry(fields, *records.at(std::size_t(index)));
		}
	}
}

}

// Pointers handed out before this keep their old records alive, but those are no longer counted or
// saved.
void StageObjectInfo::Initialize() {
	_treeData.Clear();
	for (const auto uid : TableAccessor::TreeGroupParam()->GetEnumerator()) {
		const TREEGROUPPARAM& group = TableAccessor::TreeGroupParam()->Item(uid);
		const auto inSpring = TableAccessor::TreeSeasonParam()->pattern(group.TreePattern[0].pattern, 0);
		const TreeInfo grown{.Hp = TableAccessor::TreeParam()->hp(inSpring),
							 .CurrentPhase = TreeInfo::LAST_PHASE,
							 .CurrentPhaseF = TreeInfo::LAST_PHASE};
		_treeData.Add(group.uid, Records(group.num, grown));
	}
	_stoneData.Clear();
	for (const auto uid : TableAccessor::StoneGroupParam()->GetEnumerator()) {
		const STONEGROUPPARAM& group = TableAccessor::StoneGroupParam()->Item(uid);
		_stoneData.Add(group.uid, Records(group.num, StoneInfo{.Hp = TableAccessor::StoneParam()->hp(group.param)}));
	}
}

std::shared_ptr<TreeInfo> StageObjectInfo::GetTreeInfo(Id<TREEGROUPPARAM> group, int32_t index) const {
	return At(_treeData.Find(group.Key()), index);
}

std::shared_ptr<StoneInfo> StageObjectInfo::GetStoneInfo(Id<STONEGROUPPARAM> group, int32_t index) const {
	return At(_stoneData.Find(group.Key()), index);
}

int32_t StageObjectInfo::CountBreakNum(TREEGROUPPARAM::Defs group) const {
	const auto* trees = _treeData.Find(group);
	// Either sign is enough, and a tree with both still counts once.
	const auto isFelled = [](const auto& tree) { return tree->IsStump || tree->CurrentPhase == 0; };
	return trees ? int32_t(std::ranges::count_if(*trees, isFelled)) : 0;
}

int32_t StageObjectInfo::CountBreakNum(STONEGROUPPARAM::Defs group) const {
	const auto* stones = _stoneData.Find(group);
	// A rock counts as broken only while days are left; 0 and negative values count as whole.
	return stones ? int32_t(std::ranges::count_if(*stones, [](const auto& stone) { return stone->RemainDay > 0; })) : 0;
}

void StageObjectInfo::Fields(SaveFields& fields) {
	fields.Version(S_VERSION);
	CarryGroups(fields, _treeData);
	CarryGroups(fields, _stoneData);
}

} // namespace stage
