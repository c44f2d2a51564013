/*
 * Decides whether the player can mow, remembers one picked tuft, and cuts it. A pick comes from a
 * touch or from the ground around the player, and GetCutTarget, IsNearApproachPos and CutImpl then
 * work on that index. InFieldCut blocks CanGrassCut until the player's action has ended or the
 * mowing is cancelled or stopped.
 */
#include "game/field/grass/GrassCutActionController.h"

#include "engine/world/Publish.h"
#include "game/chara/ActionStateMachine.h"
#include "game/contests/TournamentManager.h"
#include "game/core/state/GameInfo.h"
#include "game/field/grass/GrassInfo.h"
#include "game/field/grass/InstancedGrassManager.h"
#include "game/gimmick/FieldWork.h"
#include "game/player/Player.h"
#include "masterdata/ActionStateId.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ToolParam.h"

using namespace fieldwork;
using grass::InstancedGrassManager;

namespace {

// The sickle level from which a whole patch can be cut.
constexpr int32_t LEVEL_FOR_PATCHES = 2;

bool HasHandsFree(const chara::Player& player) {
	return !player.IsRiding() && !tournament::TournamentManager::Instance()->IsBusy() &&
		   player.StateMachine()->BlendState() != ACTIONSTATEID::BlendCarryChild;
}

const std::vector<Vector3>& Tufts() { return GameInfo::Instance()->GrassInfo().AllInstancedGrassPosition(); }

}

COMPONENT(GrassCutActionController)

bool GrassCutActionController::CanGrassCut(Ref<chara::Player> player) const {
	return player && !InFieldCut &&
		   InstancedGrassManager::Instance()->CheckCanGrassCut(player->Position() + player->Host().Forward());
}

bool GrassCutActionController::CanGrassCutIgnoreHP(Ref<chara::Player> player, bool area) const {
	if (!player || !Owns(ITEMCATEGORY::Sickle) || !HasHandsFree(*player)) return false;
	return (!area || Tool(ITEMCATEGORY::Sickle).level >= LEVEL_FOR_PATCHES) && CanGrassCut(player);
}

// The reason given back covers only a missing sickle. With busy hands or no player the result is
// false although the reason is None.
bool GrassCutActionController::IsEnableAction(evet::EventUndone& undone) const {
	undone = Owns(ITEMCATEGORY::Sickle) ? evet::EventUndone::None : evet::EventUndone::HaveNoTool;
	return undone == evet::EventUndone::None && ThePlayer() && HasHandsFree(*ThePlayer());
}

bool GrassCutActionController::CheckCutGrassInRange(Vector2 touchPos) {
	int32_t index = -1;
	if (!InstancedGrassManager::Instance()->CanTouchApproachGrassCut(touchPos, index)) return false;
	_willCutIndex = index;
	return true;
}

bool GrassCutActionController::CheckCutGrassIndex(bool& changed) {
	changed = false;
	const SceneObject& player = ThePlayer()->Host();
	// The size passed below is half the rectangle's, so with a reach of 1.25 it extends from 0.625
	// behind the player to 1.875 in front.
	const Vector3 center = player.Position() + player.Forward() * (NEAR_GRASS * 0.5f);
	int32_t index = -1;
	if (!InstancedGrassManager::Instance()->CheckCutGrassIndex(center, {NEAR_GRASS, NEAR_GRASS},
															   player.LocalEulerAngles().y, index))
		return false;
	// Stores the new pick and compares it with the old one in one step, so a repeated pick of the
	// same tuft reports no change.
	changed = std::exchange(_willCutIndex, index) != index;
	return true;
}

// The upper bound matters as well as -1, because the index is used directly on the list of tufts.
bool GrassCutActionController::HasPick() const { return _willCutIndex >= 0 && _willCutIndex < std::ssize(Tufts()); }

Vector3 GrassCutActionController::GetCutTarget() const {
	return HasPick() ? Tufts()[std::size_t(_willCutIndex)] : Vector3::Zero;
}

bool GrassCutActionController::IsNearApproachPos(const SceneObject& player) const {
	return (GetCutTarget() - player.Position()).Flat().SqrLength() <= NEAR_GRASS * NEAR_GRASS;
}

void GrassCutActionController::CutImpl() {
	// Without a pick the swing hits nothing and costs no HP, but the wait below must still run, or
	// InFieldCut would stay set.
	if (HasPick()) {
		InstancedGrassManager::Instance()->CutGrass(_willCutIndex);
		Pay(Tool(ITEMCATEGORY::Sickle).hp_cost);
	}
	WaitActionEnd().Forget();
}

Task<> GrassCutActionController::WaitActionEnd() {
	// A player who disappears during the swing ends the wait too, so the flag can't get stuck.
	co_await Until([] { return !ThePlayer() || ThePlayer()->IsActionEnd(); });
	InFieldCut = false;
}

void GrassCutActionController::CancelAction() {
	if (ThePlayer()) ThePlayer()->CancelAction();
	InFieldCut = false;
}
