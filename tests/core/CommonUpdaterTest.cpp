/*
 * Checks how CommonUpdater hands out indexes to behaviours and calls them in the phases they
 * chose. Registering gives an index, leaving gives it back, and it can be used again once a frame
 * has passed. The behaviours count their calls, so a call after leaving is noticed.
 */
#include "game/core/update/CommonUpdater.h"
#include "game/core/update/CommonUpdateBehaviour.h"
#include "game/core/update/SingletonUpdateRoot.h"

#include "engine/Engine.h"

#include <gtest/gtest.h>

using util::CommonUpdater;

namespace {

class Leaf : public util::CommonUpdateBehaviour {
public:
	void OnStart() override {
		RegisterUpdater();
		RegisterUpdater(); // once is enough
		ActivateUpdate();
		ActivateLateUpdate();
	}
	void ExternalUpdate() override {
		updates++;
		// Leaves in the middle of the updater's own pass, when a list changed carelessly would
		// upset the calls still to come.
		if (leavesInUpdate) Destroyed();
	}
	void ExternalLateUpdate() override { lates++; }
	void Destroyed() { OnDestroy(); }

	int updates = 0, lates = 0;
	bool leavesInUpdate = false;
};

// Takes up an index and does nothing else, so that the numbering can be tested alone.
struct Silent : Component, util::ICommonUpdateBehaviour {
	void ExternalUpdate() override {}
	void ExternalLateUpdate() override {}
	void ExternalFixedUpdate() override {}
};

class CommonUpdaterTest : public testing::Test {
protected:
	CommonUpdaterTest() {
		SceneObject::Create("root")->Add<Kestle::SingletonUpdateRoot>()->Init();
		updater = SceneObject::Create("updater")->Add<CommonUpdater>();
		engine.Frame(0.01f);
	}

	int Register() { return updater->Registerbehaviour(*SceneObject::Create("one")->Add<Silent>()); }

	Engine engine{{.seed = 1}};
	Ref<CommonUpdater> updater;
};

} // namespace

TEST_F(CommonUpdaterTest, IndexesAreFreeAgainAfterTheLatePhase) {
	EXPECT_EQ(Register(), 0);
	EXPECT_EQ(Register(), 1);
	EXPECT_EQ(Register(), 2);
	updater->UnRegisterbehaviour(2);
	updater->UnRegisterbehaviour(1);
	updater->UnRegisterbehaviour(1); // a second time means nothing
	updater->UnRegisterbehaviour(70);
	// 1 and 2 have been given back but stay blocked until the frame is over, so the next index is
	// 3. After the frame, the lowest free ones come first: 1, 2, then 4.
	EXPECT_EQ(Register(), 3);
	engine.Frame(0.01f);
	EXPECT_EQ(Register(), 1);
	EXPECT_EQ(Register(), 2);
	EXPECT_EQ(Register(), 4);
}

TEST_F(CommonUpdaterTest, CallsTheChosenPhasesUntilTheObjectLeaves) {
	Ref<Leaf> leaf = SceneObject::Create("leaf")->Add<Leaf>();
	engine.Frame(0.01f);
	EXPECT_EQ(leaf->updates, 1);
	EXPECT_EQ(leaf->lates, 1);
	leaf->leavesInUpdate = true;
	engine.Frame(0.01f);
	engine.Frame(0.01f);
	// The second update is the one in which it leaves. The late call of that same frame is already
	// left out, and the third frame brings neither.
	EXPECT_EQ(leaf->updates, 2);
	EXPECT_EQ(leaf->lates, 1);
}
