// How the mine's controller runs falling stones and trap holes.

#include "engine/base/Random.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/gimmick/FieldWork.h"
#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/mine/MineActionGauge.h"
#include "game/mine/MineController.h"
#include "game/mine/floor/MineAreaMaker.h"
#include "game/mine/floor/MineElementController.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/EffectFile.h"
#include "masterdata/EventList.h"
#include "masterdata/MineFloorParam.h"
#include "masterdata/SoundFile.h"

using namespace fieldwork;

namespace {

// Passed to every stone's Init, whose result is the delay that StartStoneFall compares to find the
// first stone.
constexpr float LATEST_START = 0.7f; // seconds by which a stone may come after the others
constexpr int32_t STONE_DAMAGE = 100;
constexpr SOUNDFILE::Defs STARTLED = SOUNDFILE::SE_076, HURT = SOUNDFILE::SE_111, DODGED = SOUNDFILE::SE_112;

// Nothing is clamped here: with 60 points left, a stone's 100 hand -40 to SetHp.
void Hurt(int32_t points) {
	PlayerInfo& player = GameInfo::Instance()->PlayerInfo();
	player.SetHp(player.Hp() - points);
}

// Stops the running event before queuing the new one, so a mishap doesn't wait for the strike or
// walk that led to it to finish.
void Interrupt(EVENTLIST::Defs by, SceneObject& target) {
	evet::EventManager::Instance()->StopEvent();
	evet::EventManager::Instance()->AddNextEvent(by, &target);
}

}

// Stones.

int32_t MineController::LotteryStoneFall() const {
	const MINEFLOORPARAM& floor = _areaMaker->FloorParam();
	// The rate is cut down to whole percent: 0.25 gives 25, and anything under 0.01 gives 0. Zero
	// needs its own test below, because a draw of 0 isn't greater than 0 and would let stones fall
	// on a floor that has none.
	const int32_t percent = Debug_FallStone_Max ? 100 : int32_t(floor.fallStoneRate * 100);
	if (Is(isFallingStone) || percent == 0 || Random::Range(0, 101) > percent) return 0;
	return Random::Range(floor.fallStoneNum[0], floor.fallStoneNum[1]);
}

// The gauge counts down to the stone that comes first.
void MineController::StartStoneFall(std::span<const Vector3> positions, bool debug) {
	// An empty span must stop here, since the code below uses the first stone without a test.
	if (positions.empty() || Is(isFallingStone)) return;
	Set(isFallingStone, true);
	EnvironmentManager::Instance()->IsBlockingDayFinish = true; // or it would hit after the night
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::UI);
	// Sized once, before any Init: the pointer to the first stone points into this vector, which
	// must not grow while stones fall.
	_fallStoneControllers.resize(positions.size());
	FallStoneController* first = nullptr;
	float soonest = INFINITY;
	for (std::size_t i = 0; FallStoneController & stone : _fallStoneControllers) {
		const float delay =
			stone.Init(*this, LATEST_START, *_stoneRoot, positions[i++].Flat(), _areaMaker->IsVolcanoEnv(), debug);
		// On equal delays the later stone wins. The first one is accepted because it is compared
		// with infinity.
		if (delay > soonest) continue;
		soonest = delay;
		first = &stone;
	}

	// The chosen gauge is remembered, so that closing and hiding it later reach the same one even
	// if the player changes device during the fall.
	_usingGauge = UIUtil::IsOnGamepad() ? &Hud().MineActionGauge_pad() : &Hud().MineActionGauge();
	first->SetFallStoneGause(_usingGauge);
	_usingGauge->SetActive(true);
	_usingGauge->Open();
	ThePlayer()->PlayEmotion(EMOTIONFILE::SURPRISE_01_FIELD);
	SoundManager::Instance()->PlaySe(STARTLED);
}

void MineController::StartStoneFall() {
	const Vector3 position = ThePlayer()->Position();
	// One local vector is enough behind the span, as the positions are read only during the call.
	if (CurrentElement()) StartStoneFall({&position, 1}, true);
}

void MineController::OnTapActionButton(int) {
	if (_fallStoneControllers.empty()) return;
	SoundManager::Instance()->PlaySe(DODGED);
	ThePlayer()->PlayEmotion(EMOTIONFILE::HAPPY_01_FIELD);
	// One press stops all the stones, however many fall. It doesn't end the fall: isFallingStone
	// stays set until EndStoneFall.
	for (FallStoneController& stone : _fallStoneControllers) stone.StopByButton();
	// The bonus is drawn once per dodge, not per stone, and the front stone drops it.
	if (Random::Value() <= _areaMaker->FloorParam().dodgeBonusRate) {
		const MineAreaMaker::Find bonus = _areaMaker->GetRandomBonusItemNum();
		_fallStoneControllers.front().SetDropItem(bonus.item, bonus.count);
	}
	_usingGauge->Close();
}

void MineController::StoneHit() {
	// Only the first stone of a shower costs health: three that land together take 100 points, not
	// 300. MineFallStone lowers the flag again through EndHitAnim.
	if (Is(isHitEvent | isTrapHoleEvent)) return;
	Set(isHitEvent, true);
	Hurt(STONE_DAMAGE);
	SoundManager::Instance()->PlaySe(HURT);
	Interrupt(EVENTLIST::HitFallStone, Host());
}

// The fall ends after the stones' turn in which the last has landed.
void MineController::EndStoneAnim() { _endStoneCount++; }

void MineController::EndStoneFall() {
	// Makes a second call harmless. Without it, a call with no fall running would still switch the
	// controls back to the player's.
	if (!Is(isFallingStone)) return;
	Set(isFallingStone, false);
	for (FallStoneController& stone : _fallStoneControllers) stone.Release();
	_fallStoneControllers.clear();
	_endStoneCount = 0;
	if (_usingGauge) _usingGauge->SetActive(false);
	if (EnvironmentManager::ExistsInstance()) EnvironmentManager::Instance()->IsBlockingDayFinish = false;
	if (InputSystemManager::ExistsInstance())
		InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::Player);
}

// Holes.

bool MineController::StartPreTrapHole(SceneObject& hole) {
	if (!Is(initPlayerPos) || Is(isHitEvent | isTrapHoleEvent)) return false;
	// With the gauge gone, nobody could dodge stones that are on their way.
	for (FallStoneController& stone : _fallStoneControllers) stone.StopByButton();
	if (_usingGauge) _usingGauge->SetActive(false);
	Interrupt(EVENTLIST::MineOnHole, hole);
	return true;
}

// Both stages queue the same event, but only this one raises isTrapHoleEvent. A hole that was
// merely revealed can therefore still let the player fall, while a fall keeps out further holes
// and stone hits.
bool MineController::StartTrapHole(SceneObject& hole) {
	if (!StartPreTrapHole(hole)) return false;
	Set(isTrapHoleEvent, true);
	HideAllArea();
	return true;
}

// The cell must belong to an element of the present floor, as the element is used without a test.
void MineController::ApplyTrapHole(MineCellIndex cell) {
	DropIconItemManager::Instance()->DeleteMineDropItem();
	ElementAt(cell.element)->ApplyHoleEvent(cell.cell, PitHoleEffect());
}

// The cost is per floor: at 10 points, a drop of three floors takes 30. Call it after the descent,
// which sets the number of floors.
void MineController::ApplyHoleHp() const { Hurt(_areaMaker->FloorParam().fallHpCost * _getOffCountCache); }
