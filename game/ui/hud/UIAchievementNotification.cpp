#include "game/ui/hud/UIAchievementNotification.h"

#include "engine/base/Time.h"
#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/contests/TournamentManager.h"
#include "game/core/platform/GameService.h"
#include "game/event/talk/TextBox.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/AchievementParam.h"
#include "masterdata/MsgId.h"

#include <algorithm>

namespace {

// Seconds after which a banner has been read.
constexpr float READING_TIME = 1;

// Whether the player reads or chooses something, or sees nothing of the field.
bool IsInTheWay() {
	const auto hud = UIIngame::Instance();
	return !hud->Host().IsActive() || hud->TextBox().IsOpen() || tournament::TournamentManager::Instance()->IsBusy() ||
		   InputSystemManager::Instance()->GetTopPriorityActionSetId() != InputSystemManager::ActionSetId::Player ||
		   AlwaysOnDisplayUIContainer::FadeManager().IsBlackout();
}

}

COMPONENT(UIAchievementNotification)
void UIAchievementNotification::Publish(Publisher& banner) {
	banner.Required("tweens", &UIAchievementNotification::_BTweenGroup);
	banner.Required("icon", &UIAchievementNotification::_icon);
	banner.Required("title", &UIAchievementNotification::_titleText);
	banner.Required("text", &UIAchievementNotification::_getText);
}

void UIAchievementNotification::Initialize() {
	_window.Initialize(_BTweenGroup->Host(), _BTweenGroup);
	_window.Closed = {this, &UIAchievementNotification::OnClosed};
	_window.Reset();
	LocalProfile::EarnedNotice().Subscribe({this, &UIAchievementNotification::Announce});
}

void UIAchievementNotification::OnDestroy() {
	LocalProfile::EarnedNotice().Unsubscribe({this, &UIAchievementNotification::Announce});
}

void UIAchievementNotification::Announce(const std::string& serviceId) {
	const auto& achievements = *TableAccessor::AchievementParam();
	const auto row = std::ranges::find(achievements, serviceId, &ACHIEVEMENTPARAM::id_android);
	if (row != achievements.end()) AddNotice(int32_t(row - achievements.begin()));
}

// Most are earned in a scene, whose words and pictures the banner would cover. What begins while it shows may be as
// short as the stroke of a hoe, and only sends it away if there is something to read.
void UIAchievementNotification::OnUpdate() {
	if (!_window.IsClosed()) {
		if (_time > _waitTime || IsInTheWay()) _window.Out();
	} else if (!_noticeList.empty() && UIUtil::CanOpenMenu() && !IsInTheWay()) {
		ShowFirst();
	}
	if (_window.Update()) _time += Time::UnscaledDelta();
}

void UIAchievementNotification::ShowFirst() {
	const ACHIEVEMENTPARAM& achievement = TableAccessor::AchievementParam()->Item(_noticeList.front());
	if (const auto icon = UIManager::Instance()->GetSprite(achievement.icon_path)) _icon->SetSprite(icon);
	_titleText->SetText(UIUtil::Message(achievement.title_mes));
	_getText->SetText(UIUtil::Message(MsgId::ACHIEVEMENT_NOTICE));
	_time = 0;
	_window.In();
}

// One that had to go too early comes again.
void UIAchievementNotification::OnClosed() {
	if (_time > READING_TIME) _noticeList.pop_front();
}
