/*
 * Times the loading of all message groups and the fetching of a single message. The loader is
 * handed no manager, so both benchmarks create the component before they call it.
 */
#include "engine/Engine.h"
#include "engine/world/SceneObject.h"
#include "game/services/message/MessageGroup.h"
#include "game/services/message/MessageManager.h"
#include "masterdata/MsgId.h"

#include <benchmark/benchmark.h>

using Msg::MessageManager;

// Start-up does this once, and so does a change of language. It may take a few milliseconds.
static void LoadAllTexts(benchmark::State& state) {
	Engine engine{{}};
	for (auto _ : state) {
		Ref<MessageManager> messages = SceneObject::Create("messages")->Add<MessageManager>();
		Msg::MsgGroupLoader::LoadAllMessageGroup();
		// No frame runs in this loop that could clear the object away later, and the next pass
		// creates another manager.
		messages->Host().DestroyNow();
	}
}
BENCHMARK(LoadAllTexts)->Unit(benchmark::kMillisecond);

static void DecodeAText(benchmark::State& state) {
	Engine engine{{}};
	Ref<MessageManager> messages = SceneObject::Create("messages")->Add<MessageManager>();
	Msg::MsgGroupLoader::LoadAllMessageGroup();
	for (auto _ : state) benchmark::DoNotOptimize(messages->GetMessage(MsgId::CALENDER_TODO_QUEST_LIMIT));
}
BENCHMARK(DecodeAText);
