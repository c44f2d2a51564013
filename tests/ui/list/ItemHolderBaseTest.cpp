/*
 * Checks that a list of holders passes its work on to the buttons they hold. Looks are put into
 * holders before they join the list, after it, and in place of an earlier look. The list is then
 * driven by pad and tap, and number, selection, cursor and decisions have to show up on the held
 * button.
 */
#include "game/ui/list/ItemHolderBase.h"

#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "game/ui/list/ScrollButtonList.h"
#include "masterdata/ScrollButtonListParam.h"
#include "tests/ui/list/ListScreen.h"

#include <gmock/gmock.h>

using namespace directions;

namespace {

class Holder : public ItemHolderBase<UIButtonBase> {
public:
	static void Publish(Publisher& holder) { AnyItemHolder::Publish(holder); }
};
COMPONENT(Holder)

constexpr const char* screenContent = R"(
	Object 'Screen' { Canvas {},
		Object 'List' { RectTransform { anchors = 'Top', pivot = {0.5, 1}, size = {600, 636} },
			Object 'Holder' { active = false, RectTransform { size = {500, 90} }, Image { touchable = true }, Holder {} },
			Object 'Cursor' { RectTransform {} } },
		Object 'Look' { active = false, RectTransform { anchors = 'TopLeft', size = {480, 80} }, Image { touchable = true },
			UIButtonBase { selectBase = 'Glow', cursorParent = 'Place' },
			Object 'Glow' { active = false, RectTransform {} }, Object 'Place' { RectTransform { position = {-200, 0} } } },
	}
)";

struct Listener : ScrollButtonList<Holder>::Listener {
	void Decided(ScrollButtonList<Holder>& list) override { decided = list.GetCurrentIdx(); }
	void Changed(ScrollButtonList<Holder>&) override {}
	int decided = -1;
};

}

// A list knows holders only. What they hold shows, selects and takes taps, whether it came before or after.
TEST(ItemHolderBaseTest, TheHeldButtonDoesTheWork) {
	ListScreen screen(screenContent);
	ScrollButtonList<Holder> list;
	Listener listener;
	list.Initialize(screen.Find("List")->Get<RectTransform>(), screen.Find("Cursor"), SCROLLBUTTONLISTPARAM::Mailbox);
	list.SetListener(&listener);
	std::vector<Ref<UIButtonBase>> looks = screen.Copies("Look", 4);
	int id = 70;
	// The holders get the numbers 70, 71 and 72. As the number has already been counted up, 71
	// here means the first holder, which gets its look before it joins the list.
	for (const Ref<UIButtonBase>& one : screen.Copies("Holder", 3)) {
		const Ref<Holder> holder = Cast<Holder>(one);
		holder->SetId(id++);
		if (id == 71) {
			looks[0]->Host().SetParent(&holder->Host());
			holder->SetItem(looks[0]);
		}
		list.AddButton(holder, false);
	}
	list.SetCurrent(1);
	// These two holders are already in the list, and holder 1 is already selected. Its look has to
	// catch up with both number and selection when it arrives.
	for (const int i : {1, 2}) {
		looks[std::size_t(i)]->Host().SetParent(&list.GetButton(i)->Host());
		list.GetButton(i)->SetItem(looks[std::size_t(i)]);
	}
	screen.turn = [&] {
		list.OnUpdate();
		list.UserInputs();
	};
	screen.Frames(2);
	EXPECT_EQ(looks[0]->GetId(), 70);
	EXPECT_EQ(looks[2]->GetId(), 72);
	EXPECT_TRUE(looks[1]->Host().Find("Glow")->IsActive()) << "selected before it came";
	// The look is anchored at the top left in its template, so sharing the holder's position means
	// that SetItem has centred it.
	EXPECT_EQ(looks[1]->Host().Position(), list.GetButton(1)->Host().Position());
	EXPECT_EQ(screen.Find("Cursor")->Parent(), looks[1]->Host().Find("Place"));

	screen.Press(Down);
	EXPECT_TRUE(looks[2]->IsSelected() && !looks[1]->IsSelected());
	// Taps land on the looks, which cover their holders, and still the list has to report the
	// holder's index.
	for (const int i : {0, 1}) {
		screen.Tap(looks[std::size_t(i)]->Host());
		EXPECT_EQ(listener.decided, i);
	}

	// Another look takes over number and state.
	looks[3]->Host().SetParent(&list.GetButton(1)->Host());
	list.GetButton(1)->SetItem(looks[3]);
	// The old look goes only after the new one has taken its place. The holder must live on
	// without it.
	looks[1]->Host().Destroy();
	screen.Frames(1);
	EXPECT_EQ(looks[3]->GetId(), 71);
	EXPECT_TRUE(looks[3]->IsSelected());
}
