/*
 * Runs short Lua texts against C++ objects and checks what comes back, covering classes,
 * overloads, enumerations, callbacks, coroutines and modules. A fixture registers small classes in
 * a Script and hands it references to its own objects. Scripts change those objects, and the tests
 * then look at them from C++ or turn a script's result into text and compare that. Failures arrive
 * as C++ exceptions whose messages usually begin with the script's name and line, so line breaks
 * inside the script texts matter to the expected strings.
 */
#include "engine/script/ScriptClass.h"

#include "engine/base/Delegate.h"

#include <gmock/gmock.h>
#include <stdexcept>

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

enum class Mood { Happy = 1, Sad = 2 };

class Animal : public Object {
public:
	explicit Animal(std::string name) : name(std::move(name)) {}

	std::string Say(Mood mood) { return name + (mood == Mood::Happy ? " sings" : " sighs"); }
	const std::string& Name() const { return name; }
	bool IsAsleep() const { return asleep; }
	void SetAsleep(bool value) { asleep = value; }

	std::string name;
	bool asleep = false;
};

class Bird : public Animal {
public:
	using Animal::Animal;
	void Fly(Vector3 goal) { place = goal; }
	Vector3 Place() const { return place; }
	Vector3 place;
};

// Says which overload was called.
class Stage : public Object {
public:
	std::string Play(Mood, bool) { return "bool"; }
	std::string Play(Mood, int) { return "int"; }
	std::string Play(Mood, float) { return "float"; }
	std::string Play(Mood, const std::string&) { return "text"; }
	std::string Play(Mood, Vector3) { return "vector"; }
	std::string Play(Mood, Ref<Bird>) { return "bird"; }
	std::string Play(Mood, Ref<Animal>) { return "animal"; }
	std::string Play(Mood, const std::vector<int>& list) { return "list of " + std::to_string(list.size()); }
	std::string Play(Mood) { return "one"; }
};

struct Yield {
	int count;
	std::string crop;
};

class ScriptTest : public testing::Test {
protected:
	ScriptTest() {
		ScriptClass<Animal>(script, "Animal")
			.Function("Say", &Animal::Say)
			.Function("Rename", [](Animal& animal, std::string_view name) { animal.name = name; })
			.Property("name", &Animal::Name)
			.Property("asleep", &Animal::IsAsleep, &Animal::SetAsleep);
		ScriptClass<Bird>(script, "Bird").Inherit<Animal>().Function("Fly", &Bird::Fly).Function("Place", &Bird::Place);
		// The signature has to be spelled out for each overload, as &Stage::Play alone doesn't
		// tell the compiler which one is meant.
		ScriptClass<Stage>(script, "Stage")
			.Function<std::string(Mood, bool)>("Play", &Stage::Play)
			.Function<std::string(Mood, int)>("Play", &Stage::Play)
			.Function<std::string(Mood, float)>("Play", &Stage::Play)
			.Function<std::string(Mood, const std::string&)>("Play", &Stage::Play)
			.Function<std::string(Mood, Vector3)>("Play", &Stage::Play)
			.Function<std::string(Mood, Ref<Bird>)>("Play", &Stage::Play)
			.Function<std::string(Mood, Ref<Animal>)>("Play", &Stage::Play)
			.Function<std::string(Mood, const std::vector<int>&)>("Play", &Stage::Play)
			.Function<std::string(Mood)>("Play", &Stage::Play);
		SetScriptEnumeration<Mood>(script, "Mood");
		script.Set("cow", Ref<Animal>(&cow));
		script.Set("wren", Ref<Animal>(&wren)); // known as an animal, yet a bird
		script.Set("stage", Ref<Stage>(&stage));
	}

	// Goes through Lua's tostring, so the kind of a number shows in the result: a float 2 reads
	// "2.0", a whole 8 reads "8", and a missing value reads "nil".
	std::string Evaluate(const std::string& expression) {
		return script.Load("return tostring(" + expression + ")", "test").Call<std::string>();
	}
	// The text runs under the name Test.lua, which is why expected messages start with it. Only
	// std::runtime_error is turned into a result; any other exception leaves this method and fails
	// the test.
	std::string ErrorOf(const std::string& text) {
		try {
			script.Run(text, "Test.lua");
		} catch (const std::runtime_error& error) {
			return error.what();
		}
		return "no error";
	}

	// The script refers to these objects, so it is declared after them: members are destroyed in
	// reverse order, and the script goes first.
	Animal cow{"Cow"};
	Bird wren{"Wren"};
	Stage stage;
	Script script;
};

} // namespace

// Stands outside the unnamed namespace because a template can only be specialized in a namespace
// that encloses it. It must also come before the first function that returns a Yield to a script.
template <>
struct ScriptType<Yield> {
	static void Push(ScriptStack& stack, const Yield& yield) {
		ScriptRecord(stack).Field("count", yield.count).Field("crop", yield.crop);
	}
};

// The second argument decides among overloads of equal count. 3 and 3.0 are told apart although
// they are equal, '3' stays text, and a table is a vector or a list depending on whether it has x,
// y and z or numbered items. A bird fits both object overloads, and the nearer class is expected
// to win.
TEST_F(ScriptTest, ChoosesOverloadsByCountAndKind) {
	const std::pair<const char*, const char*> cases[] = {{"Mood.Sad, true", "bool"},
														 {"2, 3", "int"},
														 {"2, 3.0", "float"},
														 {"2, 3.5", "float"},
														 {"2, '3'", "text"},
														 {"2, wren", "bird"},
														 {"2, cow", "animal"},
														 {"2, {x=1, y=2, z=3}", "vector"},
														 {"2, {1, 2, 3}", "list of 3"},
														 {"2", "one"}};
	for (const auto& [arguments, expected] : cases) {
		EXPECT_EQ(Evaluate("stage.Play(" + std::string(arguments) + ")"), expected) << arguments;
	}
}

TEST_F(ScriptTest, ObjectsOfferTheirMembersAndThoseOfTheirBase) {
	EXPECT_EQ(Evaluate("cow.Say(Mood.Happy)"), "Cow sings");
	EXPECT_EQ(Evaluate("wren.Say(2)"), "Wren sighs");
	script.Run("cow.asleep = true; cow.Rename('Bella'); wren.Fly{x=1, y=2, z=3}", "test");
	EXPECT_TRUE(cow.asleep);
	EXPECT_EQ(Evaluate("cow.name"), "Bella");
	EXPECT_EQ(wren.place, (Vector3{1, 2, 3}));
	EXPECT_EQ(Evaluate("wren.Place().y"), "2.0");
	// A script's own global Vector3 function takes over how vectors are handed to it: the place
	// (1, 2, 3) now arrives as a table with the sum 6.0 instead of one with x, y and z.
	script.Run("function Vector3(x, y, z) return {sum=x+y+z} end", "test");
	EXPECT_EQ(Evaluate("wren.Place().sum"), "6.0");
	script.Set("again", Ref<Bird>(&wren));
	EXPECT_EQ(Evaluate("again == wren and again ~= cow"), "true");
}

TEST_F(ScriptTest, DestroyedObjectsReadAsNone) {
	auto* hen = new Bird("Hen");
	script.Set("hen", Ref<Bird>(hen));
	Object::Delete(hen);
	// The script's value outlives the object and still counts as a Bird when an overload is
	// chosen, but it converts to an empty Ref. An empty Ref that is set directly becomes nil
	// instead.
	EXPECT_EQ(Evaluate("stage.Play(1, hen)"), "bird");
	EXPECT_FALSE(script.Get("hen").As<Ref<Bird>>());
	EXPECT_THAT(ErrorOf("hen.Fly{x=1, y=2, z=3}"), HasSubstr("Bird is none"));
	script.Set("hen", Ref<Bird>());
	EXPECT_EQ(Evaluate("hen"), "nil");
}

TEST_F(ScriptTest, ErrorsTellTheirPlace) {
	const std::pair<const char*, const char*> cases[] = {
		{"\ncow:Sya(1)", "Test.lua:2: Animal has no 'Sya'"},
		{"cow.Say('x', 1.5)", "Test.lua:1: Animal.Say doesn't take (text, number)"},
		{"cow.Say(1.5)", "Test.lua:1: Animal.Say doesn't take (number)"},
		{"cow.Say(Mood.Angry)", "Test.lua:1: Mood has no 'Angry'"},
		{"cow.name = 'x'", "Test.lua:1: Animal has no 'name' that can be set"},
		{"if", "Test.lua:1: unexpected symbol near <eof>"},
	};
	for (const auto& [text, error] : cases) EXPECT_EQ(ErrorOf(text), error);
	// These bytes open a precompiled Lua chunk, which is refused; only source text is accepted.
	EXPECT_THAT(ErrorOf("\x1bLua"), HasSubstr("binary"));
}

TEST_F(ScriptTest, ErrorsUnwindTheGame) {
	// Counts itself in and out, so held returns to 0 only if destructors run while an error passes
	// from C++ through Lua and back.
	struct Lock {
		explicit Lock(int& held) : held(held) { ++held; }
		~Lock() { --held; }
		int& held;
	};
	int held = 0;
	SetScriptFunction(script, "Fall", [&](const ScriptValue& then) {
		const Lock lock(held);
		if (then) then.Call();
		throw std::runtime_error("fallen");
	});
	EXPECT_EQ(ErrorOf("Fall(nil)"), "Test.lua:1: fallen");
	// The inner error gets its place when cow.Fly fails and a second one when it leaves Fall,
	// hence the doubled prefix. The throw in Fall itself isn't reached here.
	EXPECT_EQ(ErrorOf("Fall(function() cow.Fly() end)"), "Test.lua:1: Test.lua:1: Animal has no 'Fly'");
	// pcall calls Fall directly, without a script line in between, so the message has no place.
	EXPECT_EQ(Evaluate("select(2, pcall(Fall, nil))"), "fallen");
	EXPECT_EQ(held, 0);
}

TEST_F(ScriptTest, CoroutinesStopAndGoOn) {
	script.Run(R"(
		steps = ''
		function main()
			steps = steps .. 'a'
			coroutine.yield()
			steps = steps .. cow.name
			coroutine.yield('ignored')
			error('tired')
		end)",
			   "main.lua");
	ScriptCoroutine main(script.Get("main"));
	EXPECT_TRUE(main.IsSuspended());
	main.Resume();
	EXPECT_EQ(Evaluate("steps"), "a");
	main.Resume();
	EXPECT_EQ(Evaluate("steps"), "aCow");
	EXPECT_TRUE(main.IsSuspended());
	try {
		main.Resume();
		ADD_FAILURE();
	} catch (const std::runtime_error& error) {
		EXPECT_STREQ(error.what(), "main.lua:8: tired");
	}
	EXPECT_TRUE(main.IsDead());
	EXPECT_FALSE(main.IsSuspended());
	EXPECT_ANY_THROW(main.Resume());
	EXPECT_TRUE(ScriptCoroutine().IsDead());
	EXPECT_ANY_THROW(ScriptCoroutine(script.Get("steps")));
}

TEST_F(ScriptTest, ACoroutineIsNeitherSuspendedNorDeadWhileItRuns) {
	ScriptCoroutine main;
	bool seen = false;
	// Captures main by reference: it is still empty here, but holds the running coroutine by the
	// time the script calls Look from within Resume.
	SetScriptFunction(script, "Look", [&] { seen = !main.IsSuspended() && !main.IsDead(); });
	script.Run("function main() Look() coroutine.yield() end", "test");
	main = ScriptCoroutine(script.Get("main"));
	main.Resume();
	EXPECT_TRUE(seen);
	EXPECT_TRUE(main.IsSuspended());
	main.Resume();
	EXPECT_TRUE(main.IsDead());
}

TEST_F(ScriptTest, FunctionsServeAsCallbacks) {
	Delegate<bool()> isReady;
	SetScriptFunction(script, "WaitUntil", [&](const Delegate<bool()>& predicate) { isReady = predicate; });
	script.Run("WaitUntil(function() return ready end)", "test");
	// The script's function reads the global anew at each call: nil counts as false, and the 1 set
	// below as true.
	EXPECT_FALSE(isReady());
	script.Set("ready", 1);
	EXPECT_TRUE(isReady());
}

TEST_F(ScriptTest, AnOperationKeepsItsObject) {
	// Registering under the same name again adds to the class, and cow, handed over earlier,
	// offers the new members too.
	ScriptClass<Animal>(script, "Animal").Function("IsAsleep", &Animal::IsAsleep).Static("Legs", [] { return 4; });
	Delegate<bool()> isOver;
	SetScriptFunction(script, "WaitUntil", [&](const Delegate<bool()>& predicate) { isOver = predicate; });
	// Without a call, cow.IsAsleep is a function already tied to cow, so putting wren to sleep
	// doesn't change its answer.
	script.Run("WaitUntil(cow.IsAsleep)", "test");
	wren.asleep = true;
	EXPECT_FALSE(isOver());
	cow.asleep = true;
	EXPECT_TRUE(isOver());
	// The colon passes cow as an extra argument, which must not count as one of Legs' own.
	EXPECT_EQ(Evaluate("cow.Legs() + cow:Legs()"), "8");
}

TEST_F(ScriptTest, ASlotIsToldFromAnIdByItsValue) {
	SetScriptFunction(script, "Speak", [](int) { return "id"; });
	// A second function of the same name joins the first as an overload. 2 fits both and goes to
	// Mood; 1001 is no Mood and goes to int.
	SetScriptFunction(script, "Speak", [](Mood) { return "slot"; });
	EXPECT_EQ(Evaluate("Speak(2) .. Speak(1001)"), "slotid");
	EXPECT_EQ(ErrorOf("cow.Say(1001)"), "Test.lua:1: Animal.Say doesn't take (whole number)");
}

TEST_F(ScriptTest, ResultsMayBePairsAndRecords) {
	SetScriptFunction(script, "Harvest", [] { return std::pair(true, Yield{3, "turnip"}); });
	script.Run("done, yield = Harvest()", "test");
	EXPECT_EQ(Evaluate("done and yield.count .. yield.crop"), "3turnip");
}

TEST_F(ScriptTest, AModuleRunsOnceAndItsErrorsTellTheWayThere) {
	script.ShowTracebacks();
	script.SetModuleLoader([&](std::string_view name) {
		const char* text = "runs = (runs or 0) + 1\nreturn { Trip = function() cow.Fly() end }";
		// An empty value tells require that there is no such module.
		return name == "Barn" ? script.Load(text, "Barn.lua") : ScriptValue();
	});
	// Both calls must give the same table, and runs stays 1. The global survives ForgetModules, so
	// the next load makes it 2.
	EXPECT_EQ(Evaluate("require 'Barn' == require 'Barn' and runs"), "1");
	script.ForgetModules();
	EXPECT_EQ(Evaluate("require 'Barn' and runs"), "2");
	EXPECT_THAT(ErrorOf("require 'Shed'"), HasSubstr("Test.lua:1: there is no module 'Shed'"));

	script.Run("function main()\ncoroutine.yield()\nrequire('Barn').Trip()\nend", "Scene.lua");
	ScriptCoroutine main(script.Get("main"));
	main.Resume();
	EXPECT_THAT([&] { main.Resume(); },
				testing::ThrowsMessage<std::runtime_error>(AllOf(HasSubstr("Barn.lua:2"), HasSubstr("Scene.lua:3"))));
	EXPECT_TRUE(main.IsDead());
}

TEST_F(ScriptTest, TablesAreWalkedAndCallsKnowTheirPlace) {
	std::vector<std::string> rows;
	SetScriptFunction(script, "Row", [&](const std::string& name, const ScriptValue& body) {
		std::string row = script.Where() + " " + name;
		// Fields gives the named entries, here in alphabetical order rather than as written, and
		// Items the numbered ones. Each row in this test has just one of the two kinds.
		for (const auto& [field, value] : body.Fields()) row += " " + field;
		for (const ScriptValue& item : body.Items()) row += " " + std::to_string(item["price"].As<int>());
		rows.push_back(row);
	});
	script.Run("Row('Seed', {name='Turnip', color=1})\n\nRow('Shop', {{price=3}, {price=4}})", "rows.lua");
	EXPECT_THAT(rows, ElementsAre("rows.lua:1 Seed color name", "rows.lua:3 Shop 3 4"));
}

TEST_F(ScriptTest, ScriptsReachOnlyWhatIsHandedToThem) {
	// require is among these because no module loader has been set in this test.
	for (const char* name :
		 {"io", "os", "require", "package", "debug", "load", "loadfile", "dofile", "math.random", "string.dump"}) {
		EXPECT_EQ(Evaluate(name), "nil") << name;
	}
	EXPECT_EQ(Evaluate("getmetatable(cow)"), "false");
}

TEST(ScriptLife, ValuesMayOutliveTheScript) {
	ScriptValue table;
	{
		Script script;
		SetScriptFunction(script, "Keep", [&](const ScriptValue& value) { table = value; });
		script.Run("Keep{1}", "test");
		EXPECT_EQ(table.Items().size(), 1u);
	}
	// The value was kept from a script that is gone by now; it has become empty, and calling it
	// throws instead of reaching into the closed script.
	EXPECT_FALSE(table);
	EXPECT_ANY_THROW(table.Call());
}
