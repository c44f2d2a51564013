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

// The parts below an object that a graph moves.
class Figure {
public:
	// Adds to the resting parts those that it finds for the first time.
	void Find(const AnimatorRules& rules, SceneObject& object, std::vector<RestingPart>& rests);

	// What a layer covers: the things that its clips move, below the parts that it names.
	Pose::Places CoverOf(const AnimatorRules& rules, const AnimatorRules::Layer& layer) const;

	void Take(const Pose& pose);

private:
	template <class T>
	struct Part {
		Ref<SceneObject> object; // none: the figure has no such part
		T rest;
	};

	struct Number {
		Ref<SceneObject> object;
		Ref<MeshRenderer> renderer; // on the object or below it
		int blendShape;             // negative: a value of its materials
		PropertyId property;
	};

	std::vector<Part<Quaternion>> _turned;
	std::vector<Part<Vector3>> _moved, _scaled;
	std::vector<Number> _numbers;
};
