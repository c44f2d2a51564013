#pragma once

#include "engine/base/Task.h"
#include "engine/base/Time.h"
#include "engine/world/SceneObject.h"
#include "game/core/util/ValueAnimation.h"

// How the parts of the map are placed and moved. The map is flat, and moves while the game is paused.
namespace worldmap {

using util::anim::Easing;

inline Vector2 PlaceOf(const SceneObject& part) { return {part.LocalPosition().x, part.LocalPosition().y}; }
inline void Place(SceneObject& part, Vector2 position) { part.SetLocalPosition({position.x, position.y, 0}); }
inline void Resize(SceneObject& part, float scale) { part.SetLocalScale({scale, scale, 1}); }

// Calls step(progress) in every frame for so many unscaled seconds, the last time with 1.
template <class Step>
Task<> Animate(float seconds, Easing easing, Step step) {
	for (float time = Time::UnscaledDelta(); time < seconds; time += Time::UnscaledDelta()) {
		step(util::anim::CurveOf(easing, time / seconds));
		co_await NextFrame();
	}
	step(1.0f);
}

}
