/*
 * Times a long list in three stages: its opening, the frames in which its rows are decorated, and
 * scrolling under a finger. Screen builds the interface from a small script, Fill creates the bare
 * rows and starts the task that decorates them, and Frame updates the list before it runs the
 * engine.
 */
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/assets/Template.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/ScriptedInput.h"
#include "engine/world/Publish.h"
#include "game/core/update/SingletonUpdateRoot.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/list/ItemHolderBase.h"
#include "game/ui/list/ScrollButtonList.h"
#include "masterdata/ScrollButtonListParam.h"

#include <benchmark/benchmark.h>

#include <malloc.h>

namespace {

// Adds nothing to its base, but is a component of its own, so that the script can name it and Get
// can find it.
class BenchHolder : public ItemHolderBase<UIButtonBase> {
public:
	static void Publish(Publisher& holder) { AnyItemHolder::Publish(holder); }
};
COMPONENT(BenchHolder)

constexpr const char* content = R"(
	local kit = Include 'ui/Kit'
	Object 'Screen' { Canvas {}, kit.List('Mail', kit.At('Center', 0, 0, 740, 636), {
		Object 'Holder' { RectTransform { size = {740, 94} }, Image { color = '#FFFFFF00', touchable = true }, BenchHolder {} },
		kit.Row('Look', kit.At('Center', 0, 0, 740, 94), 'Turnip', 'Fresh turnips', { value = '120' }) }) }
)";

struct Screen {
	Screen() {
		SceneObject::Create("root")->Add<Kestle::SingletonUpdateRoot>()->Init();
		SceneObject::Create("tables")->Add<TableAccessor>()->Load(TableAccessor::LoadType::AssetAddress);
		Assets::LoadNow<SceneObject>("Prefab/Util/InputSystemManager")->Copy();
		const std::unique_ptr<Template> screen(Template::Parse(content, "bench.lua"));
		// The copy outlives the template, which is freed when the constructor ends.
		object = screen->Roots()[0]->Copy();
		engine.Frame(0.02f);
	}

	void Fill(int count) {
		const Ref<SceneObject> mail = object->Find("Mail");
		list.Initialize(mail->Find("Content")->Get<RectTransform>(), mail->Find("Cursor"),
						SCROLLBUTTONLISTPARAM::Mailbox);
		list.SetDragArea(mail->Find("View")->Get<InputTouchTarget>());
		const Ref<SceneObject> holder = mail->Find("Holder");
		const Ref<SceneObject> rows = mail->Find("Content");
		for (int i = 0; i < count; i++) {
			const Ref<SceneObject> row = holder->Copy(rows);
			list.AddButton(row->Get<BenchHolder>(), false);
		}
		list.SetCurrent(0);
		// Only the bare holders are made at once; this task adds the costly part row by row. Its
		// callback captures this, so the Screen must neither move nor go away while it runs.
		looks = AnyScrollButtonList::MakeLooks(&list, 4, [this, look = mail->Find("Look")](int i) {
			const Ref<SceneObject> one = look->Copy(&list.GetButton(i)->Host());
			const Ref<UIButtonBase> button = one->Get<UIButtonBase>();
			button->Init();
			list.GetButton(i)->SetItem(button);
		});
	}
	void Frame() {
		list.OnUpdate();
		engine.Frame(0.02f);
	}

	// Members are destroyed from the last to the first: the task goes before the list it works on,
	// and the engine goes last.
	Engine engine{{}};
	Ref<SceneObject> object;
	ScrollButtonList<BenchHolder> list;
	Task<> looks;
};

// A list of 500 letters: its first rows show within 10 ms.
void OpenLongList(benchmark::State& state) {
	for (auto _ : state) {
		state.PauseTiming();
		auto screen = std::make_unique<Screen>();
		state.ResumeTiming();
		screen->Fill(500);
		screen->Frame();
		state.PauseTiming();
		screen.reset();
		state.ResumeTiming();
	}
}
BENCHMARK(OpenLongList)->Unit(benchmark::kMillisecond);

// The frames after that, in which the other rows get their looks.
void FillLongList(benchmark::State& state) {
	Screen screen;
	screen.Fill(500);
	for (auto _ : state) {
		// Once all rows have their looks there is nothing left to measure, so the list is emptied
		// and filled again off the clock.
		if (screen.looks.IsDone()) {
			state.PauseTiming();
			screen.list.RemoveButtonAll(true);
			screen.engine.Frame(0.02f);
			screen.Fill(500);
			state.ResumeTiming();
		}
		screen.Frame();
	}
}
BENCHMARK(FillLongList)->Unit(benchmark::kMillisecond);

// A finger pulls it up and down. Allocates nothing.
void ScrollLongList(benchmark::State& state) {
	Screen screen;
	screen.Fill(500);
	while (!screen.looks.IsDone()) screen.Frame();
	int frame = 0;
	const auto pull = [&] {
		// Gives a path up and down without a jump: y climbs from 400 by 5 a frame to 650 at step
		// 50, and is back at 405 at step 99.
		const int way = frame++ % 100;
		ScriptedInput::Touch(0, {900, 400.0f + 5 * float(way < 50 ? way : 100 - way)});
		screen.Frame();
	};
	// Two full rounds, so that what is allocated on first use is there before the count begins.
	for (int i = 0; i < 200; i++) pull();
	const std::size_t before = mallinfo2().uordblks;
	for (auto _ : state) pull();
	// Shows what is still held at the end, not what was taken and given back meanwhile. Both sides
	// become double first, so that a decrease gives a negative number.
	state.counters["kept bytes"] = double(mallinfo2().uordblks) - double(before);
}
BENCHMARK(ScrollLongList)->Unit(benchmark::kMicrosecond);

}
