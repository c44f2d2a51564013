/*
 * Keeps the state of all grass in parallel lists, where one index means the same tuft in each.
 * Initialize appends the meadows one after another and shifts their cells to match. Cutting sets a
 * tuft's countdown to a number of days, OnDayFinished lowers it, and 0 means that the tuft stands.
 * The picking and cutting methods go through one cell at a time and skip tufts that are already
 * cut.
 */
#include "game/field/grass/GrassInfo.h"

#include "engine/assets/Assets.h"
#include "engine/base/Random.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Picture.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/field/grass/GrassColorSet.h"
#include "game/field/grass/InstancedGrassManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"

#include <algorithm>

namespace grass {

namespace {

constexpr std::string_view DATA_PATH = "Assets/GrassData/";
constexpr std::string_view EXTENTION = ".asset";
constexpr int32_t LONGEST_REGROWTH = 3; // days
constexpr int32_t FLAG_KEEPS_REQUESTS_MOWN = 70;

template <class T>
Ref<T> LoadData(std::string_view name) {
	const std::string key = Format("{}{}{}", DATA_PATH, name, EXTENTION);
	const Ref<T> data = Assets::LoadNow<T>(key);
	if (!data) Fail("no grass under '{}'", key);
	return data;
}

// Visits the tufts of a meadow by their index in the lists of all tufts, since the constructor of
// the group has shifted its cells.
template <class Act>
void ForEachTuft(const GrassCellGroup& group, Act act) {
	for (const GrassCell& cell : group.CellInfos) {
		for (int32_t i = cell.StartIndex; i < cell.EndIndex(); i++) act(i);
	}
}

// Needs both the general flag and the meadow's own, and applies only to meadows that are the
// target of a request.
bool IsKeptShort(const GrassCellGroup& group) {
	const Ref<GameInfo> game = GameInfo::Instance();
	return group.IsQuestTarget && game->GetEventFlag(FLAG_KEEPS_REQUESTS_MOWN) && game->GetEventFlag(group.FlagID);
}

Vector2 FromAbove(Vector3 place) { return {place.x, place.z}; }

}

GrassCellGroup::GrassCellGroup(const GRASSDATASET& row, const GrassInstancingData& data, int32_t offset)
	: DataSetID(row.uid), CellInfos(data.CellInfos), Max(data.Max), Min(data.Min), IsQuestTarget(row.isQuestTarget),
	  TargetQuestID(row.targetQuest), FlagID(row.flag) {
	// Cells count from 0 within their own meadow. With 900 tufts loaded before, a cell that starts
	// at 30 now starts at 930.
	for (GrassCell& cell : CellInfos) cell.StartIndex += offset;
}

bool GrassCellGroup::IsInQuestTargetGroup(int32_t indexInAll) const {
	return IsQuestTarget && std::ranges::any_of(CellInfos, [&](const GrassCell& cell) {
			   return indexInAll >= cell.StartIndex && indexInAll < cell.EndIndex();
		   });
}

void GrassInfo::Initialize() {
	// The lists are kept, because their indices are still valid. Only the countdowns return to 0,
	// and the grass manager, if there is one, is told.
	if (_isAlreadyInitialized) {
		std::ranges::fill(_countdowns, 0);
		if (InstancedGrassManager::ExistsInstance()) InstancedGrassManager::Instance()->OnLoadFinished();
		return;
	}
	for (const GRASSDATASET& row : *TableAccessor::GrassDataSet()) {
		if (row.uid != GRASSDATASET::None && !row.path.empty()) Load(row);
	}
	_instancedGrassColorSet = LoadData<GrassColorSet>("ColorSet/InstancedGrassColorSet");
	_isAlreadyInitialized = true;
}

void GrassInfo::Load(const GRASSDATASET& row) {
	const Ref<GrassInstancingData> data = LoadData<GrassInstancingData>(row.path);
	// The number of positions is the offset of this meadow, so the group must be made before its
	// positions are appended.
	_groups.Add(row.uid, GrassCellGroup(row, *data, int32_t(_positions.size())));
	_positions.insert(_positions.end(), data->Positions.begin(), data->Positions.end());
	_normals.insert(_normals.end(), data->GroundNormals.begin(), data->GroundNormals.end());
	for (uint32_t area : data->AreaIds) _areas.push_back(ConvertTableAreaID(area));
	// New entries are 0, so freshly loaded grass stands.
	_countdowns.resize(_positions.size());
	// The cells, positions, normals and areas have all been copied by now.
	Assets::Release(data);
}

// Maps 0 to Center (1), 3 to Autumn (13) and 5 to EverGreen (21). Larger ids give None.
GrassArea GrassInfo::ConvertTableAreaID(uint32_t id) { return id <= 5 ? GrassArea(1 + 4 * id) : GrassArea::None; }

// The countdowns are stored in list order without ids, so the meadows must be loaded in the same
// order before a saved game is read.
void GrassInfo::Fields(SaveFields& fields) {
	fields.Version(S_VERSION);
	for (uint32_t& countdown : _countdowns) {
		auto days = uint16_t(countdown);
		fields.Short(days);
		// CutGrassImpl sets 3 days at most, so a larger value can't come from cutting.
		fields.Require(days <= LONGEST_REGROWTH, days);
		countdown = days;
	}
}

void GrassInfo::OnDayFinished() {
	for (const auto& [id, group] : _groups) {
		// The countdowns of such a meadow pause, and go on from the same value once a flag is
		// cleared.
		if (IsKeptShort(group)) continue;
		ForEachTuft(group, [this](int32_t tuft) {
			// Standing tufts must be skipped: the countdown is unsigned, and 0 would wrap round to
			// a huge number of days.
			if (!Stands(tuft)) _countdowns[tuft]--;
		});
	}
	// Called last, so that subscribers see the grass of the new day.
	_onFinishedOneDay();
}

void GrassInfo::ResetCutFlags(Id<GRASSDATASET> group, bool isCut) {
	if (group == GRASSDATASET::None) return;
	const GrassCellGroup* found = _groups.Find(group.Key());
	// An unknown meadow is an error here, whereas the two counting methods below return 0 for it.
	if (!found) Fail("no meadow {} is loaded", int32_t(group));
	ForEachTuft(*found, [&](int32_t tuft) {
		if (isCut) {
			_countdowns[tuft] = 0;
		} else {
			CutGrassImpl(tuft);
		}
	});
}

int32_t GrassInfo::GetCutGrassCount(Id<GRASSDATASET> group) const {
	int32_t count = 0;
	if (const GrassCellGroup* found = _groups.Find(group.Key()))
		ForEachTuft(*found, [&](int32_t tuft) { count += !Stands(tuft); });
	return count;
}

int32_t GrassInfo::GetGrassCount(Id<GRASSDATASET> group) const {
	int32_t count = 0;
	if (const GrassCellGroup* found = _groups.Find(group.Key())) {
		for (const GrassCell& cell : found->CellInfos) count += cell.Length;
	}
	return count;
}

bool GrassInfo::GetIsQuestTargetGrassDataSet(int32_t indexInAll, GRASSDATASET::Defs& dataSet) const {
	dataSet = GRASSDATASET::None;
	for (const auto& [id, group] : _groups) {
		if (!group.IsInQuestTargetGroup(indexInAll)) continue;
		dataSet = id;
		return true;
	}
	return false;
}

void GrassInfo::CutGrassTouch(int32_t indexInAll) {
	if (Stands(indexInAll)) CutGrassImpl(indexInAll);
}

void GrassInfo::CutGrassImpl(int32_t indexInAll) {
	// The random part is 0 to 2, and the added 1 keeps a cut tuft from getting 0, which would mean
	// that it stands.
	_countdowns.at(indexInAll) = uint32_t(Random::Range(0, LONGEST_REGROWTH) + 1);
}

bool GrassInfo::CutGrass(const GrassCell& cell, const Bounds& box, std::vector<int32_t>& indices) {
	indices.clear();
	for (int32_t i = cell.StartIndex; i < cell.EndIndex(); i++) {
		// The box's own height is put in for the tuft's, so only x and z decide.
		if (!Stands(i) || !box.Contains({_positions[i].x, box.center.y, _positions[i].z})) continue;
		CutGrassImpl(i);
		indices.push_back(i);
	}
	return !indices.empty();
}

bool GrassInfo::CutGrass(const GrassCell& cell, const CutRange& range, std::vector<int32_t>& indices, bool onlyCheck) {
	indices.clear();
	for (int32_t i = cell.StartIndex; i < cell.EndIndex(); i++) {
		if (!Stands(i) || !range.Contains(FromAbove(_positions[i]))) continue;
		// With onlyCheck the indices are collected just the same, but the countdowns stay as they
		// are.
		if (!onlyCheck) CutGrassImpl(i);
		indices.push_back(i);
	}
	return !indices.empty();
}

// The index is 0 when nothing is found, which is also a valid tuft, so callers must go by the
// result. The distance includes height, while the range looks only at x and z.
bool GrassInfo::CheckGrassIndex(const CutRange& range, const GrassCell& cell, int32_t& indexInAll) const {
	const Vector3 player = PlayerManager::Instance()->PlayerTransform()->Position();
	float nearest = INFINITY;
	indexInAll = 0;
	for (int32_t i = cell.StartIndex; i < cell.EndIndex(); i++) {
		const float distance = (_positions[i] - player).SqrLength();
		if (distance >= nearest || !Stands(i) || !range.Contains(FromAbove(_positions[i]))) continue;
		nearest = distance;
		indexInAll = i;
	}
	return nearest < INFINITY;
}

// Takes the first hit in list order, not the tuft closest to the camera. A touch exactly on the
// edge of a rectangle misses.
bool GrassInfo::CheckGrassTouch(Vector2 touch, const GrassCell& cell, int32_t& indexInAll) const {
	indexInAll = 0;
	for (int32_t i = cell.StartIndex; i < cell.EndIndex(); i++) {
		Vector3 low, high;
		if (!Stands(i) || !SetupTouchRect(i, low, high)) continue;
		if (touch.x <= low.x || touch.x >= high.x || touch.y <= low.y || touch.y >= high.y) continue;
		indexInAll = i;
		return true;
	}
	return false;
}

bool GrassInfo::SetupTouchRect(int32_t indexInAll, Vector3& lowerLeft, Vector3& upperRight) const {
	const Ref<Camera> camera = CameraManager::Instance()->MainCamera();
	lowerLeft = {INFINITY, INFINITY, 0};
	upperRight = {-INFINITY, -INFINITY, 0};
	// The three bits of the number choose the sides in x, y and z. Corner 3 has the first two set
	// and lies at {0.75, 0.5, -0.75} from the tuft's foot.
	for (int corner = 0; corner < 8; corner++) {
		const Vector3 side = {corner & 1 ? 1.0f : -1.0f, corner & 2 ? 1.0f : 0.0f, corner & 4 ? 1.0f : -1.0f};
		const Vector3 seen = camera->WorldToScreen(_positions.at(indexInAll) + Scale(side, GRASS_SIZE));
		// The rectangle is incomplete in this case and must not be used.
		if (seen.z <= 0) return false; // behind the camera
		lowerLeft = {Min(lowerLeft.x, seen.x), Min(lowerLeft.y, seen.y), 0};
		upperRight = {Max(upperRight.x, seen.x), Max(upperRight.y, seen.y), 0};
	}
	return lowerLeft.x >= 0 && lowerLeft.y >= 0 && upperRight.x <= float(Picture::Width()) &&
		   upperRight.y <= float(Picture::Height());
}

} // namespace grass
