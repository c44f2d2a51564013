/*
 * Drives an engine frame by frame and checks the order of component callbacks, tasks and posted
 * calls, the copying of templates, the loading of scenes and the sharing of assets. Recorder
 * writes its callbacks into the shared list turns, which the tests compare with the expected order
 * and clear between stages. Content comes either from Lua text parsed on the spot or from files
 * that Write puts into the folder the fixture's engine reads. Scene loads, scene unloads and
 * Destroy take effect only as frames run, so the tests look both before and after engine.Frame.
 */
#include "engine/world/World.h"
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/assets/DataAsset.h"
#include "engine/assets/Template.h"
#include "engine/base/Log.h"
#include "engine/base/Time.h"
#include "engine/world/Publish.h"
#include "tests/TestFolder.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>
#include <stdexcept>

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// Global, so that lambdas and tasks without a component can write to it as well.
std::vector<std::string> turns;

// Deliberately no Component, so that lookups by a plain interface can be tested through Recorder.
class Named {
public:
	virtual ~Named() = default;
	virtual std::string Call() const = 0;
};

class Price : public DataAsset {
public:
	// Required makes content that leaves the field out fail to parse, as the Hinge case among the
	// mistakes shows; Optional keeps the default.
	static void Publish(Publisher& price) { price.Required("coins", &Price::coins); }
	int coins = 0;
};
DATA_ASSET(Price)

class Recorder : public Component, public Named {
public:
	static void Publish(Publisher& recorder) {
		recorder.Optional("fails", &Recorder::fails);
		recorder.Optional("friend", &Recorder::other);
		recorder.Optional("friends", &Recorder::others);
		recorder.Optional("tint", &Recorder::tint);
		recorder.Optional("price", &Recorder::price);
		recorder.Optional("onCall", &Recorder::onCall);
		recorder.Operation("Shout", &Recorder::Shout);
	}

	void OnCreate() override { Log("create"); }
	void OnEnable() override { Log("enable"); }
	void OnStart() override { Log("start"); }
	void OnFixedUpdate() override { Log("fixed"); }
	void OnUpdate() override {
		Log("update");
		// Thrown after the turn is logged, so a failing component still shows its update in the
		// list.
		if (fails) throw std::runtime_error("broken");
	}
	void OnLateUpdate() override { Log("late"); }
	void OnDisable() override { Log("disable"); }
	void OnDestroy() override { Log("destroy"); }

	std::string Call() const override { return Host().Name(); }
	void Shout(const std::string& text) { Log(text.c_str()); }
	void Log(const char* turn) { turns.push_back(Host().Name() + " " + turn); }

	// The state is read after the wait, since the object may have gone in the meantime. It writes
	// to turns directly because Log would need the Host.
	Task<> Sleep() {
		co_await NextFrame();
		turns.push_back(IsGone() ? "woke, gone" : "woke");
	}

	bool fails = false;
	Ref<Recorder> other;
	std::vector<Ref<SceneObject>> others;
	Color tint;
	Ref<Price> price;
	Callback onCall;
	// Left out of Publish, so a copy starts with 0 whatever the original holds.
	int unpublished = 0;
};
COMPONENT(Recorder)

class Hinge : public Component {
public:
	static void Publish(Publisher& hinge) { hinge.Required("leaf", &Hinge::leaf); }
	Ref<SceneObject> leaf;
};
COMPONENT(Hinge)

class WorldTest : public testing::Test {
protected:
	// The list outlives each test, so the next one has to start by emptying it.
	WorldTest() { turns.clear(); }

	// Replaces a file of the same name. It can be called while the engine runs, as long as the key
	// hasn't been asked for yet.
	static void Write(const std::string& name, const std::string& text) {
		std::filesystem::create_directories(std::filesystem::path(Folder() + name).parent_path());
		std::ofstream(Folder() + name) << text;
	}
	static std::string Folder() { return TestFolder() + "world-content/"; }

	Engine engine{{.contentFolder = Folder(), .seed = 1}};
};

// What reading a template says of a mistake.
std::string ErrorOf(const std::string& text) {
	try {
		// A template that parses after all is deleted at once, and the text below then fails the
		// caller's comparison.
		delete Template::Parse(text, "door.lua");
	} catch (const std::exception& error) {
		return error.what();
	}
	return "no error";
}

}

TEST_F(WorldTest, CallbacksComeInTheFramesOrder) {
	Ref<Recorder> a = SceneObject::Create("a")->Add<Recorder>();
	Ref<SceneObject> hidden = SceneObject::Create("b");
	hidden->SetActive(false);
	hidden->Add<Recorder>();
	// The component on the inactive object gets no callback yet, not even create; that waits for
	// SetActive(true).
	EXPECT_THAT(turns, ElementsAre("a create", "a enable"));

	turns.clear();
	World::Post(World::Pass::Update, [] { turns.push_back("posted"); });
	RunTask([]() -> Task<> {
		co_await NextFrame();
		turns.push_back("task");
		co_await EndOfFrame();
		turns.push_back("end");
	}).Forget();
	RunTask([]() -> Task<> {
		for (int step = 0; step < 2; step++) {
			co_await NextFixedStep();
			turns.push_back("step");
		}
	}).Forget();
	// The fixed step is 0.02, so a frame of 0.04 holds two of them. A task waiting for a fixed
	// step resumes after the components' OnFixedUpdate, and one waiting for the next frame resumes
	// after the updates and the posted calls.
	engine.Frame(0.04f);
	EXPECT_THAT(turns, ElementsAre("a start", "a fixed", "step", "a fixed", "step", "a update", "posted", "task",
								   "a late", "end"));

	turns.clear();
	hidden->SetActive(true);
	a->SetEnabled(false);
	// Switching a off and on again repeats enable but not start, which a has already had.
	a->SetEnabled(true);
	// With time standing still there are no fixed steps, yet update and late update go on.
	Time::SetScale(0);
	engine.Frame(0.02f);
	EXPECT_THAT(turns, ElementsAre("b create", "b enable", "a disable", "a enable", "b start", "a update", "b update",
								   "a late", "b late"));
	EXPECT_EQ(Time::Delta(), 0);

	turns.clear();
	Time::SetScale(1);
	// Destroy only marks the object. It can still be found and goes through one more frame, so
	// Sleep wakes before it is gone; disable and destroy come after the late updates.
	a->Host().Destroy();
	EXPECT_TRUE(World::FindObject("a"));
	a->Sleep().Forget();
	engine.Frame(0.02f);
	EXPECT_FALSE(a);
	EXPECT_FALSE(World::FindObject("a"));
	EXPECT_THAT(turns, ElementsAre("a fixed", "b fixed", "a update", "b update", "woke", "a late", "b late",
								   "a disable", "a destroy"));
}

TEST_F(WorldTest, AFailingComponentDoesNotStopItsNeighbours) {
	for (const char* name : {"a", "b", "c"}) SceneObject::Create(name)->Add<Recorder>();
	// Gets the starts out of the way. The two frames together last 0.011, less than a fixed step,
	// so no fixed turn gets into the list.
	engine.Frame(0.01f);
	World::FindObject("b")->Get<Recorder>()->fails = true;
	turns.clear();
	LogRecorder log;
	engine.Frame(0.001f);
	EXPECT_THAT(turns, ElementsAre("a update", "b update", "c update", "a late", "b late", "c late"));
	EXPECT_THAT(log.Text(), HasSubstr("Recorder of b: broken"));
}

TEST_F(WorldTest, TasksOutliveTheirObjectAndRoutinesDoNot) {
	Ref<Recorder> a = SceneObject::Create("a")->Add<Recorder>();
	a->Sleep().Forget();
	// The same coroutine runs twice, once on its own and once tied to the component. Only the
	// first wakes after the object is destroyed, hence a single entry.
	a->StartRoutine(a->Sleep());
	a->Host().SetActive(false);
	a->Host().DestroyNow();
	turns.clear();
	engine.Frame(0.02f);
	EXPECT_THAT(turns, ElementsAre("woke, gone"));
}

TEST_F(WorldTest, CopiesHavePublishedFieldsAndPointIntoThemselves) {
	std::unique_ptr<Template> content(Template::Parse(R"(
		Object 'House' {
			position = {1, 2, 3}, rotation = {0, 90, 0}, tag = 'home',
			Recorder { friend = 'Door', friends = {'Leaf', '.'}, tint = '#FF8000', onCall = {'Door', 'Shout', 'hello'} },
			Object 'Door' { active = false, Recorder { friend = '..' }, Object 'Leaf' { scale = 2 } },
		})",
													  "house.lua"));
	Ref<SceneObject> house = content->Roots()[0]->Copy();
	Ref<Recorder> first = house->Get<Recorder>();
	first->unpublished = 7;
	// Changed on the living object and not in the template, to show that the second copy takes its
	// values from what it is copied from.
	first->tint.b = 1;
	Ref<SceneObject> copy = house->Copy(Vector3{5, 0, 0}, Quaternion::Identity);

	Ref<Recorder> second = copy->Get<Recorder>();
	// References inside the hierarchy are turned to the copy's own objects: Door's friend is '..',
	// which must lead back to the copied House and not to the first one.
	EXPECT_EQ(second->other->Host().Parent(), copy);
	EXPECT_EQ(second->other->other, second);
	EXPECT_EQ(second->others[0]->Path(), "House/Door/Leaf");
	EXPECT_EQ(second->others[1], copy);
	// The content gives FF, 80 and 00, so green is 128 / 255; blue is the 1 set above.
	EXPECT_EQ(second->tint, (Color{1, 128 / 255.0f, 1, 1}));
	EXPECT_EQ(second->unpublished, 0);
	EXPECT_EQ(copy->Position(), (Vector3{5, 0, 0}));
	EXPECT_EQ(copy->Tag(), "home");
	// Leaf and Door have no offset, so Leaf stands where the first house does, which the copy's
	// new position hasn't moved.
	EXPECT_EQ(house->Find("Leaf")->Position(), (Vector3{1, 2, 3}));

	turns.clear();
	// The operation runs although Door is inactive.
	second->onCall();
	EXPECT_THAT(turns, ElementsAre("Door hello"));

	// By interface, hidden ones included, in the order of the hierarchy.
	std::string names;
	for (Ref<Named> named : copy->GetAllBelow<Named>()) names += named->Call() + " ";
	EXPECT_EQ(names, "House Door ");
	// Each of the two houses has one Recorder in sight and one on its hidden Door, so 2 and 4. The
	// template's own objects aren't counted.
	EXPECT_EQ(World::FindAll<Named>().size(), 2u);
	EXPECT_EQ(World::FindAll<Named>(World::Search::Hidden).size(), 4u);
}

TEST_F(WorldTest, MistakesInContentNameTheirPlace) {
	// The line breaks in the texts are there to shift the mistake, so that the reported line is
	// shown to be its own and not the first of the object.
	struct {
		const char* text;
		const char* error;
	} cases[] = {
		{"Object 'A' {\n Recorder { fale = true } }",
		 "door.lua:2: Recorder of A has no field 'fale'; it has fails, friend"},
		{"Object 'A' {\n\n Recorder { tint = 'red' } }", "door.lua:3: a colour like"},
		{"Object 'A' { Recoder { } }", "door.lua:1: no component 'Recoder', for the object A"},
		{"Object 'A' { Hinge { } }", "door.lua:1: Hinge of A needs 'leaf'"},
		{"Object 'A' {\n Hinge { leaf = 'Leef' } }", "door.lua:2: no object 'Leef' near A"},
		{"Object 'A' { Recorder { onCall = {'.', 'Wisper'} } }", "has an operation 'Wisper'"},
		{"Object 'A' { position = {1, 2} }", "door.lua:1: { 3 numbers } expected"},
		{"Object 'A' { position = origin }", "door.lua:1: unknown name 'origin'"},
		{"Object 'A' {", "door.lua:1:"},
	};
	// Only a part of the message has to match, so a case may stop early, as the list of fields
	// does after friend.
	for (const auto& test : cases) EXPECT_THAT(ErrorOf(test.text), HasSubstr(test.error));
	EXPECT_THAT(DescribeForContent(ComponentType::Of<Hinge>()), HasSubstr("\tleaf = "));
}

TEST_F(WorldTest, ScenesLoadSinglyOrBesideEachOther) {
	Write("Scenes/One.lua", "Object 'Sun' {} Object 'One' { Recorder { friend = 'Two' } } Object 'Two' { Recorder {} } "
							"Scene { sun = 'Sun' }");
	Write("Scenes/More.lua", "Object 'More' {}");
	Ref<SceneObject> kept = SceneObject::Create("kept");
	kept->KeepAcrossScenes();
	Ref<SceneObject> old = SceneObject::Create("old");

	std::string log;
	// The listener removes itself while it is being called. The log therefore holds One alone,
	// though more scenes load later.
	Delegate<void(Ref<Scene>, Scene::Mode)> listener = [&](Ref<Scene> scene, Scene::Mode) {
		log += scene->Name() + " ";
		Scene::LoadedNotice().Unsubscribe(listener);
	};
	Scene::LoadedNotice().Subscribe(listener);
	auto run = [&](int frames) {
		while (frames-- > 0) engine.Frame(0.02f);
	};

	Scene::Load("Assets/Scenes/One.unity").Forget();
	// The load has only been asked for, so the old scene's object stands until frames run.
	EXPECT_TRUE(old);
	run(3);
	EXPECT_FALSE(old);
	EXPECT_TRUE(kept);
	EXPECT_EQ(log, "One ");
	EXPECT_EQ(Scene::Active()->Sun()->Name(), "Sun");
	// A reference may name another root of the same scene, even one written after it.
	EXPECT_EQ(World::FindObject("One")->Get<Recorder>()->other->Host().Name(), "Two");

	// The key has no ending here, one of .unity above and one of .lua below; each leads to the
	// .lua file.
	Scene::Load("Assets/Scenes/More", Scene::Mode::Additive).Forget();
	run(3);
	EXPECT_EQ(Scene::Active()->Name(), "One");
	EXPECT_EQ(World::FindObject("More")->GetScene()->Name(), "More");

	// One that stays when scenes change keeps what its scene had loaded.
	Write("stock/Pear.lua", "Price { coins = 5 }");
	Write("Scenes/Shop.lua", "Object 'Shop' { Recorder { price = 'Assets/stock/Pear.asset' } }");
	Scene::Load("Assets/Scenes/Shop.lua", Scene::Mode::Additive).Forget();
	run(3);
	Ref<Recorder> shop = World::FindObject("Shop")->Get<Recorder>();
	// Must come before the unload, which would otherwise take the shop along with its scene.
	shop->Host().KeepAcrossScenes();
	Scene::Unload("Assets/Scenes/Shop.lua").Forget();
	run(3);
	EXPECT_EQ(shop->price->coins, 5);

	// The old copy still goes while the new one is asked for.
	Scene::Unload("Assets/Scenes/More").Forget();
	// Unloading a scene that was never loaded must not disturb the requests around it.
	Scene::Unload("Assets/Scenes/Nowhere").Forget();
	Scene::Load("Assets/Scenes/More", Scene::Mode::Additive).Forget();
	run(3);
	// One and the new More remain, as Shop was unloaded above.
	EXPECT_EQ(Scene::Loaded().size(), 2u);
	EXPECT_TRUE(World::FindObject("More"));
}

TEST_F(WorldTest, AssetsAreSharedCountedAndTyped) {
	Write("labels.lua", "Label 'prices' 'data'");
	Write("data/Turnip.lua", "Price { coins = 60 }");
	Write("data/Apple.lua", "Price { coins = 100 }");
	Write("doors/Door.lua", "Object 'Door' { Object 'Leaf' {} }");
	Write("doors/House.lua",
		  "Object 'House' { Copy 'Assets/doors/Door.prefab' 'Front' { At 'Leaf' { position = {0, 1, 0} } } }");
	Write("doors/Endless.lua", "Object 'A' { Copy 'Assets/doors/Endless.prefab' }");

	Ref<Price> price = Assets::LoadNow<Price>("Assets/data/Turnip.asset");
	EXPECT_EQ(price->coins, 60);
	EXPECT_EQ(Assets::LoadNow<Object>("Assets/data/Turnip.asset")->Describe(), price->Describe());
	EXPECT_FALSE(Assets::LoadNow<SceneObject>("Assets/data/Turnip.asset"));
	price->coins = 61;
	// The copy takes the changed 61 and not the 60 of the file. It belongs to the caller, who has
	// to delete it.
	Price* copy = DataAsset::CopyOf(*price);
	EXPECT_EQ(copy->coins, 61);
	Object::Delete(copy);
	EXPECT_EQ(Assets::LoadNow<Price>("Assets/data/Turnip.asset"), price);
	Assets::Release(price);
	// The asset outlives the first Release and goes with the second, which also empties the
	// reference.
	EXPECT_TRUE(price);
	Assets::Release(price);
	EXPECT_FALSE(price);

	// The keys come in alphabetical order, although Turnip was written first.
	EXPECT_THAT(Assets::KeysOf("prices"), ElementsAre("Assets/data/Apple.lua", "Assets/data/Turnip.lua"));
	EXPECT_TRUE(Assets::KeysOf("nothing").empty());

	Ref<SceneObject> house = Assets::LoadNow<SceneObject>("Assets/doors/House.prefab");
	// Front is the name the copied door gets, and At moves the Leaf inside that copy alone.
	EXPECT_EQ(house->FindPath("Front/Leaf")->LocalPosition(), (Vector3{0, 1, 0}));
	EXPECT_TRUE(Assets::IsLoaded("Assets/doors/Door.prefab"));
	Assets::Release(house);
	// The house was what held the door, so releasing it lets the door go too.
	EXPECT_FALSE(Assets::IsLoaded("Assets/doors/Door.prefab"));

	LogRecorder log;
	EXPECT_FALSE(Assets::LoadNow<SceneObject>("Assets/doors/None.prefab"));
	// A file that copies itself would never end; it is refused with a message.
	EXPECT_FALSE(Assets::LoadNow<SceneObject>("Assets/doors/Endless.prefab"));
	EXPECT_FALSE(Assets::Exists("Assets/../../../etc/passwd"));
	EXPECT_THAT(log.Text(), HasSubstr("no asset 'Assets/doors/None.prefab'"));
	EXPECT_THAT(log.Text(), HasSubstr("contains itself"));
	std::string error;
	// LoadNow gives an empty reference and a log line, while the awaited Load throws. The lambda
	// writes into a local, so the frame below has to finish the task before the test returns.
	RunTask([&]() -> Task<> {
		try {
			co_await Assets::Load<SceneObject>("Assets/doors/None.prefab");
		} catch (const std::exception& caught) {
			error = caught.what();
		}
	}).Forget();
	engine.Frame(0.02f);
	EXPECT_THAT(error, HasSubstr("None.prefab"));
}
