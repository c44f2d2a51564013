#pragma once

#include "engine/base/Math.h"
#include "engine/picture/shapes/Mesh.h"
#include "engine/world/Component.h"

#include <span>

class Material;

// Draws one mesh in very many places, each with its own colour: grass, flowers, pebbles. They have no
// objects of their own; far ones are left out.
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

	float farthest = 60; // from the camera
	bool castsShadow = false;

	void SetMesh(Ref<Mesh> mesh, Ref<Material> material = nullptr);
	void SetInstances(std::vector<Instance> instances);
	int Count() const { return int(_instances.size()); }
	const Instance& operator[](int index) const { return _instances.at(index); }
	// Quick as long as the instance stays where it is.
	void Change(int index, const Instance& instance);
	// For callers that cull instances themselves: draws just these, at positions in world space.
	void ShowOnly(std::span<const Instance> instances);

	InstanceRenderer();
	~InstanceRenderer() override;
	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	friend class RenderScene;

	struct Cell; // those near each other, so that far ones can be left out together
	struct Place {
		int cell, index;
	};
	void Sort();

	MeshSource _source;
	Ref<Material> _material;
	std::vector<Instance> _instances;
	std::vector<Cell> _cells;
	std::vector<Place> _places; // of each instance, once they are sorted
	bool _changed = false;
};
