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

// One meadow that has been loaded. Its cells count within the lists of GrassInfo.
struct GrassCellGroup {
	GrassCellGroup(const GRASSDATASET& row, const GrassInstancingData& data, int32_t offset);

	bool IsInQuestTargetGroup(int32_t indexInAll) const;

	GRASSDATASET::Defs DataSetID;
	std::vector<GrassCell> CellInfos;
	Vector3 Max, Min;
	// A request wants it mown. It stays short while its flag is set.
	bool IsQuestTarget;
	keys::QuestParam::Defs TargetQuestID;
	keys::EventFlag::Defs FlagID;
};

// Every tuft of the field: where it stands, and in how many days it stands again once it is cut. A tuft
// is known everywhere by its index in the four lists.
class GrassInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 1;
	static constexpr Vector3 GRASS_SIZE = {0.75f, 0.5f, 0.75f}; // a tuft's touch box: half width, height, half depth

	// Loads all meadows once. Each later call lets all grass stand.
	void Initialize();
	bool IsAlreadyInitialized() const { return _isAlreadyInitialized; }

	void OnDayFinished();
	void RegisterFinishedOneDayCallback(Delegate<void()> callback) { _onFinishedOneDay.Subscribe(std::move(callback)); }

	const std::vector<Vector3>& AllInstancedGrassPosition() const { return _positions; }
	const std::vector<Vector3>& AllInstancedGroundNormal() const { return _normals; }
	const std::vector<uint32_t>& AllInstancedGrassCutFrags() const { return _countdowns; } // 0: it stands
	const std::vector<GrassArea>& AllInstancedGrassAreaIndexes() const { return _areas; }
	const OrderedMap<GRASSDATASET::Defs, GrassCellGroup>& GrassCellGroupDictionary() const { return _groups; }
	Ref<GrassColorSet> ColorSet() const { return _instancedGrassColorSet; }
	static Vector3 GetGrassSize() { return GRASS_SIZE; }
	static GrassArea ConvertTableAreaID(uint32_t id);

	// Meadows. Mind the switch: true lets the whole meadow stand, false cuts all of it.
	void ResetCutFlags(Id<GRASSDATASET> group, bool isCut);
	int32_t GetCutGrassCount(Id<GRASSDATASET> group) const;
	int32_t GetGrassCount(Id<GRASSDATASET> group) const;
	bool GetIsQuestTargetGrassDataSet(int32_t indexInAll, GRASSDATASET::Defs& dataSet) const;

	// Cutting. The first leaves a cut tuft as it is; the second draws one to three days anew.
	void CutGrassTouch(int32_t indexInAll);
	void CutGrassImpl(int32_t indexInAll);
	// The standing tufts of a cell within a box (seen from above) or a rectangle. False when there are none.
	bool CutGrass(const GrassCell& cell, const Bounds& box, std::vector<int32_t>& indices);
	bool CutGrass(const GrassCell& cell, const CutRange& range, std::vector<int32_t>& indices, bool onlyCheck);

	// Picking a standing tuft of a cell: the one nearest to the player, or the first under a touch.
	bool CheckGrassIndex(const CutRange& range, const GrassCell& cell, int32_t& indexInAll) const;
	bool CheckGrassTouch(Vector2 touch, const GrassCell& cell, int32_t& indexInAll) const;
	// Where a tuft can be touched, in pixels. True when all of that lies on the screen.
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
