#pragma once

#include "game/field/grass/GrassPainter.h"

namespace grass {

// Draws a meadow that is independent of the grass manager and of saved games. Cut tufts don't grow
// back until the component is enabled again.
class LoneGrassRenderer : public Component {
public:
	float cellWidth = 10;

	// Cuts the tufts within 3 m of the position along x and z.
	void CutGrass(Vector3 position);

	const std::vector<GrassCell>& CellInfos() const { return _cellInfos; }
	const GrassPainter& Painter() const { return _painter; }
	// The areas of the tufts: five equal bands.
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
	Ref<SceneObject> _geometryTransform; // its position is added to that of each tuft
	std::vector<Vector3> _positions;     // cell by cell
	std::vector<uint32_t> _cutFlags;
	std::vector<GrassArea> _areas;
	std::vector<GrassCell> _cellInfos;
};

// Uncut and cut grass, with simpler meshes in the distance. Its colours follow the season.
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
	Ref<Material> _cuttedGrassMaterial, _farGrassMaterial, _farCutMaterial; // none: the material of uncut grass
	float _farMaxLimitDistance = 70, _farSwitchDistance = 35, _nearDistance = 0;
};

// Distant grass with a single mesh. Cut tufts aren't drawn.
class InstancedFarGrassRenderer : public LoneGrassRenderer {
public:
	static void Publish(Publisher& fields);

private:
	void AddKinds() override;

	float _farDistance = 125, _nearDistance = 15;
};

} // namespace grass
