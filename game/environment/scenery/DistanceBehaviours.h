#pragma once

#include "engine/base/Curve.h"
#include "engine/picture/shapes/Mesh.h"
#include "game/core/update/CommonUpdateBehaviour.h"
#include "game/core/util/ValueAnimation.h"

#include <vector>

class Animator;
class Camera;
class ParticleSystem;

// Scenery that changes with its distance from the main camera, in metres along the ground.

// How a scale grows from near to far.
struct DistanceScale {
	float minScale = 0.2f, minScaleDistance = 0;
	float maxScale = 10, maxScaleDistance = 4000;

	float At(float distance) const;
	static void Publish(Publisher& fields);
};

// An effect that widens with distance, and tells its animators how far away it is.
class AnimatorEffectDistanceScale : public Component {
public:
	static constexpr const char* PARAMETER = "Blend";

	// It grows in over half a second, and goes at once.
	void SetActive(bool active);

	void OnStart() override;
	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	void SetBlend(float blend);

	DistanceScale _scale;
	float maxScaleY = 10;
	std::vector<Ref<Animator>> _animators;
	float minBlendDistance = 0, maxBlendDistance = 100;
	float easingVal = 0;
	util::anim::QVValueEasingFloat _easing;
	Vector3 objectScale; // at the start
};

// Lets objects grow with distance so that they stay readable, and particles thin out as the camera nears.
class ObjectDistanceScale : public util::CommonUpdateBehaviour {
public:
	struct AlphaSettings {
		Ref<ParticleSystem> particles;
		float MinChangeDistance = 0, MaxChangeDistance = 100;
		float EndAlpha = 0.1f; // alpha when the player is near
		float startAlpha = 1;  // alpha when the player is far: the particles' own

		static void Publish(Publisher& fields);
	};

	void OnStart() override;
	void ExternalUpdate() override;
	static void Publish(Publisher& fields);

private:
	DistanceScale _scale;
	std::vector<Ref<SceneObject>> _targetList;
	std::vector<Vector3> _startScales;
	std::vector<AlphaSettings> AlphaSettingList;
};

// Sets how many particles come, and how large, by curves that run from near (0) to far (1).
class ParticleDistanceChange : public util::CommonUpdateBehaviour {
public:
	struct ParticleSettings {
		Ref<ParticleSystem> particles;
		Curve _emissionRate, _startSize_Min, _startSize_Max;

		static void Publish(Publisher& fields);
	};

	void OnStart() override;
	void ExternalUpdate() override;
	static void Publish(Publisher& fields);

private:
	float minScaleDistance = 0, maxScaleDistance = 30;
	std::vector<ParticleSettings> ParticleSettingsList;
};

// Turns its object about the vertical, to face the main camera.
class BillBoard : public Component {
public:
	void OnUpdate() override;
};

// Shows each object below it only while that is near the camera: its own, or else the main one.
class GrassMeshVisibilityController : public Component {
public:
	void OnStart() override { Collect(Host()); }
	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	void Collect(const SceneObject& parent);

	Ref<Camera> cam;
	float distanceSqr = 0;
	std::vector<Ref<SceneObject>> _parts;
};

// Which meshes grass is grown from, for each part of the land and each season. Whoever grows it reads this.
class GrassGeometryMeshGenerator : public Component {
public:
	enum class Area { Center, Spring, Summer, Autumn, Winter, Evergreen };
	struct AreaMesh {
		MeshSource mesh;
		Area area = Area::Center;

		static void Publish(Publisher& fields);
	};
	struct AreaDivisionMeshGroup {
		std::vector<AreaMesh> meshes;

		bool IsNull() const; // nothing grows of it
		static void Publish(Publisher& fields);
	};

	float cellWidth = 10; // metres
	std::vector<AreaDivisionMeshGroup> groups;

	static void Publish(Publisher& fields);
};

// Says for the whole game in how many seconds things gain their detail when they come near.
class LOD_Control : public Component {
public:
	void OnStart() override;
	static void Publish(Publisher& fields);

private:
	float _LODFadeTime = 0;
};
