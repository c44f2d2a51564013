#include "engine/Engine.h"
#include "engine/base/Files.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/core/update/SingletonUpdateRoot.h"
#include "game/masterdata/TableAccessor.h"

#include <benchmark/benchmark.h>

#include <filesystem>

namespace {

// The whole image, safely on the disk: below 5 ms. The disk's own part is the second one.
void SaveAGame(benchmark::State& state) {
	Engine engine({});
	SceneObject::Create("root")->Add<Kestle::SingletonUpdateRoot>()->Init();
	SceneObject::Create("tables")->Add<TableAccessor>()->Load(TableAccessor::LoadType::AssetAddress);
	auto game = SceneObject::Create("game")->Add<GameInfo>();
	const std::string path = std::filesystem::temp_directory_path() / "dellby-bench-save";
	for (auto _ : state) {
		BinaryWriter writer(SaveDataManager::PlayDataSize);
		game->WriteData(writer);
		while (writer.Data().size() + 4 <= SaveDataManager::PlayDataSize) writer.WriteInt32(1); // parts to come
		Files::WriteAt(path, writer.Data());
	}
	std::filesystem::remove(path);
}
BENCHMARK(SaveAGame)->Unit(benchmark::kMillisecond)->UseRealTime();

void WriteAFileOfThatSize(benchmark::State& state) {
	const std::string path = std::filesystem::temp_directory_path() / "dellby-bench-save";
	const Bytes image(SaveDataManager::PlayDataSize);
	for (auto _ : state) Files::WriteAt(path, image);
	std::filesystem::remove(path);
}
BENCHMARK(WriteAFileOfThatSize)->Unit(benchmark::kMillisecond)->UseRealTime();

} // namespace
