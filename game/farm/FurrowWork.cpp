/*
 * Decides which work a tile allows, from its record and from what the player holds and has
 * selected, and carries out the work on crops, weeds, stones and trees. IsEnableAction only
 * answers; the methods that do the work don't ask it again, so callers have to check first. All of
 * them share the one FurrowInfo record of the tile. A harvest draws its products while the crop is
 * still untouched, and only then clears the tile or sets the plant back for another round.
 */
#include "game/core/platform/AchievementManager.h"
#include "game/core/state/GameInfo.h"
#include "game/farm/CropFieldController.h"
#include "game/farm/FarmUtil.h"
#include "game/farm/Furrow.h"
#include "game/farm/HarvestHop.h"
#include "game/field/stage/StageObjectBase.h"
#include "game/gimmick/FieldWork.h"
#include "game/gimmick/stone/StoneContainer.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIStageObjectHpBar.h"
#include "masterdata/CropParam.h"
#include "masterdata/CropProduct.h"
#include "masterdata/EffectFile.h"
#include "masterdata/FENCETYPE.h"
#include "masterdata/FarmItemParam.h"
#include "masterdata/FertilizerParam.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/OBSTACLECATEGORY.h"
#include "masterdata/ObstacleParam.h"
#include "masterdata/SoundFile.h"
#include "masterdata/StoneParam.h"
#include "masterdata/ToolParam.h"

// Which work a tile allows, and what it does to the tile.
namespace farm {

using namespace fieldwork;
using evet::EventUndone;
using HarvestItemType = item::ItemInfo::HarvestItemType;

namespace {

const CROPPARAM& CropOf(const FurrowInfo& info) { return TableAccessor::CropParam()->Item(info.CropInfo.CropId); }
const OBSTACLEPARAM& ObstacleOf(const FurrowInfo& info) {
	return TableAccessor::ObstacleParam()->Item(info.ObstacleInfo.ObstacleId);
}

// One that takes three tiles. There is no way to choose them, so it can't be set up.
bool IsWideFence(Id<ITEMPARAM> farmItem) {
	return TableAccessor::FarmItemParam()->fence_type(TableAccessor::ItemParam()->param(farmItem)) == FENCETYPE::Wide;
}

// Points above the minimum lose that share, down to the minimum.
void Reduce(int32_t& points, float share, int32_t minimum) {
	// With 400 points, a share of 0.25 and a minimum of 350, 100 would go, but the result stops at
	// 350. Points already at or below the minimum are left alone; without the test, Max would lift
	// 200 to 350.
	if (points > minimum) points = Max(minimum, points - int32_t(share * float(points)));
}

}

bool Furrow::IsEnableAction(CropAction action, EventUndone& undone) const {
	// Reset first, so that a refusal without a special reason reports None. Just Watering and
	// CrushStone can set another one.
	undone = EventUndone::None;
	const Ref<chara::Player> player = ThePlayer();
	if (!player) return false;
	// Outline tiles take farm items and nothing else, whatever their record says.
	if (_isOutline && action != CropAction::SetFarmItem && action != CropAction::UnSetFarmItem) return false;

	const ::FurrowInfo& info = *_furrowInfo;
	const FurrowState state = info.FurrowState;
	// A selected herbicide turns a crop's tile over to KillCrop: fertilising, watering and
	// harvesting are refused while it is selected.
	const bool herbicide = player->SelectedHerbicide;
	const bool holdsFarmItem = IsOfCategory(player->HandItem, ITEMCATEGORY::FarmItem);
	// Watered also occurs with a crop on the tile, so the state alone doesn't tell that there is
	// room for a seed.
	const auto takesSeed = [&] {
		return info.IsBare() && (state == FurrowState::Plowed || state == FurrowState::Watered) &&
			   Owns(ITEMCATEGORY::Seed);
	};
	// Watered is the one state that fits: a dry crop has to be watered first, and Fertilized and
	// ConsumedWatered mean that it has fertiliser already.
	const auto takesFertilizer = [&] {
		return info.IsCrop() && info.IsSingle() && !IsEnableHarvest() && state == FurrowState::Watered &&
			   Owns(ITEMCATEGORY::Fertilizer);
	};

	switch (action) {
	case CropAction::Plow:
		// Ground below obstacles and farm items has the state None too, hence the test for bare
		// ground. With a farm item in hand the same ground is left to SetFarmItem.
		return info.IsBare() && (state == FurrowState::None || state == FurrowState::Composted) &&
			   Owns(ITEMCATEGORY::Hoe) && !holdsFarmItem;
	case CropAction::Plant:
		return takesSeed();
	case CropAction::SelectSeed:
		// With no seed selected, Plant is allowed here as well, so the caller has to choose
		// between the two.
		return takesSeed() && !player->SelectedSeed;
	case CropAction::Fertilize:
		return takesFertilizer() && !herbicide;
	case CropAction::SelectFertilizer:
		return takesFertilizer() && !player->SelectedFertilizer;
	case CropAction::Watering:
		// The lack of water is reported just for tiles that would take it; on others the refusal
		// has no reason.
		if (!IsEnableWaterIgnoreWaterCount()) return false;
		if (GameInfo::Instance()->PlayerInfo().WateringNum < 1) undone = EventUndone::HaveNoWater;
		return undone == EventUndone::None;
	case CropAction::Harvest:
		return IsEnableHarvest() && !herbicide;
	case CropAction::KillCrop:
		// A crop within a block can be killed only when it could also be harvested.
		return info.IsCrop() && (info.IsSingle() || IsEnableHarvest()) && herbicide;
	case CropAction::Weeding:
		return info.IsWeed();
	case CropAction::CrushStone:
		return info.IsStone() && IsEnableCrush(undone);
	case CropAction::SetFarmItem:
		return info.IsBare() && state == FurrowState::None && holdsFarmItem && !IsWideFence(player->HandItem);
	case CropAction::UnSetFarmItem:
		return info.FurrowType == FurrowType::FarmItem;
	default:
		return false;
	}
}

bool Furrow::IsEnableWaterIgnoreWaterCount() const {
	const ::FurrowInfo& info = *_furrowInfo;
	return info.IsCrop() && info.IsSingle() && !info.IsWet() && !IsEnableHarvest() && Owns(ITEMCATEGORY::Jorro) &&
		   !ThePlayer()->SelectedHerbicide;
}

bool Furrow::IsEnableCrush(EventUndone& undone) const {
	undone = EventUndone::None;
	// The obstacle's row is looked up only after the test for a stone, as the id is valid for no
	// other content.
	return _furrowInfo->IsStone() && CanUseTool(ITEMCATEGORY::Hammer, ObstacleOf(*_furrowInfo).level, undone);
}

STONEPARAM::Defs Furrow::GetStoneParam() const {
	// Stones of every obstacle row count as this one kind.
	return _furrowInfo->IsStone() ? STONEPARAM::Ob_stn_st_01_01 : STONEPARAM::None;
}

void Furrow::Plant(Id<ITEMPARAM> seed) {
	_furrowInfo->SetCrop(CROPPARAM::Defs(TableAccessor::ItemParam()->param(seed)));
	// SetCrop leaves the corners as they are. They must both name this tile, or IsSingle fails and
	// the crop can't be watered or fertilised.
	_furrowInfo->LeftDown = _furrowInfo->RightUp = Index();
	_furrowInfo->CropInfo.QualityPoint = CropOf(*_furrowInfo).first_qp[_owner->Info().GetSoilLevelIndex()];
	Refresh();
}

void Furrow::Fertilize(Id<ITEMPARAM> fertilizer) {
	_furrowInfo->CropInfo.FertilizerId = FERTILIZERPARAM::Defs(TableAccessor::ItemParam()->param(fertilizer));
	_furrowInfo->CropInfo.FertilizerDay = 0;
}

void Furrow::CancelHarvest() {
	// The flag is cleared in the same step, so a second call does nothing.
	if (std::exchange(_requestedHarvest, false)) Refresh();
}

// A crop that has changed its form gives that and the plain one.
NewItems Furrow::Harvest() {
	_requestedHarvest = false;
	CropInfo& crop = _furrowInfo->CropInfo;
	const CROPPARAM& param = CropOf(*_furrowInfo);
	NewItems newItems;
	// Both products are drawn before the lines below reset the giant's state and reduce the
	// points, because the draw depends on them.
	if (crop.TransformIdx >= 0) GiveProduct(param.transform_crop[crop.TransformIdx].product, newItems);
	GiveProduct(param.product, newItems);

	crop.Days = 0;
	if (crop.Gigant == CropInfo::GigantState::Enable) crop.Gigant = CropInfo::GigantState::Normal;
	_furrowInfo->LeftDown = _furrowInfo->RightUp = Index();
	// Counted before the comparison: with a continue_num of 3, the first two harvests regrow and
	// the third clears the tile. With 1 or less the first one does.
	if (++crop.HarvestNum >= param.continue_num) {
		Clear();
	} else {
		Regrow();
	}
	return newItems;
}

void Furrow::GiveProduct(Id<CROPPRODUCT> product, NewItems& newItems) {
	const ITEMPARAM::Defs item = LotHarvestItemId(product);
	const bool isGiant = TableAccessor::ItemParam()->quality(item) == item::ItemInfo::GIANT_QUALITY;
	Items().AddHarvestDataCount(IsOfCategory(item, ITEMCATEGORY::Flower) ? HarvestItemType::Flower
																		 : HarvestItemType::Crop);
	// A starred item is looked up by its normal quality, so more stars don't make a known crop
	// new; a giant has a record of its own. This has to be asked before the item is added.
	if (!Items().GetItemRecord(isGiant ? item : item::ItemInfo::GetNormalQualityItem(item))._found)
		newItems.push_back(item);
	item::ItemInfo::AddItemToBagImpl(item, 1, false, true, false);
	Items().AddItemHarvestCount(item, 1);
	AchievementManager::Instance()->CheckAchievement_Harvest(item);
	// Not awaited: the animation runs on while the harvest is completed.
	HarvestHop(item, _centerPos).Forget();
}

ITEMPARAM::Defs Furrow::LotHarvestItemId(Id<CROPPRODUCT> product) const {
	const CROPPRODUCT& row = TableAccessor::CropProduct()->Item(product);
	const CropInfo& crop = _furrowInfo->CropInfo;
	// A giant has one fixed product, so its quality points don't matter.
	if (crop.Gigant == CropInfo::GigantState::Enable) return row.product_gigant;
	return row
		.product[FarmUtil::LotProductQualityIndex(row.probability, crop.QualityPoint, CropInfo::MAX_QUALITY_POINT)];
}

void Furrow::Regrow() {
	CropInfo& crop = _furrowInfo->CropInfo;
	const CROPPARAM& param = CropOf(*_furrowInfo);
	// Harvest has raised the count already, so 1 stands for the first harvest.
	const bool wasFirst = crop.HarvestNum == 1;
	crop.TransformIdx = -1;
	// The plant goes back by one phase, not to the seed.
	crop.CurrentGrowPhase--;
	Reduce(crop.QualityPoint, wasFirst ? param.reduce_qp_1 : param.reduce_qp_2, param.qp_min);
	for (int32_t& point : crop.TransformPoint)
		Reduce(point, wasFirst ? param.reduce_tp_1 : param.reduce_tp_2, param.tp_min);
	Refresh();
}

keys::MsgId::Defs Furrow::GetProductNameId() const {
	const CropInfo& crop = _furrowInfo->CropInfo;
	const CROPPARAM& param = CropOf(*_furrowInfo);
	const CROPPRODUCT& row = TableAccessor::CropProduct()->Item(
		crop.TransformIdx >= 0 ? param.transform_crop[crop.TransformIdx].product : param.product);
	// Uses the first product of the row as the name for all qualities, so no draw is needed.
	return TableAccessor::ItemParam()->name(crop.Gigant == CropInfo::GigantState::Enable ? row.product_gigant
																						 : row.product[0]);
}

ITEMPARAM::Defs Furrow::GetObstacleItemId() const { return ObstacleOf(*_furrowInfo).item; }

// The tile isn't bare afterwards: the obstacle has to go before it can be tilled or sown again.
void Furrow::KillCrop() {
	Clear();
	_furrowInfo->SetObstacle(OBSTACLEPARAM::Grass_02);
	Refresh();
}

NewItems Furrow::Weeding() {
	// Refers to the table's row, not to the tile, so it can still be read after Clear.
	const OBSTACLEPARAM& weed = ObstacleOf(*_furrowInfo);
	const bool isNew = !Items().GetItemRecord(weed.item)._found;
	const bool gotAny = GiveOrDrop(weed.item, weed.num) > 0;
	PlaySe(SOUNDFILE::SE_015, _centerPos);
	PlayEffect(EFFECTFILE::EF_GRASSMOWING_01, _centerPos);
	Clear();
	return isNew && gotAny ? NewItems{weed.item} : NewItems{};
}

bool Furrow::CrushStone() {
	const OBSTACLEPARAM& stone = ObstacleOf(*_furrowInfo);
	int32_t& hp = _furrowInfo->ObstacleInfo.Hp;
	// Limited to what is left, so that the sum of all blows never exceeds the stone's hp and a
	// strong hammer yields no extra ore.
	const int32_t dealt = Min(Tool(ITEMCATEGORY::Hammer).damage, hp);
	hp -= dealt;
	_sumDamage += dealt;
	// A stone of 90 hp with 3 pieces counts 30 damage for each. A stone without pieces passes 0
	// instead of dividing by zero.
	StoneContainer::GiveOre(stone.item, TakePieces(_sumDamage, stone.num > 0 ? stone.hp / stone.num : 0));

	const Vector3 position = _owner->GetFurrowCenterPos(*this);
	Hud().StageObjectHpBar().Open(position, stone.hp, hp);
	if (_obj) StoneContainer::PlayCrushEffect(*_obj);
	if (hp >= 1) return false;
	PlaySe(SOUNDFILE::SE_018, position);
	StoneContainer::PlayCrushEndEffect(GetStoneParam(), position);
	// True tells the caller that the stone is broken; the record still holds it, with 0 hp.
	return true;
}

bool Furrow::CutTree() {
	const OBSTACLEPARAM& tree = ObstacleOf(*_furrowInfo);
	_furrowInfo->ObstacleInfo.Hp -= Tool(ITEMCATEGORY::Axe).damage;
	if (_furrowInfo->ObstacleInfo.Hp >= 1) return false;
	// Only a broken stump ends the work. A felled tree becomes its stump, undamaged, and returns
	// false, so the axe has to go on.
	if (tree.category == OBSTACLECATEGORY::Stump) return true;

	// The crown is the model's first part.
	_furrowInfo->SetObstacle(tree.stump);
	PlaySe(SOUNDFILE::SE_023, _owner->GetFurrowCenterPos(*this));
	if (!_obj) return false;
	if (const auto fading = _obj->Get<stage::StageObjectBase>()) fading->SetActiveDither(0, false);
	if (_obj->ChildCount() > 0) _obj->Child(0).Destroy();
	return false;
}

} // namespace farm
