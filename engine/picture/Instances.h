#pragma once

#include "engine/base/Math.h"
#include "engine/picture/shapes/Mesh.h"
#include "engine/world/Component.h"

#include <span>

class Material;

// Draws very many instances of one mesh, each with its own colour: grass, flowers, pebbles. They have no
// scene objects of their own. Far ones show the mesh's coarse shapes, if it has any.
class InstanceRenderer : public Component {
public:
	struct Instance {
		Vector3 position;
		float yaw = 0; // degrees
		float scale = 1;
		Color color = Color::White;
		bool visible = true;
		static void Publish(Publisher& fields);
	};

	float farthest = 60; // metres from the camera; farther ones aren't drawn
	bool castsShadow = false;

	void SetMesh(Ref<Mesh> mesh, Ref<Material> material = nullptr);
	void SetInstances(std::vector<Instance> instances);
	int Count() const { return int(_instances.size()); }
	const Instance& operator[](int index) const { return _instances.at(index); }
	// Quick unless the instance moves, which sorts all of them again.
	void Change(int index, const Instance& instance);
	// For callers that cull instances themselves: draws only these, at world positions.
	void ShowOnly(std::span<const Instance> instances);

	InstanceRenderer();
	~InstanceRenderer() override;
	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	friend class RenderScene;

	struct Cell; // neighbouring instances, which are culled together
	struct CellIndex {
		int cell, index;
	};
	void Sort();

	MeshSource _source;
	Ref<Material> _material;
	std::vector<Instance> _instances;
	std::vector<Cell> _cells;
	std::vector<CellIndex> _indices; // by instance, valid after Sort
	bool _changed = false;
};
