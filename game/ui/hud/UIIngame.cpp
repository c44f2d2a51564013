/*
 * Holds the HUD together: other code reaches the widgets through it, and it passes on the events
 * that concern several of them at once. OnStart subscribes to flags, quests, language and input
 * device, and then applies the present state of each by hand, since events only tell of changes.
 * HideFieldUI and ShowFieldUI are a pair that work with the General flag, so that they don't undo
 * what others hide. The menu button also depends on an event flag, which is read anew whenever its
 * look is set.
 */
#include "game/ui/hud/UIIngame.h"

#include "engine/canvas/Canvas.h"
#include "engine/input/Gamepad.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/core/update/ISingletonBehaviourUpdate.h"
#include "game/event/talk/BustUp.h"
#include "game/event/talk/TextBox.h"
#include "game/event/talk/TextBoxChoices.h"
#include "game/fishing/UIRodGauge.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineActionGauge.h"
#include "game/services/input/InputTouchTarget.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/hud/LogContainer.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIAreaName.h"
#include "game/ui/hud/UIChapterView.h"
#include "game/ui/hud/UIGuideAction.h"
#include "game/ui/hud/UIIngameButtons.h"
#include "game/ui/hud/UIIngameSkillUp.h"
#include "game/ui/hud/UIPinchingSlider.h"
#include "game/ui/hud/UIStageObjectHpBar.h"
#include "game/ui/hud/UITime.h"
#include "game/ui/hud/UIVirtualPad.h"
#include "game/ui/hud/UIWorldSpaceInfoContainer.h"
#include "game/ui/hud/balloons/UIActionBalloons.h"
#include "game/ui/hud/balloons/UICropBalloon.h"
#include "game/ui/hud/hearts/UIHpBar.h"
#include "game/ui/hud/village/UIIngameQuestInfo.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "game/ui/widget/UIButtonBase.h"
#include "game/ui/widget/UICancelPanel.h"
#include "masterdata/EventFlag.h"
#include "masterdata/OperateGuideButtonParam.h"
#include "masterdata/UIParam.h"

COMPONENT(UIIngame)
void UIIngame::Publish(Publisher& hud) {
	hud.Required("field", &UIIngame::_fieldUI);
	hud.Required("bagButton", &UIIngame::_itemBagBtn);
	hud.Required("menuButton", &UIIngame::_menuBtn);
	hud.Required("bagCover", &UIIngame::_itemBagBtnDisable);
	hud.Required("menuCover", &UIIngame::_menuBtnDisable);
	hud.Required("hearts", &UIIngame::_hpBar);
	hud.Required("clock", &UIIngame::_time);
	hud.Required("log", &UIIngame::_logContainer);
	hud.Required("carousel", &UIIngame::_selectBar);
	hud.Required("virtualPad", &UIIngame::_virtualPad);
	hud.Required("zoom", &UIIngame::_pinchingSlider);
	hud.Required("commonButton", &UIIngame::_commonButton);
	hud.Required("skipButton", &UIIngame::_skipButton);
	hud.Required("cancelPanel", &UIIngame::_cancelPanel);
	hud.Required("portraits", &UIIngame::_bustUp);
	hud.Required("talk", &UIIngame::_textBox);
	hud.Required("answers", &UIIngame::_textBoxChoices);
	hud.Required("areaName", &UIIngame::_areaName);
	hud.Required("chapter", &UIIngame::_chapter);
	hud.Required("skillUp", &UIIngame::_skillUp);
	hud.Required("task", &UIIngame::_task);
	hud.Required("actionGuide", &UIIngame::_guideAction);
	hud.Required("objectBar", &UIIngame::_stageObjectHpBar);
	hud.Required("cropBalloon", &UIIngame::_uiCropBalloon);
	hud.Required("cropAction", &UIIngame::_cropActionBalloon);
	hud.Required("mineAction", &UIIngame::_mineActionBalloon);
	hud.Required("dodge", &UIIngame::_mineActionGauge);
	hud.Required("padDodge", &UIIngame::_mineActionGaugePad);
	hud.Required("rodGauge", &UIIngame::_rodGauge);
	hud.Required("worldWidgets", &UIIngame::_worldSpaceInfoContainer);
}

constexpr int TALK_ORDER = 200; // Of the talk window's canvas, where no fade is in its way.

// The event flag that enables the menu button.
static EVENTFLAG::Defs ActiveMainMenuFlag() { return TableAccessor::UIParam()->Item(0).enble_quest_menu; }

void UIIngame::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::Normal);
}

void UIIngame::OnStart() {
	const auto input = InputSystemManager::Instance();
	// The icons are set up here without a gamepad type. OnChangeDevice at the end of this method
	// gives them the real one, so it has to come after these lines.
	_itemBagBtn->GuideIcon()->Initialize(OPERATEGUIDEBUTTONPARAM::X, InputSystemManager::GamepadType::None);
	_menuBtn->GuideIcon()->Initialize(OPERATEGUIDEBUTTONPARAM::Minus, InputSystemManager::GamepadType::None);
	_skipButton->GuideIcon()->Initialize(OPERATEGUIDEBUTTONPARAM::Plus, InputSystemManager::GamepadType::None);
	_rodGauge->Initialize();
	GameInfo::Instance()->OnFlagChange.Subscribe({this, &UIIngame::OnChangeFlag});
	GameInfo::Instance()->OnReInitialized.Subscribe({this, &UIIngame::ForgetLastGame});
	// Sets the menu button to suit the flag as it is now. Without this call it would keep its
	// first look until the flag next changed.
	OnChangeFlag(ActiveMainMenuFlag());
	// Takes whatever arguments an event passes and ignores them, so it serves the quest event, the
	// language event and the bare call below. It tests its Ref because the subscription doesn't
	// keep track of whether the HUD is still there.
	const auto showTask = [hud = Ref(this)](auto...) {
		if (hud) hud->ShowTask();
	};
	GameInfo::Instance()->QuestInfo().TodoChangedEvent.Subscribe(showTask);
	// A change in the items asked for leaves the task the same, so only its progress is refreshed.
	GameInfo::Instance()->QuestInfo().TodoRequestItemStateChangedEvent.Subscribe([hud = Ref(this)](auto...) {
		if (hud) hud->_task->ShowProgress();
	});
	// The task's text is in the old language after a change, so it is shown afresh.
	Msg::MessageManager::Instance()->LanguageChanged.Subscribe(showTask);
	showTask();
	input->OnChangedControlDevice().Subscribe({this, &UIIngame::OnChangeDevice});
	// Reports the device in use at start-up, which no event announces.
	OnChangeDevice(input->CurrentDevice(), input->CurrentGamepadType());
}

void UIIngame::ExternalUpdate(float) {
	// The widgets below are driven from here and not by updates of their own, so they stand still
	// while the HUD is switched off.
	if (!Host().IsActive()) return;
	_hpBar->ExternalUpdate();
	_selectBar->ExternalUpdate();
	_pinchingSlider->ExternalUpdate();
}

void UIIngame::ExternalLateUpdate(float) {
	_hpBar->ExternalLateUpdate();
	_guideAction->ExternalLateUpdate();
}

// The field's parent object, the map's part and the two buttons go in any case; the arguments
// spare only hearts, log and virtual pad.
void UIIngame::HideFieldUI(bool keepShowHpBar, bool, bool keepShowLog, bool, bool keepVirtualPad) {
	_isHide = true;
	_fieldUI->SetActive(false);
	WorldMapManager::Instance()->HideFieldUI();
	if (!keepShowHpBar) _hpBar->SetActive(false, UIUtil::General);
	// The log has no flag: it is simply switched, and ShowFieldUI turns it on again whoever turned
	// it off.
	if (!keepShowLog) _logContainer->SetActive(false);
	if (!keepVirtualPad) _virtualPad->SetActive(false, UIUtil::General);
	SetActiveFieldUIBtns(false, UIUtil::General);
}

// Takes no arguments, because switching on a widget that HideFieldUI had spared does no harm to
// the pairing: its General flag just stays lifted.
void UIIngame::ShowFieldUI() {
	_fieldUI->SetActive(true);
	WorldMapManager::Instance()->ShowFieldUI();
	_hpBar->SetActive(true, UIUtil::General);
	_logContainer->SetActive(true);
	_virtualPad->SetActive(true, UIUtil::General);
	SetActiveFieldUIBtns(true, UIUtil::General);
	_isHide = false;
}

void UIIngame::SetActiveFieldUIBtns(bool active, UIUtil::ControlFlag flag) {
	// Set gives back whether the buttons show once this flag is counted in. If they are hidden
	// under two flags and one is lifted, the result is still false and both buttons stay off.
	const bool shows = _disableFieldUIFlag.Set(active, flag);
	_itemBagBtn->Host().SetActive(shows);
	_menuBtn->Host().SetActive(shows);
}

void UIIngame::GrayoutFieldUIBtn(bool active) {
	_itemBagBtnDisable->Host().SetActive(active);
	_itemBagBtn->SetActiveTouch(!active);
	// The menu button goes through its own method, since lifting the grey here must not enable it
	// before the story has.
	GrayoutMenuBtn(active);
}

void UIIngame::GrayoutMenuBtn(bool active) {
	// Lifting the grey is only a request. With `active` false and the event flag not yet set,
	// `enabled` is false, so the cover stays on and the button takes no touch.
	const bool enabled = !active && GameInfo::Instance()->GetEventFlag(ActiveMainMenuFlag());
	_menuBtnDisable->Host().SetActive(!enabled);
	_menuBtn->SetActiveTouch(enabled);
}

void UIIngame::SortChangeTextBox(bool frontFade) {
	// The answers lie one above the talk window in both cases. If the fade is at 500, the window
	// gets 501 and the answers 502; without `frontFade` they get 200 and 201.
	const int order = frontFade ? AlwaysOnDisplayUIContainer::FadeManager().GetSortingOrder() + 1 : TALK_ORDER;
	_textBox->Host().Get<Canvas>()->SetSortingOrder(order);
	_textBoxChoices->Host().Get<Canvas>()->SetSortingOrder(order + 1);
}

Vector2 UIIngame::CanvasReferenceSize() const { return Host().Get<Canvas>()->ReferenceSize(); }

void UIIngame::OnEventStart() { _virtualPad->OnEventStart(); }

void UIIngame::OnDayFinished() { _selectBar->OnDayFinished(); }

void UIIngame::OnLoadFinished() {
	// Loading clears the same leftovers as a new start of the game's data, and then also sets up
	// the icons of the prompts.
	ForgetLastGame();
	_guideAction->ApplyOptionSetting();
}

// Clears what would otherwise carry over from the game played before. It runs both on
// OnReInitialized and from OnLoadFinished, so what is added here must bear being run more than
// once.
void UIIngame::ForgetLastGame() {
	_logContainer->OnLoadFinish();
	_selectBar->OnLoadFinish();
	_areaName->Hide();
	_stageObjectHpBar->Close();
}

void UIIngame::ShowTask() {
	// Asks for the main quest anew each time, so those who call this needn't know what changed.
	_task->OnChangedToDoQuest(GameInfo::Instance()->QuestInfo().GetTodoQuestId(QUESTTYPE::Main), QUESTTYPE::Main);
}

void UIIngame::OnChangeFlag(int32_t flag) {
	// The event reports other flags too, and those are ignored. The button reads the flag itself,
	// so this serves for setting and for clearing it.
	if (flag == ActiveMainMenuFlag()) GrayoutMenuBtn(false);
}

void UIIngame::OnChangeDevice(InputSystemManager::Device device, InputSystemManager::GamepadType type) {
	for (const auto& button : {_itemBagBtn, _menuBtn, _skipButton}) {
		// The type is passed on even when the icon is about to be hidden, so that icon and device
		// never disagree when it shows again.
		button->GuideIcon()->ReInitialize(type);
		button->GuideIcon()->SetActive(device == InputSystemManager::Device::Gamepad);
	}
	_guideAction->OnChangeDevice(device);
	_selectBar->OnChangeTargetDevive(device, type);
}
