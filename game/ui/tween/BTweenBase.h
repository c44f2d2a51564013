#pragma once

#include "engine/world/Component.h"
#include "game/ui/tween/TweenEventList.h"

#include <string>
#include <vector>

// Moves one value of its object from a start to an end: a position, a size, an alpha. Screens play
// their tweens in named sets, through the BTweenGroup on the object or the nearest one above it:
//
//	Object 'Window' { BTweenGroup {},
//		BTweenScale { groups = {'In'}, from = {0.8, 0.8, 1}, to = {1, 1, 1}, duration = 0.2 } }
//
// A tween waits for its delay, then takes its duration; both together are its span. A backward pass
// runs the other way round. An object may have several tweens of a kind.
class BTweenBase : public Component {
public:
	static constexpr bool StandsSeveralTimes = true;

	enum class PlayStyle { Once, Loop, PingPong };

	PlayStyle Style = PlayStyle::Once;
	bool IgnoreTimeScale = false; // also plays while the time scale is 0
	float Duration = 1;
	float Delay = 0;
	std::vector<std::string> Groups; // names of the animations that it belongs to

	// An object that is told, by a call of that name, when a tween that plays once has ended.
	Ref<SceneObject> EventReceiver;
	std::string CallWhenFinished;

	TweenEventList OnForwardFinishedEventList;
	TweenEventList OnReverseFinishedEventList;
	TweenEventList OnLoopEventList; // at each restart; of a PingPong tween: once to and fro
	TweenEventList OnFinishedEventList;

	// From the start of that direction; the start value shows at once.
	virtual void Play(bool forward);
	void PlayForward() { Play(true); }
	void PlayReverse() { Play(false); }
	virtual void Pause();
	virtual void Resume();
	virtual void SetSpeed(float speed) { _speed = speed; }
	void Reverse() { _forward = !_forward; } // reverses it while it plays
	void Toggle();                           // likewise, and plays on if it stood still
	// To the end of the pass, with all that happens there. A tween that is switched off has to be forced.
	void Skip(bool forceToExit = false);
	virtual void ResetToBeginning();

	bool IsPlaying() const { return _isPlaying; }
	bool IsPause() const { return _isPause; }
	float Span() const { return Delay + Duration; }

	// Advances by the frame's time, for the update manager; or jumps to a time, for callers with a clock of
	// their own.
	void OnTimeKeeperUpdate();
	void OnTimeKeeperUpdate(float time);

	void OnCreate() override { OnAwake(); }
	static void Publish(Publisher& fields);

protected:
	BTweenBase();

	void PlayInternal();
	void StopInternal(bool isPause);
	void ResetToStartTime();
	void ResetToEndTime();
	float GetClampTime() const;
	void PlayCountFinishedTimeUpdate();
	void PlayCountFinishedEvents();
	void PlayCountFinishedUpdate();

	virtual void OnAwake() {}
	virtual void OnPlay() {}
	virtual void OnValueUpdate() {} // gives the object the value of the present time
	virtual void OnFinished() {}

	float _time = 0; // 0 to the span, perhaps one step beyond
	float _speed = 1;
	bool _forward = true;
	bool _startForward = true;

private:
	friend class BTweenUpdateManager; // stops tweens that fail

	bool _isPlaying = false;
	bool _isPause = false;
};
