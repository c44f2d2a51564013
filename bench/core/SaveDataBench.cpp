/*
 * Times writing a block of the play data's size to the same temporary file again and again.
 */
#include "engine/base/Files.h"
#include "game/core/save/SaveDataManager.h"

#include <benchmark/benchmark.h>

#include <filesystem>

namespace {

// The disk's own part of a save.
void WriteAFileOfASavesSize(benchmark::State& state) {
	const std::string path = std::filesystem::temp_directory_path() / "dellby-bench-save";
	const Bytes image(SaveDataManager::PlayDataSize);
	for (auto _ : state) Files::WriteAt(path, image);
	std::filesystem::remove(path);
}
// Measured by the wall clock, since waiting for a disk uses no processor time.
BENCHMARK(WriteAFileOfASavesSize)->Unit(benchmark::kMillisecond)->UseRealTime();

} // namespace
