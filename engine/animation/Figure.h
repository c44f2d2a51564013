#pragma once

#include "engine/animation/Pose.h"
#include "engine/picture/Properties.h"
#include "engine/world/SceneObject.h"

class MeshRenderer;
class Publisher;

// The rest pose of one part.
struct RestingPart {
	Ref<SceneObject> part;
	Vector3 position;
	Quaternion rotation;
	Vector3 scale = Vector3::One;

	static void Publish(Publisher& fields);
};

// The objects whose poses and values a graph animates.
class Figure {
public:
	// Finds the parts below the object, and adds the rest poses that the list lacks.
	void Find(const AnimatorRules& rules, SceneObject& object, std::vector<RestingPart>& rests);

	// Indices of all that a layer covers: what its clips animate, on or below the parts that it names.
	Pose::Indices CoverOf(const AnimatorRules& rules, const AnimatorRules::Layer& layer) const;

	void Take(const Pose& pose);

private:
	template <class T>
	struct Part {
		Ref<SceneObject> object; // none if the figure lacks this part
		T rest;
	};

	struct Number {
		Ref<SceneObject> object;
		Ref<MeshRenderer> renderer; // on that object or below it
		int blendShape;             // index; negative: the property is set instead
		PropertyId property;
	};

	std::vector<Part<Quaternion>> _turned;
	std::vector<Part<Vector3>> _moved, _scaled;
	std::vector<Number> _numbers;
};
