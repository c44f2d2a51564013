/*
 * Starts and ends carrying and riding, and breaks either off where it may not go on. TaskExecutor
 * runs the StartAction of the derived class inside Play, which raises _isFinish when it is
 * through, and OnUpdate then ends the event. PutDown and Dismount are shared by the voluntary and
 * the forced endings. Picking up an animal at an exit queues a further event that brings it back.
 */
#include "engine/world/SceneObject.h"
#include "game/barn/care/CareExecutor.h"
#include "game/barn/ride/RideController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/event/EventManager.h"
#include "game/event/lua/modules/LuaAnimalHouseModule.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIIngameButtons.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "masterdata/EventList.h"

// Carrying and riding outlast the events that begin them. The buttons for bag and menu stay hidden until the
// event that ends them.

namespace farm {

using Kestle::Lua::LuaAnimalHouseModule;

namespace {

// An event that is one task, and ends with it.
class TaskExecutor : public evet::EventExecutor {
public:
	void OnStarted() override {
		// The player is fetched before the task runs, since each StartAction here relies on it.
		_player = PlayerManager::Instance()->Player();
		Run(Play());
	}
	void OnUpdate() override {
		// End is called from the update and not from Play, so the task does not end its event from
		// inside its own body.
		if (_isFinish) End();
	}

protected:
	virtual Task<> StartAction() = 0;
	static void ShowButtons(bool shows) { UIIngame::Instance()->SetActiveFieldUIBtns(shows, UIUtil::Action); }

	Task<> PutDown(bool turnsToExit) {
		if (!_player->IsCarrying()) co_return;
		// The player turns only if the caller asks for it and an exit exists; otherwise the animal
		// is set down in the direction the player already faces. With empty arms the whole method
		// does nothing and the event simply ends.
		if (const auto [isThere, exit] = LuaAnimalHouseModule::Get().GetExitPos(); isThere && turnsToExit) {
			_player->TurnTo(exit);
			co_await Until([this] { return _player->IsMoveEnd(); });
		}
		co_await _player->PutHandItemToFloor(false);
	}
	Task<> Dismount() {
		if (_player->IsRiding()) co_await _player->RideCtrl()->Unride();
	}

	Ref<chara::Player> _player;

private:
	Task<> Play() {
		co_await StartAction();
		_isFinish = true;
	}

	bool _isFinish = false;
};

}

class CarryExecutor final : public TaskExecutor {
	Task<> StartAction() override {
		ShowButtons(false);
		const Ref<chara::NpcCharacter> animal = _target->Get<chara::NpcCharacter>();
		co_await AnimalExecutor::LetBirdLand(animal);
		_player->TurnToNoAnim(_target->Position());
		_player->ChangeState(ACTIONSTATEID::HugSt);
		animal->Container()->PlaySound();
		animal->ChangeState(ACTIONSTATEID::AnimalCarriedSt);
		// The pick-up is over once the player leaves HugSt. The animal is tested first because it
		// may vanish in the meantime.
		co_await Until([&] { return !animal || _player->CurrentState() != ACTIONSTATEID::HugSt; });
		// Without an animal there is nothing to put down later, so the buttons hidden at the start
		// are brought back here.
		if (!animal) co_return ShowButtons(true);
		const auto events = evet::EventManager::Instance();
		// An event that is already waiting takes precedence; the forced return is queued only when
		// there is none.
		if (LuaAnimalHouseModule::Get().IsInExit(_player->Host()) && !events->HasNextEvent()) {
			events->AddNextEvent(EVENTLIST::ForceCarryOff, nullptr);
		}
		animal->Container()->DoAction(chara::AnimalAction::Touch);
	}
};
EVENT_EXECUTOR(Carry, CarryExecutor)

class PutDownAnimalExecutor final : public TaskExecutor {
	Task<> StartAction() override { return PutDown(false); }
};
EVENT_EXECUTOR(PutDownAnimal, PutDownAnimalExecutor)

class RideExecutor final : public TaskExecutor {
	Task<> StartAction() override {
		ShowButtons(false);
		const Ref<chara::NpcCharacter> animal = _target->Get<chara::NpcCharacter>();
		animal->Container()->PlaySound();
		co_await _player->RideCtrl()->Mount(animal);
	}
};
EVENT_EXECUTOR(Ride, RideExecutor)

class UnRideExecutor final : public TaskExecutor {
	Task<> StartAction() override { return Dismount(); }
};
EVENT_EXECUTOR(UnRide, UnRideExecutor)

// Where neither a mount nor an animal in the arms may go on.
class ForceOffExecutor final : public TaskExecutor {
	Task<> StartAction() override {
		UIIngame::Instance()->CommonButton().RemoveButton();
		// Riding is asked first. Someone on foot goes to PutDown, which turns to the exit before
		// the animal is set down and does nothing if the arms are empty.
		return _player->IsRiding() ? Dismount() : PutDown(true);
	}
};
EVENT_EXECUTOR(ForceOff, ForceOffExecutor)

// The player has picked an animal up outside the farm: both are brought back.
class ForceCarryOffExecutor final : public TaskExecutor {
	Task<> StartAction() override {
		constexpr float FADE = 0.5f;
		co_await AlwaysOnDisplayUIContainer::FadeManager().PlayBlackFadeSimple(FADE, FadeType::Out);
		const auto [isThere, exit] = LuaAnimalHouseModule::Get().GetExitPos();
		// The goal is fixed before anything is moved. Without an exit the player keeps the present
		// position.
		const Vector3 goal = isThere ? exit : _player->Position();
		// The animal leaves the arms before ResetAnimal runs, and both happen behind the black
		// screen, so the jump is not seen.
		co_await _player->PutHandItemToFloor(false);
		co_await LuaAnimalHouseModule::Get().ResetAnimal();
		_player->SetPos(goal);
		_player->CloseClothsOneFrame();
		// The camera is reset after SetPos so that it starts from the new position, and before the
		// picture fades in again.
		CameraManager::Instance()->ResetCameraPosAngle(false);
		co_await AlwaysOnDisplayUIContainer::FadeManager().PlayBlackFadeSimple(FADE, FadeType::In);
	}
};
EVENT_EXECUTOR(ForceCarryOff, ForceCarryOffExecutor)

}
