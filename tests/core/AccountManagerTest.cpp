/*
 * Checks how AccountManager turns the answer of a sign-in service into notices for its
 * subscribers. The service here keeps the handler it is given, so a test decides when the answer
 * comes, and engine frames supply the time that passes meanwhile. The notices gather in a list,
 * where a doubled or missing one shows.
 */
#include "game/core/platform/AccountManager.h"
#include "game/core/update/SingletonUpdateRoot.h"

#include "engine/Engine.h"
#include "engine/base/Time.h"

#include <gmock/gmock.h>

using account::AccountManager;
using testing::ElementsAre;

namespace {

// Keeps its handler until the test answers.
struct SlowService : GameService {
	void Authenticate(SignInHandler handler) override { waiting = handler; }
	void ManuallyAuthenticate(SignInHandler handler) override { waiting = handler; }
	std::string UserName() const override { return "Ada"; }
	std::string UserId() const override { return "1"; }
	SignInHandler waiting;
};

class AccountManagerTest : public testing::Test {
protected:
	AccountManagerTest() {
		auto owned = std::make_unique<SlowService>();
		// The raw pointer is taken before the move, since GameService holds the object from then
		// on; the destructor ends that with Use(nullptr).
		service = owned.get();
		GameService::Use(std::move(owned));
		SceneObject::Create("root")->Add<Kestle::SingletonUpdateRoot>()->Init();
		manager = SceneObject::Create("accounts")->Add<AccountManager>();
		manager->AuthenticatedCallback.Subscribe([this](bool success) { answers.push_back(success); });
	}
	~AccountManagerTest() override { GameService::Use(nullptr); }

	Engine engine{{.seed = 1}};
	SlowService* service;
	Ref<AccountManager> manager;
	std::vector<bool> answers;
};

} // namespace

TEST_F(AccountManagerTest, TheServicesAnswerCountsAndLaterCallsSucceed) {
	manager->Authenticate(); // nobody is there yet
	manager->Initialize();
	manager->Authenticate();
	EXPECT_FALSE(manager->IsAuthenticated());
	service->waiting(GameService::SignInStatus::Success);
	EXPECT_TRUE(manager->IsSuccess());
	// 31 seconds go past the limit, so a limit still running after the success would add a false
	// to the list.
	engine.Frame(31);
	EXPECT_THAT(answers, ElementsAre(true));
	manager->Authenticate();
	EXPECT_THAT(answers, ElementsAre(true, true));
}

TEST_F(AccountManagerTest, NoAnswerWithinHalfAMinuteOfPlayIsARefusal) {
	manager->Initialize();
	manager->Authenticate();
	Time::SetScale(0);
	// The wait follows scaled time: sixty seconds at scale 0 add nothing to it.
	engine.Frame(60);
	EXPECT_TRUE(answers.empty());
	Time::SetScale(1);
	engine.Frame(31);
	service->waiting(GameService::SignInStatus::Success); // too late
	EXPECT_THAT(answers, ElementsAre(false));
	EXPECT_FALSE(manager->IsSuccess());
}
