/*
 * Connects the tuft data in GrassInfo with the painter and with the tools that cut grass.
 * Activating data sets collects their cells in one list; each late update finds the visible ones
 * and paints them, and picking by touch or range searches those same cells, nearest to the player
 * first. Cuts change the flags in GrassInfo at once, while drawing uses a copy that is renewed at
 * the end of the frame, after loading and after a day. Cells refer to tufts by their index in the
 * lists of GrassInfo, which is also the index that picks return.
 */
#include "game/field/grass/InstancedGrassManager.h"

#include "engine/picture/Camera.h"
#include "engine/picture/Material.h"
#include "engine/picture/Particles.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/field/PartMapManager.h"
#include "game/field/grass/GrassInfo.h"
#include "game/field/grass/GrassPainter.h"
#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/effect/EffectManager.h"
#include "masterdata/EffectFile.h"
#include "masterdata/ItemParam.h"
#include "masterdata/ToolActionRangeParam.h"

#include <algorithm>

namespace grass {

COMPONENT(InstancedGrassManager)

namespace {

GrassInfo& Grass() { return GameInfo::Instance()->GrassInfo(); }

void GiveWeeds(int32_t count) {
	// A swing that hits nothing gives a count of 0 and must not touch the bag.
	if (count > 0) item::ItemInfo::AddItemToBagImpl(ITEMPARAM::Weed, count, true, true, false);
}

void DropWeed(Vector3 from) {
	DropIconItemManager::Instance()->DropItem(ITEMPARAM::Weed, 1, from, 0, 0.2f, true, 2.5f, true);
}

}

// Constructor and destructor are defined here because the header just declares GrassPainter, and
// unique_ptr needs the complete type to delete it.
InstancedGrassManager::InstancedGrassManager() : _painter(std::make_unique<GrassPainter>()) {}
InstancedGrassManager::~InstancedGrassManager() = default;

void InstancedGrassManager::Publish(Publisher& fields) {
	fields.Required("mesh", &InstancedGrassManager::_mesh);
	fields.Required("cutMesh", &InstancedGrassManager::_cuttedGrassMesh);
	fields.Required("farMesh", &InstancedGrassManager::_farGrassMesh);
	fields.Required("material", &InstancedGrassManager::_material);
	fields.Required("cutMaterial", &InstancedGrassManager::_cuttedGrassMaterial);
	fields.Optional("farMaxLimitDistance", &InstancedGrassManager::_farMaxLimitDistance);
	fields.Optional("farSwitchDistance", &InstancedGrassManager::_farSwitchDistance);
	fields.Optional("nearDistance", &InstancedGrassManager::_nearDistance);
}

void InstancedGrassManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::InValid, UpdatePriority::InValid, UpdatePriority::Normal);
}

void InstancedGrassManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

void InstancedGrassManager::OnCreate() {
	SingletonBehaviour::OnCreate();
	// A duplicate stops here, before it registers callbacks or adds renderers.
	if (Instance() != this) return;
	Grass().RegisterFinishedOneDayCallback({this, &InstancedGrassManager::OnFinishOneDay});
	const auto& range = TableAccessor::ToolActionRangeParam()->Item(TOOLACTIONRANGEPARAM::Grass_Cut_Lv1).range;
	// These are half sizes: a range of 2 and 4 gives 1.5, 0.75 and 3. CheckCanGrassCut moves this
	// box to the position it is asked about.
	_cashedBounds.extents = Vector3{float(range[0]), 1, float(range[1])} * 0.75f;
	// The kinds must exist before OnLoadFinished sets the season on the painter.
	InitializeBuffers();
	OnLoadFinished();
	// Until now IsIgnoreUpdateState has kept the manager from drawing and picking.
	_initialized = true;
}

void InstancedGrassManager::InitializeBuffers() {
	_painter->nearDistance = _nearDistance;
	_painter->switchDistance = _farSwitchDistance;
	_painter->farDistance = _farMaxLimitDistance;
	_painter->AddKind(GrassPainter::Standing, Host(), _mesh, *_material);
	// FarStanding uses the same source material as Standing but gets its own copy. FarCut is not
	// added, so distant cut tufts keep the near mesh.
	_painter->AddKind(GrassPainter::FarStanding, Host(), _farGrassMesh, *_material);
	_painter->AddKind(GrassPainter::Cut, Host(), _cuttedGrassMesh, *_cuttedGrassMaterial);
	_painter->SetColors(*Grass().ColorSet());
	// The setters are called with the current values to write these into the new material copies,
	// so they have to follow AddKind.
	Debug_EnableDirWindType(Debug_DirWindType);
	Debug_EnableDirWind(Debug_IsEnableDirWind);
	Debug_EnableRandomWind(Debug_IsEnableRandomWind);
}

bool InstancedGrassManager::IsIgnoreUpdateState() const {
	// Tested first, so that the other managers aren't asked before there is something to draw.
	if (Debug_DisActive || !_initialized || _cellInfos.empty()) return true;
	const Ref<Camera> camera = CameraManager::Instance()->MainCamera();
	const Ref<PartMapManager> maps = PartMapManager::Instance();
	return !camera || !camera->IsActiveAndEnabled() || maps->State() == PartMapManager::ManagerState::FastTravelling ||
		   !maps->IsFieldMap();
}

void InstancedGrassManager::ExternalLateUpdate(float) {
	// The player's position is needed below to sort the cells. Clearing removes the last picture,
	// which would otherwise stay on screen.
	if (IsIgnoreUpdateState() || !PlayerManager::Instance()->PlayerTransform()) return _painter->Clear();
	Camera& camera = *CameraManager::Instance()->MainCamera();
	_painter->FindCells(camera, _cellInfos, PlayerManager::Instance()->PlayerTransform()->Position(), Debug_CullOff);
	// Positions and areas come straight from GrassInfo, but the flags are the copy, so a tuft cut
	// in this frame still looks uncut until the copy is renewed.
	_painter->Paint(camera, _cellInfos,
					{Grass().AllInstancedGrassPosition(), _shownCutFlags, Grass().AllInstancedGrassAreaIndexes()});
}

bool InstancedGrassManager::IsActiveCellGroup(Id<GRASSDATASET> id) const {
	return std::ranges::find(_activeCellGroups, id.Key()) != _activeCellGroups.end();
}

bool InstancedGrassManager::Activate(DataSet id) {
	// Unknown ids are refused because UpdateCellInfos uses the result of Find without a check.
	// Each id in _activeCellGroups must therefore be in the dictionary.
	if (IsActiveCellGroup(id) || !Grass().GrassCellGroupDictionary().Find(id)) return false;
	_activeCellGroups.push_back(id);
	return true;
}

void InstancedGrassManager::SetActiveCellGroup(Id<GRASSDATASET> id) { SetActiveCellGroup(std::array{id.Key()}); }

void InstancedGrassManager::SetActiveCellGroup(std::span<const DataSet> ids) {
	bool isChanged = false;
	for (DataSet id : ids) {
		// For a meadow that is already active, the others in its row are skipped too.
		if (id == GRASSDATASET::None || IsActiveCellGroup(id)) continue;
		isChanged |= Activate(id);
		// Goes one level deep: the rows of these others aren't followed. The operator |= evaluates
		// its right side even when isChanged is already true, so each one gets activated.
		for (DataSet other : TableAccessor::GrassDataSet()->Item(id).additionalLoad) isChanged |= Activate(other);
	}
	if (!isChanged) return;
	UpdateCellInfos();
	SetSeasonId();
}

void InstancedGrassManager::SetDisActiveCellGroup(Id<GRASSDATASET> id) { SetDisActiveCellGroup(std::array{id.Key()}); }

void InstancedGrassManager::SetDisActiveCellGroup(std::span<const DataSet> ids) {
	const std::size_t before = _activeCellGroups.size();
	for (DataSet id : ids) {
		if (id == GRASSDATASET::None) continue;
		std::erase(_activeCellGroups, id);
		for (DataSet other : TableAccessor::GrassDataSet()->Item(id).additionalLoad)
			std::erase(_activeCellGroups, other);
	}
	// The loop can only remove entries, so a different size is enough to detect a change.
	if (_activeCellGroups.size() != before) UpdateCellInfos();
}

void InstancedGrassManager::UpdateCellInfos() {
	_painter->Clear(); // its visible cells count in the old list
	_cellInfos.clear();
	for (DataSet id : _activeCellGroups) {
		const std::vector<GrassCell>& cells = Grass().GrassCellGroupDictionary().Find(id)->CellInfos;
		// The cells can be joined as they are, since their start indices count in the lists of all
		// tufts and not within a meadow.
		_cellInfos.insert(_cellInfos.end(), cells.begin(), cells.end());
	}
}

Task<> InstancedGrassManager::DelaySetCutFlagBuffer() {
	co_await EndOfFrame();
	// The game state may be gone by the time the frame ends. The whole list is copied, so several
	// cuts in one frame all show up, whichever call comes first.
	if (GameInfo::ExistsInstance()) _shownCutFlags = Grass().AllInstancedGrassCutFrags();
}

void InstancedGrassManager::OnLoadFinished() {
	SetSeasonId();
	_shownCutFlags = Grass().AllInstancedGrassCutFrags();
}

void InstancedGrassManager::OnFinishOneDay() {
	const Ref<EnvironmentManager> environment = EnvironmentManager::Instance();
	// If the day ends with a sleep that saves, the refresh waits for the callback after it; until
	// then the old season and flags stay on screen.
	if (environment->SleepSaveFlag()) {
		environment->RegisterAfterSleepCallback({this, &InstancedGrassManager::OnLoadFinished});
	} else {
		OnLoadFinished();
	}
}

void InstancedGrassManager::SetSeasonId() { _painter->SetSeason(CurrentSeason()); }

bool InstancedGrassManager::CheckCanGrassCut(Vector3 position) const {
	const Bounds box = {position, _cashedBounds.extents};
	const GrassInfo& grass = Grass();
	for (const GrassCell& cell : _cellInfos) {
		if (!cell.Bounds.Intersects(box)) continue;
		for (int32_t i = cell.StartIndex; i < cell.EndIndex(); i++) {
			// The first tuft found in the box decides, in list order and not by distance. It reads
			// the current flags, where 0 means uncut.
			if (box.Contains(grass.AllInstancedGrassPosition()[i])) return grass.AllInstancedGrassCutFrags()[i] == 0;
		}
	}
	return false;
}

int32_t InstancedGrassManager::CheckCutGrassCount(const Bounds& box, Vector2 size, float angle) const {
	const CutRange range(box.center, size, angle);
	std::vector<int32_t> tufts;
	int32_t count = 0;
	for (const GrassCell& cell : _cellInfos) {
		// The last argument makes this a trial that leaves the tufts standing. The box must
		// enclose the turned range, because cells outside it aren't examined: half sizes of 1 and
		// 3 turned by 90 degrees reach 3 along the other axis.
		if (cell.Bounds.Intersects(box) && Grass().CutGrass(cell, range, tufts, true)) count += int32_t(tufts.size());
	}
	return count;
}

// The first cell of the last picture, nearest first, that has a tuft to pick.
template <class Pick>
bool InstancedGrassManager::PickFromVisibleCells(int32_t& indexInAll, Pick pick) const {
	// Index 0 is a tuft as well, so callers must go by the returned bool.
	indexInAll = 0;
	return !IsIgnoreUpdateState() && std::ranges::any_of(_painter->VisibleCells(), [&](VisibleGrassCellInfo visible) {
		return pick(_cellInfos[visible.CellIndex]);
	});
}

bool InstancedGrassManager::CheckCutGrassIndex(Vector3 position, Vector2 size, float angle, int32_t& indexInAll) const {
	const CutRange range(position, size, angle);
	return PickFromVisibleCells(
		indexInAll, [&](const GrassCell& cell) { return Grass().CheckGrassIndex(range, cell, indexInAll); });
}

bool InstancedGrassManager::CanTouchApproachGrassCut(Vector2 touch, int32_t& indexInAll) const {
	return PickFromVisibleCells(
		indexInAll, [&](const GrassCell& cell) { return Grass().CheckGrassTouch(touch, cell, indexInAll); });
}

bool InstancedGrassManager::CutGrass(int32_t indexInAll) {
	// The index isn't checked here; it should come from a pick that returned true.
	Grass().CutGrassTouch(indexInAll);
	PlayCutEffect(indexInAll);
	GiveWeeds(1);
	DelaySetCutFlagBuffer().Forget();
	return true;
}

int32_t InstancedGrassManager::CutGrass(const Bounds& box, Vector2 size, float angle) {
	const CutRange range(box.center, size, angle);
	std::vector<int32_t> tufts;
	int32_t count = 0;
	for (const GrassCell& cell : _cellInfos) {
		if (!cell.Bounds.Intersects(box) || !Grass().CutGrass(cell, range, tufts, false)) continue;
		// The list is used cell by cell, so effects and count rely on each call filling it anew.
		for (int32_t tuft : tufts) PlayCutEffect(tuft);
		count += int32_t(tufts.size());
	}
	// Given once with the total, so that 12 tufts become one addition of 12 weeds.
	GiveWeeds(count);
	DelaySetCutFlagBuffer().Forget();
	return count;
}

int32_t InstancedGrassManager::CutGrass(Vector3 playerPos, Vector3 playerDir, Id<TOOLACTIONRANGEPARAM> rangeId) {
	const TOOLACTIONRANGEPARAM& row = TableAccessor::ToolActionRangeParam()->Item(rangeId);
	const auto length = float(row.range[0]), width = float(row.range[1]);
	const bool isAhead = row.range_center_type == 1;
	// For a length of 4 and a width of 2, the centre lies 2.5 m ahead and the half sizes are 0.5,
	// 0.25 and 1. With another centre type the box surrounds the player.
	const Bounds box = {isAhead ? playerPos + playerDir * (length * 0.5f + 0.5f) : playerPos,
						Vector3{width, 1, length} * 0.25f};
	std::vector<int32_t> tufts;
	int32_t count = 0;
	for (const GrassCell& cell : _cellInfos) {
		if (!cell.Bounds.Intersects(box) || !Grass().CutGrass(cell, box, tufts)) continue;
		// Each weed falls where its tuft stood; nothing goes into the bag here, and no clippings
		// fly.
		for (int32_t tuft : tufts) DropWeed(Grass().AllInstancedGrassPosition()[tuft]);
		count += int32_t(tufts.size());
	}
	DelaySetCutFlagBuffer().Forget();
	return count;
}

// The clippings fly in the colours of the tuft.
void InstancedGrassManager::PlayCutEffect(int32_t indexInAll) const {
	const Ref<ParticleSystem> clippings = EffectManager::Instance()->PlayEffect(
		EFFECTFILE::EF_GRASSMOWING_01, Grass().AllInstancedGrassPosition().at(indexInAll));
	if (!clippings) return;
	const auto [top, bottom] =
		Grass().ColorSet()->GetTopBottomColor(Grass().AllInstancedGrassAreaIndexes()[indexInAll]);
	clippings->color = top;
	clippings->endColor = bottom;
}

void InstancedGrassManager::Debug_EnableDirWindType(NoiseSeedType type) {
	Debug_DirWindType = type;
	// The shader property gets the enum's number: 0 for GrassPos, 1 for VertPos, 2 for Mixed.
	Debug_SetFloatKeyWord("_RandomSeed", float(type));
}

void InstancedGrassManager::Debug_EnableDirWind(bool on) {
	Debug_IsEnableDirWind = on;
	Debug_SetFloatKeyWord("_DirWind", on ? 1 : 0);
}

void InstancedGrassManager::Debug_EnableRandomWind(bool on) {
	Debug_IsEnableRandomWind = on;
	Debug_SetFloatKeyWord("_RandomWind", on ? 1 : 0);
}

void InstancedGrassManager::Debug_SetFloatKeyWord(std::string_view property, float value) {
	// Each kind has its own copy of the material, so the value must be written to all three.
	// FarCut has none here.
	for (GrassPainter::Kind kind : {GrassPainter::Standing, GrassPainter::FarStanding, GrassPainter::Cut})
		_painter->MaterialOf(kind)->SetFloat(property, value);
}

float InstancedGrassManager::Debug_GetFloatKeyWord(std::string_view property) const {
	// One kind is enough to read, as the setter above gives all of them the same value.
	return _painter->MaterialOf(GrassPainter::Standing)->GetFloat(property);
}

const std::string& InstancedGrassManager::Debug_CurrentMeshName() const { return _mesh->name; }

} // namespace grass
