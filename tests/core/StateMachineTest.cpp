/*
 * Drives two kinds of state machine by hand and checks which hooks of their states run, and in
 * what order. The test states append a letter and their index to one shared string, so that each
 * expectation reads as a trace such as "p0 u0 ". CallsOf empties that string, runs one action and
 * returns what the action added. The steps inside a test build on each other: each expectation
 * starts from the state that the lines before it left.
 */
#include "game/core/util/StateMachine.h"
#include "game/core/util/ExpandableStateMachine.h"

#include <gtest/gtest.h>

#include <functional>
#include <string>

using namespace Tevrin::StateMachine;

namespace {

std::string calls;

// Clearing comes before the action, so hooks that ran outside CallsOf, as in a bare GotoState, do
// not leak into the next expectation.
std::string CallsOf(const std::function<void()>& act) {
	calls.clear();
	act();
	return calls;
}

struct Plain : StateMachine<int>::StateBase {
	explicit Plain(int index, std::function<void(IStateMachine<int>&)> update = {})
		: StateBase(index), update(std::move(update)) {}
	void Prepare(IStateMachine<int>&) override { calls += "p" + std::to_string(Index()) + " "; }
	void Update(IStateMachine<int>& machine) override {
		calls += "u" + std::to_string(Index()) + " ";
		// The trace is written before the callback runs, so a change of state asked for there
		// shows its "f" after the "u".
		if (update) update(machine);
	}
	void Finish(IStateMachine<int>&) override { calls += "f" + std::to_string(Index()) + " "; }
	std::function<void(IStateMachine<int>&)> update;
};

struct Page : ExpandableStateBase<int> {
	using Owner = IExpandableStateMachine<int>;
	explicit Page(int index) : ExpandableStateBase(index) {}
	void Prepare(Owner&) override { calls += "p" + std::to_string(Index()) + " "; }
	void Update(Owner&) override { calls += "u" + std::to_string(Index()) + " "; }
	void LateUpdate(Owner&) override { calls += "l" + std::to_string(Index()) + " "; }
	void Finish(Owner&) override { calls += "f" + std::to_string(Index()) + " "; }
};

} // namespace

TEST(StateMachineTest, AChangeTakesTwoSteps) {
	StateMachine<int> machine;
	auto step = [&] { machine.Update(); };
	machine.SetState(std::make_shared<Plain>(0));
	machine.SetState(std::make_shared<Plain>(1, [](auto& m) { m.GotoState(2); }));
	// Nobody has called GotoState yet: the machine begins at index 0, and the first update
	// prepares that state.
	EXPECT_EQ(CallsOf(step), "p0 u0 ");
	EXPECT_EQ(CallsOf(step), "u0 ");
	EXPECT_EQ(CallsOf([&] { machine.GotoState(0); }), "");
	// The old state finishes inside GotoState, but the new one is prepared only by the next
	// update, and until then State() still gives 0.
	EXPECT_EQ(CallsOf([&] { machine.GotoState(1); }), "f0 ");
	EXPECT_EQ(machine.State(), 0);
	EXPECT_EQ(CallsOf(step), "p1 u1 f1 ");
	EXPECT_EQ(CallsOf(step), ""); // there is no state 2
	EXPECT_EQ(machine.State(), 2);

	machine.SetState(std::make_shared<Plain>(0, [](auto& m) { m.Finish(); }));
	machine.GotoState(0);
	EXPECT_EQ(CallsOf(step), "p0 u0 ");
}

TEST(StateMachineTest, StatesMadeOfCallbacksWaitAndGoOn) {
	StateMachine<int> machine;
	int waits = 0;
	auto action = [](const char* name) { return [name] { calls += name; }; };
	// The condition is asked once in each update and holds at the third, which is why the list of
	// states begins with three zeros.
	machine.SetState(std::make_shared<State::FunctionWaitState<int>>(0, 1, action("a"), [&] { return ++waits == 3; }));
	machine.SetState(std::make_shared<State::FunctionGoNextState<int>>(1, 2, action("b")));
	machine.SetState(std::make_shared<State::EndCheckState<int>>(2, 3, nullptr));
	// The update callback stands before the preparation callback in the arguments, yet "c" comes
	// before "d" in the trace.
	machine.SetState(std::make_shared<State::FunctionPrepareUpdateState<int>>(3, action("d"), action("c")));
	machine.SetState(std::make_shared<State::EndCheckActionState<int>>(4, nullptr, [](auto& m) { m.GotoState(3); }));
	std::string states;
	EXPECT_EQ(CallsOf([&] {
				  for (int i = 0; i < 7; i++) {
					  machine.Update();
					  states += std::to_string(machine.State());
				  }
			  }),
			  "abcdd");
	EXPECT_EQ(states, "0001233");
	machine.GotoState(4);
	machine.Update();
	EXPECT_EQ(CallsOf([&] { machine.Update(); }), "cd");
}

TEST(ExpandableStateMachineTest, GoesBackToStackedStatesAndSkipsThePreparation) {
	ExpandableStateMachineBase<int, Page> machine;
	auto step = [&] { machine.Update(); };
	for (int i = 0; i < 3; i++) machine.AddState(std::make_shared<Page>(i));
	EXPECT_EQ(CallsOf([&] { machine.LateUpdate(); }), "");
	machine.GotoState(1);
	EXPECT_EQ(CallsOf(step), "p1 u1 ");

	// The third argument stacks the state that is left, for BackPreState to return to.
	EXPECT_EQ(CallsOf([&] { machine.GotoState(2, false, true); }), "f1 ");
	EXPECT_EQ(CallsOf(step), "p2 u2 ");
	EXPECT_EQ(CallsOf([&] { machine.BackPreState(); }), "f2 ");
	EXPECT_EQ(CallsOf(step), "p1 u1 ");
	EXPECT_EQ(CallsOf([&] { machine.BackPreState(); }), "");

	// With the second argument set, state 2 is updated within the call and is never prepared.
	EXPECT_EQ(CallsOf([&] { machine.GotoState(2, true); }), "f1 u2 ");
	EXPECT_EQ(machine.StateIndex(), 2);
	EXPECT_EQ(CallsOf([&] {
				  machine.Update();
				  machine.LateUpdate();
			  }),
			  "u2 l2 ");

	// A direct way back uses up the stacked state.
	machine.GotoState(0, false, true);
	machine.Update();
	machine.GotoState(2);
	machine.Update();
	EXPECT_EQ(CallsOf([&] { machine.BackPreState(); }), "");

	Page* page;
	EXPECT_TRUE(machine.GetState(1, page));
	// A failed lookup also clears the pointer, which still held page 1 from the line above.
	EXPECT_FALSE(machine.GetState(7, page));
	EXPECT_EQ(page, nullptr);
}
