#include "engine/Engine.h"
#include "engine/base/Owned.h"
#include "engine/picture/Picture.h"
#include "engine/picture/Texture.h"
#include "engine/world/World.h"
#include "game/core/boot/RuntimeInitializer.h"
#include "game/debug/play/FieldStart.h"
#include "game/farm/CropFieldController.h"
#include "masterdata/CropParamKeys.h"

#include <benchmark/benchmark.h>

namespace {

// All nine fields are open, and the player stands in the middle one.
struct Farm {
	Farm(bool picture, bool planted) : engine({.picture = picture, .width = 96, .height = 54, .seed = 1}) {
		RuntimeInitializer::InitializeSingletonUtil();
		RuntimeInitializer::InitializeInputSystem();
		RuntimeInitializer::InitializeApplication(true);
		Await(FieldStart::Parse("Ft_my_house_01,at=66/19,flag=331,flag=332,flag=333,flag=334,flag=335").Begin());
		for (const auto& field : World::FindAll<farm::CropFieldController>()) {
			if (planted) Plant(*field);
		}
		for (int frame = 0; frame < 20; frame++) engine.Frame(0.1f);
	}

	// A kind to a row, in mixed phases and conditions.
	void Plant(farm::CropFieldController& field) {
		constexpr CROPPARAM::Defs KINDS[] = {CROPPARAM::Tnp_01, CROPPARAM::Pto_01, CROPPARAM::Tmt_01};
		for (int32_t index = 0; index < field.Info().TileCount(); index++) {
			const farm::TilePos pos = field.GetFurrowRowCol(index);
			if (field.IsOutLine(pos)) continue;
			FurrowInfo& tile = field.Info().Tile(index);
			tile.SetCrop(KINDS[pos.row % 3]);
			tile.CropInfo.CurrentGrowPhase = 2 + pos.col % 2;
			tile.CropInfo.QualityPoint = pos.col * 100;
		}
		Await(field.Reload());
	}

	void Await(const Task<>& task) {
		while (!task.IsDone()) engine.Frame(0.1f);
	}

	Engine engine;
};

// The planted farm takes less than 0.1 ms more than the bare one.
void AFrameOnTheFarm(benchmark::State& state) {
	Farm farm(false, state.range(0));
	for (auto _ : state) farm.engine.Frame(1 / 600.0f); // The day must not end meanwhile.
}
BENCHMARK(AFrameOnTheFarm)->ArgName("planted")->Arg(0)->Arg(1)->Iterations(3000)->Unit(benchmark::kMillisecond);

// At most 500 draws and 700,000 triangles, as in any view of the village.
void TheViewOfNinePlantedFields(benchmark::State& state) {
	Farm farm(true, true);
	const Owned<RenderTexture> seen(new RenderTexture(96, 54));
	for (auto _ : state) Picture::Capture(*seen);
	state.counters["draws"] = Picture::LastFrame().draws;
	state.counters["triangles"] = Picture::LastFrame().triangles;
}
BENCHMARK(TheViewOfNinePlantedFields)->Iterations(3)->Unit(benchmark::kMillisecond);

} // namespace
