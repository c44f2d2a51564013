/*
 * Shows short notices in a stack of panels. AddLog queues a finished notice, UpdateContainer hands
 * queued ones to free panels from the lowest slot up, and each panel then runs its own window.
 * When a window has closed, FinishLog turns the ring of panels by one, refills the free ones, and
 * lets OnUpdate slide the stack into place. Panels are addressed by slot, counted from
 * _currentBottom.
 */
#include "game/ui/hud/LogContainer.h"

#include "engine/base/Time.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"

#include <cmath>
#include <utility>

static void SetHeight(SceneObject& panel, float height) { RectTransform::Of(panel).SetAnchoredPosition({0, height}); }

COMPONENT(LogPanel)
void LogPanel::Publish(Publisher& panel) {
	panel.Required("text", &LogPanel::_text);
	panel.Required("icon", &LogPanel::_image);
	panel.Required("star", &LogPanel::_star);
	panel.Required("starCount", &LogPanel::_starTxt);
	panel.Required("new", &LogPanel::_newIcon);
	panel.Required("tweens", &LogPanel::_BTweenGroup);
}

void LogPanel::Initialize(Delegate<void()> onHidden) {
	_window.Initialize(_BTweenGroup->Host(), _BTweenGroup);
	// By the time this runs the window is closed, so IsHide is true and the container can give
	// this panel the next notice at once.
	_window.Closed = [this, onHidden] {
		Hide();
		onHidden();
	};
	ForceHide();
}

void LogPanel::Setup(const LogInfo& info) {
	_text->SetText(info.content);
	_image->SetSprite(info.icon);
	// A notice without an icon switches the image off instead of showing an empty one.
	_image->SetEnabled(bool(info.icon));
	_star->SetActive(info.quality > 0);
	_starTxt->SetText(std::to_string(info.quality));
	_newIcon->SetActive(info.isNew);
}

void LogPanel::In(float time) {
	Show();
	_time = time;
	// Only marks the panel as taken; OnUpdate opens the window. IsHide is false from here on, so
	// no other notice gets this panel.
	_isBeforeIn = true;
}

void LogPanel::ForceHide() {
	_isBeforeIn = false;
	// Reset doesn't call Closed, so the container isn't told and its ring doesn't turn.
	_window.Reset();
	Hide();
}

void LogPanel::OnUpdate() {
	if (_isBeforeIn) {
		const auto pause = UIManager::Instance()->UIPauseUtil();
		// A pause of type BustUp doesn't hold the notice back; other pauses do.
		_isBeforeIn = pause->IsPause() && pause->Type() != UIPauseUtil::PauseType::BustUp;
		if (!_isBeforeIn) _window.In();
	} else if (_window.Update()) {
		// Update is true only while the window stays, so the animations don't use up the notice's
		// time.
		_time -= Time::UnscaledDelta();
		if (_time <= 0) Out();
	}
}

COMPONENT(LogContainer)
void LogContainer::Publish(Publisher& log) {
	log.Required("panels", &LogContainer::_logs);
	log.Optional("showTime", &LogContainer::ShowTime);
	log.Optional("logHeight", &LogContainer::LogHeight);
}

void LogContainer::OnCreate() {
	for (const auto& panel : _logs) panel->Initialize({this, &LogContainer::FinishLog});
}

void LogContainer::AddItemLog(Id<ITEMPARAM> itemId, int num, bool isNew) {
	// Nothing gained means no notice.
	if (itemId == ITEMPARAM::None || num <= 0) return;
	const ITEMPARAM& item = TableAccessor::ItemParam()->Item(itemId);
	const auto messages = Msg::MessageManager::Instance();
	const bool isMoney = itemId == ITEMPARAM::Money;
	if (isMoney) {
		// Money has a message of its own with just the amount; other items give name and number.
		// The arguments are set before UIUtil::Message is asked for the text.
		messages->SetArgMoney(num, 0);
	} else {
		messages->SetArgMessage(item.name, 0);
		messages->SetArgNum(num, 0);
	}
	AddLog(UIUtil::Message(isMoney ? MsgId::UI_MONEY : MsgId::ITEM_LOG), item.iconpath, item.quality, isNew);
}

void LogContainer::AddLog(Id<MsgId> messageId, Id<UIASSETPATH> iconPathId) {
	AddLog(UIUtil::Message(messageId), iconPathId, 0, false);
}

void LogContainer::AddLog(std::string text, Id<UIASSETPATH> iconPathId, int quality, bool isNew) {
	// With 50 waiting, one more is still taken; with 51 it is dropped.
	if (_logInfos.size() > MAX_LOG_INFO_NUM) return;
	_logInfos.push_back({std::move(text), isNew, UIManager::Instance()->GetSprite(iconPathId), quality});
	UpdateContainer();
}

void LogContainer::UpdateContainer() {
	for (int slot = 0; slot < int(_logs.size()) && !_logInfos.empty(); slot++) {
		LogPanel& panel = PanelAt(slot);
		if (!panel.IsHide()) continue;
		// At the default height of 56, slot 2 lies at 112. The panel is set there directly,
		// without sliding.
		SetHeight(panel.Host(), LogHeight * float(slot));
		panel.Setup(_logInfos.front());
		panel.In(ShowTime);
		_logInfos.pop_front();
	}
}

// All notices stay equally long, so the one that has gone was the lowest.
void LogContainer::FinishLog() {
	_sorting = true;
	// With three panels and bottom 0, panel 1 becomes the lowest, and panel 0, just freed, takes
	// the top slot.
	_currentBottom = (_currentBottom + 1) % int(_logs.size());
	UpdateContainer();
}

void LogContainer::OnLoadFinish() {
	_logInfos.clear();
	for (const auto& panel : _logs) panel->ForceHide();
}

void LogContainer::OnUpdate() {
	// The flag is cleared here and set again below while a panel is still on its way.
	if (!std::exchange(_sorting, false)) return;
	for (int slot = 0; slot < int(_logs.size()); slot++) {
		SceneObject& panel = PanelAt(slot).Host();
		const float target = LogHeight * float(slot), rest = target - RectTransform::Of(panel).AnchoredPosition().y;
		// The approach below only ever nears its target, so a tiny rest is cut off to end it.
		const bool hasArrived = std::abs(rest) < 0.001f;
		// The rest halves every sixteenth of a second at any frame rate: 56 units become 28 after
		// 0.0625 seconds.
		SetHeight(panel, hasArrived ? target : target - rest * std::exp2(-16 * Time::UnscaledDelta()));
		_sorting |= !hasArrived;
	}
}
