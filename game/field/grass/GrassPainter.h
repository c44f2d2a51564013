#pragma once

#include "engine/base/Owned.h"
#include "engine/picture/Instances.h"
#include "engine/picture/Material.h"
#include "game/field/grass/GrassColorSet.h"
#include "game/field/grass/GrassInstancingData.h"

#include <array>
#include <span>

class Camera;

namespace grass {

// A cell in the camera's view.
struct VisibleGrassCellInfo {
	float DistanceToCamera; // only for sorting; may be squared
	int32_t CellIndex;

	friend auto operator<=>(const VisibleGrassCellInfo&, const VisibleGrassCellInfo&) = default;
};

// Draws tufts, for the grass manager and the lone renderers: finds the cells in view, then draws their
// tufts with one call for each kind. They stay visible until it paints again or is cleared.
class GrassPainter {
public:
	enum Kind { Standing, Cut, FarStanding, FarCut, KindCount };

	// Lists with one entry for each tuft.
	struct Tufts {
		std::span<const Vector3> positions;
		std::span<const uint32_t> cutFlags;
		std::span<const GrassArea> areas;
	};

	// Metres from the camera. Beyond switchDistance, tufts are drawn as the far kinds, if these have a mesh.
	float nearDistance = 0, switchDistance = 35, farDistance = 70;

	// Sets the mesh and material (which is copied) for tufts of a kind, and adds a renderer to `host`.
	void AddKind(Kind kind, SceneObject& host, Ref<Mesh> mesh, const Material& material);
	Ref<Material> MaterialOf(Kind kind) const { return _kinds[kind].material.get(); }
	void SetColors(const GrassColorSet& colors);
	void SetSeason(int32_t season);

	// Finds the cells in view, or with cullOff all cells, sorted by their distance to `from`.
	void FindCells(Camera& camera, std::span<const GrassCell> cells, Vector3 from, bool cullOff = false);
	const std::vector<VisibleGrassCellInfo>& VisibleCells() const { return _visibleCellIndices; }
	void Paint(const Camera& camera, std::span<const GrassCell> cells, const Tufts& tufts);
	void Clear();

	int ShownCount(Kind kind) const { return int(_kinds[kind].shown.size()); }

private:
	struct Drawn {
		Ref<InstanceRenderer> renderer;
		Owned<Material> material;
		std::vector<InstanceRenderer::Instance> shown;
	};

	void Show();

	std::array<Drawn, KindCount> _kinds;
	std::array<Plane, 6> _cameraFrustumPlanes;
	std::vector<VisibleGrassCellInfo> _visibleCellIndices;
};

} // namespace grass
