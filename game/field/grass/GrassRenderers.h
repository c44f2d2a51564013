#pragma once

#include "game/field/grass/GrassPainter.h"

namespace grass {

// Draws one meadow by itself, without the grass manager and without saving anything. Cut tufts don't grow
// back until the component is enabled anew.
class LoneGrassRenderer : public Component {
public:
	float cellWidth = 10;

	// Cuts what stands within 3 m along x and z, in the cells near the place.
	void CutGrass(Vector3 position);

	const std::vector<GrassCell>& CellInfos() const { return _cellInfos; }
	const GrassPainter& Painter() const { return _painter; }
	// Five bands of tufts, each with the colours of one area.
	std::vector<GrassArea> ColorIndexArray() const;

	void OnEnable() override;
	void OnLateUpdate() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

protected:
	virtual void AddKinds() = 0;

	GrassPainter _painter;
	Ref<Mesh> _mesh;
	Ref<Material> _material;
	Ref<GrassColorSet> _colors;

private:
	void GroupPositions();

	Ref<GrassInstancingData> _data;
	Ref<SceneObject> _geometryTransform; // moves every tuft by its position
	std::vector<Vector3> _positions;     // cell by cell
	std::vector<uint32_t> _cutFlags;
	std::vector<GrassArea> _areas;
	std::vector<GrassCell> _cellInfos;
};

// Standing and cut grass, with simpler meshes in the distance. Its colours follow the season.
class InstancedGrassRenderer : public LoneGrassRenderer {
public:
	void OnFinishOneDay() { SetSeasonId(); }
	void SetSeasonId() { _painter.SetSeason(CurrentSeason()); }

	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	void AddKinds() override;

	Ref<Mesh> _cuttedGrassMesh, _farGrassMesh, _farCutMesh;
	Ref<Material> _cuttedGrassMaterial, _farGrassMaterial, _farCutMaterial; // none: as the standing grass
	float _farMaxLimitDistance = 70, _farSwitchDistance = 35, _nearDistance = 0;
};

// One mesh for the grass of the distance. Cut tufts vanish.
class InstancedFarGrassRenderer : public LoneGrassRenderer {
public:
	static void Publish(Publisher& fields);

private:
	void AddKinds() override;

	float _farDistance = 125, _nearDistance = 15;
};

} // namespace grass
