/*
 * Links the rest of the game to the mine the player is in, by holding its controller from
 * registration until it is unregistered. Registering prepares the controller and then starts the
 * first floor; later floors are started by request. Every building runs through Build, whose flag
 * is how waiting events learn that a floor is ready. The calls made during play are handed to the
 * controller and do nothing when there is none, whereas those that start a building need one.
 */
#include "game/mine/MineManager.h"

#include "engine/world/Publish.h"
#include "game/contests/TournamentManager.h"
#include "game/mine/MineController.h"
#include "game/mine/floor/MineTrapHole.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/SoundFile.h"

namespace {

constexpr SOUNDFILE::Defs MUSIC = SOUNDFILE::BGM_011;
constexpr float PINCH_SLIDER_OFFSET_Y = -120;

}

COMPONENT(MineManager)

void MineManager::SetMineParam(MINEPARAM::Defs mineId, int32_t startFloor) {
	_mineId = mineId;
	_startFloor = startFloor;
}

Task<> MineManager::RegisterMineCtrl(Ref<MineController> controller) {
	// The first controller stays until it is unregistered, and a second is ignored. It is stored
	// before the await, so this also holds while the first is still being prepared.
	if (_currentMineCtrl) co_return;
	_createdArea = false;
	_currentMineCtrl = controller;
	co_await controller->InitByMineManager();
	if (!tournament::TournamentManager::Instance()->IsBusy()) SoundManager::Instance()->FadeInBGM(MUSIC);
	StartCreateNewAreaTask();
	UIIngame::Instance()->PinchingSlider().SetOffset({0, PINCH_SLIDER_OFFSET_Y, 0});
}

void MineManager::UnRegisterMineCtrl() {
	_currentMineCtrl = nullptr;
	_createdArea = false;
	// Back to the defaults, so that the choice made for this visit doesn't carry over to the next.
	SetMineParam(MINEPARAM::Mine_01, 0);
	if (UIIngame::ExistsInstance()) UIIngame::Instance()->PinchingSlider().ResetOffset();
}

int32_t MineManager::CurrentFloor() const { return _currentMineCtrl ? _currentMineCtrl->CurrentFloor() : 0; }

// Building.

void MineManager::StartCreateNewAreaTask() { Build(_currentMineCtrl->CreateMineArea(false)).Forget(); }

// Returns at once, with the building still going on. Callers have to watch the flag to learn when
// it is done.
void MineManager::StartCreateNextAreaTask(bool isHoleEvent) {
	Build(_currentMineCtrl->CreateNextMineArea(isHoleEvent, false)).Forget();
}

void MineManager::StartCreateNextAreaTaskDebug(bool isHoleEvent) {
	Build(_currentMineCtrl->CreateNextMineArea(isHoleEvent, true)).Forget();
}

// Buildings mustn't overlap, as the first to end would raise the flag for the other. If one fails,
// the flag stays down.
Task<> MineManager::Build(Task<> building) {
	_createdArea = false;
	co_await building;
	_createdArea = true;
}

// Play.

bool MineManager::CanDigHere() const { return _currentMineCtrl && !_currentMineCtrl->IsInRestArea(); }

Vector3 MineManager::FixDirection(Vector3 dir) const {
	constexpr int DIRECTIONS = 8;
	constexpr float STEP = 360.0f / DIRECTIONS;
	if (!_currentMineCtrl) return {};
	const Ref<SceneObject> element = _currentMineCtrl->CurrentElmTransform();
	const Vector3 ahead = element ? element->Forward() : Host().Forward();
	// Snaps dir to one of eight directions, 45 degrees apart and counted from the way the current
	// element faces, or this object if there is none. A dir 50 degrees round is 5 from the second
	// candidate and becomes 45. At exactly 22.5 the earlier candidate wins, giving 0. If none is
	// within 22.5 degrees, the result is the zero vector.
	for (int step = 0; step < DIRECTIONS; step++) {
		const Vector3 candidate = Quaternion::Euler(0, STEP * float(step), 0) * ahead;
		if (Angle(dir, candidate) <= STEP / 2) return candidate;
	}
	return {};
}

void MineManager::ResetTapIndexes() {
	if (_currentMineCtrl) _currentMineCtrl->ResetTapIndexes();
}

void MineManager::SelectForFirstKey() {
	if (_currentMineCtrl) _currentMineCtrl->SelectForFirstKey();
}

bool MineManager::ApplyTrapHole(Ref<SceneObject> hole) {
	// An object without a MineTrapHole is refused, and the result tells whether a hole gave way.
	const Ref<MineTrapHole> trap = hole && _currentMineCtrl ? hole->Get<MineTrapHole>() : nullptr;
	if (trap) _currentMineCtrl->ApplyTrapHole(trap->Cell());
	return bool(trap);
}

void MineManager::ApplyHoleHp() {
	if (_currentMineCtrl) _currentMineCtrl->ApplyHoleHp();
}

void MineManager::EndHitAnim() {
	if (_currentMineCtrl) _currentMineCtrl->EndHitAnim();
}

void MineManager::SetInputLock(bool isLocked) {
	if (_currentMineCtrl) _currentMineCtrl->LockInput = isLocked;
}

// For developers.

Ref<IMineControllDebug> MineManager::DebugControl() const { return _currentMineCtrl; }

void MineManager::DEBUG_SetHoleAppear(bool appear) {
	if (_currentMineCtrl) _currentMineCtrl->DEBUG_SetHoleMode(appear);
}

// False outside a mine, although a new controller starts with the setting on.
bool MineManager::DEBUG_DefaultHoleAppear() const {
	return _currentMineCtrl && _currentMineCtrl->Debug_Pithole_Default_Appear;
}

// The setting lives in the controller: outside a mine it is dropped, and it ends with the visit.
void MineManager::DEBUG_SetModelViewMode(bool isOn) {
	if (_currentMineCtrl) _currentMineCtrl->Debug_MineArea_ViewAssetMode = isOn;
}

bool MineManager::DEBUG_ModelViewMode() const {
	return _currentMineCtrl && _currentMineCtrl->Debug_MineArea_ViewAssetMode;
}
