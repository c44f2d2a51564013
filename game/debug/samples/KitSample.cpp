/*
 * Runs a screen of sample widgets that can be worked by touch as well as by keys and pad. Widgets
 * report through the callbacks that OnStart gives them, while OnUpdate polls the actions and sends
 * Submit through the same callback, so both ways end in OnClick. While _isAsking is set the
 * polling rests, and the answer of a window clears it. The managers have to exist before the rest
 * of the start, which already uses them.
 */
#include "game/debug/samples/KitSample.h"

#include "engine/canvas/RectTransform.h"
#include "engine/input/InputActions.h"
#include "engine/world/Publish.h"
#include "engine/world/Scene.h"
#include "game/core/boot/RuntimeInitializer.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/message/MessageManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "game/ui/widget/UIButtons.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/MsgId.h"

COMPONENT(KitSample)
void KitSample::Publish(Publisher& sample) {
	// Neither list may be empty: OnStart takes the first and last tab and the first button without
	// a check.
	sample.Required("slider", &KitSample::_slider);
	sample.Required("tabs", &KitSample::_tabs);
	sample.Required("buttons", &KitSample::_buttons);
}

// Works both for a sample that is the first scene and for one that is reached later, when the
// start is skipped. The switch to the UI actions happens each time, so whoever wants another
// action map must choose it after this call.
void KitSample::MakeManagers() {
	if (!RuntimeInitializer::IsInitialized()) {
		RuntimeInitializer::InitializeSingletonUtil();
		RuntimeInitializer::InitializeInputSystem();
		RuntimeInitializer::InitializeApplication(true);
		SoundManager::Instance()->Initialize(true);
	}
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::UI);
}

void KitSample::OnStart() {
	MakeManagers();

	for (const auto& button : _buttons) {
		// The Ref is captured by copy, because the callback outlives the loop.
		button->Init([this, button](int) { OnClick(*button); });
		button->Unselect();
		// Move doesn't pass over a disabled button, so the cursor can rest on it, but OnUpdate
		// lets no Submit through.
		if (button->Host().Name() == "Disabled") button->Disable();
	}
	for (std::size_t i = 0; i < _tabs.size(); i++) {
		_tabs[i]->Init([this](int tab) { ChangeTab(tab); });
		_tabs[i]->SetInputIndex(int(i));
	}
	_tabs.back()->SetNew(true);
	// Has to agree with _tab, which starts at 0, as ChangeTab unselects the tab at that index.
	_tabs.front()->Select();
	_slider->Initialize(this);
	_slider->SetMinMax(0, MAX);
	_slider->SetValueInt(8);
	Select(_buttons.front());
}

// Holds the ends for the buttons too: "Less" at 0 asks for -1 and gets 0, "More" at 20 asks for 21
// and gets 20.
void KitSample::OnNumChanged(int num) { _slider->SetValueInt(Clamp(num, 0, MAX)); }

void KitSample::OnUpdate() {
	// Otherwise a press meant for the window would also work the buttons behind it.
	if (_isAsking || AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen()) return;
	const auto screens = UIManager::Instance();
	bool up, down, left, right;
	if (UIUtil::GetNavigationDirection(up, down, left, right)) {
		// Opposite directions cancel out; right alone gives (1, 0).
		Move({float(right) - float(left), float(up) - float(down)});
	} else if (UIUtil::IsPressedSubmitAction() && _current->IsEnabled()) {
		_current->OnConfirmed();
		_current->InvokeOnClick();
	} else if (screens->GetActionLShoulder()->WasPressedThisFrame()) {
		ChangeTab(_tab - 1);
	} else if (screens->GetActionRShoulder()->WasPressedThisFrame()) {
		ChangeTab(_tab + 1);
	}
}

void KitSample::OnClick(UIButtonBase& button) {
	Select(&button);
	UIUtil::PlaySeUISubmit();
	const auto screens = UIManager::Instance();
	const DialogClosed closed = {this, &KitSample::OnAnswer};
	const std::string& name = button.Host().Name();
	// Set before a window opens, and taken back at once by the last branch for buttons that open
	// none to answer. "PopUp", "Less" and "More" go through that branch and act further down.
	SetAsking(true);
	if (name == "Ask") {
		screens->OpenCommonDialog(COMMONDIALOGPARAM::Mine_Exit, closed);
	} else if (name == "Tell") {
		Tell(closed);
	} else if (name == "Tick") {
		screens->OpenCommonDialog(COMMONDIALOGPARAM::Confirmation_CommonQuestCancel, closed, 0,
								  CommonUIFade::OrderType::Default, true);
	} else if (name == "AskName") {
		// This dialog reports the typed text as well, so a lambda drops it and passes the button
		// on to OnAnswer.
		screens->OpenInputFieldDialog(
			"Dellby", [this](DialogButton button, const std::string&) { OnAnswer(button); }, true, true,
			MsgId::UI_INPUT_NAME);
	} else if (name == "Tips") {
		screens->OpenTipsDialog(TIPSDIALOGPARAM::Tips_Com_001, closed);
	} else if (name == "Travel") {
		Travel("Assets/Scenes/samples/ListSample.lua").Forget();
	} else {
		SetAsking(false);
	}
	if (name == "PopUp") screens->OpenPopUpWindow(MsgId::BAG_IS_MAX, 2, 800);
	if (name == "Less") OnNumChanged(_slider->ValueInt() - 1);
	if (name == "More") OnNumChanged(_slider->ValueInt() + 1);
}

// A text that is too long for a window.
void KitSample::Tell(const DialogClosed& closed) {
	const auto tips = TableAccessor::TipsDialogParam();
	const auto messages = Msg::MessageManager::Instance();
	std::string text;
	// Counts through the ids with both ends included, so they must be consecutive. The line break
	// goes between texts, not before the first.
	for (uint32_t tip = TIPSDIALOGPARAM::Tips_Com_001; tip <= TIPSDIALOGPARAM::Tips_Com_004; tip++) {
		if (!text.empty()) text += "\n";
		text += messages->GetMessage(int(tips->param_mes_id(tip, 0)));
	}
	UIManager::Instance()->OpenCommonDialog({.text = text,
											 .type = DialogType::OK,
											 .defaultButton = DialogButton::OK,
											 .closed = closed,
											 .title = int(tips->title_mes_id(TIPSDIALOGPARAM::Tips_Com_001))});
}

void KitSample::OnAnswer(DialogButton) { SetAsking(false); }

// A window brings button prompts of its own.
void KitSample::SetAsking(bool asking) { _isAsking = asking; }

// The name is taken by value because the coroutine goes on after its caller has returned; a
// reference to the caller's temporary string would dangle by then. It is static and uses no
// member, so it doesn't depend on the sample that started it.
Task<> KitSample::Travel(std::string scene) {
	co_await AlwaysOnDisplayUIContainer::LoadingScreen().Open();
	co_await Scene::Load(scene);
	co_await UnscaledSeconds(4); // to read the tip
	co_await AlwaysOnDisplayUIContainer::LoadingScreen().Close();
}

void KitSample::ChangeTab(int tab) {
	_tabs[std::size_t(_tab)]->Unselect();
	// Adding the size first keeps the remainder from being negative: with 4 tabs, -1 becomes 3 and
	// 4 becomes 0.
	_tab = (tab + int(_tabs.size())) % int(_tabs.size());
	_tabs[std::size_t(_tab)]->Select();
	UIUtil::PlaySeUICursorMove();
}

// _current is null only until OnStart's call; from then on OnUpdate and Move use it unchecked.
void KitSample::Select(Ref<UIButtonBase> button) {
	if (_current) _current->Unselect();
	_current = button;
	_current->Select();
}

void KitSample::Move(Vector2 direction) {
	const auto placeOf = [](const UIButtonBase& button) {
		return button.Host().Get<RectTransform>()->ScreenArea().Center();
	};
	Ref<UIButtonBase> nearest;
	float shortest = INFINITY;
	for (const auto& button : _buttons) {
		const Vector2 way = placeOf(*button) - placeOf(*_current);
		const float ahead = Dot(way, direction);
		const float aside = (way - direction * ahead).Length();
		// Straying sideways costs double. Going right, a button 100 ahead scores 100, and one that
		// is 60 ahead and 30 aside scores 120 and loses. The limit of 10 rules out the current
		// button itself and whatever lies beside or behind it.
		if (ahead < 10 || ahead + 2 * aside >= shortest) continue;
		shortest = ahead + 2 * aside;
		nearest = button;
	}
	// At the edge the selection stays where it is, without a sound.
	if (!nearest) return;
	Select(nearest);
	UIUtil::PlaySeUICursorMove();
}
