/*
 * Runs the bundle manager against a small folder of bundles packed for the test, with the engine
 * moved on frame by frame. Requests go in as cues, which are queued when awaited, or as direct
 * loads on the manager, some of them finished at once. The tests look at the order in which
 * requests are served, at what a load brings in and an unload takes away, at the loading screen's
 * prepared load, which blocks other work until it has run, and at recovery from files that can't
 * be read.
 */
#include "game/services/bundle/AssetBundleManager.h"

#include "engine/Engine.h"
#include "engine/base/Files.h"
#include "game/core/update/SingletonUpdateRoot.h"
#include "tests/ExpectedLog.h"
#include "tests/TestFolder.h"

#include <gmock/gmock.h>

#include <unordered_set>

using testing::ElementsAre;

namespace {

using Cue = AssetBundleRequestCue;

Bytes BytesOf(std::string_view text) { return {text.begin(), text.end()}; }

// The house needs its roof and the hall's scene; the roof needs tiles; the well needs nothing.
class AssetBundleManagerTest : public testing::Test {
protected:
	AssetBundleManagerTest() {
		Files::SetDataFolder(TestFolder() + "bundles");
		// A manifest line is a bundle followed by those it needs. Bundles that need nothing have
		// no line.
		Files::Write("Android", AssetBundle::Pack(
									{{"AssetBundleManifest", BytesOf("house roof tiles scenes_hall\nroof tiles\n")}}));
		for (const char* name : {"house", "roof", "tiles", "scenes_hall", "well"}) {
			Files::Write(name, AssetBundle::Pack({{"model", BytesOf(name)}}));
		}
		SceneObject::Create("root")->Add<Kestle::SingletonUpdateRoot>()->Init();
		bundles = SceneObject::Create("bundles")->Add<AssetBundleManager>();
		engine.Frame(0.1f);
	}
	// The body runs before the members are destroyed, so the usual folder is back while the engine
	// is still there.
	~AssetBundleManagerTest() override { Files::SetDataFolder(usualFolder); }

	template <class T>
	T Finish(Task<T> task) {
		// Stops after 100 frames, ten seconds of game time, so that a stuck task fails the test
		// and doesn't hang it.
		for (int frames = 0; frames < 100 && !task.IsDone(); frames++) engine.Frame(0.1f);
		if (!task.IsDone()) Fail("the task never ends");
		return task.await_resume();
	}
	static Cue::Shared Load(std::string name) { return std::make_shared<Cue>(name, Cue::RequestType::Load); }
	// A cue for what is loaded is answered at once; this leaves the others queued.
	static bool IsLoaded(std::string name) { return Load(name)->AwaitRequestFinished(false).IsDone(); }

	// Initialised before the constructor's body moves the data folder, so it holds the folder to
	// go back to.
	const std::string usualFolder = Files::DataFolder();
	Engine engine{{.seed = 1}};
	Ref<AssetBundleManager> bundles;
};

TEST_F(AssetBundleManagerTest, ACueLoadsWhatItsBundleNeedsButNoScene) {
	const Cue::Shared cue = Load("house");
	Task<Ref<AssetBundle>> waiting = cue->AwaitRequestFinished(false);
	// A cue serves one caller. The second gets an empty result at once, and the cue can't be given
	// a new name until the first has its answer.
	EXPECT_FALSE(cue->AwaitRequestFinished(false).Result()) << "a second caller";
	EXPECT_FALSE(cue->ResetCue("well", Cue::RequestType::Load));
	EXPECT_EQ(*Finish(std::move(waiting))->LoadAsset("model"), BytesOf("house"));
	EXPECT_TRUE(IsLoaded("roof") && IsLoaded("tiles"));
	EXPECT_FALSE(IsLoaded("scenes_hall"));

	// Once answered, the same cue can be used for another bundle. The question about the hall
	// above has left a request queued, which must not keep this one from ending.
	ASSERT_TRUE(cue->ResetCue("well", Cue::RequestType::Load));
	EXPECT_EQ(*Finish(cue->AwaitRequestFinished(false))->LoadAsset("model"), BytesOf("well"));
}

TEST_F(AssetBundleManagerTest, UrgentCuesOvertakeAllButTheOneBeingServed) {
	std::vector<std::string> served;
	const auto ask = [&](const char* name, bool isUrgent) {
		return RunTask([&served, name, isUrgent]() -> Task<> {
			co_await Load(name)->AwaitRequestFinished(isUrgent);
			served.push_back(name);
		});
	};
	ask("roof", false).Forget();
	Task<> last = ask("well", false);
	// Lets the manager begin with the roof. Without this frame the urgent cue could come before
	// that too.
	engine.Frame(0.1f);
	ask("scenes_hall", true).Forget();
	Finish(std::move(last));
	EXPECT_THAT(served, ElementsAre("roof", "scenes_hall", "well"));
}

TEST_F(AssetBundleManagerTest, AnUnloadTakesAlongWhatItIsAskedTo) {
	// The two flags tell whether the roof, which the house needs, stays loaded and whether an
	// asset still held keeps its bytes.
	const struct {
		Cue::Shared (*make)(std::string);
		bool keepsRoof, keepsModel;
	} cases[] = {{Cue::GetUnloadRequest, true, true},
				 {Cue::GetUnloadAllRequest, false, true},
				 {Cue::GetForceUnloadRequest, true, false},
				 {Cue::GetForceUnloadAllRequest, false, false}};
	for (const auto& [make, keepsRoof, keepsModel] : cases) {
		const Ref<AssetBundle> house = bundles->LoadAssetBundle("house", true);
		ASSERT_TRUE(IsLoaded("scenes_hall")) << "a load at once takes scenes too";
		// The house has already brought the roof in. Asking for it by name as well doesn't protect
		// it from an unload that takes everything along.
		const Ref<AssetBundle> roof = bundles->LoadAssetBundle("roof", true);
		const auto model = house->LoadAsset("model");
		EXPECT_FALSE(Finish(make("house")->AwaitRequestFinished(false)));
		EXPECT_FALSE(house);
		EXPECT_EQ(bool(roof), keepsRoof);
		// A plain unload leaves the bytes to whoever holds them. A forced one empties them even
		// under a pointer still in use.
		EXPECT_EQ(!model->empty(), keepsModel);
		// The scene bundle stays in all four cases, even where the roof goes.
		EXPECT_TRUE(IsLoaded("scenes_hall"));
	}
}

TEST_F(AssetBundleManagerTest, APreparedLoadHoldsAllElseUpAndTellsItsProgress) {
	Files::Write("well", AssetBundle::Pack({{"model", Bytes(3 << 20)}}));
	const std::string names[] = {"roof", "well"};
	// The roof, its tiles and the well. While this load is prepared, a second one is turned down
	// with zero.
	ASSERT_EQ(bundles->PrepareLoadingScreenLoad(names), 3);
	EXPECT_EQ(bundles->PrepareLoadingScreenLoad("house"), 0);
	EXPECT_FALSE(bundles->LoadAssetBundleAsync("house").Result());
	// Even an urgent cue and a clean-up have to wait until the prepared load has run.
	Task<Ref<AssetBundle>> queued = Load("house")->AwaitRequestFinished(true);
	Task<> cleanUp = bundles->RequestUnloadUnusedAssets();
	for (int frame = 0; frame < 10; frame++) engine.Frame(0.1f);
	EXPECT_FALSE(queued.IsDone() || cleanUp.IsDone());

	std::vector<float> steps;
	Finish(bundles->StartLoadTask([&](float step) { steps.push_back(step); }));
	// The steps of a bundle add up to one: the small roof and tiles take one step each, the three
	// megabytes of the well four quarters. The sum is the three announced above.
	EXPECT_THAT(steps, ElementsAre(1, 1, 0.25f, 0.25f, 0.25f, 0.25f));
	EXPECT_TRUE(Finish(std::move(queued)));
	EXPECT_TRUE(cleanUp.IsDone());
}

TEST_F(AssetBundleManagerTest, ACleanUpDropsOnlyWhatNobodyHolds) {
	const auto held = bundles->LoadAssetBundle("well", true)->LoadAsset("model");
	// A weak pointer watches the asset without holding it, so the clean-up is free to drop it.
	const std::weak_ptr<const Bytes> unused = bundles->LoadAssetBundle("tiles", true)->LoadAsset("model");
	Finish(bundles->RequestUnloadUnusedAssets());
	// The request ends before the assets are dropped. That happens within the frames that follow.
	EXPECT_FALSE(unused.expired());
	for (int frame = 0; frame < 8; frame++) engine.Frame(0.1f);
	EXPECT_TRUE(unused.expired());
	// The same object and not an equal copy: a held asset stays known to its bundle.
	EXPECT_EQ(bundles->LoadAssetBundle("well", true)->LoadAsset("model"), held);
	EXPECT_FALSE(bundles->IsExistRequestUnloadUnusedAssets());
}

TEST_F(AssetBundleManagerTest, ADamagedFileIsTriedAgainAndAFailureLeavesItIdle) {
	const ExpectedLog log({"can't be read", "basic_string::at"});
	Files::Write("well", BytesOf("\x09\0\0\0\x7f"));
	// The failure must not be remembered, as the same name has to load once the file is good. A
	// bundle without assets counts as loaded.
	EXPECT_FALSE(Finish(bundles->LoadAssetBundleAsync("well")));
	Files::Write("well", AssetBundle::Pack({}));
	EXPECT_TRUE(Finish(bundles->LoadAssetBundleAsync("well")));

	// This name brings the second message expected above. The exception must end in an empty
	// answer and not leave the manager busy.
	EXPECT_FALSE(Finish(Load("dlc_short")->AwaitRequestFinished(false)));
	EXPECT_TRUE(bundles->IsIdle());
}

TEST_F(AssetBundleManagerTest, ATypedNameIsAsGoodAsItsText) {
	const SceneAssetBundleCue hall{std::string("scenes_hall")};
	EXPECT_EQ(*bundles->LoadAssetBundle(std::string(hall.Cue), true)->LoadAsset("model"), BytesOf("scenes_hall"));
	EXPECT_TRUE(hall.Cue == std::string("scenes_hall") && std::string("Scenes_hall") != hall.Cue);
	// The cue and its text must be equal and hash alike, so the set keeps one of them beside the
	// empty cue.
	EXPECT_EQ((std::unordered_set<AssetBundleCue>{hall.Cue, hall.Cue.Value(), {}}).size(), 2u);
}

} // namespace
