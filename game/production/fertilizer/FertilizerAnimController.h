#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/services/sound/AudioHandle.h"

class Animator;

namespace fertilizer {

// The working machine's rumble, which is heard only from near by.
class FertilizerSoundController {
public:
	void FadeinSe();
	void FadeoutSe();
	void StopSound();
	bool IsPlaying() const { return _isPlaying; }

private:
	AudioHandle _se;
	bool _isPlaying = false; // false while it fades out
};

// Shows the fertiliser machine at rest, at work, or with its order done.
class FertilizerAnimController : public Component {
public:
	enum class State { Wait, Work, Finish };
	static constexpr float SE_VALID_SQ = 25; // the square of the metres within which it is heard

	State CurrentState() const { return _state; }

	void OnUpdate() override;
	void OnDestroy() override { _soundCtrl.StopSound(); }
	static void Publish(Publisher& machine);

private:
	void ChangeState(State state);
	void FollowPlayer();

	Ref<Animator> _anim;
	State _state = State::Wait;
	FertilizerSoundController _soundCtrl;
};

}

namespace craft {

// The machine's hammer. It stamps in its mount while there is an order, and otherwise lies where its template has it.
class CraftHammerController : public Component {
public:
	void OnStart() override;
	void OnUpdate() override;
	static void Publish(Publisher& hammer);

private:
	Ref<Animator> _anim;
	Vector3 _pos;
	Quaternion _rot;
	bool _crafting = false;
};

}
