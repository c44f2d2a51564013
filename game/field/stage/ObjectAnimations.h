#pragma once

#include "engine/world/Component.h"

class Animator;

namespace stage {

// An object whose animator plays a sequence for an event's script.
class ObjectAnimationBase : public Component {
public:
	virtual void Play();
	virtual void Resume() {} // allows the next step of a sequence
	bool IsFinish() const { return _finish; }

protected:
	void SetTrigger(std::string_view trigger);
	// Whether the state after the last trigger has been played to its end. True without an animator.
	bool IsFinishedAnimation() const;

	bool _finish = true;

private:
	Ref<Animator> _animator;
	int32_t _curAnimationHash = 0; // hash of the animator's state when the last trigger was set
};

// Plays one animation: sets the trigger "Play", and "Finish" afterwards.
class SimpleAnimation : public ObjectAnimationBase {
public:
	void Play() override;
	void OnUpdate() override;
};

// Breaks a rockfall up in five steps. Each waits for Resume, and sets the trigger "Next".
class RockBomberAnimation : public ObjectAnimationBase {
public:
	void Play() override;
	void Resume() override { _playerCount++; }
	void OnUpdate() override;

private:
	int32_t _count = 0;       // steps played
	int32_t _playerCount = 0; // steps allowed by Resume
};

} // namespace stage
