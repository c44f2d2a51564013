#include "game/ui/hud/UIAchievementNotification.h"

#include "engine/base/Time.h"
#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/AchievementParam.h"
#include "masterdata/MsgId.h"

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
