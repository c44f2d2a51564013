/*
 * Draws the tufts near the camera as instances, with a renderer and a material for each kind:
 * standing or cut, near or far. AddKind comes first, since SetColors and SetSeason skip kinds
 * without a material. For each picture FindCells gathers the visible cells and the frustum planes,
 * and Paint uses both to sort the single tufts into the kinds. Paint needs the same cells that
 * FindCells was given, because only their indices are kept.
 */
#include "game/field/grass/GrassPainter.h"

#include "engine/picture/Camera.h"
#include "engine/picture/Material.h"

#include <algorithm>

namespace grass {

namespace {

constexpr float TUFT_RADIUS = 0.6f;

std::vector<Vector4> ForShader(const GrassColorSet::Table& colors) {
	std::vector<Vector4> vectors;
	for (Color color : colors) vectors.push_back({color.r, color.g, color.b, 1});
	return vectors;
}

// Each tuft has a turn, a size and a tint of its own. The shader finds its area in the colour's red.
InstanceRenderer::Instance InstanceOf(int32_t index, Vector3 position, GrassArea area) {
	// Scrambles the index, so that a tuft looks the same in every picture without anything being
	// stored. Tuft 1 gets a turn of about 223 degrees and a size of about 0.86; sizes range from
	// 0.75 to 1.25.
	const uint32_t bits = uint32_t(index) * 2654435761u;
	auto part = [&](int shift) { return float(bits >> shift & 0xFF) / 255; };
	return {position, part(24) * 360, 0.75f + part(16) * 0.5f, {float(area), part(8), 0, 1}};
}

}

void GrassPainter::AddKind(Kind kind, SceneObject& host, Ref<Mesh> mesh, const Material& material) {
	Drawn& drawn = _kinds[kind];
	// Adding a kind again replaces its material, so the colours and the season have to be set once
	// more.
	drawn.material.reset(material.Copy());
	if (!drawn.renderer) drawn.renderer = host.Add<InstanceRenderer>();
	drawn.renderer->farthest = INFINITY;
	drawn.renderer->SetMesh(mesh, drawn.material.get());
}

void GrassPainter::SetColors(const GrassColorSet& colors) {
	for (Drawn& drawn : _kinds) {
		if (!drawn.material) continue;
		drawn.material->SetVectors("_VariableTopColorBuffer", ForShader(colors.TopColorsArray()));
		drawn.material->SetVectors("_VariableBottomColorBuffer", ForShader(colors.BottomColorsArray()));
	}
}

void GrassPainter::SetSeason(int32_t season) {
	for (Drawn& drawn : _kinds) {
		if (drawn.material) drawn.material->SetInt("_SeasonIndex", season);
	}
}

void GrassPainter::FindCells(Camera& camera, std::span<const GrassCell> cells, Vector3 from, bool cullOff) {
	// The planes are computed with the grass's own far distance, and the camera gets its value
	// back at once.
	const float ownFar = std::exchange(camera.far, farDistance);
	_cameraFrustumPlanes = camera.FrustumPlanes();
	camera.far = ownFar;

	_visibleCellIndices.clear();
	_visibleCellIndices.reserve(cells.size());
	for (std::size_t i = 0; i < cells.size(); i++) {
		const GrassCell& cell = cells[i];
		// cullOff lets in all cells that aren't empty, but Paint still tests each tuft against the
		// planes.
		if (cell.isEmpty || (!cullOff && !Touches(_cameraFrustumPlanes, cell.Bounds))) continue;
		_visibleCellIndices.push_back({(cell.Bounds.center - from).SqrLength(), int32_t(i)});
	}
	std::ranges::sort(_visibleCellIndices);
}

void GrassPainter::Paint(const Camera& camera, std::span<const GrassCell> cells, const Tufts& tufts) {
	const Vector3 eye = camera.Host().Position();
	for (Drawn& drawn : _kinds) {
		drawn.shown.clear();
		// Room for all tufts, so that the lists don't grow while they are filled.
		if (drawn.renderer) drawn.shown.reserve(tufts.positions.size());
	}
	for (const VisibleGrassCellInfo& visible : _visibleCellIndices) {
		const GrassCell& cell = cells[visible.CellIndex];
		for (int32_t i = cell.StartIndex; i < cell.EndIndex(); i++) {
			const Vector3 position = tufts.positions[i];
			// A tuft whose position lies up to 0.6 outside a plane is still drawn, since its
			// blades can reach into the picture.
			auto isBehind = [&](const Plane& plane) { return plane.DistanceTo(position) < -TUFT_RADIUS; };
			const float distance = Distance(position, eye);
			if (distance < nearDistance || distance > farDistance ||
				std::ranges::any_of(_cameraFrustumPlanes, isBehind))
				continue;
			const bool isCut = tufts.cutFlags[i] != 0;
			Drawn &near = _kinds[isCut ? Cut : Standing], &far = _kinds[isCut ? FarCut : FarStanding];
			// A kind without a far version keeps its near one at any distance up to farDistance.
			Drawn& drawn = distance > switchDistance && far.renderer ? far : near;
			if (drawn.renderer) drawn.shown.push_back(InstanceOf(i, position, tufts.areas[i]));
		}
	}
	Show();
}

// Empty lists must be passed on as well, or the renderers would not learn that their tufts are
// gone.
void GrassPainter::Clear() {
	_visibleCellIndices.clear();
	for (Drawn& drawn : _kinds) drawn.shown.clear();
	Show();
}

void GrassPainter::Show() {
	for (const Drawn& drawn : _kinds) {
		if (drawn.renderer) drawn.renderer->ShowOnly(drawn.shown);
	}
}

} // namespace grass
