/*
 * Runs two events that last over many frames: the end of a day, and the handing of a held item to
 * a villager. Each starts a coroutine, while OnUpdate watches the progress and calls End. In the
 * gift event a second coroutine, started by the call "GiveEnd", empties the player's hand and sets
 * _callbackFinished, for which the first one waits. The villager may vanish during a wait, so
 * Offer tests _npc again before it queues the reaction.
 */
#include "game/event/Executors.h"

#include "engine/base/Log.h"
#include "game/chara/CharacterUtil.h"
#include "game/chara/npc/Containers.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/event/EventUtil.h"
#include "game/event/lua/LuaManager.h"
#include "game/event/lua/modules/LuaFieldActionModule.h"
#include "game/event/lua/modules/LuaFieldCharacterModule.h"
#include "game/gimmick/GimmickUtil.h"
#include "game/items/ItemInfo.h"
#include "game/player/HandItemController.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIIngameButtons.h"
#include "masterdata/EventList.h"
#include "masterdata/ItemParam.h"

namespace evet {

using namespace Kestle::Lua;

EVENT_EXECUTOR(OnDayFinish, OnDayFinishExecuter)
EVENT_EXECUTOR(GiveNpcItem, NpcGiveItemExecutor)

// The day's end.

Task<> OnDayFinishExecuter::DoFinishOneDay() {
	_state = State::DoTask;
	co_await EnvironmentManager::Instance()->FinishedOneDay();
	gimmick::GimmickUtil::GoHomeFastTravelIDFromBed();
}

void OnDayFinishExecuter::OnUpdate() {
	if (_state != State::DoTask || EnvironmentManager::Instance()->IsRunningOnDayFinishTask()) return;
	// Leaving DoTask first makes sure that later updates don't call End again.
	_state = State::Idle;
	End();
}

// Villagers.

void NpcActionExecutor::OnStarted() {
	_player = PlayerManager::Instance()->Player();
	_npc = _target->Get<chara::NpcCharacter>();
}

void NpcActionExecutor::OnUpdate() {
	if (_state == State::Finished) End();
}

void NpcGiveItemExecutor::OnStarted() {
	NpcActionExecutor::OnStarted();
	// Set before Run, as StartAction can reach Finished without waiting when the hand is empty,
	// and Working must not overwrite that.
	_state = State::Working;
	UIIngame::Instance()->CommonButton().RemoveButton();
	UIIngame::Instance()->GrayoutFieldUIBtn(true);
	Run(StartAction());
}

void NpcGiveItemExecutor::CallEvent(std::string_view eventName) {
	if (eventName == "GiveEnd") Run(GiveItemCallback());
}

// End and Cancel both take back the greying out from OnStarted; a way out that skipped it would
// leave the field buttons grey.
void NpcGiveItemExecutor::End() {
	NpcActionExecutor::End();
	UIIngame::Instance()->GrayoutFieldUIBtn(false);
}

void NpcGiveItemExecutor::Cancel() {
	NpcActionExecutor::Cancel();
	UIIngame::Instance()->GrayoutFieldUIBtn(false);
}

LuaFieldCharacterModule& NpcGiveItemExecutor::TakeBoth() {
	auto& characters = *LuaManager::Instance()->GetLuaModule<LuaFieldCharacterModule>(LuaModuleType::FieldCharacter);
	characters.SetChara(CharaLabel::Chara0, _player);
	characters.SetChara(CharaLabel::Chara1, _npc);
	return characters;
}

Task<> NpcGiveItemExecutor::StartAction() {
	if (_player->HandItem != ITEMPARAM::None) co_await Offer();
	_state = State::Finished;
}

Task<> NpcGiveItemExecutor::Offer() {
	using enum chara::PeopleContainer::SerifType;
	if (!_npc->People()) co_return Log::Error("NpcNoteParamへの参照がない. : {0}", int32_t(_npc->_characterParam));
	TakeBoth().GetItemFromPlayer(CharaLabel::Chara1);
	// Copied before the waits, since _npc may be gone after them. Twice skips the handover, so the
	// item stays in the hand and in the bag.
	const auto answer = _npc->People()->Type;
	if (answer != Twice) co_await PlayGiveItemAction();
	if (_canceled) co_return;
	if (!_npc) co_return _player->HandItemCtrl().RemoveItem(); // back into the bag
	// Whatever is neither Twice nor Like gets the normal reaction.
	const auto reaction = answer == Twice  ? EVENTLIST::GetGiftTwice
						  : answer == Like ? EVENTLIST::GetGiftLike
										   : EVENTLIST::GetGiftNormal;
	EventManager::Instance()->AddNextEvent(reaction, _target);
}

// Brings both into place, plays the giving and returns once GiveItemCallback is through. On a
// cancel, or if the villager goes while the two still walk, it returns early and the present isn't
// given.
Task<> NpcGiveItemExecutor::PlayGiveItemAction() {
	const auto actions = LuaManager::Instance()->GetLuaModule<LuaFieldActionModule>(LuaModuleType::FieldAction);
	const Vector3 place = _npc->Host().Position();
	_isEnableReceiveAction = CharacterUtil::IsEnableReceiveItemAction(*_npc);
	_player->TurnTo(place);
	if (_isEnableReceiveAction) {
		// The player's place is in front of the villager, on the side they face.
		actions->ReadyAfterGetGift(place + _npc->Host().Forward(), _npc);
		_npc->TurnTo(_player->Host().Position());
		// At the full hour they may leave the place in this very moment, and the player keeps the present.
		co_await Until([this] { return _canceled || !_npc || (_player->IsMoveEnd() && _npc->IsMoveEnd()); });
		if (_canceled || !_npc) co_return;
		_npc->ChangeState(ACTIONSTATEID::ReceiveItem);
		_npc->ResumeAction();
		co_await Seconds(0.004f);
	} else {
		// Without a free hand the villager takes no part, so only the player's walk is waited for.
		actions->ReadyAfterGetGift(Vector3::Zero, nullptr);
		co_await Until([this] { return _canceled || _player->IsMoveEnd(); });
	}
	if (_canceled) co_return;
	_player->ChangeState(ACTIONSTATEID::GiveItem);
	// Both are needed: the reaction must not be queued while the present is still in the player's
	// hand.
	co_await Until([this] { return _canceled || (_player->IsActionEnd() && _callbackFinished); });
}

Task<> NpcGiveItemExecutor::GiveItemCallback() {
	// Remembered now, because the bag is only reduced after the item has been detached and the
	// wait is over.
	const ITEMPARAM::Defs present = _player->HandItem;
	// Settled once, before the wait: a villager who leaves during it has still taken the present.
	// If they were gone already, the hand is emptied but the bag keeps its count.
	const bool isTaken = bool(_npc);
	if (isTaken && _isEnableReceiveAction) {
		TakeBoth().MoveHandItemToChara(CharaLabel::Chara0, CharaLabel::Chara1, 0.5f,
									   util::anim::EasingForSelect::Linear);
	}
	_player->DetachItem(false);
	if (_isEnableReceiveAction) co_await Seconds(0.005f);
	if (isTaken) GameInfo::Instance()->ItemInfo().RemoveItem(present, 1);
	_player->HandItem = ITEMPARAM::None;
	// Comes last, as it lets PlayGiveItemAction go on.
	_callbackFinished = true;
}

} // namespace evet
