#pragma once

#include "engine/assets/DataAsset.h"
#include "engine/physics/Walking.h"
#include "engine/world/Layers.h"

#include <memory>
#include <vector>

class SceneObject;

// What characters can walk on in a place, worked out from its ground: the tops of its solid colliders,
// as far as one gets there. Content names the files that hold the ground:
//
//	NavMeshData { ground = { 'Assets/scenes/Shop.lua' }, layers = { 'Stage', 'StageObject' } }
//
class NavMeshData : public DataAsset {
public:
	// The agents' radius, height, step height and steepest slope.
	float radius = 0.3f;
	float height = 1.6f;
	float step = Walking::StepHeight;
	float slope = Walking::SteepestSlope;
	float cell = 0.2f; // how finely the ground is looked at

	// Takes in the object and all below it as they stand now.
	void AddGround(const SceneObject& object);

	static void Publish(Publisher&);

private:
	friend class NavMesh;

	// The ground in tiles, made when it is first walked on.
	std::shared_ptr<const struct NavMeshTiles> Tiles() const;

	std::vector<std::string> _ground;
	LayerMask _layers{Layers::Mask({"Stage", "StageObject"})};
	std::vector<Vector3> _triangles; // of what was added
	mutable std::shared_ptr<const NavMeshTiles> _tiles;
};
