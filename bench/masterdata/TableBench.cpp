/*
 * Times the loading of the tables and a lookup in one of them, with nothing but an engine and a
 * TableAccessor component.
 */
#include "engine/Engine.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/ItemParam.h"

#include <benchmark/benchmark.h>

// Loading all 256 tables: under 15 ms.
static void LoadTables(benchmark::State& state) {
	Engine engine{{}};
	const Ref<TableAccessor> tables = SceneObject::Create("TableAccessor")->Add<TableAccessor>();
	for (auto _ : state) tables->Reload();
}
BENCHMARK(LoadTables)->Unit(benchmark::kMillisecond);

// A lookup by uid: under 10 ns.
static void FindItem(benchmark::State& state) {
	Engine engine{{}};
	SceneObject::Create("TableAccessor")->Add<TableAccessor>()->Load(TableAccessor::LoadType::AssetAddress);
	const ItemParam_accessor& items = *TableAccessor::ItemParam();
	uint32_t row = 0;
	for (auto _ : state) {
		benchmark::DoNotOptimize(items.Item(items.GetDataFromIndex(row).uid).sell_money);
		// Strides of 619 keep successive lookups from falling on neighbouring rows. With 1000 rows
		// the order would be 0, 619, 238.
		row = (row + 619) % items.GetSize();
	}
}
BENCHMARK(FindItem);
