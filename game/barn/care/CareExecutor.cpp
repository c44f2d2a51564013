/*
 * Moves a care event from its start to its end through a small set of states. OnStarted takes the
 * buttons and runs the StartAction of the derived class, which later sets WaitWorked or Finished,
 * and OnUpdate polls for those. Both End and Cancel pass through GiveBack, which returns whatever
 * the start took.
 */
#include "game/barn/care/CareExecutor.h"

#include "engine/world/SceneObject.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/AnimalData.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/event/lua/modules/LuaAnimalHouseModule.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HpCostController.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/ToolParam.h"

namespace farm {

void CareExecutor::OnStarted() {
	_player = PlayerManager::Instance()->Player();
	UIIngame::Instance()->GrayoutFieldUIBtn(true);
	// Working is set before the task runs, so it cannot overwrite a state that StartAction sets
	// straight away.
	_state = State::Working;
	Run(StartAction());
}

void CareExecutor::OnUpdate() {
	// Finished is tested first, so an event that leaves WaitWorked in one update ends in the
	// following one.
	if (_state == State::Finished) return End();
	if (_state == State::WaitWorked && _player->IsActionEnd()) _state = State::Finished;
}

void CareExecutor::End() {
	// GiveBack is virtual: for an animal it also clears InEvent before it frees the buttons.
	GiveBack();
	EventExecutor::End();
}

void CareExecutor::Cancel() {
	GiveBack();
	EventExecutor::Cancel();
}

void CareExecutor::GiveBack() { UIIngame::Instance()->GrayoutFieldUIBtn(false); }
void CareExecutor::FaceTarget() { _player->TurnToNoAnim(_target->Position()); }

void AnimalExecutor::OnStarted() {
	_animal = _target->Get<chara::NpcCharacter>();
	// The flag must be up before the base call, because that call starts the work.
	_animal->InEvent = true;
	CareExecutor::OnStarted();
}

void AnimalExecutor::GiveBack() {
	// The animal may have been replaced or removed during the event, as shearing does.
	if (_animal) _animal->InEvent = false;
	CareExecutor::GiveBack();
}

chara::ContainerBase& AnimalExecutor::Role() const { return *_animal->Container(); }

Task<> AnimalExecutor::LetBirdLand(Ref<chara::NpcCharacter> animal) {
	// The animal is passed by value, so the coroutine keeps its own reference through the wait.
	if (animal->StateMachine()->BaseState() != ACTIONSTATEID::BirdMove) co_return;
	animal->CancelAction();
	co_await Until([&] { return animal->IsActionEnd(); });
}

bool AnimalExecutor::CanAfford(keys::ItemCategory::Defs tool) {
	// This only tests whether the cost can be paid; nothing is deducted here.
	const auto cost = TableAccessor::ToolParam()->hp_cost(GameInfo::Instance()->ItemInfo().GetToolParamId(tool));
	if (_player->HpCostCtrl().CanApplyHpCost(cost)) return true;
	_player->PlayLowHPIcon();
	_state = State::Finished;
	return false;
}

// One that lies in its sickbed stays as it is.
Task<> AnimalExecutor::LetAnimalEnjoy() {
	if (chara::AnimalContainer::Of(_animal)->AnimalData().IsSickOrPregnant()) co_return;
	_animal->ChangeState(ACTIONSTATEID::Stroked);
	// The second condition alone would read an animal that may have gone during the wait.
	co_await Until([this] { return !_animal || _animal->IsActionEnd(); });
}

void AnimalExecutor::Perform(chara::AnimalAction action) {
	Role().DoAction(action);
	_state = State::WaitWorked;
}

Kestle::Lua::LuaAnimalHouseModule& AnimalHouseExecutor::AnimalHouse() {
	return Kestle::Lua::LuaAnimalHouseModule::Get();
}

}
