/*
 * Shows a place name in one of two variants, each with its own text and tweens. An Open call picks
 * the variant and either shows it or leaves it pending; OnUpdate then starts a pending banner,
 * times it and hides it.
 */
#include "game/ui/hud/UIAreaName.h"

#include "engine/base/Time.h"
#include "engine/world/Publish.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"

#include <string>
#include <utility>

COMPONENT(UIAreaName)
void UIAreaName::Publish(Publisher& banner) {
	banner.Required("firstText", &UIAreaName::_text);
	banner.Required("againText", &UIAreaName::_text_again);
	banner.Required("first", &UIAreaName::_BTweenGroup);
	banner.Required("again", &UIAreaName::_againBTweenGroup);
	banner.Optional("firstTime", &UIAreaName::_firstDisplayTime);
	banner.Optional("againTime", &UIAreaName::_againDisplayTime);
}

static bool IsLoading() { return PartMapManager::Instance()->IsRunning(); }
static bool IsGameBusy() { return IsLoading() || evet::EventManager::Instance()->EventIsRunning(); }

void UIAreaName::SetMessageId(Id<MsgId> messageId) {
	const std::string name = UIUtil::Message(messageId);
	_text->SetText(name);
	_text_again->SetText(name);
}

void UIAreaName::OpenFirstVer(bool) { Open(false, IsLoading()); }
void UIAreaName::OpenAgainVer() { Open(true, IsGameBusy()); }

void UIAreaName::Open(bool isAgain, bool mustWait) {
	_elapsedTime = 0;
	_playAgainVer = _playOutTween = isAgain;
	_playDelay = mustWait;
	_BTweenGroup->Host().SetActive(false);
	_againBTweenGroup->Host().SetActive(false);
	// The base Show leaves both variants inactive while the banner waits; the override would start
	// the tween.
	if (mustWait)
		UIPanel::Show();
	else
		Show();
}

void UIAreaName::Show() {
	UIPanel::Show();
	Tweens().Host().SetActive(true);
	Tweens().PlayAndOthersPause(_playAgainVer ? CommonTweenID::ON : CommonTweenID::IN);
	_isHide = false;
}

void UIAreaName::Hide() {
	// This must come before the reset below, because Tweens picks the variant by _playAgainVer.
	Tweens().Pause();
	UIPanel::Hide();
	_isHide = true;
	_playAgainVer = false;
	_playOutTween = false;
}

void UIAreaName::OnUpdate() {
	if (_playDelay) {
		// Once waiting, the first variant also sits out events, and the display time has not begun
		// to count.
		_playDelay = IsGameBusy();
		if (!_playDelay) Show();
		return;
	}
	_elapsedTime += Time::Delta();
	if (_elapsedTime < (_playAgainVer ? _againDisplayTime : _firstDisplayTime)) return;
	// The first variant plays OUT once, then hides when it ends. The other starts with the flag
	// set, so it skips OUT.
	if (!std::exchange(_playOutTween, true)) {
		Tweens().PlayAndOthersPause(CommonTweenID::OUT);
	} else if (!Tweens().IsPlaying()) {
		Hide();
	}
}
