/*
 * Gives scripts and the crop executors one common interface to a field tile. Setup takes the field
 * and its selected position and clears what the last work left; SetAction or SetContinuityAction
 * then fixes cost and limits, and the work methods act on the current position. During a hold,
 * UpdateContinuityAction fills a queue of tiles, and SetNextTargetFurrow and PopTargetFurrow move
 * the position through it. All callers share this state, so each piece of work must begin with
 * Setup and finish with its OnEnded method.
 */
#include "game/farm/work/LuaCropModule.h"

#include "engine/input/InputActions.h"
#include "engine/picture/Particles.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/event/lua/LuaBinding.h"
#include "game/farm/CropFieldController.h"
#include "game/farm/FarmInfo.h"
#include "game/farm/FarmUtil.h"
#include "game/gimmick/FieldWork.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HpCostController.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerInputController.h"
#include "game/player/camera/CameraManager.h"
#include "game/player/camera/IEventCameraController.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/balloons/UIActionBalloons.h"
#include "game/ui/hud/balloons/UICropBalloon.h"
#include "masterdata/AreaType.h"
#include "masterdata/EffectFile.h"
#include "masterdata/EventList.h"
#include "masterdata/FarmActionParam.h"
#include "masterdata/FarmActionSequence.h"
#include "masterdata/FertilizerParam.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/ObstacleParam.h"
#include "masterdata/PlayerHpCost.h"
#include "masterdata/TipsDialogParam.h"
#include "masterdata/ToolParam.h"

#include <algorithm>

template <>
struct ScriptType<farm::TilePos> {
	static void Push(ScriptStack& stack, farm::TilePos pos) {
		ScriptRecord(stack).Field("row", pos.row).Field("col", pos.col);
	}
};

template <>
struct ScriptType<farm::Furrow> {
	// The script receives values as they are at this moment; later changes to the tile don't reach
	// the record.
	static void Push(ScriptStack& stack, const farm::Furrow& furrow) {
		ScriptRecord(stack)
			.Field("Pos", furrow.Pos())
			.Field("Index", furrow.Index())
			.Field("CenterPos", furrow.CenterPos())
			.Field("FurrowType", int32_t(furrow.FurrowInfo().FurrowType))
			.Field("FurrowState", int32_t(furrow.FurrowInfo().FurrowState));
	}
};

namespace Kestle::Lua {

using namespace fieldwork;
using farm::CropAction;
using farm::Furrow;
using farm::TilePos;

namespace {

// The event flags that count work done.
constexpr int32_t TILES_TILLED = 131, SEEDS_PLANTED = 132, TILES_WATERED = 133, TILES_FERTILISED = 134,
				  CROPS_HARVESTED = 135;
constexpr int32_t TIP_OF_NEW_FORMS = 34;
constexpr float CAMERA_MARGIN = 0.25f; // of the picture, kept around the tile that a hold has reached

// How many tiles a work may take in one hold, and what each costs.
struct Terms {
	int32_t tiles = 0;
	PLAYERHPCOST::Defs cost = PLAYERHPCOST::None;
};

Terms WithTool(ITEMCATEGORY::Defs kind) { return {Tool(kind).max_num_continuity, Tool(kind).hp_cost}; }

Terms ByHand(FARMACTIONSEQUENCE::Defs work, ITEMCATEGORY::Defs usesUp = ITEMCATEGORY::None) {
	const FARMACTIONPARAM& level = TableAccessor::FarmActionParam()->Item(farm::FarmUtil::GetFarmActionLv(work));
	const SelectBar& bar = Hud().SelectBar();
	// The bag limits the hold only when the bar shows an item of the right kind. If the level
	// allows 9 tiles and 4 seeds are left, the limit is 4; with nothing chosen yet it is 9.
	const bool isChosen = usesUp && bar.IsShowing() && IsOfCategory(bar.SelectItem(), usesUp);
	return {isChosen ? Min(level.max_num_continuity, Items().GetHaveItem(bar.SelectItem())) : level.max_num_continuity,
			level.hp_cost};
}

Terms TermsOf(CropAction action) {
	switch (action) {
	case CropAction::Plow:
		return WithTool(ITEMCATEGORY::Hoe);
	case CropAction::Watering:
		return WithTool(ITEMCATEGORY::Jorro);
	case CropAction::CrushStone:
		return WithTool(ITEMCATEGORY::Hammer);
	case CropAction::Plant:
		return ByHand(FARMACTIONSEQUENCE::Plant, ITEMCATEGORY::Seed);
	case CropAction::Fertilize:
		return ByHand(FARMACTIONSEQUENCE::Fertilize, ITEMCATEGORY::Fertilizer);
	case CropAction::Harvest:
		return ByHand(FARMACTIONSEQUENCE::Harvest);
	case CropAction::Weeding:
		return ByHand(FARMACTIONSEQUENCE::Weeding);
	default:
		// No tiles and no cost, as for killing a crop or placing a farm item.
		return {};
	}
}

// The player puts away the seed or fertiliser that this work has no use for.
void PutAwayOthers(CropAction action) {
	chara::Player& player = *ThePlayer();
	bool hidesBar = false;
	switch (action) {
	case CropAction::Plant:
		// The exchange returns the old choice, so the bar is hidden only if there was something to
		// put away.
		hidesBar = std::exchange(player.SelectedFertilizer, ITEMPARAM::None);
		break;
	case CropAction::Fertilize:
		hidesBar = std::exchange(player.SelectedSeed, ITEMPARAM::None);
		break;
	case CropAction::Plow:
	case CropAction::Harvest:
	case CropAction::Weeding:
	case CropAction::CrushStone:
	case CropAction::SetFarmItem:
	case CropAction::UnSetFarmItem:
		hidesBar = true;
		// These works hide the bar and clear both choices; the two below clear the choices but
		// leave the bar, which may be showing the water.
		[[fallthrough]];
	case CropAction::Watering:
	case CropAction::KillCrop:
		player.SelectedSeed = player.SelectedFertilizer = ITEMPARAM::None;
		break;
	default:
		break;
	}
	if (hidesBar && Hud().SelectBar().IsShowing()) Hud().SelectBar().Hide(true);
}

void Scatter(EFFECTFILE::Defs effect, float degreesFromUp, float speed) {
	chara::Player& player = *ThePlayer();
	// Turned within the player's own frame, so the throw follows the direction the player faces.
	const Quaternion aim = player.Host().Rotation() * Quaternion::Euler(degreesFromUp, 0, 0);
	// Without an effect there is nothing to adjust. The grains vary by a fifth around the speed: 2
	// gives 1.6 to 2.4.
	if (const auto grains = PlayEffect(effect, player.LeftHandTrans()->Position(), aim))
		grains->speed = {speed * 0.8f, speed * 1.2f};
}

void FollowWithCamera(const Furrow& furrow) {
	const Vector3 center = furrow.CenterPos();
	// The single point is passed as a span of length 1.
	CameraManager::Instance()->AnimCameraFitTarget(CAMERA_MARGIN, true, {&center, 1});
}

}

LUA_MODULE(LuaCropModule)

void LuaCropModule::RegisterStaticAndType() {
	using M = LuaCropModule;
	RegisterStatic<CropAction>("CropAction");
	// Some names share a method: GetHarvestPos and GetPlantPos both call GetActionPos. Scripts
	// can't await ConfirmRemoveCompost here, so they start it, poll _isCloseDialog and then read
	// _selectYes.
	RegisterType("Crop", this)
		.Function("Setup", &M::Setup)
		.Function("SetAction", &M::SetAction)
		.Function("OnEndedCropAction", &M::OnEndedCropAction)
		.Function("Plow", &M::Plow)
		.Function("Plant", &M::Plant)
		.Function("Watering", &M::Watering)
		.Function("Fertilize", &M::Fertilize)
		.Function("PreHarvest", &M::PreHarvest)
		.Function("Harvest", &M::Harvest)
		.Function("KillCrop", &M::KillCrop)
		.Function("Weeding", &M::Weeding)
		.Function("CrushStone", &M::CrushStone)
		.Function("SetUpFarmItem", &M::SetUpFarmItem)
		.Function("UnSetUpFarmItem", &M::UnSetUpFarmItem)
		.Function("PlayEffect", &M::PlayEffect)
		.Function("CheckHp", &M::CheckHp)
		.Function("CanCrushStone", &M::CanCrushStone)
		.Property("CropField", &M::CropField)
		.Property("Pos", &M::Pos)
		.Property("ActionLevel", &M::ActionLevel)
		.Function("GetActionFurrow", &M::GetActionFurrow)
		.Function("GetActionFurrowPos", &M::GetActionFurrowPos)
		.Function("GetActionPos", &M::GetActionPos)
		.Function("GetHarvestPos", &M::GetActionPos)
		.Function("GetPlantPos", &M::GetActionPos)
		.Function("IsOnTargetCrop", &M::IsOnTargetCrop)
		.Function("IsExistObstacle", &M::IsExistObstacle)
		.Function("IsPermitedCompost", &M::IsPermitedCompost)
		.Function("ConfirmRemoveCompost", [](M& crop) { crop.ConfirmRemoveCompost().Forget(); })
		.Property("_isCloseDialog", [](M& crop) { return crop._isCloseDialog; })
		.Property("_selectYes", [](M& crop) { return crop._selectYes; })
		.Function("Compost", [](M& crop, Id<ITEMPARAM> compostItem) { crop._cropField->CompostField(compostItem); })
		.Function("PlayerInCrop", [](M& crop) { return crop._cropField->IsPlayerInArea(); })
		.Function("ShowCursor", [](M& crop) { crop._cropField->ShowCursor = true; })
		.Function("HideCursor", [](M& crop) { crop._cropField->ShowCursor = false; })
		// A charged blow would need further tiles, and wet them. As work is never charged, it has all that it needs.
		.Static("CheckActionArea", [] { return true; })
		.Static("PlayWater", [] {})
		.Function("HideActionArea", [](M& crop) { crop._cropField->HideAllArea(); })
		.Function("SetContinuityAction", &M::SetContinuityAction)
		.Function("AddFirstFurrow", &M::AddFirstFurrow)
		.Function("UpdateContinuityAction", &M::UpdateContinuityAction)
		.Function("IsTouchedUp", &M::IsTouchedUp)
		.Function("IsCanceled", &M::IsCanceled)
		.Function("OnExecutingContinuityAction", &M::OnExecutingContinuityAction)
		.Function("IsContinuityEnd", &M::IsContinuityEnd)
		.Function("SetNextTargetFurrow", &M::SetNextTargetFurrow)
		.Function("PopTargetFurrow", &M::PopTargetFurrow)
		.Function("OnEndedContinuityAction", &M::OnEndedContinuityAction)
		.Static("AddBadWeatherArea", [] { GameInfo::Instance()->FarmInfo().AddBadWeatherArea(FarmInfo::PlayerArea()); })
		.Static("GetProtectLevel", [] { return GameInfo::Instance()->FarmInfo().GetProtectLevel(); })
		.Static("GetProtectReward", [] {
			GameInfo::Instance()->FarmInfo().GetRewardItem();
			return std::vector<int32_t>();
		});
}

void LuaCropModule::Setup(Ref<SceneObject> obj) {
	_cropField = obj->Get<farm::CropFieldController>();
	// Read once, so the work keeps its tile even if the field's selection moves on.
	_pos = _cropField->GetSelectedPosOnEvent();
	_continuityActions.clear();
	_eventContinuityAction = CropAction::None;
	// A negative index means that no touch is being followed.
	_eventTouchDownIndex = -1;
	_isCancel = false;
	// Undone in OnEndedCropAction, which therefore has to follow every Setup.
	Hud().GrayoutFieldUIBtn(true);
}

void LuaCropModule::SetAction(CropAction action) {
	// Comes first because the limit may depend on the item in the bar, which PutAwayOthers can
	// hide.
	SetActionParam(action);
	PutAwayOthers(action);
}

// A hold takes no more tiles than there is water for, and never the player's last point of strength.
void LuaCropModule::SetActionParam(CropAction action) {
	const PlayerInfo& player = GameInfo::Instance()->PlayerInfo();
	const Terms terms = TermsOf(action);
	_hpCostId = terms.cost;
	_maxNumArea = action == CropAction::Watering ? Min(terms.tiles, player.WateringNum) : terms.tiles;
	const int32_t cost = ThePlayer()->HpCostCtrl().GetHpCost(_hpCostId);
	// One point is set aside before dividing: 10 points at a cost of 3 allow (10 - 1) / 3 = 3
	// tiles and leave 1. Work that costs nothing skips the division.
	if (cost > 0) _maxNumArea = Min(_maxNumArea, (player.Hp() - 1) / cost);
}

void LuaCropModule::OnEndedCropAction() {
	// Field and HUD are checked separately, as either may be gone when the work ends.
	if (_cropField) {
		_cropField->OnEndedEvent();
		// Withdraws what PreHarvest began, in case the motion was broken off before the harvest.
		if (Furrow* furrow = _cropField->GetFurrowInfo(_pos)) furrow->CancelHarvest();
	}
	if (!UIIngame::ExistsInstance()) return;
	Hud().UICropActionBalloon().End();
	Hud().GrayoutFieldUIBtn(false);
}

// Work.

void LuaCropModule::Count(int32_t flag) const {
	// Paying is part of counting, so a method that calls Count must not pay again.
	Pay(_hpCostId);
	GameInfo::Instance()->IncrementEventFlag(flag);
}

void LuaCropModule::Plow() {
	Count(TILES_TILLED);
	_cropField->Plow(_pos);
}

void LuaCropModule::Plant(Id<ITEMPARAM> itemId) {
	_cropField->Plant(_pos, itemId);
	Count(SEEDS_PLANTED);
}

void LuaCropModule::Watering() {
	Count(TILES_WATERED);
	_cropField->Watering(_pos);
	fieldwork::PlayEffect(EFFECTFILE::EF_WATERING_04, GetActionFurrowPos());
	Hud().UICropBalloon().OnAffectQP();
}

void LuaCropModule::Fertilize(Id<ITEMPARAM> itemId) {
	_cropField->Fertilize(_pos, itemId);
	Count(TILES_FERTILISED);
	Hud().UICropBalloon().OnAffectQP();
	// The item's param is the key of its fertiliser row.
	if (TableAccessor::FertilizerParam()->tp_bonus(TableAccessor::ItemParam()->param(itemId)) > 0)
		Hud().UICropBalloon().OnAffectTP();
}

void LuaCropModule::PreHarvest() { _cropField->PreHarvest(_pos); }

std::pair<farm::NewItems, bool> LuaCropModule::Harvest() {
	Count(CROPS_HARVESTED);
	bool trans = false;
	farm::NewItems newItems = _cropField->Harvest(_pos, trans);
	const auto shown = TableAccessor::TipsDialogParam()->showFlag(TIP_OF_NEW_FORMS);
	// Harvest sets trans through the reference. The flag is stored along with the event, so the
	// event is added for the first such harvest and not again.
	if (trans && !GameInfo::Instance()->GetEventFlag(shown)) {
		GameInfo::Instance()->SetEventFlag(shown, true);
		evet::EventManager::Instance()->AddNextEvent(EVENTLIST::FirstMutation, nullptr);
	}
	return {std::move(newItems), trans};
}

void LuaCropModule::KillCrop() { _cropField->KillCrop(_pos); }

farm::NewItems LuaCropModule::Weeding() {
	// Weeding costs strength but has no counter, so it pays directly.
	Pay(_hpCostId);
	return _cropField->Weeding(_pos);
}

bool LuaCropModule::CrushStone() {
	const bool isBroken = _cropField->CrushStone(_pos);
	// Each blow costs strength, whether or not the stone breaks.
	Pay(PLAYERHPCOST::CrashStone);
	return isBroken;
}

bool LuaCropModule::SetUpFarmItem() {
	const ITEMPARAM::Defs item = ThePlayer()->HandItem;
	// Counted before placing. With 2 owned, one is placed and true reports another for the next
	// tile; with 1 it is placed and the result is false; with 0 nothing happens.
	const int32_t owned = Items().GetHaveItem(item);
	if (owned > 0) _cropField->SetUpFarmItem(_pos, item).Forget();
	return owned > 1;
}

void LuaCropModule::UnSetUpFarmItem() { _cropField->UnSetUpFarmItem(_pos); }

// What is thrown flies the higher and the faster, the farther off its tile is.
void LuaCropModule::PlayEffect(CropAction action) const {
	const Ref<SceneObject> hand = ThePlayer()->RightHandTrans();
	if (!hand) return;
	const float distance = (GetActionFurrowPos() - ThePlayer()->Position()).Flat().Length();
	// The angle is added to 90 degrees from up, so a larger one points further down. At 1 metre it
	// is 42.5 with a speed of 1.75; at 2 metres both reach their limits, 15 and 2.
	const float angle = Clamp(97.5f - 55 * distance, 15.0f, 70.0f), speed = Clamp(1.25f + 0.5f * distance, 1.5f, 2.0f);
	switch (action) {
	case CropAction::Plant:
		// Seeds have a curve of their own: at 1 metre they leave at 110 degrees with a speed of
		// 1.5.
		return Scatter(EFFECTFILE::EF_SEED_01, 90 + Clamp(40 - 20 * distance, 10.0f, 30.0f),
					   Clamp(2 * distance - 0.5f, 0.5f, 2.5f));
	case CropAction::Fertilize:
		return Scatter(EFFECTFILE::EF_FERTILIZER_01, 90 + angle, speed);
	case CropAction::KillCrop:
		return Scatter(EFFECTFILE::EF_HERBICIDE_01, 90 + angle, speed);
	case CropAction::Watering:
		// Water comes from a point on the held can; if the hand has no such child, no effect is
		// played.
		if (const auto spout = hand->Find("EffectPoint"))
			EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_WATERING_01, spout, true);
		return;
	default:
		return;
	}
}

bool LuaCropModule::CheckHp() const {
	if (CanPay(_hpCostId)) return true;
	// A failed check is visible to the player, so call this where the work would really stop, not
	// just to look up a value.
	if (ThePlayer()) ThePlayer()->PlayLowHPIcon();
	return false;
}

bool LuaCropModule::CanCrushStone() const {
	// An equal level is enough: a hammer of level 2 breaks a stone of level 2.
	return Tool(ITEMCATEGORY::Hammer).level >=
		   TableAccessor::ObstacleParam()->level(GetActionFurrow().FurrowInfo().ObstacleInfo.ObstacleId);
}

Furrow& LuaCropModule::GetActionFurrow() const {
	Furrow* furrow = _cropField->GetFurrowInfo(_pos);
	// Callers get a reference and don't test for a missing tile, so an invalid position has to
	// fail here.
	if (!furrow) Fail("no tile of the field is selected");
	return *furrow;
}

Vector3 LuaCropModule::GetActionPos() const { return _cropField->GetActionPos(_pos); }
bool LuaCropModule::IsOnTargetCrop() const {
	return _cropField->IsMatchIndex(_cropField->GetFurrowCenterPos(GetActionFurrow()), false);
}

bool LuaCropModule::IsPermitedCompost() const {
	return _cropField->Info().FieldState() != CropFieldState::Composted && !_cropField->IsExistCrop();
}

Task<bool> LuaCropModule::ConfirmRemoveCompost() {
	// A reference of its own, since another Setup could replace _cropField while the dialog is
	// open.
	const Ref<farm::CropFieldController> field = _cropField;
	// Without compost both flags become true at once, which a polling script reads as a Yes.
	_isCloseDialog = _selectYes = field->Info().FieldState() != CropFieldState::Composted;
	if (_isCloseDialog) co_return true;
	UIManager::Instance()->OpenCommonDialog({.text = UIUtil::Message(MsgId::COMPOST_REMOVE),
											 .type = DialogType::YesNo,
											 .defaultButton = DialogButton::No,
											 .closed =
												 [this](DialogButton button) {
													 _selectYes = button == DialogButton::Yes;
													 _isCloseDialog = true;
												 },
											 .enableCancel = false});
	// Also ends when the field disappears, as no answer would matter any more.
	co_await Until([&] { return _isCloseDialog || !field; });
	if (!field || !_selectYes) co_return false;
	// Reached only after a Yes; any other outcome leaves the compost in the field.
	field->ChangeFieldState(CropFieldState::None);
	co_return true;
}

// Holds.

void LuaCropModule::SetContinuityAction(CropAction action) {
	// Remembers which finger holds, so that other touches neither extend nor end the hold. It must
	// follow Setup, which resets the index.
	_eventTouchDownIndex = InputSystemManager::Instance()->PlayerTouch().GetCurrentIndex();
	ThePlayer()->PlayerInput().CancelMove(true);
	_eventContinuityAction = action;
	SetAction(action);
	Hud().UICropActionBalloon().SetIcon(action);
	_cropField->HideAllArea();
}

void LuaCropModule::AddFirstFurrow() {
	// The marker's index is stored with the tile so that PopTargetFurrow can remove just that
	// marker.
	_continuityActions.push_back({_pos, _cropField->ShowActionArea(_pos)});
	ShowBalloonsAt(_pos);
}

void LuaCropModule::ShowBalloonsAt(TilePos pos) const {
	Hud().UICropBalloon().SetFurrow(pos.row, pos.col);
	Hud().UICropActionBalloon().SetPos(_cropField->TileCenter(pos));
}

// The gamepad's cursor also steps onto tiles where the work isn't possible, and goes on from there.
void LuaCropModule::UpdateContinuityAction() {
	const bool byPad = _cropField->InvokeEventGamepad();
	if (byPad && _continuityActions.empty()) return AddFirstFurrow();
	// At the limit the queue stops growing and the balloons stay where they are, until the hold is
	// released.
	if (std::ssize(_continuityActions) >= _maxNumArea) return;
	const Furrow* furrow = byPad ? FurrowAfterPadStep() : FurrowBelowTouch();
	// TryQueue stands before the test for the gamepad, so that a pad step also queues the tile if
	// it can. When it can't, a touch stops here while the pad's cursor still moves.
	if (!furrow || furrow->IsOutline() || (!TryQueue(*furrow) && !byPad)) return;
	// The next step of the pad is counted from _pos. A touch finds its tile directly and leaves
	// _pos alone.
	if (byPad) _pos = furrow->Pos();
	ShowBalloonsAt(furrow->Pos());
	FollowWithCamera(*furrow);
}

bool LuaCropModule::TryQueue(const Furrow& furrow) {
	evet::EventUndone undone{};
	// The reason in undone is dropped: in a hold, unsuitable tiles are passed over silently.
	if (!furrow.IsEnableAction(_eventContinuityAction, undone)) return false;
	// A finger that returns to a queued tile must not have it worked twice.
	if (std::ranges::count(_continuityActions, furrow.Pos(), &ContinuityAction::_pos) > 0) return false;
	_continuityActions.push_back({furrow.Pos(), _cropField->ShowActionArea(furrow.Pos())});
	return true;
}

const Furrow* LuaCropModule::FurrowBelowTouch() {
	if (IsTouchedUp()) return nullptr;
	const evet::TapResult hit = chara::PlayerInputController::GetTouchTarget(
		InputSystemManager::Instance()->PlayerTouch(), _eventTouchDownIndex, true);
	return hit.HitObject ? _cropField->GetFurrowInfo(hit.WorldPos) : nullptr;
}

// The camera looks along -z, so up is the next row and right the next column.
const Furrow* LuaCropModule::FurrowAfterPadStep() const {
	const Ref<InputAction> navigate =
		InputSystemManager::Instance()->GetActionMap(InputSystemManager::ActionSetId::Player)->Find("Navigate");
	// One press moves the cursor by one tile; holding the direction doesn't repeat it.
	if (!navigate->WasPressedThisFrame()) return nullptr;
	const Vector2 way = navigate->Value();
	// Turns each axis into -1, 0 or 1: 0.7 gives 1, 0.3 gives 0 and -0.7 gives -1. A diagonal can
	// change row and column together.
	const auto step = [](float value) { return int32_t(value > 0.5f) - int32_t(value < -0.5f); };
	const Furrow* furrow = _cropField->GetFurrowInfo(_pos + TilePos{step(way.y), step(way.x)});
	if (!furrow) return nullptr;
	const Vector3 seen = CameraManager::Instance()->MainCamera()->WorldToViewport(furrow->CenterPos());
	// A tile outside the picture is refused, so the cursor can't leave what the player sees.
	return Rect{0, 0, 1, 1}.Contains({seen.x, seen.y}) ? furrow : nullptr;
}

bool LuaCropModule::IsTouchedUp() const {
	if (_cropField->InvokeEventGamepad()) return !ThePlayer()->PlayerInput().IsHoldEast();
	// Without a followed touch the hold counts as released.
	return _eventTouchDownIndex < 0 ||
		   !InputSystemManager::Instance()->PlayerTouch().IsInProgressTouch(_eventTouchDownIndex);
}

bool LuaCropModule::IsCanceled() {
	// Once set, the flag stays until the next Setup, so a press seen in one frame still counts
	// when the work asks later.
	_isCancel |= _cropField->InvokeEventGamepad() && ThePlayer()->PlayerInput().IsTriggerSouth();
	return _isCancel;
}

void LuaCropModule::OnExecutingContinuityAction() {
	// Collecting is over, so the finger no longer matters while the tiles are worked.
	_eventTouchDownIndex = -1;
	Hud().UICropActionBalloon().End();
	CameraManager::Instance()->EventCameraController().ResetCameraAnimationSetting();
}

void LuaCropModule::SetNextTargetFurrow() {
	if (_continuityActions.empty()) return;
	// The tile stays at the front of the queue until PopTargetFurrow, so its marker remains
	// visible during the walk.
	_pos = _continuityActions.front()._pos;
	Hud().UICropBalloon().SetFurrow(_pos.row, _pos.col);
}

void LuaCropModule::PopTargetFurrow() {
	if (_continuityActions.empty()) return;
	_cropField->HideArea(_continuityActions.front()._areaIndex);
	_continuityActions.pop_front();
}

void LuaCropModule::OnEndedContinuityAction() {
	OnEndedCropAction();
	// Removes the markers of tiles that were queued but never reached.
	if (_cropField) _cropField->HideAllArea();
}

} // namespace Kestle::Lua
