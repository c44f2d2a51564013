#pragma once

#include "engine/base/Delegate.h"
#include "game/event/EventExecutor.h"
#include "game/masterdata/Id.h"

class InputTouch;
struct ACTIONSTATEID;
namespace evet {
struct TapResult;
}

// Runs an event in which the player does a piece of work, written as one task. The event ends with that task, and
// however it ends, GiveBack is called once. The player's motion tells CallEvent when the work takes effect.
//
//	Task<> SawExecutor::Work() { co_await Perform(ACTIONSTATEID::Saw); }
//	void SawExecutor::CallEvent(std::string_view name) { if (name == "Saw") … }
class WorkExecutor : public evet::EventExecutor {
public:
	void OnStarted() final { Run(WorkAndEnd()); }
	void OnUpdate() override {}
	void End() final;
	void Cancel() final;

protected:
	// How the walk to what is worked on has ended: the player has arrived, there is no path, or it was cancelled.
	enum class MovetoState { Complete, EnableMoveTo, NotConAction };

	virtual Task<> Work() = 0;
	virtual void GiveBack() {}

	// Waits that end the task when the event is stopped.
	auto WaitFrame() const { return NextFrame(_stop.Token()); }
	auto WaitSeconds(float seconds) const { return Seconds(seconds, _stop.Token()); }
	auto WaitUnscaledSeconds(float seconds) const { return UnscaledSeconds(seconds, _stop.Token()); }
	auto WaitUntil(auto condition) const { return Until(std::move(condition), _stop.Token()); }

	// Starts an action state of the player, and waits until they are at rest again.
	Task<> Perform(Id<ACTIONSTATEID> state);
	// The same for a tool that swings again when the gamepad's button is pressed or its target is touched.
	Task<> PerformBlows(Id<ACTIONSTATEID> state, Delegate<bool(const evet::TapResult&)> isTarget);
	// Shows an item that the player has met for the first time.
	Task<> OpenWindow(Id<ITEMPARAM> item);

private:
	Task<> WorkAndEnd();
	void Touched(InputTouch& touch);
	void Stop();

	CancellationTokenSource _stop;
	Delegate<bool(const evet::TapResult&)> _isTarget; // only set while it handles touches
};
