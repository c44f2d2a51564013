/*
 * Serves scripts whose event is about something in the field, such as a tree, a rock, an item or a
 * fast travel point. SetUp has to come first, because the operations on the target look there for
 * their component through Find and fall back to a harmless answer without it. Entries for the bag,
 * furniture, map icons and HP need no target. Two things take time and are polled: the map's cover
 * animation, and a villager's turn after a gift, which goes through ReadyAfterGetGift,
 * AfterGetGift and IsFinishedAfterGetGift in that order.
 */
#include "game/event/lua/modules/LuaFieldActionModule.h"

#include "engine/base/Log.h"
#include "game/chara/CharacterBase.h"
#include "game/core/state/GameInfo.h"
#include "game/event/FastTravelNominator.h"
#include "game/event/Nominators.h"
#include "game/event/lua/LuaBinding.h"
#include "game/field/stage/GoddessStatue.h"
#include "game/field/stage/StageObjectInfo.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/stone/Stone.h"
#include "game/gimmick/tree/Tree.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/effect/EffectManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/hearts/UIHpBar.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/title/home/FurnitureInfo.h"
#include "masterdata/EffectFile.h"
#include "masterdata/FastTravel.h"
#include "masterdata/ItemParam.h"
#include "masterdata/PlayerPowerUpFlag.h"

namespace Kestle::Lua {

LUA_MODULE(LuaFieldActionModule)

void LuaFieldActionModule::RegisterStaticAndType() {
	using M = LuaFieldActionModule;
	// Some entries share their code under two names, such as UnlockFastTravelDirectly and its UID
	// form, so a change to one reaches the scripts that use the other. AddItemAndLog is told apart
	// by its number of arguments, and without a number it adds one.
	RegisterType("FieldAction", this)
		.Function("SetUp", &M::SetUp)
		.Function("CanCutTree", &M::CanCutTree)
		.Function("CutTree", &M::CutTree)
		.Function("GetTreeHarvestType", &M::GetTreeHarvestType)
		.Function("HarvestFruits", &M::HarvestFruits)
		.Function("SawHarvestEv", &M::SawHarvestEv)
		.Function("CanCrushStone", &M::CanCrushStone)
		.Function("CrushStone", &M::CrushStone)
		.Function("GetItemIdFromStageObject", &M::GetItemIdFromStageObject)
		.Static("IsUnacquired", [](int32_t itemId) { return IsUnacquired(itemId); })
		.Static("GetItemNameId", [](int32_t itemId) { return int32_t(TableAccessor::ItemParam()->name(itemId)); })
		.Static("AddItemAndLog", [](int32_t itemId) { return AddItemAndLog(itemId, 1); })
		.Static("AddItemAndLog", [](int32_t itemId, int32_t num) { return AddItemAndLog(itemId, num); })
		.Function("GetItemIdFromTargetNpc", &M::GetItemIdFromTargetNpc)
		.Function("GetItemNumFromTargetNpc", &M::GetItemNumFromTargetNpc)
		.Function("SaveItemGetFlag", &M::SaveItemGetFlag)
		.Function("GetEventFlagFromTargetNpc", &M::GetEventFlagFromTargetNpc)
		.Function("UnlockFastTravel", &M::UnlockFastTravel)
		.Function("UnlockFastTravelDirectly", &M::UnlockFastTravelDirectly)
		.Function("UnlockFastTravelDirectlyUID", &M::UnlockFastTravelDirectly)
		.Static("GetNeedCoverOpenAnimation",
				[] { return WorldMapManager::Instance()->GetNeedShowCoverOpenAnimation(); })
		.Function("PlayOpenCoverAnim", &M::PlayOpenCoverAnim)
		.Function("IsPlayingOpenCoverAnim", [](M& module) { return module._isPlayingOpenCoverAnim; })
		.Static("RefleshFastTravelIcons", [] { WorldMapManager::Instance()->RefleshIconFlag(); })
		.Static("RefleshMapIcons", [] { WorldMapManager::Instance()->RefleshIconFlag(); })
		.Static("RefreshPlacementCondition", [] { gimmick::GimmickManager::RefreshPlacementConditionImpl(); })
		.Static("RecreateFurniture",
				[](int32_t type) {
					// The kind comes from the script as a plain number, so it is checked before
					// the cast; 0 to PIECE_COUNT - 1 are valid.
					if (type < 0 || type >= FurnitureInfo::PIECE_COUNT) Fail("there is no furniture of kind {}", type);
					GameInfo::Instance()->FurnitureInfo().InvokeFurnitureChangeEvent(FurnitureCustomType(type));
				})
		.Static("UpdateActiveBed", [] { GameInfo::Instance()->FurnitureInfo().InvokeBedChangeEvent(); })
		.Static("PowerUpPlayerHp", [] { PowerUpPlayerHp(); })
		.Function("ReadyAfterGetGift", &M::ReadyAfterGetGift)
		.Function("AfterGetGift", &M::AfterGetGift)
		.Function("IsFinishedAfterGetGift", &M::IsFinishedAfterGetGift);
}

template <class T>
Ref<T> LuaFieldActionModule::Find(std::string_view name, bool alsoOnParent) const {
	// The type T decides what is searched for, while the name only goes into the log. Without a
	// target the search ends as if the component were missing.
	Ref<T> found = _target ? _target->Get<T>() : nullptr;
	// Goes up one level only, and only if the target itself has no such component.
	if (!found && alsoOnParent && _target && _target->Parent()) found = _target->Parent()->Get<T>();
	if (!found) Log::Error("[VSFieldAction] Not found {} component.", name);
	return found;
}

bool LuaFieldActionModule::CanCutTree() const {
	const auto tree = Find<Tree>("Tree");
	return tree && tree->CanCutTree();
}

bool LuaFieldActionModule::CutTree() {
	constexpr int32_t TREES_CUT = 136; // the event flag that counts strikes
	const auto tree = Find<Tree>("Tree");
	if (!tree) return false;
	// Counted before the blow and whatever its result, but not when the target has no tree.
	GameInfo::Instance()->IncrementEventFlag(TREES_CUT);
	return tree->CutTree();
}

LuaFieldActionModule::TreeHarvestType LuaFieldActionModule::GetTreeHarvestType() const {
	const auto tree = Find<Tree>("Tree");
	// A GetPhaseF other than 0 settles the answer, before growth and days are looked at.
	if (tree && tree->GetPhaseF() != 0) return TreeHarvestType::Enable;
	// In the last phase, 1 remaining day gives ALittleMore and 2 give NotYet. An earlier phase
	// gives NotYet however few days remain, and so does a target without a tree.
	const bool bearsTomorrow = tree && tree->GetPhase() == stage::TreeInfo::LAST_PHASE && tree->GetRemainDays() < 2;
	return bearsTomorrow ? TreeHarvestType::ALittleMore : TreeHarvestType::NotYet;
}

void LuaFieldActionModule::HarvestFruits() {
	if (const auto tree = Find<Tree>("Tree")) tree->HarvestFruits();
}

void LuaFieldActionModule::SawHarvestEv() {
	if (const auto tree = Find<Tree>("Tree")) tree->SawHarvestEv();
}

bool LuaFieldActionModule::CanCrushStone() const {
	const auto stone = Find<Stone>("Stone");
	// A false can mean a missing stone or one that can't be crushed; the error in the log tells
	// them apart.
	return stone && stone->CanCrushStone();
}

bool LuaFieldActionModule::CrushStone() {
	const auto stone = Find<Stone>("Stone");
	return stone && stone->CrushStone();
}

int32_t LuaFieldActionModule::GetItemIdFromStageObject() const {
	const auto object = Find<IStageObject>("StageObject");
	// The 0 for "no item" can go straight into IsUnacquired, which answers false to it.
	return object ? object->ItemParam() : 0;
}

// Ids of 0 and below are turned away here, so ItemInfo is asked about positive ids only.
bool LuaFieldActionModule::IsUnacquired(int32_t itemId) { return itemId > 0 && item::ItemInfo::IsUnacquired(itemId); }

bool LuaFieldActionModule::AddItemAndLog(int32_t itemId, int32_t num) {
	// Part of the amount is enough: if 5 are asked for and 2 fit, the answer is still true.
	return item::ItemInfo::AddItemToBagImpl(itemId, num, false, true, false) > 0;
}

int32_t LuaFieldActionModule::GetItemIdFromTargetNpc() const {
	// The nominator may sit on the parent, so this and the other two item operations search there
	// too. They must agree on that, or the id, the number and the flag could come from different
	// objects.
	const auto nominator = Find<evet::IItemParamNominator>("ItemParamNominator", true);
	return nominator ? nominator->ItemParamId() : 0;
}

int32_t LuaFieldActionModule::GetItemNumFromTargetNpc() const {
	const auto nominator = Find<evet::IItemParamNominator>("ItemParamNominator", true);
	return nominator ? nominator->ItemNum() : 0;
}

void LuaFieldActionModule::SaveItemGetFlag() {
	if (const auto nominator = Find<evet::IItemParamNominator>("ItemParamNominator", true))
		nominator->SaveItemGetFlag();
}

int32_t LuaFieldActionModule::GetEventFlagFromTargetNpc() const {
	const auto nominator = Find<evet::EventFlagNominator>("EventFlagNominator", true);
	return nominator ? nominator->EventFlagId : 0;
}

void LuaFieldActionModule::UnlockFastTravel() {
	_isPlayingOpenCoverAnim = false;
	// Unlike the item nominators, this one has to be on the target itself. Without it nothing is
	// unlocked and no effect is played.
	const auto nominator = Find<evet::FastTravelNominator>("FastTravelNominator");
	if (!nominator) return;
	UnlockFastTravelDirectly(nominator->FastTravelID);
	// Asked of the target directly because a statue is optional here, and Find would log an error
	// for a point without one. The target exists at this place, since Find has just found the
	// nominator on it.
	if (const auto statue = _target->Get<stage::GoddessStatue>()) statue->Emission();
	EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_WARPACTIVE_01, _target, true);
}

void LuaFieldActionModule::UnlockFastTravelDirectly(int32_t id) {
	_isPlayingOpenCoverAnim = false;
	// The id is a row of the FastTravel table. A point counts as unlocked through the event flag
	// that the row names, not through the id.
	GameInfo::Instance()->SetEventFlag(TableAccessor::FastTravel()->eventFlag(id), true);
}

Task<> LuaFieldActionModule::WaitForCoverAnim() {
	const Ref<MainMenuManager> menu = MainMenuManager::Instance();
	menu->PlayOpenCoverAnim();
	_isPlayingOpenCoverAnim = true;
	// The end is taken from the main menu closing, not from the animation. Testing the reference
	// as well ends the wait if the menu object goes away; otherwise IsPlayingOpenCoverAnim would
	// stay true and hold up a script that polls it.
	co_await Until([&] { return !menu || !menu->IsOpenMainMenu(); });
	_isPlayingOpenCoverAnim = false;
}

void LuaFieldActionModule::PowerUpPlayerHp() {
	for (int32_t step = 0; step < PlayerInfo::POWER_UPS; step++) {
		// Looks for the first step not yet taken: with steps 0 and 1 set, this call sets step 2
		// and returns. When every step is set, the loop runs out and nothing changes.
		if (GameInfo::Instance()->GetEventFlag(TableAccessor::PlayerPowerUpFlag()->flag(step))) continue;
		UIIngame::Instance()->HpBar().SetExpansion(true);
		return GameInfo::Instance()->PlayerInfo().SetHpFlag(step, true);
	}
}

void LuaFieldActionModule::ReadyAfterGetGift(Vector3 pos, Ref<chara::CharacterBase> targetNpc) {
	// Only notes the place and the villager; the turn starts with AfterGetGift. Both stay noted
	// until the next gift.
	_tempLookPos = pos;
	_targetNpc = targetNpc;
}

void LuaFieldActionModule::AfterGetGift() {
	if (_targetNpc) _targetNpc->TurnTo(_tempLookPos);
}

bool LuaFieldActionModule::IsFinishedAfterGetGift() const {
	// With nobody noted there is nothing to wait for. A villager who has been switched off counts
	// as finished too, so a script isn't held up by a turn that can't go on.
	return !_targetNpc || !_targetNpc->Host().IsActive() || _targetNpc->IsMoveEnd();
}

} // namespace Kestle::Lua
