/*
 * Tries out helpers that do not depend on each other: lookup by name in a tree of objects, a pool
 * of copies, a dictionary filled from template text, the parsing of enumeration members, and two
 * script functions. The tests that create scene objects first start an Engine, which is declared
 * before the references to them and so outlives them.
 */
#include "game/core/util/EnumExt.h"
#include "game/core/util/SceneObjectUtil.h"
#include "game/core/util/ScriptUtil.h"
#include "game/core/util/SerializedDictionary.h"
#include "game/ui/list/TemplatePool.h"

#include "engine/Engine.h"
#include "engine/assets/Template.h"
#include "engine/world/World.h"

#include <gmock/gmock.h>

#include <memory>

using testing::ElementsAre;
using testing::Pair;
using testing::UnorderedElementsAre;
using namespace util;

namespace {

class Label : public TemplatePoolItemBase {
public:
	void ResetImpl() override { text.clear(); }
	std::string text;
};

class Ages : public Component {
public:
	// The name given here is the one the template text has to use for the member.
	static void Publish(Publisher& ages) { ages.Required("ages", &Ages::ages); }
	SerializedDictionary<int, std::string> ages;
};
COMPONENT(Ages)

enum class Fruit { Apple = 0, Pear = 1, Plum = 5 };

Ref<SceneObject> Below(Ref<SceneObject> parent, const char* name) { return SceneObject::Create(name, parent); }

} // namespace

TEST(ToolboxTest, FindsObjectsByNameDepthFirst) {
	Engine engine({.seed = 1});
	Ref<SceneObject> top = SceneObject::Create("top");
	Ref<SceneObject> left = Below(top, "left");
	// Two objects are called "a". This one lies deeper, but under the first child, so a
	// depth-first search meets it first; a search level by level would give the other.
	Ref<SceneObject> deep = Below(left, "a");
	Ref<SceneObject> shallow = Below(top, "a");
	Ref<SceneObject> b = Below(shallow, "b");

	EXPECT_EQ(SceneObjectUtil::FindChild(top, "a"), deep);
	EXPECT_FALSE(SceneObjectUtil::FindChild(top, "top"));
	EXPECT_FALSE(SceneObjectUtil::FindChild(nullptr, "a"));
	// The result has one place for each name asked for: the second "a" takes the second object,
	// and names without a match leave an empty reference.
	EXPECT_THAT(SceneObjectUtil::FindChildren(top, {"a", "", "b", "a", "c"}),
				ElementsAre(deep, Ref<SceneObject>(), b, shallow, Ref<SceneObject>()));
}

TEST(ToolboxTest, APoolLendsItsCopiesAgain) {
	Engine engine({.seed = 1});
	Ref<SceneObject> list = SceneObject::Create("list");
	Ref<Label> original = Below(list, "label")->Add<Label>();
	TemplatePoolBase<Label> pool(original, list);
	EXPECT_FALSE(original->Host().IsActive());

	Ref<Label> first = pool.GetItem(), second = pool.GetItem();
	EXPECT_NE(first, second);
	EXPECT_TRUE(first->Host().IsActive());
	first->text = "old";
	pool.ResetInUse();
	EXPECT_FALSE(first->Host().IsActive());
	// The copy lent first is lent first again, and ResetImpl has emptied its text by then.
	EXPECT_EQ(pool.GetItem(), first);
	EXPECT_EQ(first->text, "");
}

TEST(ToolboxTest, ContentFillsADictionaryFromTwoLists) {
	std::unique_ptr<Template> object(Template::Parse(
		"Object 'A' { Ages { ages = { keyData = {4, 2, 4, 8}, valueData = {'four', 'two', 'FOUR'} } } }", "a.lua"));
	// The lists are paired by position. The later value for 4 replaces the earlier one but keeps
	// its place ahead of 2, and 8 has no value and is dropped.
	EXPECT_THAT(object->Roots()[0]->Get<Ages>()->ages, ElementsAre(Pair(4, "FOUR"), Pair(2, "two")));
}

TEST(ToolboxTest, ParsesOnlyMembersOfAnEnumeration) {
	// "2" is a number but no member: TryParse returns false and still writes the 2. Text that
	// cannot be read at all gives 0.
	struct {
		const char* text;
		bool isMember;
		int value;
	} cases[] = {{"Plum", true, 5},  {" Pear ", true, 1}, {"5", true, 5},  {"2", false, 2},
				 {"plum", false, 0}, {"", false, 0},      {"1x", false, 0}};
	for (const auto& one : cases) {
		Fruit fruit = Fruit::Apple;
		EXPECT_EQ(EnumExt::TryParse(one.text, fruit), one.isMember) << one.text;
		EXPECT_EQ(int(fruit), one.value) << one.text;
	}
}

TEST(ToolboxTest, KnowsSidesAndShuffles) {
	EXPECT_TRUE(ScriptUtil::IsRight(Vector3::Forward, Vector3::Right));
	EXPECT_FALSE(ScriptUtil::IsRight(Vector3::Forward, -Vector3::Right));
	// Vectors without a direction lie on neither side and count as right.
	EXPECT_TRUE(ScriptUtil::IsRight({}, {}));
	EXPECT_THAT(ScriptUtil::RandomIndexes(4), UnorderedElementsAre(0, 1, 2, 3));
	EXPECT_TRUE(ScriptUtil::RandomIndexes(-1).empty());
}
