/*
 * Plays a bite out to its result. OnHit fixes the fish, its id and its size class; a strike in
 * time leads to StartFight, and UpdateFighting then turns the player's hold and the fish's flight
 * into load on the rod's gauge each frame. A lost fight goes through LoseFish and a won one
 * through Land, and both share EndFight, which destroys the fish and sees to the wait for the next
 * one. The caught item is only noted at landing and reaches the bag in GetFish.
 */
#include "game/fishing/FishingController.h"

#include "engine/input/InputActions.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/ai/BehaviorTreeController.h"
#include "game/chara/npc/Containers.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/contests/TournamentManager.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/ScriptUtil.h"
#include "game/environment/EnvironmentManager.h"
#include "game/fishing/FishingData.h"
#include "game/fishing/Lottery.h"
#include "game/fishing/UIFishingLongTap.h"
#include "game/fishing/UIRodGauge.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/message/MessageManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/EffectFile.h"
#include "masterdata/MsgId.h"
#include "masterdata/SoundFile.h"

// From the bite to the catch or the escape.
namespace fishing {

namespace {

constexpr float EFFECT_TIME = 1;       // seconds between two beads of sweat
constexpr float TIRED_STRENGTH = 0.5f; // of a fish that has fought for long

// Indices into a fish's coefficients.
enum Situation { Resting, ReeledIn, HeldBack, Running };

constexpr MsgId::Defs CATCH_BY_QUALITY[] = {MsgId::FISHING_CATCH_0, MsgId::FISHING_CATCH_1, MsgId::FISHING_CATCH_2,
											MsgId::FISHING_CATCH_3};

item::ItemInfo& Items() { return GameInfo::Instance()->ItemInfo(); }
ui::UIRodGauge& Gauge() { return UIIngame::Instance()->RodGauge(); }

}

const FISHPARAM& FishingController::HitFishParam() const { return TableAccessor::FishParam()->Item(_hitFishId); }

void FishingController::UseUpBait() { Items().RemoveItem(_selectedBait, 1); }

// The bite

// Of two fish that reach the bait together, the first has it.
void FishingController::OnHit(Ref<chara::NpcCharacter> fish) {
	if (_state != FishingState::WaitHit) return;
	_hitFish = fish;
	// The cast isn't checked: whatever is passed to OnHit must sit in a FishContainer.
	_hitFishId = static_cast<chara::FishContainer&>(*fish->Container()).FishId();
	// An index into product, which later gives the attack, the size range and the item.
	_hitFishLevel = DrawByWeight(HitFishParam().product, [](const auto& size) { return size.probability; });
	ChangeState(FishingState::Hit);
}

void FishingController::Bite() {
	EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_FISHINGHIT_02, _baitPos);
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_054, _baitPos);
	_player->PlayEmotion(EMOTIONFILE::SURPRISE_01_FIELD);
	StopBobberLoop();
}

// Answers false once the bite is over, for instance when the player has already struck. A missed
// fish stays in the spot's population, since neither RemoveFish nor FishRun is called.
bool FishingController::OnMissHit() {
	if (_state != FishingState::Hit) return false;
	_hitFish = nullptr;
	ChangeState(FishingState::MissHit);
	return true;
}

void FishingController::Miss() {
	// This also runs after a lost fight, so that costs a bait as well.
	UseUpBait();
	PullLineIn();
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_056, _baitPos);
	ShowTextBox(MsgId::FISHING_MISSED);
}

// The fight

void FishingController::StartFight() {
	EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_FISHINGHIT_02, _baitPos);
	_camera.StartFight(_hitFish->Host().Position());

	// The gauge stands on the side of the player that is away from the water.
	const Vector3 eye = CameraManager::Instance()->MainCameraTransform().Position();
	const bool isSpotRight = util::ScriptUtil::IsRight(_player->Position() - eye, Host().Position() - eye);
	Gauge().Show(_rodToolId, _player->Position() + Vector3::Up, !isSpotRight);

	ShowOtherFish(false);
	RunAwayDir = Vector3::Zero;
	_fightTime = 0;
	_correctRate = 0;
	_pullUpDirection = 0;
}

void FishingController::UpdateFighting(float dt) {
	_camera.FollowFish(_hitFish->Host().Position());
	_fightTime += dt;

	// A button counts as held only once it has been released after the strike; UserInput keeps
	// track of that.
	const bool isHolding = _touchIdx != NO_FINGER || (_confirmAction->IsInProgress() && _onceNeutralConfirm);
	const bool isRunning = RunAwayDir != Vector3::Zero;
	const Situation situation = isRunning ? (isHolding ? HeldBack : Running) : (isHolding ? ReeledIn : Resting);
	_correctRate = isHolding ? 1 : 0;
	_pullUpDirection = situation != Running                                               ? 0
					   : util::ScriptUtil::IsRight(_player->Host().Forward(), RunAwayDir) ? -1
																						  : 1;
	WarnOfHolding(situation == HeldBack, dt);

	const FISHPARAM& fish = HitFishParam();
	// Scaled by the frame's time: an attack of 20, 0.05 seconds, a rod rate of 1 and a coefficient
	// of 2 give 2, and once the fight has outlasted the fish's weak time, 1.
	const float damage = fish.product[_hitFishLevel].attack * dt *
						 TableAccessor::ToolParam()->Item(_rodToolId).rod_damage_rate * fish.coefficient[situation];
	if (Gauge().GetDamage(_fightTime > fish.weak ? damage * TIRED_STRENGTH : damage)) FailureFight();
}

void FishingController::WarnOfHolding(bool isWarned, float dt) {
	if (!isWarned) return _tapEff->Stop();
	// The timer runs only while the player holds against a running fish, and keeps its rest
	// between such spells.
	if (_effectTimer < 0) {
		_effectTimer = EFFECT_TIME;
		_player->PlayEmotion(EMOTIONFILE::FISHING_01_FIELD);
	} else {
		_effectTimer -= dt;
	}
	Vector2 finger;
	// With a button there is no finger to mark, so only the player's emotion warns.
	if (_touchIdx == NO_FINGER || !InputSystemManager::Instance()->PlayerTouch().GetPosition(_touchIdx, finger)) return;
	_tapEff->Warning();
	_tapEff->SetPos(finger);
}

// Won or lost, a fight costs stamina and leaves the spot a fish short. The wait for the next fish starts with the
// first loss, and later ones don't start it again.
void FishingController::EndFight() {
	_tapEff->Stop();
	Gauge().Hide();
	_payHpCost = true;
	_touchIdx = NO_FINGER;
	RunAwayDir = Vector3::Zero;
	ShowOtherFish(true);
	_hitFish->AI()->BehaviorTree().Abort();
	// _hitFish must be null from here on, because SetCancelCasting takes it for a fish still on
	// the hook.
	std::exchange(_hitFish, nullptr)->Host().Destroy();
	if (!_activeTimeChangeCB) _data->SetPopTime();
	RequestCallbackTimeChange(true);
}

void FishingController::LoseFish() {
	// Has to come before EndFight: SetPopTime does nothing while the spot is full, so with 5 of 5
	// fish the wait would not start. Land keeps the same order.
	_data->FishRun(_hitFishId);
	EndFight();
}

void FishingController::SetCancelCasting() {
	// With a fish on the hook, breaking off counts as an escape and costs the bait; otherwise the
	// bait is kept.
	if (_hitFish) {
		LoseFish();
		UseUpBait();
	}
	ChangeState(FishingState::CancelCasting);
}

// The catch

void FishingController::Land() {
	// Read now, because EndFight destroys the fish.
	const Vector3 place = _hitFish->Host().Position();
	EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_FISHINGSPLASH_CATCH_01, place);
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_054, place);

	const auto& product = HitFishParam().product[_hitFishLevel];
	_fishSize = Random::Range(product.min, product.max);
	_hitFishItemId = product.item;
	_holdsCatch = _hitFishItemId != ITEMPARAM::None;
	UseUpBait();
	_data->RemoveFish(_hitFishId);
	EndFight();
	Items().AddHarvestDataCount(item::ItemInfo::HarvestItemType::Fish);

	_isClockStopped = true; // until the message about the catch is closed
	EnvironmentManager::Instance()->SetActiveTimeElapsed(TimeLockId::Event, false);
	_camera.ShowCatch();
}

void FishingController::SetSuccessLoop() {
	if (_state == FishingState::Success) ChangeState(FishingState::SuccessLp);
}

void FishingController::ShowCatch() {
	_canBackSelectBait = false;
	if (_hitFishItemId == ITEMPARAM::None) return;
	tournament::TournamentManager& contests = *tournament::TournamentManager::Instance();
	// Fractions are dropped: 2 points times a size of 31.4 give 62.
	if (contests.IsBusy()) contests.OnGetItem(_hitFishItemId, int(HitFishParam().tournamentPoint * _fishSize));

	const ITEMPARAM& item = TableAccessor::ItemParam()->Item(_hitFishItemId);
	Msg::MessageManager::Instance()->SetArgMessage(item.name, 0);
	Msg::MessageManager::Instance()->SetArgNum(int(_fishSize), 0);
	// Qualities past the table share its last message: 7 becomes index 3.
	ShowTextBox(CATCH_BY_QUALITY[Min<std::size_t>(item.quality, std::size(CATCH_BY_QUALITY) - 1)]);
}

bool FishingController::IsShowNewItem() const { return UIManager::Instance()->IsShowingCommonDialog(); }

void FishingController::GetFish() {
	// The flag is cleared as it is read, so the catch is handed out once even though OnBreakDown
	// may call this too.
	if (!std::exchange(_holdsCatch, false)) return;
	item::ItemInfo::AddItemToBagImpl(_hitFishItemId, 1, false);
	Items().AddItemHarvestCount(_hitFishItemId, 1);
}

}
