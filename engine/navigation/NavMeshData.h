#pragma once

#include "engine/assets/DataAsset.h"
#include "engine/physics/Walking.h"
#include "engine/world/Layers.h"

#include <memory>
#include <vector>

class SceneObject;

// The settings and source files of walkable ground, which consists of the upper sides of solid colliders.
// Content names the files that hold these:
//
//	NavMeshData { ground = { 'Assets/scenes/Shop.lua' }, layers = { 'Stage', 'StageObject' } }
//
class NavMeshData : public DataAsset {
public:
	// The agents' radius, height and step height in metres, and their steepest slope in degrees.
	float radius = 0.3f;
	float height = 1.6f;
	float step = Walking::StepHeight;
	float slope = Walking::SteepestSlope;
	float cell = 0.2f; // size of the cells in which the ground is sampled, in metres
	// If there are any, ground that can't be walked to from one of these places is left out, such as that behind
	// hedges.
	std::vector<Vector3> places;

	// Adds the colliders of an object and of all below it, at their present poses.
	void AddGround(const SceneObject& object);

	static void Publish(Publisher&);

private:
	friend class NavMesh;

	// The ground in tiles, built on the first call.
	std::shared_ptr<const struct NavMeshTiles> Tiles() const;

	std::vector<std::string> _ground;
	LayerMask _layers{Layers::Mask({"Stage", "StageObject"})};
	std::vector<Vector3> _triangles; // three corners each, from AddGround
	mutable std::shared_ptr<const NavMeshTiles> _tiles;
};
