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

// Everything that can be drawn, in batches of the same mesh and material. Find culls it for a view.
// It doesn't use the graphics device.
class RenderScene {
public:
	// The data of one instance, as laid out for the vertex shader.
	struct Instance {
		Vector4 x = {1, 0, 0, 0}, y = {0, 1, 0, 0}, z = {0, 0, 1, 0}; // the first three rows of the world matrix
		Color color = Color::White;
		Vector4 values = {1, 0, 0, 0}; // _alphaFade, _scriptFadeRate, _emissionRate
	};
	// Instances of the same mesh and material, which are drawn with one call.
	struct Draw {
		const Mesh* mesh;
		int section;
		const Material* material;
		const Properties* block;     // the renderer's, if it has a batch of its own
		const MeshRenderer* blended; // the renderer, if it has a batch of its own
		int first, count;            // range of View::instances
		bool fades;
		float distance; // from the camera; only for transparent things
	};
	// The view of a camera or a shadow map, and the things that Find has found in it.
	struct View {
		std::array<Plane, 6> planes;
		std::uint32_t layers = ~0u;
		bool shadows = false;
		bool orthographic = false;
		Vector3 eye;
		Matrix4x4 camera; // the camera's pose, for particles that face it
		// For a shadow map: the view in which shadows are visible, and their direction. Things whose shadows fall
		// outside of that view are left out.
		std::array<Plane, 6> receivers = {};
		Vector3 sunlight;
		bool coarse = false; // shows whatever can do with less detail without it
		bool blots = false;  // lays a soft shade below people and animals, where there are no shadow maps

		std::vector<Instance> instances;
		std::vector<Draw> opaque;
		std::vector<Draw> transparent; // from far to near
	};

	static RenderScene& Current();

	void Add(MeshRenderer& renderer);
	void Remove(MeshRenderer& renderer);
	// Call it when the renderer's mesh, materials or set of values has changed.
	void Refresh(MeshRenderer& renderer);
	void RefreshValues(MeshRenderer& renderer);

	std::vector<InstanceRenderer*> fields;
	std::vector<ParticleSystem*> particles;

	// Updates the entries of renderers that have moved.
	void Update();
	void Find(View& view);

	int Count() const { return int(_entries.size()); }

private:
	struct BatchIndex {
		int batch, index;
	};
	struct Entry {
		MeshRenderer* renderer;
		const SceneObject* host;
		Vector3 position, scale; // the pose that `instance` was made from
		Quaternion rotation;
		Instance instance;
		bool hasColor, hasFade, hasScriptFade, hasEmission;
		bool isFar = false; // so far away that it needs no detail
		double changedAt = -INFINITY;
		int seenIn = -1; // the last frame that had it in the picture
		std::vector<BatchIndex> batches;

		float DetailAt(float distance, float coarseFrom);
	};
	// The data that culling reads, packed for a fast loop.
	struct Reach {
		Vector3 center;
		float radius;
		std::uint32_t layer;
		bool castsShadow;
		bool isSeen;
		float distance; // from the camera, if it is seen
	};
	struct Key {
		Life mesh, material, renderer; // `renderer` is set for those that need a batch of their own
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
	enum class Detail { Only, Fine, Coarse };
	void FindInBatch(View& view, const Batch& batch, Detail detail);
	void FindFields(View& view);
	void FindInField(View& view, const InstanceRenderer& field, const Mesh& mesh, float from, float to);
	void FindParticles(View& view);
	void FindBlots(View& view);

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
