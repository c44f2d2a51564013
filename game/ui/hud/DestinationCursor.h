#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "engine/world/Layers.h"

#include <array>
#include <vector>

class SceneObject;

// Marks where a tap has sent the player: a ring on the ground, and above it a picture that says what the tap meant.
// The player makes one from content/ui/hud/DestinationCursor.lua.
class DestinationCursor : public Component {
public:
	enum class ResultType { Move, Event, NoEntry, Max };

	// The ground is looked for from so far above the point, so far down.
	static constexpr float RAYCAST_START = 1;
	static constexpr float RAYCAST_DISTANCE = 10;
	static constexpr float CIRCLE_BASE_HEIGHT = 0.1f;
	static constexpr float ARROW_BASE_HEIGHT = 0.1f;

	// The offset lifts the picture. With an object to trace, the marker follows that.
	void Set(Vector3 pos, ResultType type, Vector3 offset = {}, Ref<SceneObject> traceTrans = nullptr,
			 bool ignoreRaycast = false);
	void Hide();
	void SetActiveCircle(bool active);

	void OnCreate() override;
	void OnLateUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& marker);

private:
	void ShowIcon(ResultType type); // Max: no icon

	std::vector<Ref<SceneObject>> _circle;
	std::array<Ref<SceneObject>, std::size_t(ResultType::Max)> _cursors;
	Ref<SceneObject> _traceObj;
	Vector3 _arrowOffset;
	Vector3 _updateTraceCircle; // offset from the followed object to the marker
};
