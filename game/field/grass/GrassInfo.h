#pragma once

#include "engine/base/Notice.h"
#include "game/core/save/SavedState.h"
#include "game/field/grass/CutRange.h"
#include "game/field/grass/GrassInstancingData.h"
#include "game/masterdata/Id.h"
#include "masterdata/GrassDataSet.h"

namespace grass {

class GrassColorSet;
enum class GrassArea : uint32_t;

// A loaded meadow. Its cells refer to the lists of GrassInfo.
struct GrassCellGroup {
	GrassCellGroup(const GRASSDATASET& row, const GrassInstancingData& data, int32_t offset);

	bool IsInQuestTargetGroup(int32_t indexInAll) const;

	GRASSDATASET::Defs DataSetID;
	std::vector<GrassCell> CellInfos;
	Vector3 Max, Min;
	// for a request to mow it; it stays short while the flag is set
	bool IsQuestTarget;
	keys::QuestParam::Defs TargetQuestID;
	keys::EventFlag::Defs FlagID;
};

// All tufts of the field: their positions, and the days until cut ones have grown back. A tuft's id
// is its index in the four lists.
class GrassInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 1;
	// A tuft's box for touches: half width, height, half depth.
	static constexpr Vector3 GRASS_SIZE = {0.75f, 0.5f, 0.75f};

	// The first call loads all meadows. Later ones only reset all grass to uncut.
	void Initialize();
	bool IsAlreadyInitialized() const { return _isAlreadyInitialized; }

	void OnDayFinished();
	void RegisterFinishedOneDayCallback(Delegate<void()> callback) { _onFinishedOneDay.Subscribe(std::move(callback)); }

	const std::vector<Vector3>& AllInstancedGrassPosition() const { return _positions; }
	const std::vector<Vector3>& AllInstancedGroundNormal() const { return _normals; }
	const std::vector<uint32_t>& AllInstancedGrassCutFrags() const { return _countdowns; } // days by tuft; 0: uncut
	const std::vector<GrassArea>& AllInstancedGrassAreaIndexes() const { return _areas; }
	const OrderedMap<GRASSDATASET::Defs, GrassCellGroup>& GrassCellGroupDictionary() const { return _groups; }
	Ref<GrassColorSet> ColorSet() const { return _instancedGrassColorSet; }
	static Vector3 GetGrassSize() { return GRASS_SIZE; }
	static GrassArea ConvertTableAreaID(uint32_t id);

	// Meadows. Despite the parameter's name, true resets the meadow to uncut, and false cuts all of it.
	void ResetCutFlags(Id<GRASSDATASET> group, bool isCut);
	int32_t GetCutGrassCount(Id<GRASSDATASET> group) const;
	int32_t GetGrassCount(Id<GRASSDATASET> group) const;
	bool GetIsQuestTargetGrassDataSet(int32_t indexInAll, GRASSDATASET::Defs& dataSet) const;

	// Cuts tufts. The first ignores one that is cut already; the second sets it to one to three days again.
	void CutGrassTouch(int32_t indexInAll);
	void CutGrassImpl(int32_t indexInAll);
	// Cuts the uncut tufts of a cell within a box (ignoring its height) or a rectangle. False when there are none.
	bool CutGrass(const GrassCell& cell, const Bounds& box, std::vector<int32_t>& indices);
	bool CutGrass(const GrassCell& cell, const CutRange& range, std::vector<int32_t>& indices, bool onlyCheck);

	// Picks an uncut tuft of a cell: the one nearest to the player, or the first under a touch.
	bool CheckGrassIndex(const CutRange& range, const GrassCell& cell, int32_t& indexInAll) const;
	bool CheckGrassTouch(Vector2 touch, const GrassCell& cell, int32_t& indexInAll) const;
	// A tuft's touchable rectangle in pixels. True when all of it is on the screen.
	bool SetupTouchRect(int32_t indexInAll, Vector3& lowerLeft, Vector3& upperRight) const;

private:
	void Fields(SaveFields& fields) override;
	void Load(const GRASSDATASET& row);
	bool Stands(int32_t index) const { return _countdowns.at(index) == 0; }

	std::vector<Vector3> _positions, _normals;
	std::vector<uint32_t> _countdowns;
	std::vector<GrassArea> _areas;
	OrderedMap<GRASSDATASET::Defs, GrassCellGroup> _groups;
	Ref<GrassColorSet> _instancedGrassColorSet;
	Notice<> _onFinishedOneDay;
	bool _isAlreadyInitialized = false;
};

} // namespace grass
