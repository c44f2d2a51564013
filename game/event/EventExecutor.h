#pragma once

#include "engine/base/Owned.h"
#include "engine/base/Task.h"
#include "masterdata/CSEVENTEXECUTORTYPE.h"

#include <string_view>

class SceneObject;

namespace evet {

// Runs an event that is written in C++ rather than as a script. The manager makes one for each such event, and
// lets go of it after the event's end. A class joins from its own .cpp, under the key that the event's row of
// EventExceptionSettings names:
//
//	EVENT_EXECUTOR(Pick, PickItemExecutor)
//
//	void PickItemExecutor::OnStarted() { Run(Pick()); }
//	Task<> PickItemExecutor::Pick() { …; co_await Until(…); End(); }
class EventExecutor : public Object {
public:
	// Ends the event. It does nothing once the event has ended or was stopped, so it never ends a later one.
	virtual void End();
	virtual void OnStarted() = 0;
	virtual void OnUpdate() = 0;
	// A signal from a character's motion, such as "Hoe".
	virtual void CallEvent(std::string_view eventName) {}
	// The event is being stopped from outside, or has failed. Whoever overrides it gives back what it holds.
	virtual void Cancel() { _canceled = true; }

	void SetTarget(Ref<SceneObject> target) { _target = target; }

protected:
	// Lets a task go on by itself. When it fails, the error is logged and the event is stopped.
	void Run(Task<> task) { Supervise(std::move(task)).Forget(); }

	Ref<SceneObject> _target;
	bool _canceled = false;

private:
	Task<> Supervise(Task<> task);
};

class EventExecutorRegistration {
public:
	using Make = Owned<EventExecutor> (*)();
	EventExecutorRegistration(CSEVENTEXECUTORTYPE::Defs index, Make make);
};

} // namespace evet

#define EVENT_EXECUTOR(Key, Class)                                                                                     \
	static const ::evet::EventExecutorRegistration eventExecutor##Key{                                                 \
		CSEVENTEXECUTORTYPE::Key, [] { return Owned<::evet::EventExecutor>(new Class); }};
