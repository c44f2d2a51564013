/*
 * Measures a full screen in three cases: nothing changes, one text changes, or a touch looks for
 * what lies under it. All build the same Screen and call the canvas functions directly, so the
 * rest of a frame isn't timed. Where a wrong result would make the time meaningless, the benchmark
 * reports an error.
 */
#include "engine/Engine.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasSystem.h"
#include "engine/canvas/HitTest.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Layout.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/SceneObject.h"

#include <benchmark/benchmark.h>

namespace {

// A busy screen: five lists of twelve rows, each with five pictures and a text.
struct Screen {
	Screen() {
		Ref<SceneObject> canvas = SceneObject::Create("Screen");
		canvas->Add<Canvas>();
		for (int column = 0; column < 5; column++) {
			Ref<SceneObject> list = SceneObject::Create("List", canvas);
			// Columns 380 apart and 360 wide leave gaps of 20; their centres run from -760 to 760.
			RectTransform::Of(*list).SetAnchoredPosition({float(column - 2) * 380, 0});
			RectTransform::Of(*list).SetSize({360, 1000});
			list->Add<VerticalLayout>();
			for (int line = 0; line < 12; line++) {
				Ref<Image> row = AddImage(list, {0, 0}, {360, 80});
				// Four pictures at -120, -40, 40 and 120; the row's own image is the fifth.
				for (int i = 0; i < 4; i++) AddImage(&row->Host(), {float(i) * 80 - 120, 0}, {60, 60});
				// Overwritten for each row, so the last row's text remains for ScreenWithACounter
				// to change.
				last = SceneObject::Create("Text", &row->Host())->Add<Label>();
				last->SetText("Fresh turnips");
			}
		}
	}

	static Ref<Image> AddImage(Ref<SceneObject> parent, Vector2 position, Vector2 size) {
		Ref<Image> image = SceneObject::Create("Image", parent)->Add<Image>();
		image->Rectangle().SetAnchoredPosition(position);
		image->Rectangle().SetSize(size);
		image->SetTouchable(true);
		return image;
	}

	// Members are initialised before the constructor's body, so the engine is there when the first
	// object is created.
	Engine engine{{}};
	Ref<Label> last;
};

// 300 pictures and 60 texts that stay as they are: under 0.1 ms.
void UnchangedScreen(benchmark::State& state) {
	Screen screen;
	// The first frame makes all graphics, which leaves nothing to remake in the timed loop.
	screen.engine.Frame(0.02f);
	for (auto _ : state) CanvasSystem::Layout();
	// 5 lists of 12 rows with 5 pictures and a text each make 360.
	if (CanvasSystem::LastFrame().graphics != 360 || CanvasSystem::LastFrame().remade != 0)
		state.SkipWithError("not the same");
}
BENCHMARK(UnchangedScreen)->Unit(benchmark::kMicrosecond);

// The same with a text that changes in every frame.
void ScreenWithACounter(benchmark::State& state) {
	Screen screen;
	int count = 0;
	for (auto _ : state) {
		screen.last->SetText(std::to_string(count++));
		CanvasSystem::Layout();
	}
}
BENCHMARK(ScreenWithACounter)->Unit(benchmark::kMicrosecond);

// Under 20 µs.
void TouchOnTheScreen(benchmark::State& state) {
	Screen screen;
	screen.engine.Frame(0.02f);
	std::vector<HitTest::Result> hits;
	for (auto _ : state) HitTest::At({960, 540}, hits);
	if (hits.empty()) state.SkipWithError("nothing hit");
}
BENCHMARK(TouchOnTheScreen)->Unit(benchmark::kMicrosecond);

}
