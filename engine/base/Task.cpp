/*
 * Resumes coroutines in step with the phases of a frame. An awaited Waiter joins the WaitList of
 * its phase, and Run resumes the tasks whose wait is over. All promises form a ring, and those
 * that await each other are also linked as a chain, so that stopping reaches a whole chain. A
 * Handle and its Promise point at each other, and whichever goes first clears the other's pointer.
 * BeginFrame must come before RunUpdatePhase, which admits nobody itself.
 */
#include "engine/base/Task.h"

#include "engine/base/Notice.h"
#include "engine/base/Time.h"

#include <algorithm>
#include <stdexcept>

void CancellationToken::ThrowIfCancellationRequested() const {
	if (IsCancellationRequested()) throw Cancelled();
}

CancellationToken CancellationTokenSource::Token() const {
	CancellationToken token;
	token._cancelled = _cancelled;
	return token;
}

namespace tasks {

// The tasks that wait for one phase. Those that begin to wait while it runs resume in the next one.
class WaitList {
public:
	void Join(Waiter& waiter) {
		waiter._joined = true;
		_joining.push_back(&waiter);
	}

	void Leave(Waiter& waiter) {
		waiter._joined = false;
		for (auto* list : {&_joining, &_waiting}) {
			auto found = std::find(list->rbegin(), list->rend(), &waiter);
			// The entry is blanked, not erased: a task resumed by Run may destroy another that
			// waits, and Run's indices must stay valid.
			if (found != list->rend()) {
				*found = nullptr;
				return;
			}
		}
	}

	// Adds the tasks that began to wait since the last run.
	void Admit() {
		if (_waiting.empty()) {
			_waiting.swap(_joining);
		} else {
			_waiting.insert(_waiting.end(), _joining.begin(), _joining.end());
			_joining.clear();
		}
	}

	void Run() {
		// Waiters that stay move to the front in order: if A is over, B waits on and C is blank, B
		// lands in slot 0 and the list shrinks to 1.
		std::size_t kept = 0;
		for (std::size_t i = 0; i < _waiting.size(); i++) {
			Waiter* waiter = _waiting[i];
			if (!waiter) continue;
			// A cancelled waiter is resumed without being asked, so that its await_resume can
			// throw.
			if (waiter->_isOver && !waiter->_token.IsCancellationRequested() && !waiter->_isOver(*waiter)) {
				_waiting[i] = nullptr;
				_waiting[kept++] = waiter;
				continue;
			}
			// The waiter lives in the task's frame, which may be gone after resume, so entry and
			// flag are cleared first.
			_waiting[i] = nullptr;
			waiter->_joined = false;
			waiter->_task.resume();
		}
		_waiting.resize(kept);
	}

private:
	std::vector<Waiter*> _joining;
	std::vector<Waiter*> _waiting;
};

namespace {

WaitList& ListOf(Waiter::Phase phase) {
	// Never destroyed: tasks that static objects hold may end after everything else.
	static WaitList* lists = new WaitList[3];
	return lists[int(phase)];
}

Promise* allTasks = nullptr;

}

void Waiter::Join() { ListOf(_phase).Join(*this); }
void Waiter::Leave() { ListOf(_phase).Leave(*this); }

FrameWaiter::FrameWaiter(int frames, CancellationToken token)
	: Waiter(Phase::Update, std::move(token)), _count(frames) {
	// Frames(2) counts to 1 in the first update phase that asks, and to 0 in the second, where the
	// task resumes.
	_isOver = [](Waiter& waiter) { return --static_cast<FrameWaiter&>(waiter)._count <= 0; };
}

TimeWaiter::TimeWaiter(float seconds, bool scaled, CancellationToken token)
	: Waiter(Phase::Update, std::move(token)), _end((scaled ? Time::Now() : Time::UnscaledNow()) + seconds),
	  _scaled(scaled) {
	_isOver = [](Waiter& waiter) {
		auto& self = static_cast<TimeWaiter&>(waiter);
		// The tolerance is for rounding errors in the sum of frame times.
		return (self._scaled ? Time::Now() : Time::UnscaledNow()) >= self._end - 1e-6;
	};
}

void Promise::Enter() {
	if (!allTasks) {
		_previous = _next = this;
		allTasks = this;
	} else {
		// A new task goes in just before the head, so the head's _previous is the newest.
		_next = allTasks;
		_previous = allTasks->_previous;
		_previous->_next = _next->_previous = this;
	}
}

Promise::~Promise() {
	if (allTasks == this) allTasks = _next == this ? nullptr : _next;
	_previous->_next = _next;
	_next->_previous = _previous;
	if (_holder) _holder->_promise = nullptr;
	if (_awaitedBy) _awaitedBy->_awaits = nullptr;
	if (_awaits) {
		_awaits->_awaitedBy = nullptr;
		_awaits->_awaiter = nullptr;
	}
}

std::coroutine_handle<> Promise::Finish() noexcept {
	_done = true;
	// Releasing the object may delete it, and with it the handle that holds this very task.
	Keeper keeper = std::move(_keeper);
	// The awaiter resumes directly from here and receives the error through RethrowError.
	if (_awaiter) return _awaiter;
	// A handle keeps the error for a later look, so it is logged now only if there is no handle or
	// the task is supervised.
	if (_error && (!_holder || _supervised)) LogError(keeper.GetObject());
	// This frees the promise too; no member may be used after it.
	if (!_holder) _task.destroy();
	return std::noop_coroutine();
}

void Promise::LogError(const Object* object) noexcept {
	if (_observed) return;
	_observed = true;
	try {
		std::rethrow_exception(_error);
	} catch (const Cancelled&) {
	} catch (...) {
		LogCaughtError(object ? ("a task of " + object->Describe()).c_str() : "a task");
	}
}

bool Promise::IsStopping() const {
	const Promise* root = this;
	while (root->_awaitedBy) root = root->_awaitedBy;
	return root->_stopping;
}

bool Promise::IsWaiting() const {
	// Outer tasks are suspended while they await another, so the innermost tells whether the chain
	// can be destroyed.
	const Promise* innermost = this;
	while (innermost->_awaits) innermost = innermost->_awaits;
	return innermost->_waits;
}

Handle::Handle(Promise& promise, std::coroutine_handle<> task) : _promise(&promise) {
	promise._task = task;
	promise._holder = this;
}

Handle& Handle::operator=(Handle&& other) noexcept {
	if (this == &other) return *this;
	Forget();
	_promise = std::exchange(other._promise, nullptr);
	if (_promise) _promise->_holder = this;
	return *this;
}

void Handle::Forget() {
	Promise* promise = std::exchange(_promise, nullptr);
	if (!promise) return;
	promise->_holder = nullptr;
	// Finish leaves a held task's frame to its handle, so it is freed here. A task still under way
	// that nobody awaits goes on, and Finish frees it.
	if (promise->_done) {
		if (promise->_error) promise->LogError(nullptr);
		promise->_task.destroy();
	} else if (promise->_awaitedBy) {
		// The awaiting task is being destroyed, and this one with it.
		promise->_task.destroy();
	}
}

void Handle::Stop() {
	Promise* promise = std::exchange(_promise, nullptr);
	if (!promise) return;
	promise->_holder = nullptr;
	// Only a suspended coroutine may be destroyed. One that is running gets the flag, and
	// await_transform throws Cancelled at its next wait.
	if (promise->_done || promise->IsWaiting()) {
		promise->_task.destroy();
	} else {
		promise->_stopping = true;
	}
}

void Handle::BeAwaitedBy(Promise& awaiter) {
	if (_promise->_awaitedBy) throw std::logic_error("two tasks wait for the same one");
	_promise->_awaitedBy = &awaiter;
	awaiter._awaits = _promise;
}

void Handle::RethrowError() const {
	if (!_promise) throw Cancelled();
	if (!_promise->_error) return;
	_promise->_observed = true;
	std::rethrow_exception(_promise->_error);
}

void StopAll() {
	while (allTasks) {
		// Destroying the outermost task takes along those it awaits, so the ring is read afresh in
		// each pass.
		Promise* root = allTasks->_previous;
		while (root->_awaitedBy) root = root->_awaitedBy;
		root->_task.destroy();
	}
}

void BeginFrame() { ListOf(Waiter::Phase::Update).Admit(); }

void RunUpdatePhase() { ListOf(Waiter::Phase::Update).Run(); }

void RunFixedStep() {
	ListOf(Waiter::Phase::FixedStep).Admit();
	ListOf(Waiter::Phase::FixedStep).Run();
}

void RunEndOfFrame() {
	ListOf(Waiter::Phase::EndOfFrame).Admit();
	ListOf(Waiter::Phase::EndOfFrame).Run();
}

}

Task<> All(std::vector<Task<>> tasks) {
	// The tasks have already started, so waits of 3, 1 and 2 seconds take 3, not 6. A failure
	// leaves the loop, but the remaining tasks go on.
	for (Task<>& task : tasks) co_await task;
}
