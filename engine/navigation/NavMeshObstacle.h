#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

// An obstacle for characters. While it is enabled and carves, paths lead round it.
class NavMeshObstacle : public Component {
public:
	enum class Form { Capsule, Box };

	bool IsCarving() const { return _carving; }
	void SetCarving(bool carving) { _carving = carving; }

	// Sizes in the object's own space.
	Form form = Form::Capsule;
	Vector3 center;
	Vector3 size = Vector3::One; // of a box
	float radius = 0.5f;         // of a capsule
	float height = 2;            // of a capsule, with its round ends

	void OnEnable() override;
	void OnDisable() override;

	static void Publish(Publisher&);

private:
	bool _carving = true;
};
