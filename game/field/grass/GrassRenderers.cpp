/*
 * Turns a list of tuft positions into a drawn meadow. Enabling sorts the tufts into grid cells and
 * builds the lists of cut flags and areas beside them; each late update then finds the cells in
 * view and hands the lists to the painter. The three lists share one index and the cells refer to
 * ranges of it, so a new order in one means rebuilding the others. Cutting just sets flags, which
 * the next paint receives. The subclasses choose kinds, meshes and distances.
 */
#include "game/field/grass/GrassRenderers.h"

#include "engine/picture/Camera.h"
#include "engine/picture/Material.h"
#include "game/environment/EnvironmentManager.h"

namespace grass {

COMPONENT(InstancedGrassRenderer)
COMPONENT(InstancedFarGrassRenderer)

void LoneGrassRenderer::Publish(Publisher& fields) {
	fields.Optional("data", &LoneGrassRenderer::_data);
	fields.Optional("geometry", &LoneGrassRenderer::_geometryTransform);
	fields.Required("mesh", &LoneGrassRenderer::_mesh);
	fields.Required("material", &LoneGrassRenderer::_material);
	fields.Required("colors", &LoneGrassRenderer::_colors);
	fields.Optional("cellWidth", &LoneGrassRenderer::cellWidth);
}

void LoneGrassRenderer::OnEnable() {
	if (!_data) return;
	GroupPositions();
	// Sized by _positions, so the grouping has to come first. Earlier cuts are forgotten here.
	_cutFlags.assign(_positions.size(), 0);
	_areas = ColorIndexArray();
	AddKinds();
	_painter.SetColors(*_colors);
}

void LoneGrassRenderer::OnDisable() {
	_painter.Clear();
	// Without cells, CutGrass finds nothing until OnEnable has built them again.
	_cellInfos.clear();
}

void LoneGrassRenderer::GroupPositions() {
	// A copy, because the offset must not get into the shared data, which is read again at each
	// OnEnable.
	std::vector<Vector3> moved = _data->Positions;
	if (_geometryTransform) {
		for (Vector3& position : moved) position += _geometryTransform->Position();
	}
	GrassGrid grid(moved, cellWidth);
	_positions.clear();
	// The order holds indices into `moved`, cell by cell. Storing the tufts that way lets a cell
	// describe its tufts with a start and an end.
	for (int32_t tuft : grid.order) _positions.push_back(moved[tuft]);
	_cellInfos = std::move(grid.cells);
}

std::vector<GrassArea> LoneGrassRenderer::ColorIndexArray() const {
	// Rounded down; the tufts left over go to Winter, the case without an upper limit. With 103
	// tufts a band is 20, and Winter gets the indices 80 to 102.
	const std::size_t band = _positions.size() / 5;
	std::vector<GrassArea> areas;
	for (std::size_t i = 0; i < _positions.size(); i++) {
		areas.push_back(i <= band       ? GrassArea::Center
						: i <= band * 2 ? GrassArea::Spring
						: i < band * 3  ? GrassArea::Summer
						: i < band * 4  ? GrassArea::Autumn
										: GrassArea::Winter);
	}
	return areas;
}

void LoneGrassRenderer::OnLateUpdate() {
	const Ref<Camera> camera = Camera::Main();
	// Tufts painted earlier would otherwise stay visible.
	if (!camera) return _painter.Clear();
	_painter.FindCells(*camera, _cellInfos, camera->Host().Position());
	_painter.Paint(*camera, _cellInfos, {_positions, _cutFlags, _areas});
}

void LoneGrassRenderer::CutGrass(Vector3 position) {
	constexpr float reach = 3;
	// The box just selects cells. Within them a tuft is tested by x and z separately, so the area
	// is a square and height doesn't matter: an offset of 2.9 on both axes is cut.
	const Bounds box = {position, {1.5f, 0.5f, 1.5f}};
	for (const GrassCell& cell : _cellInfos) {
		if (!cell.Bounds.Intersects(box)) continue;
		for (int32_t i = cell.StartIndex; i < cell.EndIndex(); i++) {
			const Vector3 offset = _positions[i] - position;
			if (std::abs(offset.x) < reach && std::abs(offset.z) < reach) _cutFlags[i] = 1;
		}
	}
}

void InstancedGrassRenderer::Publish(Publisher& fields) {
	LoneGrassRenderer::Publish(fields);
	fields.Required("cutMesh", &InstancedGrassRenderer::_cuttedGrassMesh);
	fields.Required("farMesh", &InstancedGrassRenderer::_farGrassMesh);
	fields.Required("farCutMesh", &InstancedGrassRenderer::_farCutMesh);
	fields.Optional("cutMaterial", &InstancedGrassRenderer::_cuttedGrassMaterial);
	fields.Optional("farMaterial", &InstancedGrassRenderer::_farGrassMaterial);
	fields.Optional("farCutMaterial", &InstancedGrassRenderer::_farCutMaterial);
	fields.Optional("farMaxLimitDistance", &InstancedGrassRenderer::_farMaxLimitDistance);
	fields.Optional("farSwitchDistance", &InstancedGrassRenderer::_farSwitchDistance);
	fields.Optional("nearDistance", &InstancedGrassRenderer::_nearDistance);
}

void InstancedGrassRenderer::AddKinds() {
	auto add = [this](GrassPainter::Kind kind, Ref<Mesh> mesh, Ref<Material> material) {
		// The painter copies the material, so kinds that fall back to the same one can still be
		// changed separately.
		_painter.AddKind(kind, Host(), mesh, material ? *material : *_material);
	};
	add(GrassPainter::Standing, _mesh, _material);
	add(GrassPainter::Cut, _cuttedGrassMesh, _cuttedGrassMaterial);
	add(GrassPainter::FarStanding, _farGrassMesh, _farGrassMaterial);
	add(GrassPainter::FarCut, _farCutMesh, _farCutMaterial);
	_painter.nearDistance = _nearDistance;
	_painter.switchDistance = _farSwitchDistance;
	_painter.farDistance = _farMaxLimitDistance;
}

void InstancedGrassRenderer::OnEnable() {
	LoneGrassRenderer::OnEnable();
	// Comes after the base call, which adds the kinds. The callback then repeats it once a day.
	SetSeasonId();
	if (const Ref<EnvironmentManager> environment = EnvironmentManager::Instance())
		environment->RegisterFinishedOneDayCallback({this, &InstancedGrassRenderer::OnFinishOneDay});
}

void InstancedGrassRenderer::OnDisable() {
	LoneGrassRenderer::OnDisable();
	if (!EnvironmentManager::ExistsInstance()) return;
	EnvironmentManager::Instance()->UnregisterFinishedOneDayCallback({this, &InstancedGrassRenderer::OnFinishOneDay});
}

void InstancedFarGrassRenderer::Publish(Publisher& fields) {
	LoneGrassRenderer::Publish(fields);
	fields.Optional("farDistance", &InstancedFarGrassRenderer::_farDistance);
	fields.Optional("nearDistance", &InstancedFarGrassRenderer::_nearDistance);
}

void InstancedFarGrassRenderer::AddKinds() {
	// The far kinds get no mesh, so tufts beyond the switch distance stay Standing, and this one
	// mesh covers 15 to 125 m by default.
	_painter.AddKind(GrassPainter::Standing, Host(), _mesh, *_material);
	_painter.nearDistance = _nearDistance;
	_painter.farDistance = _farDistance;
}

} // namespace grass
