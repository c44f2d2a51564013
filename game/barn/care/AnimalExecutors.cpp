/*
 * Carries out stroking, brushing, giving, milking and shearing on a single animal. StartAction
 * puts the player into the matching motion, and signals of that motion reach CallEvent, which
 * applies the work; milking has no signal and waits for the motion to end instead. Setting
 * WaitWorked hands control back to the base class, which ends the event once the player's action
 * is over.
 */
#include "engine/world/SceneObject.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/AnimalData.h"
#include "game/barn/care/CareExecutor.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/player/Player.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "masterdata/EffectFile.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/SoundFile.h"

// The care of one animal. What it does to the animal is in AnimalData.

namespace farm {

using chara::AnimalAction;

class StrokeExector final : public AnimalExecutor {
	Task<> StartAction() override {
		// The landing comes first because FaceTarget reads the target's position only once, and a
		// bird still on the move would leave the player looking at the wrong place.
		co_await LetBirdLand(_animal);
		FaceTarget();
		_player->ChangeState(ACTIONSTATEID::StrokeAnimal);
		Role().PlaySound();
		co_await LetAnimalEnjoy();
	}
	void CallEvent(std::string_view name) override {
		if (name == "DoAction") Perform(AnimalAction::Stroke);
	}
};
EVENT_EXECUTOR(Stroke, StrokeExector)

class BrushingExecutor final : public AnimalExecutor {
	Task<> StartAction() override {
		FaceTarget();
		// Returning is enough here: CanAfford has already set Finished, and the next OnUpdate ends
		// the event.
		if (!CanAfford(ITEMCATEGORY::Brush)) co_return;
		SoundManager::Instance()->PlaySe(SOUNDFILE::SE_030);
		_player->ChangeState(ACTIONSTATEID::Brushing);
		co_await LetAnimalEnjoy();
		// The wait in LetAnimalEnjoy also ends when the animal disappears, so the reference is
		// tested again.
		if (_animal) Role().PlaySound();
	}
	void CallEvent(std::string_view name) override {
		if (name == "DoAction") Perform(AnimalAction::Brushing);
	}
};
EVENT_EXECUTOR(Brushing, BrushingExecutor)

class GiveExecutor final : public AnimalExecutor {
	Task<> StartAction() override {
		co_await NextFrame();
		co_await LetBirdLand(_animal);
		// When the animal refuses, no motion starts and no GiveEnd signal will come. The event
		// therefore waits until no common dialog is open and ends itself.
		if (_animal->GetItem(_player->HandItem)) {
			Role().PlaySound();
			_player->ChangeState(ACTIONSTATEID::GiveItem);
			co_return;
		}
		co_await Until([] { return !UIManager::Instance()->IsShowingCommonDialog(); });
		End();
	}
	void CallEvent(std::string_view name) override {
		if (name != "GiveEnd") return;
		// One item leaves the bag only at this signal. HandItem is cleared after the removal,
		// which still needs to know what was given.
		GameInfo::Instance()->ItemInfo().RemoveItem(_player->HandItem, 1);
		_player->DetachItem(false);
		_player->HandItem = ITEMPARAM::None;
		_state = State::WaitWorked;
	}
};
EVENT_EXECUTOR(Give, GiveExecutor)

class MilkExecutor final : public AnimalExecutor {
	Task<> StartAction() override {
		FaceTarget();
		if (!CanAfford(ITEMCATEGORY::Milker)) co_return;
		_player->ChangeState(ACTIONSTATEID::Milk);
		Role().PlaySound();
		// A cancelled event also ends the wait, and then no milk is taken. Otherwise Perform sets
		// WaitWorked after the motion is over, so OnUpdate can go on to Finished at once.
		co_await Until([this] { return _canceled || _player->IsActionEnd(); });
		if (!_canceled) Perform(AnimalAction::Milk);
	}
};
EVENT_EXECUTOR(Milk, MilkExecutor)

class ShaerExecutor final : public AnimalExecutor {
	Task<> StartAction() override {
		FaceTarget();
		if (!CanAfford(ITEMCATEGORY::Scissors)) co_return;
		_player->ChangeState(ACTIONSTATEID::Shear);
		Role().PlaySound();
		// The state is set before the cut happens: the signals still arrive while the motion
		// plays, and WaitWorked only waits for its end.
		_state = State::WaitWorked;
	}
	void CallEvent(std::string_view name) override {
		if (!_animal) return; // the sheep was replaced by a shorn one
		if (name == "Cut") EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_HAIRCUT_01, _target->Position());
		if (name != "ChangeModel") return;
		Role().DoAction(AnimalAction::Shear);
		chara::AnimalContainer::Of(_animal)->AnimalData().ChangeModel().Forget();
	}
};
EVENT_EXECUTOR(Shear, ShaerExecutor)

}
