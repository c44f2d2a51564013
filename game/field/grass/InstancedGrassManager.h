#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "game/masterdata/Id.h"

#include <memory>
#include <span>
#include <vector>

class Material;
class Mesh;
struct GRASSDATASET;
struct TOOLACTIONRANGEPARAM;
namespace keys::GrassDataSet {
enum Defs : int32_t;
}

namespace grass {

struct GrassCell;
class GrassPainter;

// The seed of the wind's noise: the position of a tuft, of each vertex, or both.
enum class NoiseSeedType { GrassPos, VertPos, Mixed };

// Draws the meadows of the loaded part maps, and cuts their grass. GrassInfo has the data of the tufts.
class InstancedGrassManager : public SingletonBehaviour<InstancedGrassManager> {
public:
	using DataSet = keys::GrassDataSet::Defs;

	InstancedGrassManager();
	~InstancedGrassManager() override;

	// Shows or hides a meadow, together with the others that its row names. Activations aren't counted: one
	// deactivation hides it.
	void SetActiveCellGroup(Id<GRASSDATASET> id);
	void SetActiveCellGroup(std::span<const DataSet> ids);
	void SetDisActiveCellGroup(Id<GRASSDATASET> id);
	void SetDisActiveCellGroup(std::span<const DataSet> ids);
	bool IsActiveCellGroup(Id<GRASSDATASET> id) const;

	// True when grass is neither drawn nor picked: in a room, during a travel, without a camera or a meadow.
	bool IsIgnoreUpdateState() const;

	// Checks and picks. Sizes are half widths and lengths, angles are yaws in degrees, touches are in pixels.
	bool CheckCanGrassCut(Vector3 position) const;
	int32_t CheckCutGrassCount(const Bounds& box, Vector2 size, float angle) const;
	bool CheckCutGrassIndex(Vector3 position, Vector2 size, float angle, int32_t& indexInAll) const;
	bool CanTouchApproachGrassCut(Vector2 touch, int32_t& indexInAll) const;

	// Cuts. The first two put a weed for each tuft into the bag, the third drops them. An int result is the number of
	// tufts.
	bool CutGrass(int32_t indexInAll);
	int32_t CutGrass(const Bounds& box, Vector2 size, float angle);
	int32_t CutGrass(Vector3 playerPos, Vector3 playerDir, Id<TOOLACTIONRANGEPARAM> rangeId);
	// Updates the drawn tufts after cuts, at the end of the frame, or at once together with the season.
	Task<> DelaySetCutFlagBuffer();
	void OnLoadFinished();

	const GrassPainter& Painter() const { return *_painter; }

	// For the debug menu.
	bool Debug_DisActive = false;
	bool Debug_IsEnableDirWind = true;
	bool Debug_IsEnableRandomWind = true;
	NoiseSeedType Debug_DirWindType = NoiseSeedType::Mixed;
	bool Debug_CullOff = false;
	void Debug_EnableDirWindType(NoiseSeedType type);
	void Debug_EnableDirWind(bool on);
	void Debug_EnableRandomWind(bool on);
	void Debug_SetFloatKeyWord(std::string_view property, float value);
	float Debug_GetFloatKeyWord(std::string_view property) const;
	const std::string& Debug_CurrentMeshName() const;
	void Debug_ItrMeshData() {}
	void Debug_SwitchCullOff(bool off) { Debug_CullOff = off; }

	void OnCreate() override;
	void ExternalLateUpdate(float dt) override;
	void SetUpdatePriority() override;
	void SetUpdateType() override;
	static void Publish(Publisher& fields);

private:
	void InitializeBuffers();
	void OnFinishOneDay();
	void SetSeasonId();
	void UpdateCellInfos();
	bool Activate(DataSet id);
	template <class Pick>
	bool PickFromVisibleCells(int32_t& indexInAll, Pick pick) const;
	void PlayCutEffect(int32_t indexInAll) const;

	Ref<Mesh> _mesh, _cuttedGrassMesh, _farGrassMesh;
	Ref<Material> _material, _cuttedGrassMaterial;
	float _farMaxLimitDistance = 70, _farSwitchDistance = 35, _nearDistance = 0;

	std::unique_ptr<GrassPainter> _painter;
	std::vector<uint32_t> _shownCutFlags; // the countdowns that the drawn tufts correspond to
	std::vector<DataSet> _activeCellGroups;
	std::vector<GrassCell> _cellInfos; // the cells of all active meadows
	Bounds _cashedBounds;              // the reach of the first sickle
	bool _initialized = false;
};

} // namespace grass
