/*
 * Drives the update root with small managers that write their calls into one shared list, so a
 * test can compare the calls of a frame as a whole. A manager reads its priorities and type from
 * statics of its class, which Add fills in before creating it. A new manager isn't called in the
 * first frame after its creation, so the tests run one frame before they expect calls.
 */
#include "game/core/update/SingletonUpdateRoot.h"

#include "engine/Engine.h"
#include "engine/base/Log.h"

#include <gmock/gmock.h>

#include <stdexcept>

using Kestle::SingletonUpdateRoot;
using Kestle::UpdatePriority;
using Kestle::ValidUpdateType;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

std::vector<std::string> calls;

// A manager of its own class for every N, so that several can live side by side.
template <int N>
class Manager : public SingletonBehaviour<Manager<N>> {
public:
	// Shared by the instances of one N and kept from test to test, which is why Add sets all of
	// them anew.
	static inline UpdatePriority update, late;
	static inline ValidUpdateType type;
	static inline std::function<void()> onUpdate;

	void SetUpdatePriority() override { this->SetPriorities(update, UpdatePriority::InValid, late); }
	void SetUpdateType() override { this->SetValidUpdateType(type); }
	void ChangeType(ValidUpdateType to) { this->SetValidUpdateType(to); }
	void ExternalUpdate(float) override {
		calls.push_back(std::to_string(N) + " update");
		if (onUpdate) onUpdate();
	}
	void ExternalLateUpdate(float) override { calls.push_back(std::to_string(N) + " late"); }
};

class SingletonUpdateRootTest : public testing::Test {
protected:
	SingletonUpdateRootTest() {
		root = SceneObject::Create("root")->Add<SingletonUpdateRoot>();
		root->Init();
		calls.clear();
	}

	template <int N>
	static Ref<Manager<N>> Add(UpdatePriority update, UpdatePriority late,
							   ValidUpdateType type = ValidUpdateType::Default) {
		Manager<N>::update = update;
		Manager<N>::late = late;
		Manager<N>::type = type;
		Manager<N>::onUpdate = nullptr;
		return SceneObject::Create("manager")->Add<Manager<N>>();
	}

	std::vector<std::string> CallsOfAFrame() {
		calls.clear();
		engine.Frame(0.01f);
		return calls;
	}

	Engine engine{{.seed = 1}};
	Ref<SingletonUpdateRoot> root;
};

} // namespace

TEST_F(SingletonUpdateRootTest, ManagersAreCalledByPriorityThenAgeFromTheFrameAfterTheirCreation) {
	Add<1>(UpdatePriority::Normal, UpdatePriority::InValid);
	Add<2>(UpdatePriority::High, UpdatePriority::Normal);
	Add<3>(UpdatePriority::High, UpdatePriority::MostHigh);
	Add<4>(UpdatePriority::MostHigh, UpdatePriority::InValid);
	EXPECT_THAT(CallsOfAFrame(), IsEmpty());
	// Among the updates 4 is MostHigh, 2 and 3 share High and go by age, and 1 is Normal. The late
	// calls follow once the updates are through, in an order of their own: 3 is MostHigh, 2 is
	// Normal, and the InValid ones, 1 and 4, are left out.
	EXPECT_THAT(CallsOfAFrame(), ElementsAre("4 update", "2 update", "3 update", "1 update", "3 late", "2 late"));
}

TEST_F(SingletonUpdateRootTest, ALockStopsThoseWhoseTypeLacksItsBit) {
	Add<1>(UpdatePriority::Normal, UpdatePriority::InValid, ValidUpdateType::Default);
	Add<2>(UpdatePriority::Normal, UpdatePriority::InValid, ValidUpdateType::Event | ValidUpdateType::OpenMenu);
	Ref<Manager<3>> third = Add<3>(UpdatePriority::Normal, UpdatePriority::InValid, ValidUpdateType::All);
	engine.Frame(0.01f);

	// Under the Event lock 1 drops out, as Default lacks that bit. 3 is stopped as soon as its
	// type changes to OpenMenu, while 2 has both bits and goes on.
	root->LockUpdate(ValidUpdateType::Event);
	EXPECT_THAT(CallsOfAFrame(), ElementsAre("2 update", "3 update"));
	third->ChangeType(ValidUpdateType::OpenMenu);
	EXPECT_THAT(CallsOfAFrame(), ElementsAre("2 update"));
	root->UnlockUpdate(ValidUpdateType::OpenMenu); // wasn't locked
	EXPECT_THAT(CallsOfAFrame(), ElementsAre("2 update"));
	root->UnlockUpdate(ValidUpdateType::Event);
	EXPECT_THAT(CallsOfAFrame(), ElementsAre("1 update", "2 update", "3 update"));
}

TEST_F(SingletonUpdateRootTest, TheSecondOfAClassRemovesItselfAndOneThatIsGoneIsSkipped) {
	Ref<Manager<1>> first = Add<1>(UpdatePriority::Normal, UpdatePriority::InValid);
	Ref<Manager<1>> second = Add<1>(UpdatePriority::Normal, UpdatePriority::InValid);
	engine.Frame(0.01f);
	EXPECT_FALSE(second);
	EXPECT_EQ(Manager<1>::Instance(), first);
	EXPECT_THAT(CallsOfAFrame(), ElementsAre("1 update"));

	first->Host().DestroyNow();
	EXPECT_FALSE(Manager<1>::ExistsInstance());
	EXPECT_FALSE(Manager<1>::Instance());
	EXPECT_THAT(CallsOfAFrame(), IsEmpty());
}

TEST_F(SingletonUpdateRootTest, AFailingManagerFailsAlone) {
	Add<1>(UpdatePriority::High, UpdatePriority::Normal);
	Add<2>(UpdatePriority::Normal, UpdatePriority::InValid);
	engine.Frame(0.01f);
	Manager<1>::onUpdate = [] { throw std::runtime_error("broken"); };
	LogRecorder log;
	// The throw ends neither the frame nor the manager's part in it: 2 is still updated, and 1
	// gets its late call and is called again in the next frame.
	for (int frame = 0; frame < 2; frame++) EXPECT_THAT(CallsOfAFrame(), ElementsAre("1 update", "2 update", "1 late"));
	EXPECT_EQ(log.ErrorCount(), 1) << "the same error is logged once";
	EXPECT_THAT(log.Text(), testing::HasSubstr("Manager<1>"));
	Manager<1>::onUpdate = nullptr;
}
