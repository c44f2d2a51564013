#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

class Material;
class Mesh;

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
	};

	float farthest = 60; // from the camera
	bool castsShadow = false;

	void SetMesh(Ref<Mesh> mesh, Ref<Material> material = nullptr);
	void SetInstances(std::vector<Instance> instances);
	int Count() const { return int(_instances.size()); }
	const Instance& operator[](int index) const { return _instances.at(index); }
	void Change(int index, const Instance& instance);

	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	friend class Renderer;

	struct Cell {
		Bounds bounds;
		std::vector<int> instances;
	};
	void Sort();

	Ref<Mesh> _mesh;
	Ref<Material> _material;
	std::vector<Instance> _instances;
	std::vector<Cell> _cells; // by place, so that whole ones can be left out
	bool _changed = false;
};
