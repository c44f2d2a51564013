#pragma once

#include "game/event/EventTouchObject.h"

namespace farm {

// A nest. A tap walks the player to its front and starts the event of whatever lies in it.
class AnimalBed : public evet::EventTouchObject {
public:
	bool OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) override;
	bool JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
							  bool& updatedCursor) override;
	bool CheckExecuteTapEvent(bool& cancel) override;
	void OnStart() override {}
	static void Publish(Publisher&) {}

private:
	static constexpr float NEAR_THRES = 0.1f; // squared metres

	Vector3 Front() const;
};

// The bell that lets the animals out and calls them in.
class AnimalBell : public evet::EventTouchObjectCommon {
public:
	bool JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
							  bool& updatedCursor) override;
	static void Publish(Publisher& fields);

private:
	Ref<SceneObject> _cursorPos;
};

}
