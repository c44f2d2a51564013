/*
 * Shows a pot on the kitchen for each space in use. Every frame the controller derives each
 * space's state from the cooking data, has missing pots loaded, passes changes on to the stoves
 * and runs one cooking sound for all of them. A stove turns its state into visibility, animation
 * and steam.
 */
#include "game/production/cooking/CookStoveController.h"

#include "engine/animation/Animator.h"
#include "engine/picture/Particles.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/SceneObjectUtil.h"
#include "game/environment/EnvironmentManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/production/MachineBalloon.h"
#include "game/production/cooking/CookingController.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIWorldSpaceInfoContainer.h"
#include "masterdata/EffectFile.h"
#include "masterdata/SoundFileKeys.h"
#include "masterdata/StageObjectModel.h"
#include "masterdata/UIAssetPathKeys.h"

#include <algorithm>

namespace cooking {

COMPONENT(CookStove)

void CookStove::ChangeState(StoveState state) {
	_state = state;
	// The old steam is let go before PlayEffect can store a new one; otherwise it could no longer
	// be stopped.
	if (const auto steam = std::exchange(_effect, nullptr)) steam->Stop(true, state == StoveState::Hide);
	Host().SetActive(state != StoveState::Hide);
	if (const auto animator = Host().Get<Animator>()) animator->SetBool("Cook", state == StoveState::Cooking);
	if (state == StoveState::Cooking) PlayEffect();
}

void CookStove::PlayEffect() {
	const auto point = util::SceneObjectUtil::FindChild(&Host(), "EffectPoint");
	// The steam rises from the pot's EffectPoint, or from the pot itself if it has none.
	_effect =
		EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_COOKING_01, point ? point : Ref<SceneObject>(&Host()),
											  Vector3::Zero, Quaternion(), Host().LocalScale(), true);
}

COMPONENT(CookStoveController)
void CookStoveController::Publish(Publisher& kitchen) {
	kitchen.Required("positions", &CookStoveController::_positions);
}

StoveState CookStoveController::StateOf(int32_t space) {
	if (!CookingController::IsCookingSpace(space)) return StoveState::Hide;
	return CookingController::IsAllCooked(space) ? StoveState::Wait : StoveState::Cooking;
}

void CookStoveController::OnUpdate() {
	if (!GameInfo::ExistsInstance()) return; // the scene is shown without a game
	if (!_balloon) MakeBalloon();
	bool isCooking = false;
	// Goes no further than the shorter of the two, so every index fits both the positions and the
	// stoves.
	for (int32_t i = 0; i < std::min(std::ssize(_positions), std::ssize(_stoves)); i++) {
		const StoveState state = StateOf(i);
		// The mark is set when loading starts, not when it ends, so the frames in between don't
		// ask for a second pot. An empty space fails the first test and leaves the mark alone.
		if (state != StoveState::Hide && !std::exchange(_hasStove[i], true)) CreateStove(i).Forget();
		// The pot is still loading; CreateStove sets its state once it is there.
		if (!_stoves[i]) continue;
		if (_stoves[i]->State() != state) _stoves[i]->ChangeState(state);
		isCooking |= state == StoveState::Cooking;
	}
	// One cooking stove is enough for the sound, but it is silent while the day is being finished.
	if (isCooking && !EnvironmentManager::Instance()->IsRunningOnDayFinishTask())
		PlaySe();
	else
		StopSe();
}

// The HUD may come later than the room.
void CookStoveController::MakeBalloon() {
	const auto hud = UIIngame::Instance();
	// OnUpdate tries again in the next frame.
	if (!hud) return;
	_balloon = hud->WorldSpaceInfoContainer().SetUp<CookingBalloon>(UIASSETPATH::CookingBalloon);
	_balloon->Initialize(&Host());
}

Task<> CookStoveController::CreateStove(int32_t i) {
	const Ref<SceneObject> pot =
		co_await gimmick::GimmickManager::Instance()->CreateStageObj(STAGEOBJECTMODEL::Fn_ncp_01_01, _cancel.Token());
	if (!pot) co_return;
	// The kitchen may have gone while the pot was loading. The pot has no parent yet that would
	// take it along, so it is destroyed here.
	if (IsGone()) co_return pot->Destroy();
	pot->SetParent(_positions[i], false);
	pot->SetLocalPosition(Vector3::Zero);
	_stoves[i] = pot->GetOrAdd<CookStove>();
	// The state is worked out afresh, as the dishes may have been finished or collected during the
	// loading.
	_stoves[i]->ChangeState(StateOf(i));
}

void CookStoveController::PlaySe() {
	// Called every frame while something cooks, so a sound that is still valid must not be started
	// again.
	if (!_se.IsValid()) _se = SoundManager::Instance()->PlaySe(SOUNDFILE::SE_058);
}

void CookStoveController::OnDestroy() {
	// The balloon was set up in the HUD, so it has to be removed separately from the kitchen.
	if (_balloon) _balloon->Host().Destroy();
	StopSe();
	// Calls off the pots that are still loading.
	_cancel.Cancel();
}

}
