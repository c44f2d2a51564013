// What the player does with their child: feeding it, playing, picking it up, laying it down, giving it things.

#include "engine/base/Random.h"
#include "game/chara/family/BabyBed.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/npc/Containers.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventExecutor.h"
#include "game/event/EventManager.h"
#include "game/event/lua/LuaManager.h"
#include "game/event/lua/modules/LuaChildModule.h"
#include "game/event/lua/modules/LuaFieldActionModule.h"
#include "game/event/lua/modules/LuaFieldCharacterModule.h"
#include "game/items/ItemInfo.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/EventList.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"

namespace chara {

namespace {

using namespace Kestle::Lua;

// An event that is one task, and ends in the frame after it.
class FamilyExecutor : public evet::EventExecutor {
public:
	// Fetches the player before the task starts, because Play and its helpers use _player without
	// looking it up again.
	void OnStarted() final {
		_player = PlayerManager::Instance()->Player();
		Run(PlayThrough());
	}

	// Polls the flag that PlayThrough sets, so the event ends from its update and not from inside
	// its own coroutine.
	void OnUpdate() final {
		if (_finished) End();
	}

	// End and Cancel both give the HUD's buttons back, so a Play that greys them never has to undo
	// it, wherever it returns.
	void End() final {
		GreyHud(false);
		EventExecutor::End();
	}

	void Cancel() final {
		GreyHud(false);
		EventExecutor::Cancel();
	}

protected:
	virtual Task<> Play() = 0;

	// Tested by the waits, so that a cancelled event or a missing player ends them instead of
	// leaving the task hanging.
	bool IsOver() const { return _canceled || !_player; }
	// The follow-up event gets the same target as this one.
	void Queue(EVENTLIST::Defs event) const { evet::EventManager::Instance()->AddNextEvent(event, _target); }

	void TurnToTarget() const {
		if (_target) _player->TurnToNoAnim(_target->Position());
	}

	// Returns at once, without changing the state, if the event is over. A return therefore
	// doesn't prove that the action was played, and callers that grant something afterwards test
	// _canceled first.
	Task<> Act(ACTIONSTATEID::Defs action) {
		if (!IsOver()) _player->ChangeState(action);
		co_await Until([this] { return IsOver() || _player->IsActionEnd(); });
	}

	Task<> Arrival() {
		co_await Until([this] { return IsOver() || _player->IsMoveEnd(); });
	}

	// Only a change reaches the HUD. After GreyHud(true), End sends one false; for an event that
	// never greyed the buttons, the exchange finds false against false and nothing is sent.
	void GreyHud(bool isGrey) {
		if (std::exchange(_hasGreyed, isGrey) != isGrey && UIIngame::Instance())
			UIIngame::Instance()->GrayoutFieldUIBtn(isGrey);
	}

	Ref<Player> _player;

private:
	// Runs on after an early co_return in Play as well, so such an event still ends.
	Task<> PlayThrough() {
		co_await Play();
		_finished = true;
	}

	bool _finished = false, _hasGreyed = false;
};

class GiveMilkExecutor : public FamilyExecutor {
	Task<> Play() override {
		GreyHud(true);
		TurnToTarget();
		co_await Act(ACTIONSTATEID::GiveMilk);
	}

	// The child is fed when "GiveMilk" arrives, not when Act returns. An action broken off before
	// that feeds nobody.
	void CallEvent(std::string_view eventName) override {
		if (eventName == "GiveMilk") LuaChildModule::Get().Eat();
	}
};
EVENT_EXECUTOR(GiveMilk, GiveMilkExecutor)

// A child that has had its game today wants to be picked up about every other time.
class PlayChildExecutor : public FamilyExecutor {
	Task<> Play() override {
		// Garaed is false until the first game of the day, so that one is played whatever is
		// drawn. Afterwards a draw of 1 queues Cuddle and leaves before the HUD is greyed.
		if (Random::Range(0, 2) == 1 && GameInfo::Instance()->ChildInfo().Garaed()) co_return Queue(EVENTLIST::Cuddle);
		GreyHud(true);
		TurnToTarget();
		co_await Act(ACTIONSTATEID::Gara);
		// Act also returns after a cancel, and a game broken off must not count as played.
		if (!_canceled) LuaChildModule::Get().Gara();
	}
};
EVENT_EXECUTOR(PlayWithChild, PlayChildExecutor)

// The HUD's buttons stay away until the child is put down.
class CuddleExecutor : public FamilyExecutor {
	Task<> Play() override {
		// GreyHud wouldn't do here, because End would give the buttons back while the child is
		// still being held.
		UIIngame::Instance()->SetActiveFieldUIBtns(false, UIUtil::Action);
		TurnToTarget();
		co_await Act(ACTIONSTATEID::HugSt);
	}
};
EVENT_EXECUTOR(Cuddle, CuddleExecutor)

// A baby goes into the cradle, a toddler also onto the floor.
class PutDownChildExecutor : public FamilyExecutor {
	Task<> Play() override {
		// Either test is enough. A cradle as the target takes a toddler too, and a baby goes this
		// way whatever the target is; a toddler with no cradle as its target is put on the floor.
		if ((_target && _target->Get<furniture::BabyBed>()) || GameInfo::Instance()->ChildInfo().IsBaby()) {
			_player->CancelAction();
			TurnToTarget();
			co_await Act(ACTIONSTATEID::HugEd);
		} else {
			co_await _player->PutHandItemToFloor(false);
		}
	}
};
EVENT_EXECUTOR(PutDownChild, PutDownChildExecutor)

class ChildGiveItemExecutor : public FamilyExecutor {
	Task<> Play() override {
		using enum PeopleContainer::SerifType;
		const Ref<NpcCharacter> child = _target->Get<NpcCharacter>();
		// The answer is read through People below, so a child without it ends the event here.
		if (!child->People()) co_return;
		const auto lua = LuaManager::Instance();
		const auto characters = lua->GetLuaModule<LuaFieldCharacterModule>(LuaModuleType::FieldCharacter);
		characters->SetChara(CharaLabel::Chara0, _player);
		characters->SetChara(CharaLabel::Chara1, child);

		const bool isTaken = child->GetItem(_player->HandItem);
		// Read after the item has been offered, and kept, because the event that depends on it is
		// chosen only after the walk and the action.
		const auto answer = child->People()->Type;
		// Tested before isTaken, so a second present gets its own event whether or not GetItem
		// accepted it, and the GiveItem action isn't played.
		if (answer == Twice) co_return Queue(EVENTLIST::GetGiftTwice);
		if (!isTaken) co_return;

		GreyHud(true);
		lua->GetLuaModule<LuaFieldActionModule>(LuaModuleType::FieldAction)->ReadyAfterGetGift(Vector3::Zero, nullptr);
		_player->TurnTo(_target->Position());
		co_await Arrival();
		co_await Act(ACTIONSTATEID::GiveItem);
		// Like has its own event; every other answer that gets this far leads to GetGiftNormal.
		if (!_canceled) Queue(answer == Like ? EVENTLIST::GetGiftLike : EVENTLIST::GetGiftNormal);
	}

	void CallEvent(std::string_view eventName) override {
		if (eventName != "GiveEnd") return;
		// Empties the hand but keeps the item's id, which RemoveItem still needs. The item is used
		// up here and not in Play, so an action that ends before "GiveEnd" costs nothing.
		const ITEMPARAM::Defs present = std::exchange(_player->HandItem, ITEMPARAM::None);
		_player->DetachItem(false);
		GameInfo::Instance()->ItemInfo().RemoveItem(present, 1);
	}
};
EVENT_EXECUTOR(GiveChildItem, ChildGiveItemExecutor)

class DontGiveBabyItemExecutor : public FamilyExecutor {
	Task<> Play() override {
		// Shared with the dialog's callback, which may still run after a cancel has ended this
		// task; a plain local would be gone by then.
		const auto isClosed = std::make_shared<bool>(false);
		UIManager::Instance()->OpenCommonDialog({.text = UIUtil::Message(MsgId::KEEP_CHILD_01),
												 .type = DialogType::OK,
												 .defaultButton = DialogButton::OK,
												 .closed = [=](DialogButton) { *isClosed = true; },
												 .enableCancel = false});
		co_await Until([=, this] { return *isClosed || _canceled; });
	}
};
EVENT_EXECUTOR(DontGiveBabyItem, DontGiveBabyItemExecutor)

// Whoever may not pass the door steps back into the room.
class WarpCancelExecutor : public FamilyExecutor {
	Task<> Play() override {
		// The step is one unit along the world's z axis, from z = 5 to z = 4 for example, so it
		// leads into the room only where the door is on the side of greater z.
		_player->WalkTo(_player->Position() + Vector3{0, 0, -1});
		co_await Arrival();
	}
};
EVENT_EXECUTOR(WarpCancel, WarpCancelExecutor)

}

}
