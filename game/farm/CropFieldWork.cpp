/*
 * Carries out the player's work on single tiles, from plowing to harvest, and spreads or removes
 * compost over a whole field. The IsEnableAction pair tells beforehand whether an action is
 * allowed; the work methods themselves don't ask again. Typically a work method changes the tile's
 * record, passes the new state on through ChangeFurrowState or UpdateFurrowState, and uses up one
 * item where the work costs one. Tiles that belong to a larger block are handled together through
 * BlockOf.
 */
#include "game/core/state/GameInfo.h"
#include "game/farm/CropFieldController.h"
#include "game/farm/CropInfoUpdater.h"
#include "game/farm/FarmInfo.h"
#include "game/farm/FarmItems.h"
#include "game/gimmick/FieldWork.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/AreaType.h"
#include "masterdata/CompostParam.h"
#include "masterdata/CropFieldParam.h"
#include "masterdata/EffectFile.h"
#include "masterdata/FarmItemParam.h"
#include "masterdata/FertilizerParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/SoundFile.h"

#include <algorithm>

// What work does to a field: to the records, the ground, the bag and the can.
namespace farm {

using namespace fieldwork;

namespace {

void UseUp(Id<ITEMPARAM> item) {
	Items().RemoveItem(item, 1);
	Hud().SelectBar().UpdateCount();
}

}

bool CropFieldController::IsEnableAction(CropAction action, evet::EventUndone& undone) const {
	undone = evet::EventUndone::None;
	if (!_isLoaded) return false;
	const auto areaFlag = TableAccessor::AreaType()->flag(Info().AreaType);
	// A flag of 0 or less means that the area has no condition; otherwise nothing can be done here
	// until the event flag is set.
	if (areaFlag > 0 && !GameInfo::Instance()->GetEventFlag(areaFlag)) return false;
	return IsEnableAction(_select, action, undone);
}

bool CropFieldController::IsEnableAction(TilePos pos, CropAction action, evet::EventUndone& undone) const {
	undone = evet::EventUndone::None;
	const Furrow* furrow = GetFurrowInfo(pos);
	return _isPlayerInArea && furrow && furrow->IsEnableAction(action, undone);
}

bool CropFieldController::InWorkingSprinklerArea(int32_t furrowIndex) const {
	const TimeInfo now = GameInfo::Instance()->Time();
	// The start counts and the end doesn't. A sprinkler set up today is left out until
	// OnDayFinishedCropField clears TodayPlace at night.
	if (now < Sprinkler::EffectStartTime || now >= Sprinkler::EffectEndTime) return false;
	return std::ranges::any_of(_furrows, [&](const auto& furrow) {
		const FarmItemInfo& item = furrow->FurrowInfo().FarmItemInfo;
		if (!furrow->FurrowInfo().IsSprinkler() || item.TodayPlace) return false;
		const auto range = TableAccessor::FarmItemParam()->range(item.FarmItemId);
		return GameInfo::Instance()->FarmInfo().IsInAroundCoords(furrowIndex, _cropFieldId, furrow->Pos(), range);
	});
}

bool CropFieldController::GetsWaterByItself(TilePos pos) const {
	return CropInfoUpdater::IsWeatherWatering(_cropFieldId) || InWorkingSprinklerArea(GetFurrowIndex(pos));
}

void CropFieldController::Plow(TilePos pos) {
	// Rain or a running sprinkler wets fresh furrows at once, so they skip the dry state.
	ChangeFurrowState(pos, GetsWaterByItself(pos) ? FurrowState::Watered : FurrowState::Plowed);
	// LetGroundFallBack counts on from KeepDays. Ground neglected for 5 nights would otherwise
	// reach 6 in the next night, beyond WET_TO_DRY_DAY, and lose its furrows at once.
	Tile(pos).FurrowInfo().KeepDays = 0;
	PlayEffect(EFFECTFILE::EF_PLOUGH_01, TileCenter(pos));
}

void CropFieldController::Plant(TilePos pos, Id<ITEMPARAM> seed) {
	Tile(pos).Plant(seed);
	UseUp(seed);
	// Must be read before ChangeFurrowState overwrites the state, or soil watered before sowing
	// would turn dry.
	const bool isWet = Tile(pos).FurrowInfo().IsWet() || GetsWaterByItself(pos);
	ChangeFurrowState(pos, isWet ? FurrowState::Watered : FurrowState::Planted);
}

void CropFieldController::Watering(TilePos pos) {
	int32_t& water = GameInfo::Instance()->PlayerInfo().WateringNum;
	water = Max(water - 1, 0);
	Hud().SelectBar().UpdateCount();
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_016);
	if (Tile(pos).FurrowInfo().IsCrop()) Tile(pos).FurrowInfo().TryWatering();
	UpdateFurrowState(pos);
}

void CropFieldController::Fertilize(TilePos pos, Id<ITEMPARAM> fertilizer) {
	Tile(pos).Fertilize(fertilizer);
	// Reads the fertiliser from the tile's record, so Fertilize has to run first.
	const bool changesForm =
		TableAccessor::FertilizerParam()->tp_bonus(Tile(pos).FurrowInfo().CropInfo.FertilizerId) > 0;
	PlayEffect(changesForm ? EFFECTFILE::EF_FERTILIZER_03 : EFFECTFILE::EF_FERTILIZER_02, TileCenter(pos));
	UseUp(fertilizer);
	ChangeFurrowState(pos, FurrowState::Fertilized);
}

NewItems CropFieldController::Harvest(TilePos pos, bool& trans) {
	Furrow& furrow = Tile(pos);
	// Read while the crop is still in the record. The other tiles of a giant are also cleared
	// before Harvest, so its nine tiles yield one harvest and one tile is left to update.
	trans = furrow.FurrowInfo().CropInfo.TransformIdx >= 0;
	ClearRestOfBlock(furrow);
	NewItems newItems = furrow.Harvest();
	UpdateFurrowState(pos);
	return newItems;
}

void CropFieldController::KillCrop(TilePos pos) {
	ClearRestOfBlock(Tile(pos));
	Tile(pos).KillCrop();
	UpdateFurrowState(pos);
	PlayEffect(EFFECTFILE::EF_HERBICIDE_02, TileCenter(pos));
	UseUp(ITEMPARAM::Herbicide);
}

NewItems CropFieldController::Weeding(TilePos pos) {
	ChangeFurrowState(pos, FurrowState::None);
	return Tile(pos).Weeding();
}

bool CropFieldController::CrushStone(TilePos pos) {
	const bool isBroken = Tile(pos).Carrier().CrushStone();
	// A blow that leaves the stone standing returns false and keeps the tiles; only the last one
	// clears the whole block.
	if (isBroken) DestroyObstacle(pos);
	return isBroken;
}

bool CropFieldController::CutTree(TilePos pos) {
	const bool isGone = Tile(pos).Carrier().CutTree();
	if (isGone) DestroyObstacle(pos);
	return isGone;
}

void CropFieldController::DestroyObstacle(TilePos pos) {
	for (const int32_t index : BlockOf(Tile(pos))) GetFurrowInfo(index)->Clear();
}

void CropFieldController::ClearRestOfBlock(const Furrow& furrow) {
	for (const int32_t index : BlockOf(furrow)) {
		// The caller still needs this tile's crop: Harvest and KillCrop work on it afterwards.
		if (index == furrow.Index()) continue;
		GetFurrowInfo(index)->Clear();
		UpdateFurrowState(GetFurrowRowCol(index));
	}
}

Task<> CropFieldController::SetUpFarmItem(TilePos pos, Id<ITEMPARAM> item) {
	ChangeFurrowState(pos, FurrowState::None);
	UseUp(item);
	return Tile(pos).SetUpFarmItem(TableAccessor::ItemParam()->param(item), GetDirection());
}

void CropFieldController::UnSetUpFarmItem(TilePos pos) {
	// Looked up before UnSetUpFarmItem takes the item off the tile.
	const ITEMPARAM::Defs item = TableAccessor::FarmItemParam()->item(Tile(pos).FurrowInfo().FarmItemInfo.FarmItemId);
	if (GiveOrDrop(item, 1) > 0) ThePlayer()->AttachSpecialItem(item).Forget();
	Tile(pos).UnSetUpFarmItem().Forget();
	// The freed tile joins the other bare ground of a composted field.
	if (Info().FieldState() == CropFieldState::Composted) ChangeFurrowState(pos, FurrowState::Composted);
}

void CropFieldController::CompostField(Id<ITEMPARAM> compost) {
	Info().CompostId = COMPOSTPARAM::Defs(TableAccessor::ItemParam()->param(compost));
	// CountCompostDay adds 1 a night, so starting from 0 gives new compost its full term even if
	// older compost was partly spent.
	Info().CompostDay = 0;
	Items().RemoveItem(compost, 1);
	ChangeFieldState(CropFieldState::Composted);
}

void CropFieldController::ChangeFieldState(CropFieldState state) {
	const bool isComposted = state == CropFieldState::Composted;
	if (isComposted) {
		_conditionCtrl.OnComposted();
	} else {
		Info().RemoveCompost();
		_conditionCtrl.OnRemovedCompost();
	}
	for (const auto& furrow : _furrows) {
		// Only bare tiles inside the outline change. Plowed or watered ones without a crop are
		// bare too and lose that state, while crops, obstacles and farm items stay as they are.
		if (furrow->IsOutline() || !furrow->FurrowInfo().IsBare()) continue;
		ChangeFurrowState(furrow->Pos(), isComposted ? FurrowState::Composted : FurrowState::None);
	}
}

bool CropFieldController::IsExistCrop() const { return std::ranges::any_of(Info().FurrowInfoes, &FurrowInfo::IsCrop); }

void CropFieldController::SetWarning(bool active) {
	for (const auto& furrow : _furrows) furrow->SetWarning(active);
}

} // namespace farm
