/*
 * Decides when the warning heart over the player shows, and which of two blinks it plays. Open and
 * Close record whether it is needed; ExternalUpdate then moves _window in, counts _currentTime
 * until it passes _time, and moves the window out. A _currentTime above 0 on a closed window means
 * that the balloon has been shown, so it stays away until the time is set back to 0.
 */
#include "game/ui/hud/hearts/UIHeartBalloon.h"

#include "engine/base/Time.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/hud/ScreenPlacement.h"
#include "game/ui/hud/hearts/UIHpBar.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/CharacterParam.h"

COMPONENT(UIHeartBalloon)
void UIHeartBalloon::Publish(Publisher& balloon) {
	balloon.Required("root", &UIHeartBalloon::_root);
	balloon.Required("tweens", &UIHeartBalloon::_BTweenGroup);
	balloon.Required("half", &UIHeartBalloon::_halfBTweenGroup);
	balloon.Required("full", &UIHeartBalloon::_fullBTweenGroup);
	balloon.Optional("time", &UIHeartBalloon::_time);
}

void UIHeartBalloon::Initialize() {
	_window.Initialize(*_root, _BTweenGroup);
	_window.Opened = [this] { _currentTime = 0; };
	_window.Reset();
}

void UIHeartBalloon::Open(int hp, bool isResetTime) {
	if (isResetTime) _currentTime = 0;
	const bool isHalf = hp <= UIHpBar::HALF_ALERT_HP;
	BTweenGroup& blinking = isHalf ? *_halfBTweenGroup : *_fullBTweenGroup;
	BTweenGroup& other = isHalf ? *_fullBTweenGroup : *_halfBTweenGroup;
	// With the same blink already on, a further loss, say from 90 to 80, doesn't show the balloon
	// again unless isResetTime has cleared the time above. Falling to 50 or less swaps the blink
	// and so starts a new turn.
	if (_isOpen && blinking.Host().IsActiveSelf()) return;

	_currentTime = 0;
	_isOpen = true;
	other.Pause();
	other.Host().SetActive(false);
	blinking.Host().SetActive(true);
	blinking.PlayAndOthersPause(isHalf ? "Warning_02" : "Warning_01");
}

void UIHeartBalloon::Close() {
	_window.Out();
	_isOpen = false;
}

void UIHeartBalloon::SetForceHide(bool isHide) {
	if (isHide) _window.Out();
	_forceHide = isHide;
}

void UIHeartBalloon::ExternalUpdate() {
	// A pause also stops the count of _currentTime, so the balloon doesn't lose its time on
	// screen.
	if (UIManager::Instance()->UIPauseUtil()->IsPause()) return;
	if (_window.IsClosed()) {
		if (!_isOpen || _forceHide || _currentTime > 0 || AlwaysOnDisplayUIContainer::FadeManager().IsBlackout())
			return;
		_window.In();
	}
	UpdateTransform();
	if (!_window.Update()) return;
	if (_currentTime > _time) _window.Out();
	_currentTime += Time::Delta();
}

void UIHeartBalloon::UpdateTransform() {
	// Without a player the balloon keeps its last place.
	const auto player = PlayerManager::Instance()->Player();
	if (!player) return;
	const float height =
		TableAccessor::CharacterParam()->balloon_offset_y(GameInfo::Instance()->PlayerInfo().CharaType);
	ScreenPlacement::PlaceOverInView(Host(), player->Host().Position() + Vector3(0, height, 0));
}
