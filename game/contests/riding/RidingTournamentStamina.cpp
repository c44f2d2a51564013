/*
 * Turns taps and button presses into boosts that cost stamina, and wins the stamina back with
 * time. Initialize must come first, since it works out the limits from the mount's table row and
 * sets the rider that Boost and the sweat effect read. Each later change goes through AddStamina,
 * which keeps the amount within its bounds and then derives the phase from it. The owner hears of
 * a boost through TouchCallback once the cost is paid.
 */
#include "game/contests/riding/RidingTournamentStamina.h"

#include "engine/base/Text.h"
#include "engine/input/InputActions.h"
#include "engine/picture/Particles.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/AnimalData.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/contests/TournamentManager.h"
#include "game/contests/riding/RidingContainer.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/input/InputSystemManager.h"
#include "masterdata/AnimalRiding.h"
#include "masterdata/EffectFile.h"

namespace tournament {

void RidingTournamentStamina::StaminaParam::Publish(Publisher& phase) {
	phase.Required("rate", &StaminaParam::_rate);
	phase.Required("color", &StaminaParam::_color);
	phase.Required("cruise", &StaminaParam::_cruise);
}

COMPONENT(RidingTournamentStamina)
void RidingTournamentStamina::Publish(Publisher& stamina) {
	stamina.Required("phases", &RidingTournamentStamina::_staminaParam);
}

// Love gives the mount more stamina, and health brings it back sooner.
void RidingTournamentStamina::Initialize(const RidingContainer& container, bool isBorrowed) {
	const auto input = InputSystemManager::Instance();
	input->PlayerTouch().Started().Subscribe({this, &RidingTournamentStamina::TouchStarted});
	_submitAction = input->GetActionMap(InputSystemManager::ActionSetId::RidingTournament)->Find("Submit");
	_container = &container;

	const chara::AnimalData& mount = chara::AnimalContainer::Of(container.RideAnimal)->AnimalData();
	const ANIMALRIDING& row = farm::RidingParamOf(mount.CharaId());
	// A borrowed mount gets the base values alone. With a base of 80, a coefficient of 40 and a
	// love of 50, an own mount has 80 + 40 * 0.5 = 100, a borrowed one 80.
	const auto share = [=](int32_t percent) { return isBorrowed ? 0 : float(percent) * 0.01f; };
	_current = _max = float(RoundToInt(row.base_stamina + row.stamina_coef * share(mount.Love())));
	_recover = float(RoundToInt(row.stamina_recover + row.stamina_recover_coef * share(mount.Health())));
	_decrease = row.stamina_decrease;
}

void RidingTournamentStamina::Terminate() {
	// Boost reads through _container, so no touch may reach it once the pointer is null.
	InputSystemManager::Instance()->PlayerTouch().Started().Unsubscribe({this, &RidingTournamentStamina::TouchStarted});
	_container = nullptr;
	TouchCallback = nullptr;
}

void RidingTournamentStamina::ExternalUpdate(float dt) {
	AddStamina(dt * _recover);
	if (_submitAction->WasPressedThisFrame()) Boost();
}

void RidingTournamentStamina::TouchStarted(InputTouch& touch) {
	if (!touch.TapStartTouchTargettUI()) Boost(); // not on the button for giving up
}

void RidingTournamentStamina::Boost() {
	// Exactly the cost is enough: 20 left at a cost of 20 still gives a boost and leaves 0.
	if (!TournamentManager::Instance()->IsPlayNow() || _current < _decrease || _container->IsGoal) return;
	AddStamina(-_decrease);
	if (TouchCallback) TouchCallback();
}

void RidingTournamentStamina::AddStamina(float value) {
	_current = Clamp(_current + value, 0.f, _max);
	TryChangeStamina(PhaseAt(CurrentRate()));
}

RidingTournamentStamina::Stamina RidingTournamentStamina::PhaseAt(float rate) const {
	// The first match wins, which is why the list must run from the highest rate down. With rates
	// of 0.7, 0.4 and 0, a rate of 0.5 gives phase 1. Below all the rates the present phase stays.
	for (std::size_t phase = 0; phase < _staminaParam.size(); phase++) {
		if (_staminaParam[phase]._rate <= rate) return Stamina(phase);
	}
	return _phase;
}

void RidingTournamentStamina::TryChangeStamina(Stamina stamina) {
	// Only a step down into Phase_2 or lower brings sweat, so recovering from Phase_3 to Phase_2
	// doesn't. The test needs the old phase and so comes before the assignment.
	const bool isTiring = stamina > Phase_1 && stamina > _phase;
	_phase = stamina;
	if (!isTiring || (_effectHandle && _effectHandle->IsPlaying())) return;
	const Ref<chara::CharacterBase> mount = _container->RideAnimal;
	_effectHandle = EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_EMT_SWEAT_03, mount);
}

void RidingTournamentStamina::OnDisplayInfo() const {
	const auto debug = IDebugRoot::Instance();
	if (!debug->IsDispInfo() || !debug->IsDispTournamentInfo()) return;
	debug->DebugInfoDisplay().AddTextL(
		Format("Stamina : Current {:.2f}, Recover {}[/s], Decrease {}\n", _current, _recover, _decrease));
}

}
