// How the player moves over the map, zooms it, and chooses a place to walk to.

#include "engine/base/Failure.h"
#include "engine/canvas/RectTransform.h"
#include "engine/physics/Physics.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInputController.h"
#include "game/player/PlayerManager.h"
#include "game/ui/hud/UIPinchingSlider.h"
#include "game/ui/map/MapMotion.h"
#include "game/ui/map/WorldMapCursor.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/map/WorldMapManagerStates.h"
#include "game/ui/map/WorldMapMapImage.h"
#include "game/ui/map/WorldMapTodoBalloon.h"
#include "game/ui/map/icons/CharacterIcons.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/FastTravel.h"

using enum MapScaleLevel;
using Marker = WorldMapAutoMoveMarker::State;

namespace {

constexpr float FIX_TIME = 0.1f; // seconds in which the map snaps to the icon under the gamepad's cursor
// Units of the canvas that a finger may slip in a tap, and a mouse that still moves in a quick click.
constexpr float TAP_SLACK = 30, CLICK_SLACK = 80;

// The place of a level in the lists of scales and times.
std::size_t IndexOf(MapScaleLevel level) { return level == World ? 0 : level == Region ? 1 : 2; }

Vector2 PositionOfFinger(const InputTouch& touch) {
	Vector2 position;
	touch.GetPosition(0, position);
	return position;
}

}

// Places

Vector2 WorldMapManager::ConvertPositionWsToCs(Vector3 pos, bool scaleFix) const {
	// World x and z both change sign on the map, and height is dropped. With scaleFix the result
	// is in the picture's scaled units, without it in units at scale 1, which CheckCanAutoMove
	// takes.
	return Vector2{-pos.x, -pos.z} * (_convertRate * (scaleFix ? _currentScaleRate : 1));
}

Vector2 WorldMapManager::ConvertScreenPostoMapPos(Vector2 pos) const {
	return _imageEntity->Center() + _viewRange->ToLocal(pos);
}

Vector2 WorldMapManager::PositionOf(Id<FASTTRAVEL> point) const {
	const auto& position = TableAccessor::FastTravel()->Item(point).position;
	return ConvertPositionWsToCs({position[0], 0, position[2]}, false);
}

// Zoom

float WorldMapManager::GetScaleRate(MapScaleLevel level) const {
	if (level == Notshow) return 1;
	// Detail means another scale on the small map, so the result depends on the current state as
	// well as on the level.
	return level == Detail && CurrentState() == State::MiniMap ? _minimapScale : _scaleList[IndexOf(level)];
}

MapScaleLevel WorldMapManager::GetNextCurrentScale(bool isDownSize) const {
	switch (_currentScaleLevel) {
	case World:
		return isDownSize ? World : Region;
	case Region:
		return isDownSize ? World : Detail;
	case Detail:
		return isDownSize ? Region : Detail;
	default:
		return Notshow;
	}
}

float WorldMapManager::GetIconScale(float scale) const {
	if (CurrentState() == State::MiniMap) return _minimapIconScale;
	// With World at 1, Detail at 3 and an icon rate of 2, a scale of 2 lies halfway and gives
	// icons 1.5.
	return Lerp(1.0f, _onDetailIconScaleRate, InverseLerp(GetScaleRate(World), GetScaleRate(Detail), scale));
}

MapScaleLevel WorldMapManager::GetNearScaleLevel() const {
	const auto off = [this](MapScaleLevel level) { return std::abs(GetScaleRate(level) - _currentScaleRate); };
	const MapScaleLevel candidate = _currentScaleRate > GetScaleRate(Region) ? Detail : World;
	// With levels at 1, 2 and 4, a scale of 3.5 is nearest to Detail, while 3 is a tie, which
	// Region wins.
	return off(candidate) < off(Region) ? candidate : Region;
}

float WorldMapManager::GetResetTime() const { return _posResetTimeList[IndexOf(_currentScaleLevel)]; }

void WorldMapManager::SetScaleLevel(MapScaleLevel nextScaleLevel) {
	SetIconsScale(GetScaleRate(nextScaleLevel));
	SetIconsLevel(nextScaleLevel);
}

void WorldMapManager::SetIconsLevel(MapScaleLevel level) {
	_currentScaleLevel = level;
	for (const auto& [id, icon] : _instancedIconDictionary) icon->OnChangeScaleLevel(level);
}

void WorldMapManager::SetIconsScale(float nextScale) {
	// The exchange stores the new scale and divides by the old: from 1 to 2 the ratio is 2. Icons,
	// marker and picture keep scaled places, so each must get this ratio exactly once per change.
	const float ratio = nextScale / std::exchange(_currentScaleRate, nextScale), iconScale = GetIconScale(nextScale);
	const auto scale = [&](WorldMapIconBase& icon) {
		icon.SetNextScaleRatio(ratio);
		icon.SetIconImageScale(iconScale);
	};
	for (const auto& [id, icon] : _instancedIconDictionary) scale(*icon);
	scale(*_playerIcon);
	worldmap::Resize(_cursorTween->Host(), iconScale);
	_autoMoveMarker->SetNextScaleRatio(ratio);
	_imageEntity->SetScale(nextScale, ratio);
	_zoomSlider->SetValue(nextScale, GetScaleRate(Detail), GetScaleRate(World));
}

void WorldMapManager::SetScaleLevelAsync(MapScaleLevel nextScaleLevel, std::optional<Vector2> focus) {
	// Exact equality works because both SetScaleLevel and the end of a zoom set the level's own
	// number. A request during another move is dropped, not queued.
	if (GetScaleRate(nextScaleLevel) == _currentScaleRate || IsProccessAsyncMove()) return;
	_asyncMove = PlayZoom(nextScaleLevel, focus);
	_asyncMove.Supervise();
}

Task<> WorldMapManager::PlayZoom(MapScaleLevel level, std::optional<Vector2> focus) {
	const float from = _currentScaleRate, to = GetScaleRate(level);
	// The level changes at once while the scale follows frame by frame, so whoever asks for the
	// level meanwhile gets the goal.
	_currentScaleLevel = level;
	for (const auto& [id, icon] : _instancedIconDictionary)
		icon->OnChangeScaleLevel(level, _mapScalingTime, _mapScalingEasing, from, to).Forget();
	if (focus) PlayTodoIconOut();
	co_await _imageEntity->PlayScaleAnim(from, to, _mapScalingTime, _mapScalingEasing, focus,
										 {this, &WorldMapManager::SetIconsScale});
	if (focus) PlayTodoIconIn();
}

// Moves

void WorldMapManager::MoveMap(Vector2 moveVector) { _imageEntity->MoveMapImage(moveVector); }
void WorldMapManager::SetMapPosition(Vector2 position) { _imageEntity->SetMapPosition(position); }

void WorldMapManager::SetMapPositionAsync(Vector2 position) {
	if (IsProccessAsyncMove()) return;
	_asyncMove = PlayMove(position, GetResetTime(), _resetToPlayerPosEasing, false);
	_asyncMove.Supervise();
}

Task<> WorldMapManager::PlayMove(Vector2 targetPosition, float time, Easing easing, bool activeOnCursor) {
	if (!activeOnCursor) _cursor->SetActive(false);
	PlayTodoIconOut();
	co_await _imageEntity->PlayMoveAnim(targetPosition, time, easing);
	PlayTodoIconIn();
}

void WorldMapManager::OnPressResetPosition() {
	// SetMapPositionAsync tests this too, but only after the sound would have been played.
	if (IsProccessAsyncMove()) return;
	UIUtil::PlaySeUICursorMove();
	SetMapPositionAsync(_playerIcon->ScaledPosition());
}

// A balloon stands for the face or the ground that it marks. From the edge of the view it also leads there.
void WorldMapManager::OnTapTodo(QUESTTYPE::Defs type, std::size_t idx) {
	if (!IsTouchATap()) return;
	const WorldMapTodoBalloon& balloon = _todoIconBalloons.at(type)->GetBalloon(idx);
	const Vector2 position = balloon.GetTodoPos(_currentScaleRate);
	if (balloon.IsOffScreen()) SetMapPositionAsync(position);

	if (balloon.TodoIcon()) {
		OnTapMapIcon(*balloon.TodoIcon());
	} else {
		constexpr float STEP = 2; // metres before a thing that stands at the place itself
		const Vector2 front = position + ConvertPosition(Vector3::Forward * STEP);
		SetTargetIcon(nullptr);
		// Falls back to the front when no complete path leads to the place. SetAutoMoveMarking
		// repeats the check, so outdoors the goal kept at the end is that of the marked point.
		SetAutoMoveMarking(CheckCanAutoMove(position / _currentScaleRate, false) ? position : front);
	}
}

// The finger. The map hears of all touches in its window, also of those on an icon, so that any of them can drag it.

void WorldMapManager::OnPressMap(InputTouch& touch, InputTouchTarget&) {
	_ignoreDoubleTapFlag = false;
	_dragPosition = PositionOfFinger(touch);
}

void WorldMapManager::OnDragMap(InputTouch& touch, InputTouchTarget&) { DragMap(touch, TAP_SLACK); }

void WorldMapManager::DragMap(InputTouch& touch, float slack) {
	Vector2 finger;
	if (!touch.GetPosition(0, finger)) return;
	const Vector2 way = _viewRange->ToLocal(finger) - _viewRange->ToLocal(_dragPosition);
	// A touch must first get past the slack. _dragPosition stays until then, so small slips add
	// up: 20 units and then 15 more the same way pass 30. After that each movement counts.
	if (!_ignoreDoubleTapFlag && way.Length() < slack) return;
	_ignoreDoubleTapFlag = true;
	// Moves on even when a pinch or an animation keeps the map from following, so that the map
	// doesn't jump once dragging resumes.
	_dragPosition = finger;
	if (touch.IsPinching() || touch.IsInProgressTouch(1) || IsProccessAsyncMove()) return;
	// The focus goes against the finger. The cursor state multiplies by the same speed, so the
	// division makes the map follow one to one; states that don't override SetInputVec ignore the
	// drag.
	_stateMachine->SetCrossInput(-way / _cursorSpeed);
}

void WorldMapManager::OnTapMap(InputTouch& touch, InputTouchTarget& target) {
	DragMap(touch, CLICK_SLACK); // a touch that wasn't quick has been dragging already
	if (!target.IsMostFrontLayer() || !IsTouchATap()) return;
	const Vector2 finger = PositionOfFinger(touch), tapped = ConvertScreenPostoMapPos(finger);
	SetTargetIcon(nullptr);
	SetAutoMoveMarking(GetPlaceMeant(tapped));

	if (_onTapCounter <= 0) {
		// The first tap marks a place and starts the interval; a second one near it while the
		// counter runs also zooms. One further off leaves the counter as it is.
		_onTapCounter = _doubleTapInterval;
		_preTouchPos = finger;
	} else if (Distance(finger, _preTouchPos) <= _doubleTapLength) {
		_onTapCounter = 0;
		// With levels at 1, 2 and 4, a double tap goes from 1 to 4, but from 2 or more back to 1.
		SetScaleLevelAsync(_currentScaleRate < GetScaleRate(Region) ? Detail : World, tapped);
	}
}

// Pinches: of two fingers, the mouse wheel, or the right stick.

void WorldMapManager::OnTouchPinch(InputTouch& touch) {
	if (!touch.IsPinching()) return EndPinch();
	if (IsProccessAsyncMove() || CurrentState() != State::WorldMapCursor || _isLockUpdate) return;
	// Also lets a finger that stays after the pinch drag without the slack.
	_ignoreDoubleTapFlag = true;
	Pinch(_viewRange->ToLocal(touch.GetPinchCenter()), touch.GetPinchDelta() / _viewRange->Host().Scale().x);
}

void WorldMapManager::OnPinch(Vector2 inputVector, bool isEndPinch) {
	if (isEndPinch) return EndPinch();
	Pinch(_imageEntity->Focus() - _imageEntity->Center(), inputVector.y * _pinchSensitivity_Pad);
}

// The centre is seen from the middle of the window. The point of the map that lies under it stays there.
void WorldMapManager::Pinch(Vector2 pinchCenter, float pinchDelta) {
	// Only the first step of a pinch prepares the screen; EndPinch undoes these three calls.
	if (!std::exchange(_pinch_Flag, true)) {
		_zoomSlider->Open(0);
		ShowTarget(false);
		PlayTodoIconOut();
	}
	// Must be read before the scale changes. With the middle at 100 and the pinch 50 beside it,
	// the point held at scale 1 is 150; at scale 2 it lies at 300, so the middle moves to 250.
	const Vector2 held = (_imageEntity->Center() + pinchCenter) / _currentScaleRate;
	const bool isUnderCursor = pinchCenter == _imageEntity->Focus() - _imageEntity->Center() && UIUtil::IsOnGamepad();
	const float wanted = _currentScaleRate + pinchDelta / _pinchBase * _pinchSensitivity * _pinchRate;
	SetIconsScale(Clamp(wanted, GetScaleRate(World), GetScaleRate(Detail)));
	// SetIconsScale has already kept the focus in place, and setting the middle here would pull
	// the gamepad's cursor back to it.
	if (!isUnderCursor) SetMapPosition(held * _currentScaleRate - pinchCenter);
	if (GetNearScaleLevel() != _currentScaleLevel) SetIconsLevel(GetNearScaleLevel());
}

void WorldMapManager::EndPinch() {
	constexpr float SLIDER_STAYS = 0.5f; // seconds
	if (!std::exchange(_pinch_Flag, false)) return;
	_zoomSlider->Close(SLIDER_STAYS);
	ShowTarget(true);
	PlayTodoIconIn();
}

// The gamepad's cursor

Ref<WorldMapIconBase> WorldMapManager::GetInRangeMostNearlyIcon(Vector2 pos, float sqrRange) const {
	Ref<WorldMapIconBase> nearest;
	float best = sqrRange;
	for (const auto& [id, icon] : _instancedIconDictionary) {
		const float distance = (icon->ScaledPosition() - pos).SqrLength();
		// The range is squared and in scaled units. Icons that are inactive or not interactive are
		// passed over, so they don't block one farther off.
		if (distance > best || !icon->IsInteractive() || !icon->IsActive()) continue;
		nearest = icon;
		best = distance;
	}
	// An icon that the player stands on wins, for the player's own does nothing.
	const float toPlayer = (_playerIcon->ScaledPosition() - pos).SqrLength();
	// At equal distances of 4 the player's icon needs 3.99 or less and loses. With no other icon
	// found, best is still the range, and null comes back if the player is outside it too.
	return toPlayer <= best - (nearest ? 0.01f : 0) ? Ref<WorldMapIconBase>(_playerIcon) : nearest;
}

Ref<WorldMapIconBase> WorldMapManager::GetIconDrawnAt(Vector2 pos) const {
	for (const auto& [id, icon] : _instancedIconDictionary) {
		if (icon->IsDrawnAt(pos) && icon->FlagActive()) return icon;
	}
	return nullptr;
}

// Seen from afar, houses have no signs to choose, and their drawings stand for their doors.
Vector2 WorldMapManager::GetPlaceMeant(Vector2 pos) const {
	const Ref<WorldMapIconBase> house = GetIconDrawnAt(pos);
	return house ? house->Data().PinPosition() * _currentScaleRate : pos;
}

bool WorldMapManager::OnTargetIconChange(const WorldMapIconBase& icon) {
	// Refuses while something else moves the map: an animation, a pinch, or a stick pushed past
	// 0.1.
	if (IsProccessAsyncMove() || _pinch_Flag || _inputExec->InputVec.SqrLength() > 0.01f) return false;
	if (Distance(icon.ScaledPosition(), _imageEntity->Focus()) < 1) return true;
	_asyncMove = PlayMove(icon.ScaledPosition(), FIX_TIME, Easing::Linear, true);
	_asyncMove.Supervise();
	return true;
}

void WorldMapManager::OnPressSubmit() {
	const Ref<WorldMapIconBase> icon = _cursor->TargetIcon();
	if (!icon) {
		SetTargetIcon(nullptr);
		SetAutoMoveMarking(GetPlaceMeant(_imageEntity->Focus()));
	} else if (icon.Get() != _playerIcon.Get()) {
		OnTapMapIcon(*icon);
		if (icon->GetSubmitActionType() == SubmitOperationType::FastTravel) icon->OnSubmit(true);
	}
}

void WorldMapManager::OnPressCancel() { MainMenuManager::Instance()->OnPadSelectBackButton(); }

// Choosing where to walk

void WorldMapManager::SetTargetIcon(Ref<WorldMapIconBase> icon) {
	// The same icon chosen again isn't switched off first. Null leaves nothing targeted, and
	// ShowTarget then hides the host of _cursorTween.
	if (_currentTargetIcon && _currentTargetIcon != icon) _currentTargetIcon->OnTarget(false);
	_currentTargetIcon = icon;
	ShowTarget(true);
}

// Hiding leaves the choice in place, so Pinch can hide the target and EndPinch show it again.
void WorldMapManager::ShowTarget(bool isShown) {
	_cursorTween->Host().SetActive(isShown && _currentTargetIcon);
	if (!_currentTargetIcon) return;
	_currentTargetIcon->OnTarget(isShown);
	if (isShown) _cursorTween->Play("Cursor_Loop");
}

// The icon marks the goal itself. The player stops a step short of a villager.
void WorldMapManager::OnTapMapIcon(WorldMapIconBase& icon) {
	const WorldMapIconData& data = icon.Data();
	SetTargetIcon(&icon);
	// Called for its side effect: it stores the goal and sets the start button, whatever it
	// returns. PinPosition is in units at scale 1.
	CheckCanAutoMove(data.PinPosition(), !data.IsInFacility && data.IconType == ICONTYPE::NPC);
	_autoMoveMarker->SetState(Marker::Disable);
	UIUtil::PlaySeUICursorMove();
}

// Does nothing indoors.
void WorldMapManager::SetAutoMoveMarking(Vector2 position) {
	if (!PartMapManager::Instance()->IsFieldMap()) return;
	UIUtil::PlaySeUICursorMove();
	_autoMoveMarker->SetPosition(position);
	_autoMoveMarker->SetState(CheckCanAutoMove(position / _currentScaleRate, false) ? Marker::Destination
																					: Marker::NoEntry);
}

bool WorldMapManager::CheckCanAutoMove(Vector2 position, bool spacing) {
	constexpr float SKY = 1000; // height in metres that is above all ground
	// Cleared first, so that every early return leaves no goal and a disabled start button.
	SetAutoMovePosition({});
	const auto player = PlayerManager::Instance()->Player();
	if (!player || !PartMapManager::Instance()->IsFieldMap()) return false;
	// Finds the ground's height, which the flat map lacks: the ray falls from 1000 metres above
	// the point to 1000 below it.
	const auto ground = Physics::Raycast(ConvertPositionCsToWs(position) + Vector3::Up * SKY, Vector3::Down, 2 * SKY,
										 Layers::Mask({"Stage", "UIProjection"}));
	if (!ground ||
		player->PlayerInput().CalculateReserveNav(ground->point, spacing) != chara::PlayerNavMove::Result::Complete)
		return false;
	SetAutoMovePosition(ground->point);
	return true;
}

void WorldMapManager::SetAutoMovePosition(std::optional<Vector3> position) {
	_autoMovePosition = position;
	if (position)
		_moveStartButton->Enable();
	else
		_moveStartButton->Disable();
}

void WorldMapManager::OnPressAutoMove() {
	// The gamepad's X gets here without the start button, so the goal is tested once more.
	if (IsProccessAsyncMove() || !_autoMovePosition) return;
	UIUtil::PlaySeUISubmit();
	PlayerManager::Instance()->Player()->PlayerInput().ApplyReserveAndStartNavMove(*_autoMovePosition, true);
	MainMenuManager::Instance()->Close(InputSystemManager::ActionSetId::None);
}
