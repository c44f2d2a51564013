/*
 * Keeps one tile's scene model in step with its saved record. WantedModel derives the model from
 * the record, the time of day and, for corner posts, the neighbouring rails; Refresh compares it
 * with _modelId and starts LoadImpl when they differ. LoadImpl swaps the object in once it has
 * arrived, and FitOutModel adds the components that the record calls for. Callers change the
 * record first and load afterwards, since each step reads the record anew. _loadSerial decides
 * which of several overlapping loads may still show its result.
 */
#include "game/farm/Furrow.h"

#include "engine/assets/Assets.h"
#include "engine/navigation/NavMeshObstacle.h"
#include "engine/physics/MeshCollider.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/farm/CropFieldController.h"
#include "game/farm/CropInfoUpdater.h"
#include "game/farm/FarmItems.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/AreaType.h"
#include "masterdata/CropParamKeys.h"
#include "masterdata/FENCETYPE.h"
#include "masterdata/FarmItemParam.h"
#include "masterdata/FenceModel.h"
#include "masterdata/ItemParam.h"
#include "masterdata/ObstacleParam.h"
#include "masterdata/StageObjectModel.h"

// The tile's model, and the fences. FurrowWork.cpp has the work on crops, weeds and stones.
namespace farm {

namespace {

constexpr float OBSTACLE_SIZE = 1;
constexpr const char* WARNING_TAG = "_warningAnimationRate";

// A corner post's model and direction, by the rails that touch it: 1 at row - 1, 2 at row + 1, 4 at col + 1, 8 at col
// - 1.
enum PostShape { Lone, End, Corner, Junction, Cross, Straight };
// The index is FenceCornerMask's result: rails at row - 1 and col + 1 give 1 + 4 = 5, a Corner
// facing Forward. The first part also indexes the fence's models, so the order of PostShape must
// match that table.
constexpr std::pair<PostShape, Direction> POSTS[16] = {
	{Lone, Direction::Forward},     {End, Direction::Right},        {End, Direction::Left},
	{Straight, Direction::Left},    {End, Direction::Forward},      {Corner, Direction::Forward},
	{Corner, Direction::Left},      {Junction, Direction::Left},    {End, Direction::Back},
	{Corner, Direction::Right},     {Corner, Direction::Back},      {Junction, Direction::Right},
	{Straight, Direction::Forward}, {Junction, Direction::Forward}, {Junction, Direction::Back},
	{Cross, Direction::Forward},
};

const FARMITEMPARAM& FarmItemOf(const FurrowInfo& info) {
	return TableAccessor::FarmItemParam()->Item(info.FarmItemInfo.FarmItemId);
}
bool HoldsFence(const FurrowInfo& info, FENCETYPE::Defs type) {
	return info.IsFence() && FarmItemOf(info).fence_type == type;
}
bool RunsAlongRow(Direction direction) { return direction == Direction::Forward || direction == Direction::Back; }
// Directions count in steps of 45 degrees, so the odd ones are diagonal.
bool IsDiagonal(Direction direction) { return int32_t(direction) % 2 != 0; }

}

Furrow::Furrow(CropFieldController& owner, std::shared_ptr<::FurrowInfo> info, TilePos pos)
	: _owner(&owner), _furrowInfo(std::move(info)), _pos(pos), _centerPos(owner.TileCenter(pos)),
	  _isOutline(owner.IsOutLine(pos)), _isNight(false) {}

int32_t Furrow::Index() const { return _owner->GetFurrowIndex(_pos); }

Vector3 Furrow::GetCursorOffset() const {
	const Ref<MeshRenderer> renderer = _obj ? _obj->Get<MeshRenderer>() : nullptr;
	return renderer && renderer->GetMesh() ? Vector3::Up * renderer->GetMesh()->LocalBounds().Size().y : Vector3::Zero;
}

Furrow& Furrow::Carrier() {
	// Only obstacle blocks lead to another tile, the same one that CarriesModel picks. A tile of a
	// giant crop returns itself.
	const bool isBlock = _furrowInfo->FurrowType == FurrowType::Obstacle && !_furrowInfo->IsSingle();
	return isBlock ? *_owner->GetFurrowInfo(_furrowInfo->RightUp) : *this;
}

// Of a block, a giant's middle tile and an obstacle's last tile show the model.
bool Furrow::CarriesModel() const {
	if (_furrowInfo->IsSingle()) return true;
	if (_furrowInfo->IsCrop()) return _furrowInfo->CropInfo.Gigant == CropInfo::GigantState::Enable;
	return Index() == _furrowInfo->RightUp;
}

bool Furrow::IsEnableTimeZone() const {
	return _isNight || !TableAccessor::CropParam()->bloom_night(_furrowInfo->CropInfo.CropId);
}

bool Furrow::IsEnableHarvest() const {
	const CropInfo& crop = _furrowInfo->CropInfo;
	// IsCrop comes first because the later tests look up CropId, which means something only on a
	// crop tile. CarriesModel limits the harvest of a giant to its middle tile.
	return _furrowInfo->IsCrop() && CarriesModel() && IsEnableTimeZone() &&
		   CropInfoUpdater::IsMaxGrowPhase(crop.CropId, crop.CurrentGrowPhase);
}

STAGEOBJECTMODEL::Defs Furrow::WantedModel() const {
	const ::FurrowInfo& info = *_furrowInfo;
	if (info.IsBare() || !CarriesModel()) return STAGEOBJECTMODEL::None;
	if (info.IsCrop()) return GetModelIdWithTransformCheck();
	if (info.FurrowType == FurrowType::Obstacle)
		return TableAccessor::ObstacleParam()->model(info.ObstacleInfo.ObstacleId);
	// Rails and sprinklers show their item's own model; only a corner post picks one by its
	// surroundings.
	if (!HoldsFence(info, FENCETYPE::CornerPost)) return TableAccessor::ItemParam()->model(FarmItemOf(info).item);
	return TableAccessor::FenceModel()->models(FarmItemOf(info).fence_model, POSTS[FenceCornerMask()].first);
}

STAGEOBJECTMODEL::Defs Furrow::GetModelIdWithTransformCheck() const {
	const CropInfo& crop = _furrowInfo->CropInfo;
	const CROPPARAM& param = TableAccessor::CropParam()->Item(crop.CropId);
	// A full-grown night bloomer shows the phase before by day: with last phase 4 it shows model 4
	// at night and model 3 until then. This goes before the giant and transformed models, so those
	// wait for the night too.
	const bool waitsForNight =
		CropInfoUpdater::IsMaxGrowPhase(crop.CropId, crop.CurrentGrowPhase) && !IsEnableTimeZone();
	if (waitsForNight) return param.grow_model[crop.CurrentGrowPhase - 1];
	if (crop.Gigant == CropInfo::GigantState::Enable) return param.giant_grow_model;
	return crop.TransformIdx >= 0 ? param.transform_crop[crop.TransformIdx].model
								  : param.grow_model[crop.CurrentGrowPhase];
}

Task<> Furrow::Load() {
	_isNight = EnvironmentManager::Instance()->TimeZone() == TimeScheduleController::TimeZoneId::Night;
	// A corner post needs its direction worked out from the rails before its model is fitted, so
	// it takes the longer way to LoadImpl.
	if (HoldsFence(*_furrowInfo, FENCETYPE::CornerPost)) return ResetFenceCorner();
	return LoadImpl(WantedModel());
}

// The model before stays until the new one is there.
Task<> Furrow::LoadImpl(STAGEOBJECTMODEL::Defs model) {
	if (!model) co_return DestroyModel();
	// Set before the wait, so that Refresh doesn't start the same load again while this one runs.
	_modelId = model;
	const uint32_t serial = ++_loadSerial;
	const Ref<SceneObject> loaded = co_await _owner->CreateStageObj(model, _owner->DestroyToken(), nullptr);
	if (!loaded) co_return;
	// If a second call raises _loadSerial from 1 to 2 during the wait, the first finds 1 != 2 and
	// discards its object. The field may also have been destroyed meanwhile, hence the test of
	// _owner.
	if (serial != _loadSerial || !_owner) co_return loaded->Destroy();
	if (_requestedHarvest) {
		_modelId = STAGEOBJECTMODEL::None; // CancelHarvest loads it again
		co_return loaded->Destroy();
	}

	if (_obj) _obj->Destroy();
	_obj = loaded;
	_obj->SetParent(&_owner->Host(), false);
	_obj->SetPosition(_owner->GetFurrowCenterPos(*this));
	FitOutModel();
}

void Furrow::FitOutModel() {
	// Stones and fences forward touches without an added body. For the rest AddTouchBody runs, and
	// a model whose mesh has no solid shapes gets no forwarder.
	if (IsExistCollider() || AddTouchBody()) _obj->Add<ObstacleStone>()->SetCropFieldController(_owner);
	if (_furrowInfo->IsStone()) {
		const Ref<NavMeshObstacle> obstacle = _obj->Add<NavMeshObstacle>();
		obstacle->form = NavMeshObstacle::Form::Box;
		obstacle->size = Vector3::One * OBSTACLE_SIZE;
	}
	if (_furrowInfo->FurrowType == FurrowType::FarmItem) AddFarmItemScript();
	UpdateCropLight();
}

// Whoever touches a plant means its tile, not the one that the camera sees behind it. The mesh's solid shapes take the
// touch, and are in nobody's way. False when it has none.
bool Furrow::AddTouchBody() {
	const Ref<MeshRenderer> renderer = _obj->Get<MeshRenderer>();
	if (!renderer || !renderer->GetMesh() || renderer->GetMesh()->solidCorners.empty()) return false;
	const Ref<MeshCollider> body = _obj->Add<MeshCollider>();
	body->SetTrigger(true);
	body->SetExcludedLayers(~0u);
	return true;
}

void Furrow::AddFarmItemScript() {
	const FarmItemInfo& item = _furrowInfo->FarmItemInfo;
	// Direction 2 turns the model by 90 degrees. For a corner post this is the direction that
	// ResetFenceCorner has just stored.
	if (!IsDiagonal(item.Direction)) _obj->SetLocalEulerAngles({0, 45.0f * float(item.Direction), 0});
	if (_furrowInfo->IsFence()) _obj->Add<Fence>()->Initialize();
	// This shared pointer points at the item but shares ownership of the whole record. The
	// sprinkler thus keeps the record alive and sees later changes to it.
	if (_furrowInfo->IsSprinkler()) _obj->Add<Sprinkler>()->Initialize({_furrowInfo, &item});
}

void Furrow::DestroyModel() {
	// Makes a load that is still running discard its object, which would otherwise appear on the
	// emptied tile.
	_loadSerial++;
	_modelId = STAGEOBJECTMODEL::None;
	if (_obj) _obj->Destroy();
	_obj = nullptr;
}

// Lets a growing crop show how it is doing. All crops in one state share a material, and so are drawn together.
void Furrow::UpdateCropLight() {
	const Ref<MeshRenderer> renderer = _obj ? _obj->Get<MeshRenderer>() : nullptr;
	// A crop ready for harvest keeps the material of its own model.
	if (!renderer || !_furrowInfo->IsCrop() || IsEnableHarvest()) return;
	// Indexed by CropInfo::State, so the order must match that enum.
	constexpr const char* BY_STATE[] = {"Assets/materials/Crop.lua", "Assets/materials/ThrivingCrop.lua",
										"Assets/materials/ChangingCrop.lua", "Assets/materials/AilingCrop.lua"};
	renderer->SetMaterial(0, Assets::LoadNow<Material>(BY_STATE[int(_furrowInfo->CropInfo.GetState())]));
}

// The value lies on the material, which all plants of the farm share; so all fields switch it the same way.
void Furrow::SetWarning(bool active) {
	const Ref<MeshRenderer> renderer = _obj ? _obj->Get<MeshRenderer>() : nullptr;
	if (!renderer || _furrowInfo->FurrowType == FurrowType::FarmItem) return;
	if (const Ref<Material> material = renderer->SharedMaterial()) material->SetFloat(WARNING_TAG, active ? 1 : 0);
}

void Furrow::OnDayFinished() {
	// Must come first, as both the material and the wanted model depend on the time of day. If
	// Refresh then loads another model, FitOutModel sets that one's material.
	_isNight = false;
	UpdateCropLight();
	Refresh();
	if (const Ref<Sprinkler> sprinkler = _obj ? _obj->Get<Sprinkler>() : nullptr) sprinkler->PlayEffect();
}

void Furrow::SetNight(bool isNight) {
	// Only a full-grown crop that blooms at night can want another model after this.
	_isNight = isNight;
	Refresh();
}

void Furrow::Refresh() {
	if (const STAGEOBJECTMODEL::Defs model = WantedModel(); model != _modelId) LoadImpl(model).Forget();
}

void Furrow::Clear() {
	_furrowInfo->Clear();
	// Both corners of the block point to this tile again, so nothing leads to the former block's
	// carrier.
	_furrowInfo->LeftDown = _furrowInfo->RightUp = Index();
	DestroyModel();
}

Task<> Furrow::SetUpFarmItem(Id<FARMITEMPARAM> farmItem, Direction direction) {
	_furrowInfo->SetFarmItem({farmItem.Key(), direction, true});
	co_await Load();
	// The rail is in the record by now, so the posts at its ends count it when they choose their
	// shape.
	if (HoldsFence(*_furrowInfo, FENCETYPE::Rail)) co_await ResetCornersBeside(direction);
}

Task<> Furrow::UnSetUpFarmItem() {
	// Clear wipes the record, so what the neighbours' update needs is read before it. The posts
	// are reset afterwards, when the rail no longer counts.
	const bool wasRail = HoldsFence(*_furrowInfo, FENCETYPE::Rail);
	const Direction direction = _furrowInfo->FarmItemInfo.Direction;
	Clear();
	if (wasRail) co_await ResetCornersBeside(direction);
}

Task<> Furrow::ResetCornersBeside(Direction direction) {
	for (const int32_t side : {-1, 1}) {
		// A rail at (2, 3) that runs along its row ends at (2, 2) and (2, 4); one that runs across
		// ends at (1, 3) and (3, 3).
		const TilePos end = _pos + (RunsAlongRow(direction) ? TilePos{0, side} : TilePos{side, 0});
		// _owner is tested in each round because the field can go away while the first post loads.
		if (Furrow* neighbor = _owner ? _owner->GetFurrowInfo(end) : nullptr) co_await neighbor->ResetFenceCorner();
	}
}

Task<> Furrow::ResetFenceCorner() {
	if (!HoldsFence(*_furrowInfo, FENCETYPE::CornerPost)) co_return;
	_furrowInfo->FarmItemInfo.Direction = POSTS[FenceCornerMask()].second;
	// Loads even when the model stays the same, since the post may only have to turn: masks 1 and
	// 2 are both End, but face Right and Left.
	co_await LoadImpl(WantedModel());
}

int32_t Furrow::FenceCornerMask() const {
	// Rails at row + 1 and col - 1 give 2 + 8 = 10, a Corner facing Back.
	return IsRail({-1, 0}, false) | IsRail({1, 0}, false) << 1 | IsRail({0, 1}, true) << 2 | IsRail({0, -1}, true) << 3;
}

bool Furrow::IsRail(TilePos step, bool alongRow) const {
	const Furrow* neighbor = _owner->GetFurrowInfo(_pos + step);
	if (!neighbor || !HoldsFence(neighbor->FurrowInfo(), FENCETYPE::Rail)) return false;
	const Direction direction = neighbor->FurrowInfo().FarmItemInfo.Direction;
	// A rail counts only if it points at this tile. One that passes alongside, such as a rail at
	// col + 1 that runs across the rows, doesn't touch the post.
	return !IsDiagonal(direction) && RunsAlongRow(direction) == alongRow;
}

void Furrow::OnDisplayInfo() const {
	if (!_furrowInfo->IsCrop()) return;
	CropFieldInfo& field = _owner->Info();
	const CropInfo& crop = _furrowInfo->CropInfo;
	// Brings field.FenceEffect up to date before the weather points below are calculated from it.
	field.UpdateFenceEffect();
	std::string text = fmt::format("Furrow({}, {})\n{} : QP,{}\nTP ", _pos.row, _pos.col,
								   KeyName<CROPPARAM>(crop.CropId), crop.QualityPoint);
	for (const int32_t point : crop.TransformPoint) text += fmt::format("{}, ", point);
	text += fmt::format(
		"\nWatering  QP : {}\nFertilize QP : {}\nAreaType  QP : {}\nWeather   QP : {}\nSeason    QP : {}\nBonus     QP "
		": x1\n---\n",
		CropInfoUpdater::GetQualityPointWatering(field, *_furrowInfo), CropInfoUpdater::GetQualityPointFertilize(crop),
		CropInfoUpdater::GetQualityPointAreaType(crop.CropId),
		CropInfoUpdater::GetQualityPointWeather(crop.CropId, field.AreaType, field.FenceEffect),
		CropInfoUpdater::GetQualityPointSeason(crop.CropId, GameInfo::Instance()->Date()._month, field.AreaType));
	IDebugRoot::Instance()->DebugInfoDisplay().AddTextL(text);
}

} // namespace farm
