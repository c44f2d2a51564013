/*
 * Gathers the solid triangles of the ground, and has navigation tiles built from them when they
 * are first asked for. AddGround collects from live objects at once and keeps the triangles, while
 * the templates named in `_ground` are loaded only when Tiles has to build. The result is kept and
 * shared by later callers until AddGround drops it.
 */
#include "engine/navigation/NavMeshData.h"

#include "engine/assets/Assets.h"
#include "engine/assets/Template.h"
#include "engine/navigation/NavMesh.h"
#include "engine/navigation/NavMeshObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"

#include <stdexcept>

DATA_ASSET(NavMeshData)

void NavMeshData::Publish(Publisher& data) {
	data.Optional("ground", &NavMeshData::_ground);
	data.Optional("layers", &NavMeshData::_layers);
	data.Optional("radius", &NavMeshData::radius);
	data.Optional("height", &NavMeshData::height);
	data.Optional("step", &NavMeshData::step);
	data.Optional("slope", &NavMeshData::slope);
	data.Optional("cell", &NavMeshData::cell);
	data.Optional("places", &NavMeshData::places);
}

// Adds the triangles of the solid colliders of an object and of all below it.
static void Collect(const SceneObject& object, LayerMask layers, std::vector<Vector3>& triangles) {
	// Bodies aren't ground, and obstacles are cut out while the game runs.
	if (!object.IsActiveSelf() || object.Get<Rigidbody>() || object.Get<NavMeshObstacle>()) return;
	// The layer decides only about the object's own colliders; its children are visited either
	// way.
	if (layers.Has(object.Layer())) {
		for (const Ref<Collider>& collider : object.GetAll<Collider>()) {
			if (!collider->IsEnabled() || collider->IsTrigger()) continue;
			std::vector<Vector3> surface = collider->Triangles();
			triangles.insert(triangles.end(), surface.begin(), surface.end());
		}
	}
	for (const SceneObject* child : object.Children()) Collect(*child, layers, triangles);
}

void NavMeshData::AddGround(const SceneObject& object) {
	Collect(object, _layers, _triangles);
	_tiles.reset();
}

std::shared_ptr<const NavMeshTiles> NavMeshData::Tiles() const {
	if (_tiles) return _tiles;
	// A copy, so that building again after AddGround doesn't add the templates' triangles a second
	// time.
	std::vector<Vector3> triangles = _triangles;
	for (const std::string& key : _ground) {
		Ref<Template> file = Assets::LoadNow<Template>(key);
		if (!file) throw std::runtime_error("no ground under '" + key + "' for " + Name());
		for (const SceneObject* root : file->Roots()) Collect(*root, _layers, triangles);
		Assets::Release(file);
	}
	_tiles = NavMeshTiles::Build(triangles, *this);
	return _tiles;
}
