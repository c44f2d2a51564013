/*
 * Times a dialog's opening together with the frame after it, in a game that is initialized but has
 * entered no field. Each pass then undoes the opening off the clock.
 */
#include "engine/Engine.h"
#include "game/core/boot/RuntimeInitializer.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/UIManager.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/UIAssetPath.h"

#include <benchmark/benchmark.h>

namespace {

// With its template read from its file. Under 10 ms.
void OpenADialogForTheFirstTime(benchmark::State& state) {
	Engine engine({});
	RuntimeInitializer::InitializeSingletonUtil();
	RuntimeInitializer::InitializeInputSystem();
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::UI);
	RuntimeInitializer::InitializeApplication(true);
	const auto screens = UIManager::Instance();
	engine.Frame(0.02f);
	for (auto _ : state) {
		screens->OpenCommonDialog(COMMONDIALOGPARAM::Mine_Exit, [](DialogButton) {});
		engine.Frame(0.02f);
		state.PauseTiming();
		screens->HideCommonDialog();
		// Hiding alone would leave the template loaded, and later passes would no longer measure
		// the reading of its file.
		screens->ReleaseTemplate(UIASSETPATH::CommonDialog);
		engine.Frame(0.02f);
		state.ResumeTiming();
	}
}
BENCHMARK(OpenADialogForTheFirstTime)->Unit(benchmark::kMillisecond);

}
