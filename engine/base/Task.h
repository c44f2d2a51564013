#pragma once

#include "engine/base/Object.h"

#include <coroutine>
#include <exception>
#include <memory>
#include <optional>
#include <type_traits>
#include <utility>
#include <vector>

// Waiting is written as waiting: what takes several frames is a coroutine that
// returns a Task.
//
//	Task<bool> Door::Pass(Ref<CharacterBase> visitor) {
//		_animator->SetTrigger("open");
//		co_await Until([&] { return IsOpen(); });
//		co_return visitor && co_await visitor->WalkTo(_otherSide);
//	}
//
// A task starts at once and runs to its first wait inside the call. Await it for its
// result, or call Forget(). A failure is rethrown where the task is awaited, and
// otherwise logged. Everything runs on the one thread of the frame.

// Asks a task to give up: its next wait throws Cancelled.
class CancellationToken {
public:
	CancellationToken() = default;
	bool IsCancellationRequested() const { return _cancelled && *_cancelled; }
	void ThrowIfCancellationRequested() const;

private:
	friend class CancellationTokenSource;
	std::shared_ptr<const bool> _cancelled;
};

class CancellationTokenSource {
public:
	CancellationToken Token() const;
	void Cancel() { *_cancelled = true; }
	bool IsCancellationRequested() const { return *_cancelled; }

private:
	std::shared_ptr<bool> _cancelled = std::make_shared<bool>(false);
};

// Ends a task without being an error.
struct Cancelled : std::exception {
	const char* what() const noexcept override { return "cancelled"; }
};

template <class T = void>
class Task;

namespace tasks {

// An entry in one of the frame's waiting lists. It lives in the waiting task and
// leaves the list when the task is destroyed.
class Waiter {
public:
	enum class Phase : std::uint8_t { Update, FixedStep, EndOfFrame };

	explicit Waiter(Phase phase, CancellationToken token = {}) : _token(std::move(token)), _phase(phase) {}
	Waiter(const Waiter&) = delete;
	Waiter& operator=(const Waiter&) = delete;
	~Waiter() {
		if (_joined) Leave();
	}

	bool await_ready() const { return false; }
	void await_suspend(std::coroutine_handle<> task) {
		_task = task;
		Join();
	}
	void await_resume() const { _token.ThrowIfCancellationRequested(); }

protected:
	// Asked in each update phase whether the wait is over; without it, the task resumes in its next phase.
	bool (*_isOver)(Waiter&) = nullptr;

private:
	friend class WaitList;

	void Join();
	void Leave();

	std::coroutine_handle<> _task;
	CancellationToken _token;
	Phase _phase;
	bool _joined = false;
};

class FrameWaiter : public Waiter {
public:
	FrameWaiter(int frames, CancellationToken token);
	bool await_ready() const { return _count <= 0; }

private:
	int _count;
};

class TimeWaiter : public Waiter {
public:
	TimeWaiter(float seconds, bool scaled, CancellationToken token);

private:
	double _end;
	bool _scaled;
};

template <class Condition>
class ConditionWaiter : public Waiter {
public:
	ConditionWaiter(Condition condition, CancellationToken token)
		: Waiter(Phase::Update, std::move(token)), _condition(std::move(condition)) {
		_isOver = [](Waiter& waiter) { return static_cast<ConditionWaiter&>(waiter).Test(); };
	}

	bool await_ready() { return Test(); }
	void await_resume() const {
		Waiter::await_resume();
		if (_error) std::rethrow_exception(_error);
	}

private:
	// A condition that fails ends the task that waits for it.
	bool Test() {
		try {
			return _condition();
		} catch (...) {
			_error = std::current_exception();
			return true;
		}
	}

	Condition _condition;
	std::exception_ptr _error;
};

// Keeps in memory what a task works in: the object, or the shared class, whose member function it is.
class Keeper {
public:
	Keeper() = default;
	template <class Self>
	explicit Keeper(const Self& self) {
		if constexpr (std::is_convertible_v<const Self*, const Object*>) {
			_object = Pin(&self);
		} else if constexpr (requires { self.weak_from_this(); }) {
			_shared = self.weak_from_this().lock();
		}
	}

	const Object* GetObject() const { return _object.Get(); }

private:
	Pin _object;
	std::shared_ptr<const void> _shared;
};

class Handle;
void StopAll();

// The coroutine's side of a task: its promise.
class Promise {
public:
	Promise() { Enter(); }
	template <class Self>
	explicit Promise(const Self& self) : _keeper(self) {
		Enter();
	}
	Promise(const Promise&) = delete;
	Promise& operator=(const Promise&) = delete;
	~Promise();

	std::suspend_never initial_suspend() noexcept { return {}; }
	auto final_suspend() noexcept {
		struct End {
			bool await_ready() noexcept { return false; }
			std::coroutine_handle<> await_suspend(std::coroutine_handle<>) noexcept { return promise.Finish(); }
			void await_resume() noexcept {}
			Promise& promise;
		};
		return End{*this};
	}
	void unhandled_exception() { _error = std::current_exception(); }

	// Every wait goes through here, so that a task knows whether it can be stopped on the spot.
	template <class Awaited>
	auto await_transform(Awaited&& awaited) {
		if (IsStopping()) throw Cancelled();
		struct Wait {
			bool await_ready() { return awaited.await_ready(); }
			auto await_suspend(std::coroutine_handle<> task) {
				promise._waits = true;
				if constexpr (std::is_base_of_v<Handle, std::remove_cvref_t<Awaited>>) awaited.BeAwaitedBy(promise);
				return awaited.await_suspend(task);
			}
			decltype(auto) await_resume() {
				promise._waits = false;
				promise._awaits = nullptr;
				return awaited.await_resume();
			}
			Awaited&& awaited;
			Promise& promise;
		};
		return Wait{std::forward<Awaited>(awaited), *this};
	}

private:
	friend class Handle;
	friend void StopAll();

	void Enter();
	std::coroutine_handle<> Finish() noexcept;
	void LogError(const Object* object) noexcept;
	bool IsStopping() const;
	bool IsWaiting() const;

	std::coroutine_handle<> _task;
	std::coroutine_handle<> _awaiter; // resumed when this one is done
	Promise* _awaitedBy = nullptr;
	Promise* _awaits = nullptr;
	Handle* _holder = nullptr;
	Promise* _previous = nullptr; // all tasks that exist form a ring
	Promise* _next = nullptr;
	std::exception_ptr _error;
	Keeper _keeper;
	bool _done = false;
	bool _waits = false;
	bool _supervised = false; // A failure is logged even though a handle exists.
	bool _stopping = false;
	bool _observed = false; // The error has been rethrown or logged.
};

// The caller's handle of a task. Destroying the handle doesn't end the task.
class Handle {
public:
	Handle() = default;
	Handle(Handle&& other) noexcept { *this = std::move(other); }
	Handle& operator=(Handle&& other) noexcept;
	~Handle() { Forget(); }

	// True also when there is no task.
	bool IsDone() const { return !_promise || _promise->_done; }

	// Detaches the task. If it fails, the error is logged.
	void Forget();

	// Ends the task where it waits, with all that it awaits; one that is just running ends at its next wait.
	void Stop();

	// A failure is logged at once, though the handle is kept.
	void Supervise() {
		if (_promise) _promise->_supervised = true;
	}

	bool await_ready() const { return IsDone(); }
	void await_suspend(std::coroutine_handle<> awaiter) { _promise->_awaiter = awaiter; }
	void BeAwaitedBy(Promise& awaiter);

protected:
	explicit Handle(Promise& promise, std::coroutine_handle<> task);
	void RethrowError() const;

	Promise* _promise = nullptr;

private:
	friend class Promise;
};

// Ends every task there is.
void StopAll();

// The phases of a frame in which tasks resume; Engine.cpp calls them.
void BeginFrame();
void RunUpdatePhase();
void RunFixedStep();
void RunEndOfFrame();

}

template <class T>
class [[nodiscard]] Task : public tasks::Handle {
public:
	struct promise_type : tasks::Promise {
		promise_type() = default;
		template <class Self, class... Args>
		explicit promise_type(Self& self, Args&...) : Promise(self) {}

		Task get_return_object() { return Task(*this); }
		template <class U>
		void return_value(U&& result) {
			value.emplace(std::forward<U>(result));
		}
		std::optional<T> value;
	};

	Task() = default;

	T await_resume() { return Result(); }

	// The result of a task that is done; rethrows the error of one that failed.
	T Result() {
		RethrowError();
		auto& value = static_cast<promise_type*>(_promise)->value;
		if (!value) throw Cancelled();
		return std::move(*value);
	}

private:
	explicit Task(promise_type& promise)
		: Handle(promise, std::coroutine_handle<promise_type>::from_promise(promise)) {}
};

template <>
class [[nodiscard]] Task<void> : public tasks::Handle {
public:
	struct promise_type : tasks::Promise {
		promise_type() = default;
		template <class Self, class... Args>
		explicit promise_type(Self& self, Args&...) : Promise(self) {}

		Task get_return_object() { return Task(*this); }
		void return_void() {}
	};

	Task() = default;

	void await_resume() const {
		if (_promise) RethrowError();
	}

private:
	explicit Task(promise_type& promise)
		: Handle(promise, std::coroutine_handle<promise_type>::from_promise(promise)) {}
};

// Waits. Those in the update phase go on in the order in which they began to wait.
inline auto NextFrame(CancellationToken token = {}) {
	return tasks::Waiter(tasks::Waiter::Phase::Update, std::move(token));
}
inline auto Frames(int count, CancellationToken token = {}) { return tasks::FrameWaiter(count, std::move(token)); }
inline auto Seconds(float seconds, CancellationToken token = {}) {
	return tasks::TimeWaiter(seconds, true, std::move(token));
}
inline auto UnscaledSeconds(float seconds, CancellationToken token = {}) {
	return tasks::TimeWaiter(seconds, false, std::move(token));
}
inline auto NextFixedStep() { return tasks::Waiter(tasks::Waiter::Phase::FixedStep); }
inline auto EndOfFrame() { return tasks::Waiter(tasks::Waiter::Phase::EndOfFrame); }

// Tests the condition at once, then once a frame.
template <class Condition>
auto Until(Condition condition, CancellationToken token = {}) {
	return tasks::ConditionWaiter<Condition>(std::move(condition), std::move(token));
}

// Starts a lambda that is a task and keeps its captures until it is done. Never call such a
// lambda yourself: its captures would die with it, while the task still goes on.
template <class Lambda>
std::invoke_result_t<Lambda> RunTask(Lambda lambda) {
	co_return co_await lambda();
}

// Done when all are. The first failure in the order given is passed on.
Task<> All(std::vector<Task<>> tasks);

template <class... Tasks>
Task<> All(Task<> first, Tasks... others) {
	std::vector<Task<>> tasks;
	tasks.reserve(1 + sizeof...(others));
	tasks.push_back(std::move(first));
	(tasks.push_back(std::move(others)), ...);
	return All(std::move(tasks));
}
