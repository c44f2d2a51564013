#pragma once

#include "engine/world/Component.h"

// The staged effects that scripts can start.
enum class Staging : int32_t { GodLake_01, GodLake_02, GodBridge_01, GodBridge_02 };

// A part map's object for one of them.
struct StagingInfo {
	::Staging Staging = {};
	Ref<::SceneObject> SceneObject;

	static void Publish(Publisher& fields);
};

// Base of the staged effects of the background.
class StagingBase : public Component {
public:
	::Staging Staging() const { return _staging; }

	virtual void Play() = 0;
	virtual void End() {}
	virtual void SetStagingSE(bool enable) {}

	static void Publish(Publisher& fields);

protected:
	::Staging _staging = {};
};
