#pragma once

// Private to engine/picture.

#include "engine/base/Math.h"
#include "engine/base/Object.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Instances.h"

#include <array>
#include <unordered_map>
#include <vector>

class Material;
class Mesh;
class MeshRenderer;
class ParticleSystem;
class Properties;

// All that could be drawn, sorted by mesh and material, so that equal things are drawn together; finds
// what lies in a view. Knows nothing of the device.
class RenderScene {
public:
	// As the vertex shader takes it.
	struct Instance {
		Vector4 x = {1, 0, 0, 0}, y = {0, 1, 0, 0}, z = {0, 0, 1, 0}; // rows of its matrix
		Color color = Color::White;
		Vector4 values = {1, 0, 0, 0}; // _alphaFade, _scriptFadeRate, _emissionRate
	};
	// Equal things, drawn together.
	struct Draw {
		const Mesh* mesh;
		int section;
		const Material* material;
		const Properties* block;     // of a renderer that differs
		const MeshRenderer* blended; // has a shape of its own
		int first, count;            // of instances
		bool fades;
		float distance; // of transparent ones
	};
	// What a camera or a shadow map looks at, and what it found there.
	struct View {
		std::array<Plane, 6> planes;
		std::uint32_t layers = ~0u;
		bool shadows = false;
		bool orthographic = false;
		Vector3 eye;
		Matrix4x4 camera; // its pose, for what turns towards it
		// Of a shadow map: where shadows are seen, and the way they fall. What throws none there is left out.
		std::array<Plane, 6> receivers = {};
		Vector3 sunlight;

		std::vector<Instance> instances;
		std::vector<Draw> opaque;
		std::vector<Draw> transparent; // far ones first
	};

	static RenderScene& Current();

	void Add(MeshRenderer& renderer);
	void Remove(MeshRenderer& renderer);
	// Its mesh, materials or values have changed.
	void Refresh(MeshRenderer& renderer);
	void RefreshValues(MeshRenderer& renderer);

	std::vector<InstanceRenderer*> fields;
	std::vector<ParticleSystem*> particles;

	// Updates the entries of the renderers that have moved.
	void Update();
	void Find(View& view);

	int Count() const { return int(_entries.size()); }

private:
	struct Place {
		int batch, index;
	};
	struct Entry {
		MeshRenderer* renderer;
		const SceneObject* host;
		Vector3 position, scale; // what the rest was made from
		Quaternion rotation;
		Instance instance;
		bool hasColor, hasFade, hasScriptFade, hasEmission;
		std::vector<Place> places;
	};
	// The data that culling reads, packed for a fast loop.
	struct Reach {
		Vector3 center;
		float radius;
		std::uint32_t layer;
		bool castsShadow;
		bool isSeen;
		float distance; // from the eye, while it is seen
	};
	struct Key {
		Life mesh, material, renderer; // the last one only of those that can't share
		int section;
		bool operator==(const Key&) const = default;
	};
	struct KeyHash {
		std::size_t operator()(const Key& key) const;
	};
	struct Batch {
		Ref<Mesh> mesh;
		Ref<Material> material;
		MeshRenderer* own;
		int section;
		std::vector<int> entries;
	};

	void PutInBatches(int entry);
	void TakeFromBatches(int entry);
	void Move(Entry& entry, Reach& reach);
	void FindInBatch(View& view, const Batch& batch, const Mesh& mesh, float nearest, float farthest);
	void FindFields(View& view);
	void FindParticles(View& view);

	std::vector<Entry> _entries;
	std::vector<Reach> _reaches;
	std::vector<Batch> _batches;
	std::vector<int> _freeBatches;
	std::unordered_map<Key, int, KeyHash> _byKey;
};

struct InstanceRenderer::Cell {
	Bounds bounds;
	std::vector<RenderScene::Instance> instances;
};
