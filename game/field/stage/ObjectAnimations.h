#pragma once

#include "engine/world/Component.h"

class Animator;

namespace stage {

// An object whose animator plays a sequence when an event's script asks for it.
class ObjectAnimationBase : public Component {
public:
	virtual void Play();
	virtual void Resume() {} // lets a sequence of several steps take the next
	bool IsFinish() const { return _finish; }

protected:
	void SetTrigger(std::string_view trigger);
	// Whether the state that the last trigger led to has played through. True without an animator.
	bool IsFinishedAnimation() const;

	bool _finish = true;

private:
	Ref<Animator> _animator;
	int32_t _curAnimationHash = 0; // of the state at the last trigger
};

// Plays once: the trigger "Play", and "Finish" afterwards.
class SimpleAnimation : public ObjectAnimationBase {
public:
	void Play() override;
	void OnUpdate() override;
};

// Breaks a rockfall up in five steps. Each takes the trigger "Next", and waits for a Resume.
class RockBomberAnimation : public ObjectAnimationBase {
public:
	void Play() override;
	void Resume() override { _playerCount++; }
	void OnUpdate() override;

private:
	int32_t _count = 0;       // steps taken
	int32_t _playerCount = 0; // steps allowed
};

} // namespace stage
