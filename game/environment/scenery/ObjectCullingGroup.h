#pragma once

#include "game/core/update/CommonUpdateBehaviour.h"

#include <vector>

// Shows each of its targets, such as the lights of a house, only while the main camera is near it.
class ObjectCullingGroup : public util::CommonUpdateBehaviour {
public:
	// Disable hides all targets.
	void Enable() { Switch(true); }
	void Disable() { Switch(false); }

	void OnStart() override;
	void ExternalUpdate() override;
	static void Publish(Publisher& fields);

private:
	void Switch(bool active);

	std::vector<Ref<SceneObject>> targets;
	float visibleDistance = 40;
	bool isActive = true;
};

// Switches each of its targets when it enters or leaves the main camera's view, or crosses one of two distances.
class WindowCullingGroup : public util::CommonUpdateBehaviour {
public:
	void Enable() { Switch(true); }
	void Disable() { Switch(false); }

	void OnStart() override;
	void ExternalUpdate() override;
	static void Publish(Publisher& fields);

private:
	struct Sight {
		bool isVisible = false;
		int band = -1; // 1 up to the first distance, 2 up to the second, 3 beyond
		bool operator==(const Sight&) const = default;
	};

	void Switch(bool active);
	void OnStateChanged(SceneObject& target, Sight sight);

	std::vector<Ref<SceneObject>> targets;
	std::vector<Sight> _sights; // by target, from the last update
	float visibleDistance1 = 40;
	float visibleDistance2 = 45;
	float cameraCullingRadius = 1.5f;
	bool cullingFlag = true; // the last switch by distance has hidden a target
	bool _isEnable = true;
};
