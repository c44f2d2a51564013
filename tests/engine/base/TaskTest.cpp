/*
 * Tests coroutine tasks and notices, with frames driven by hand through Frame instead of an
 * engine. A task runs at once up to its first wait and then goes on in later frames, so the tests
 * check their logs and counters both before and after a frame. They cover owners that are deleted
 * while their tasks wait, results and exceptions passed to the awaiting task, stopping and
 * cancelling. The notice tests change the list of listeners while it is being called.
 */
#include "engine/base/Task.h"
#include "engine/base/Log.h"
#include "engine/base/Notice.h"

#include <gtest/gtest.h>

#include <stdexcept>
#include <string>

namespace {

void Frame() {
	tasks::BeginFrame();
	tasks::RunUpdatePhase();
	tasks::RunEndOfFrame();
}

class Sleeper : public Object {
public:
	explicit Sleeper(std::string& log) : _log(log) {}
	~Sleeper() override { _log += " freed"; }

	Task<int> Sleep() {
		_log += "sleeps";
		co_await NextFrame();
		_log += IsGone() ? " gone" : " here";
		co_return 7;
	}
	Task<> Wait(bool& open) {
		co_await Until([&] { return open; });
		_log += " open";
	}

	Task<int> held;

private:
	std::string& _log;
};

// Without "later" it throws before any wait, but it is still a coroutine, so the exception reaches
// the one who awaits in both cases.
Task<int> Fail(bool later) {
	if (later) co_await NextFrame();
	throw std::runtime_error("broken");
}

struct Lock {
	explicit Lock(int& c) : count(c) { count++; }
	~Lock() { count--; }
	int& count;
};

}

TEST(Task, WakesInAValidObjectAfterItsEnd) {
	std::string log;
	auto* sleeper = new Sleeper(log);
	Ref<Sleeper> ref = sleeper;
	sleeper->Sleep().Forget();
	sleeper->held = sleeper->Sleep(); // holding its own task must not keep it for ever
	EXPECT_EQ(log, "sleepssleeps");
	// Ends the object at once for its Refs, but its memory must last until both sleeping tasks
	// have woken in it and read _log; " freed" therefore comes last.
	Object::Delete(sleeper);
	EXPECT_FALSE(ref);
	EXPECT_THROW(ref->Sleep().Forget(), std::logic_error);
	Frame();
	EXPECT_EQ(log, "sleepssleeps gone gone freed");
}

TEST(Task, GivesResultsAndFailuresToTheOneWhoAwaits) {
	std::string log;
	// A lambda's captures live in the lambda, not in its coroutine's frame. RunTask has to keep
	// the lambda, because "log" is still used frames after this statement.
	RunTask([&]() -> Task<> {
		for (bool later : {false, true}) {
			try {
				log += std::to_string(co_await Fail(later));
			} catch (const std::runtime_error& error) {
				log += error.what();
			}
		}
		Task<int> first = RunTask([]() -> Task<int> {
			co_await Frames(2);
			co_return 1;
		});
		Task<int> second = RunTask([]() -> Task<int> { co_return 2; });
		// The second task is long finished by now; awaiting it still gives its result.
		log += std::to_string(co_await first + co_await second);
	}).Forget();
	EXPECT_EQ(log, "broken");
	for (int i = 0; i < 4; i++) Frame();
	EXPECT_EQ(log, "brokenbroken3");
}

TEST(Task, StopsWhereItWaitsAndReleasesWhatItHolds) {
	int locks = 0;
	auto hold = [&]() -> Task<> {
		Lock lock(locks);
		co_await RunTask([&]() -> Task<> {
			Lock inner(locks);
			co_await Until([] { return false; });
		});
	};
	Task<> task = RunTask(hold);
	// Both locks are taken without a frame. Stopping the outer task must also unwind the inner one
	// that it awaits.
	EXPECT_EQ(locks, 2);
	task.Stop();
	EXPECT_EQ(locks, 0);

	// One that stops itself ends at its next wait.
	Task<> self;
	bool after = false;
	self = RunTask([&]() -> Task<> {
		Lock lock(locks);
		// This wait lets RunTask return, so that "self" is assigned before the task calls Stop on
		// it.
		co_await NextFrame();
		self.Stop();
		co_await NextFrame();
		after = true;
	});
	for (int i = 0; i < 3; i++) Frame();
	EXPECT_EQ(locks, 0);
	EXPECT_FALSE(after);
}

TEST(Task, CancelledWaitThrowsAtItsNextTurn) {
	CancellationTokenSource source;
	bool cancelled = false;
	RunTask([&]() -> Task<> {
		try {
			co_await Until([] { return false; }, source.Token());
		} catch (const Cancelled&) {
			cancelled = true;
		}
	}).Forget();
	Frame();
	source.Cancel();
	// Cancel only marks the wait; the exception is thrown inside the task when its turn comes in
	// the next frame.
	EXPECT_FALSE(cancelled);
	Frame();
	EXPECT_TRUE(cancelled);
}

TEST(Notice, ListenersMayComeAndGoWhileItRuns) {
	Notice<int> notice;
	std::string log;
	Delegate<void(int)> second = [&](int) { log += "2"; };
	Delegate<void(int)> third = [&](int) { log += "3"; };
	notice.Subscribe([&](int depth) {
		log += "1";
		notice.Unsubscribe(second);
		notice.Subscribe(third);
		// The call within the call already hears "third" but no longer "second", and adds "143"
		// after the outer "1". The outer run then goes on with "4" and leaves out "third", which
		// came after it had begun. The broken listener throws once in each run, hence two errors,
		// and those behind it are still called.
		if (depth == 0) notice(1);
	});
	notice.Subscribe(second);
	notice.Subscribe([](int) { throw std::runtime_error("broken listener"); });
	notice.Subscribe([&](int) { log += "4"; });
	LogRecorder recorder;
	notice(0);
	EXPECT_EQ(log, "11434");
	EXPECT_EQ(recorder.ErrorCount(), 2);
	EXPECT_NE(recorder.Text().find("broken listener"), std::string::npos);
}

TEST(Notice, ForgetsWhoIsGone) {
	struct Hearer : Object {
		void Hear() {}
	};
	Notice<> notice;
	auto* hearer = new Hearer;
	notice.Subscribe({hearer, &Hearer::Hear});
	notice();
	EXPECT_FALSE(notice.IsEmpty());
	Object::Delete(hearer);
	// The dead listener is dropped during a call, not when it is deleted, so the notice has to run
	// once more before it is empty.
	notice();
	EXPECT_TRUE(notice.IsEmpty());
}
