/*
 * Builds a meadow from content: it gathers listed and scattered positions, sorts them into cubes
 * with GrassGrid, and writes positions, normals and areas in the sorted order. Each cell is then
 * one unbroken range of these lists. The result depends only on the content and the land, and the
 * sorting has to stay repeatable because saved games rely on the order.
 */
#include "game/field/grass/GrassInstancingData.h"

#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"
#include "engine/assets/ContentVector.h"
#include "engine/land/Land.h"

#include <map>

namespace grass {

namespace {

constexpr float CELL_WIDTH = 6;

// Gives null for a file that isn't content or has no Grass in it. The first Grass is used.
Object* LoadGrass(const std::string& path, std::string_view) {
	if (!ContentFile::IsOne(path)) return nullptr;
	for (const ContentValue& value : ContentFile::Read(path)) {
		if (value.IsCall("Grass")) return new GrassInstancingData(value);
	}
	return nullptr;
}
ASSET_LOADER(GrassInstancingData, LoadGrass, true)

}

GrassGrid::GrassGrid(const std::vector<Vector3>& positions, float cellWidth) {
	if (positions.empty()) return;
	Min = Max = positions[0];
	for (Vector3 p : positions) {
		Min = {::Min(Min.x, p.x), ::Min(Min.y, p.y), ::Min(Min.z, p.z)};
		Max = {::Max(Max.x, p.x), ::Max(Max.y, p.y), ::Max(Max.z, p.z)};
	}
	// At least one cell in each direction, so that a perfectly flat meadow still has a layer.
	auto count = [&](float size) { return ::Max(1, CeilToInt(size / cellWidth)); };
	// The outermost tuft would fall one cell too far: with an extent of 12 and a width of 6 there
	// are two cells, and offset 12 gives 2, which becomes 1.
	auto index = [&](float offset, int cells) { return ::Min(FloorToInt(offset / cellWidth), cells - 1); };
	const int cellXCount = count(Max.x - Min.x), cellYCount = count(Max.y - Min.y), cellZCount = count(Max.z - Min.z);
	const int cellXYCount = cellXCount * cellYCount;

	// The map is walked by ascending cell number, which gives the order by z, then y, then x.
	std::map<int, std::vector<int32_t>> buckets;
	for (std::size_t i = 0; i < positions.size(); i++) {
		const Vector3 p = positions[i] - Min;
		buckets[index(p.x, cellXCount) + cellXCount * index(p.y, cellYCount) + cellXYCount * index(p.z, cellZCount)]
			.push_back(int32_t(i));
	}
	for (const auto& [cell, bucket] : buckets) {
		// Undoes the numbering above. With 4 cells in x and 2 in y, cell 13 is 1 in x, 1 in y and
		// 1 in z, as 1 + 4 + 8 = 13.
		const Vector3 corner = {float(cell % cellXCount), float(cell % cellXYCount / cellXCount),
								float(cell / cellXYCount)};
		const Bounds bounds = {Min + (corner + Vector3::One * 0.5f) * cellWidth,
							   Vector3{cellWidth, cellWidth + 0.5f, cellWidth} / 2};
		// The start is the length of the order so far, so the cell must be added before its
		// bucket.
		cells.push_back({bounds, int32_t(order.size()), int32_t(bucket.size()), false});
		order.insert(order.end(), bucket.begin(), bucket.end());
	}
}

GrassInstancingData::GrassInstancingData(const ContentValue& content) {
	const ContentValue* landKey = content.Find("land");
	const Land* land = landKey ? &Land::Of(landKey->Text()) : nullptr;
	std::vector<Vector3> sown;
	std::vector<uint32_t> areas;
	for (const ContentValue& patch : content.items) {
		if (const ContentValue* at = patch.Find("at")) {
			sown.push_back(content::ReadVector(*at));
		} else {
			if (!land) patch.Fail("grass can only be scattered on a land");
			const std::vector<Vector3> places = land->Scatter(patch);
			sown.insert(sown.end(), places.begin(), places.end());
		}
		// Fills only the entries that this patch has added; those of earlier patches keep their
		// area.
		areas.resize(sown.size(), uint32_t(patch.NumberOr("area", 0)));
	}

	GrassGrid grid(sown, CELL_WIDTH);
	// All three lists are filled in the same pass, so that they stay parallel.
	for (int32_t tuft : grid.order) {
		Positions.push_back(sown[tuft]);
		GroundNormals.push_back(land ? land->NormalAt({sown[tuft].x, sown[tuft].z}) : Vector3::Up);
		AreaIds.push_back(areas[tuft]);
	}
	CellInfos = std::move(grid.cells);
	Min = grid.Min;
	Max = grid.Max;
}

} // namespace grass
