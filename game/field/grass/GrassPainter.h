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

// A cell that the camera sees.
struct VisibleGrassCellInfo {
	float DistanceToCamera; // or any number that grows with it
	int32_t CellIndex;

	friend auto operator<=>(const VisibleGrassCellInfo&, const VisibleGrassCellInfo&) = default;
};

// Draws tufts, for the grass manager and the lone renderers: finds the cells in view, then shows their
// tufts with one draw a kind. What it has shown stays until it paints again or is cleared.
class GrassPainter {
public:
	enum Kind { Standing, Cut, FarStanding, FarCut, KindCount };

	// Lists with an entry a tuft.
	struct Tufts {
		std::span<const Vector3> positions;
		std::span<const uint32_t> cutFlags;
		std::span<const GrassArea> areas;
	};

	// In metres from the camera. Beyond the switch tufts take the far kinds, where those have a mesh.
	float nearDistance = 0, switchDistance = 35, farDistance = 70;

	// Tufts of that kind are drawn from now on, on the host, in a copy of the material.
	void AddKind(Kind kind, SceneObject& host, Ref<Mesh> mesh, const Material& material);
	Ref<Material> MaterialOf(Kind kind) const { return _kinds[kind].material.get(); }
	void SetColors(const GrassColorSet& colors);
	void SetSeason(int32_t season);

	// Finds the cells in view, or with cullOff all of them, nearest to that place first.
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
