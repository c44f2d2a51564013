#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/items/quest/QuestData.h"
#include "game/ui/dialog/UIWindow.h"

class BTweenGroup;
class SceneObject;

// Floats over the villager or the place that a step of the main request points to, while the player is near.
// It stands in the world, faces the camera, and keeps its size on the screen.
class QuestNorticeBalloon : public Component {
public:
	enum class State { Hide, Open, Wait, Close };

	static constexpr int NEXT_STEP = -1; // in place of a line, once all of them are done

	// The balloon for a line of a request. Each kind of request has its own, because the player may follow one of each.
	static Ref<QuestNorticeBalloon> For(Id<QUESTPARAM> request, int line);
	// Without a target, the offset is a place in the world; without either, there is no mark. The mark goes when its
	// line is done, and when its request moves on or is no longer a to-do.
	void SetNewTarget(Ref<SceneObject> target, Vector3 offset, Id<QUESTPARAM> request, int line);
	Ref<SceneObject> TargetObj() const { return _current.target; }
	void SetForceHide(bool isHide);
	bool IsForceHide() const { return _forceHide; }
	State CurrentState() const { return _window.Current(); }

	void OnCreate() override;
	void OnLateUpdate() override;
	static void Publish(Publisher& balloon);

private:
	struct Mark {
		Ref<SceneObject> target;
		Vector3 offset;
		bool isPlace = false;

		Id<QUESTPARAM> request = 0;
		int line = NEXT_STEP;
		quest::QuestData::Step step{};

		bool IsThere() const { return isPlace || (target && target->IsActive()); }
		bool IsStale() const;
	};

	bool ShouldShow() const;
	float GetDistanceSq() const;
	void UpdateTransform();

	Ref<BTweenGroup> _BTweenGroup; // It lies on what is seen of the balloon.
	float _dispDistance = 25;
	float _baseScale = 0.001f; // scale per metre of distance to the camera

	UIWindow<State, State::Open, State::Wait, State::Close, State::Hide> _window;
	Mark _current;
	Mark _new;
	bool _forceHide = false;
};
