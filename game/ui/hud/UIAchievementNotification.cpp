#include "game/ui/hud/UIAchievementNotification.h"

#include "engine/base/Time.h"
#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/core/platform/GameService.h"
#include "game/event/EventManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/AchievementParam.h"
#include "masterdata/MsgId.h"

#include <algorithm>

namespace {

bool IsScenePlaying() {
	using evet::EventManager;
	if (!EventManager::ExistsInstance()) return false;
	const auto events = EventManager::Instance();
	return events->EventIsRunning() || events->HasNextEvent();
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
	_noticeList.clear();
	_window.Initialize(_BTweenGroup->Host(), _BTweenGroup);
	_window.Reset();
	LocalProfile::EarnedNotice().Subscribe({this, &UIAchievementNotification::Announce});
}

void UIAchievementNotification::OnDestroy() {
	LocalProfile::EarnedNotice().Unsubscribe({this, &UIAchievementNotification::Announce});
}

void UIAchievementNotification::Announce(const std::string& serviceId) {
	const auto& achievements = *TableAccessor::AchievementParam();
	const auto row = std::ranges::find(achievements, serviceId, &ACHIEVEMENTPARAM::id_android);
	if (row != achievements.end()) AddAfterScene(int32_t(row - achievements.begin())).Forget();
}

// Most are earned in a scene, whose words and pictures the banner would cover.
Task<> UIAchievementNotification::AddAfterScene(int32_t achieveId) {
	co_await Until([] { return !IsScenePlaying(); });
	AddNotice(achieveId);
}

void UIAchievementNotification::OnUpdate() {
	if (_window.IsClosed() && !_noticeList.empty()) ShowNext();
	if (!_window.Update()) return;
	_time += Time::UnscaledDelta();
	if (_time > _waitTime) _window.Out();
}

void UIAchievementNotification::ShowNext() {
	const int32_t achieveId = _noticeList.front();
	_noticeList.pop_front();
	const ACHIEVEMENTPARAM& achievement = TableAccessor::AchievementParam()->Item(achieveId);
	if (const auto icon = UIManager::Instance()->GetSprite(achievement.icon_path)) _icon->SetSprite(icon);
	_titleText->SetText(UIUtil::Message(achievement.title_mes));
	_getText->SetText(UIUtil::Message(MsgId::ACHIEVEMENT_NOTICE));
	_time = 0;
	_window.In();
}
