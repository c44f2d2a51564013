#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Math.h"
#include "engine/world/SceneObject.h"
#include "game/core/util/ValueAnimation.h"

#include <optional>

class RectTransform;
class WorldMapCursor;

// The map's picture and all that lies on it, which scrolls behind a window.
//
// It keeps one point of the map in focus. That point is in the middle of the window, unless the picture has reached
// its edge: then the gamepad's cursor leaves the middle and goes on. Positions are scaled ones.
class WorldMapMapImage : public Component {
public:
	void Init(RectTransform& window, Vector2 mapSize, WorldMapCursor& cursor);

	// The ratio is the new scale over the old one. The point in focus stays there.
	void SetScale(float scaleRate, float fromPreScaleRate);
	void MoveMapImage(Vector2 inputVec);
	void SetMapPosition(Vector2 position);
	void SetMapPositionNonLimit(Vector2 position); // for the small map, whose middle is the player wherever they are
	Task<> PlayMoveAnim(Vector2 toPos, float time, util::anim::Easing easing);
	// Whoever keeps the icons sets each scale. Another point, if there is one, slides into focus meanwhile.
	Task<> PlayScaleAnim(float fromScale, float toScale, float time, util::anim::Easing easing,
						 std::optional<Vector2> toPos, Delegate<void(float)> setScale);
	void ResetCursorPos() { SetMapPosition(Center()); }

	Vector2 Focus() const { return _focus; }
	Vector2 Center() const; // the point in the middle of the window
	// The nearest point to that one which can be in focus.
	Vector2 Reachable(Vector2 position) const;

	static void Publish(Publisher& image);

private:
	Vector2 Limited(Vector2 center) const;

	Ref<SceneObject> _scaler; // the scaled parent of the picture
	Ref<RectTransform> _window;
	Ref<WorldMapCursor> _cursor;
	Vector2 _mapSize;        // size at scale 1
	float _yLimitOffset = 0; // height of the strip of the window that the menu's tabs cover
	float _scale = 1;
	Vector2 _focus;
};

// Marks the place that the player has chosen to walk to.
class WorldMapAutoMoveMarker : public Component {
public:
	enum class State { Disable, Destination, NoEntry };

	State GetState() const { return _state; }
	void SetState(State state);
	void SetPosition(Vector2 scaledPosition);
	void SetNextScaleRatio(float scaleRatio);

	static void Publish(Publisher& marker);

private:
	Ref<SceneObject> _destination, _noEntry;
	State _state = State::Disable;
};

// Darkens the edge of the small map, below its icons. It lies on the picture, and stays where it is as that scrolls.
class WorldMapBlackFade : public Component {
public:
	void SetActive(bool active) { Host().SetActive(active); }
	void OnMinimapUpdate() { Host().SetPosition(_keepPositionTransform->Position()); }

	static void Publish(Publisher& fade);

private:
	Ref<SceneObject> _keepPositionTransform;
};
