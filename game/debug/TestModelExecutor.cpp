/*
 * Runs a viewer of characters as one long coroutine: it fades the game out, lets a character be
 * picked from pages of names, puts it at four places and steps through its faces or motions. The
 * touch handler, the back button and the action map only set two flags, _touched and
 * _isBackPressed, and the coroutine waits on these. A back press ends the innermost step, and at
 * the list of characters the whole event. Cancelling raises the back flag too, so that a wait on
 * it ends, and the loop over the characters stops at _canceled.
 */
#include "engine/base/Text.h"
#include "engine/input/InputActions.h"
#include "game/chara/CharacterBase.h"
#include "game/event/EventExecutor.h"
#include "game/event/lua/LuaManager.h"
#include "game/event/lua/modules/LuaBustUpModule.h"
#include "game/event/talk/BustUp.h"
#include "game/event/talk/BustUpFade.h"
#include "game/event/talk/TextBox.h"
#include "game/event/talk/TextBoxChoices.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIIngameButtons.h"
#include "masterdata/ActionStateIdKeys.h"
#include "masterdata/ActionStateRegister.h"
#include "masterdata/CharacterParamKeys.h"
#include "masterdata/FaceParamKeys.h"
#include "masterdata/MsgId.h"

#include <optional>

namespace {

using Kestle::Lua::CharaLabel;
using ui::BustUpPosition;
using util::anim::Easing;

constexpr std::size_t MAX_CHOICE = 4;  // the last one shows the next page
constexpr int ACTION_STATE_END = 1000; // The states from here on aren't motions of the whole body.
constexpr float FADE_TIME = 0.2f;
constexpr std::pair<CharaLabel, BustUpPosition> PORTRAITS[] = {{CharaLabel::Chara0, BustUpPosition::Left},
															   {CharaLabel::Chara1, BustUpPosition::Right},
															   {CharaLabel::Chara2, BustUpPosition::FrontLeft},
															   {CharaLabel::Chara3, BustUpPosition::FrontRight}};

UIIngame& Hud() { return *UIIngame::Instance(); }
UIPauseUtil& Backdrop() { return *UIManager::Instance()->UIPauseUtil(); }
Kestle::Lua::LuaBustUpModule& Talk() {
	return *Kestle::Lua::LuaManager::Instance()->GetLuaModule<Kestle::Lua::LuaBustUpModule>(
		Kestle::Lua::LuaModuleType::BustUp);
}

// People and cockles; animals and fish have no portraits.
std::vector<const CHARACTERPARAM*> Models() {
	constexpr int other = 0, villager = 1, cockle = 3;
	std::vector<const CHARACTERPARAM*> models;
	for (const CHARACTERPARAM& row : *TableAccessor::CharacterParam()) {
		// A row with uid 0 is left out, whatever its category.
		if (row.uid && (row.category == other || row.category == villager || row.category == cockle))
			models.push_back(&row);
	}
	return models;
}

template <class Act>
void ForEachPortrait(Act act) {
	for (const auto& [label, position] : PORTRAITS) {
		// A label without a figure is passed over, so the callers need no check of their own.
		if (const auto figure = Hud().BustUp().GetChara(label)) act(*figure);
	}
}

// Shows any character at the four places of a talk, and steps through its faces or motions, one for each touch or
// press of the confirm button. The back button leads out step by step.
class TestModelExecutor : public evet::EventExecutor {
public:
	void OnStarted() override;
	void OnUpdate() override;
	void End() override;
	void Cancel() override;

private:
	Task<> Test();
	Task<> TestModel(const CHARACTERPARAM& model);
	Task<std::optional<std::size_t>> Choose(std::vector<std::string> choices); // None for the back button.
	Task<> EnumerateFace();
	Task<> EnumerateMotion(const CHARACTERPARAM& model);
	Task<bool> ShowUntilTouch(std::string_view name); // False for the back button.
	void OnEndedTouch(InputTouch&) { _touched = true; }
	void EndButton() { _isBackPressed = true; }

	bool _touched = false;
	bool _isBackPressed = false;
};

void TestModelExecutor::OnStarted() {
	// End takes this subscription back by the same object and method; the two must stay alike.
	InputSystemManager::Instance()->PlayerTouch().Ended().Subscribe({this, &TestModelExecutor::OnEndedTouch});
	Hud().CommonButton().SetUp({this, &TestModelExecutor::EndButton}, UIIngameCommonButton::Icon::Back);
	Run(Test());
}

void TestModelExecutor::OnUpdate() {
	for (const InputAction* action : InputSystemManager::Instance()->PlayerActionMap()->Actions()) {
		if (!action->WasPressedThisFrame()) continue;
		if (action->Name() == "Cancel") EndButton();
		// Both flags can rise in one frame; ShowUntilTouch then takes it as back.
		if (action->Name() == "East" || action->Name() == "Confirm") _touched = true;
	}
}

void TestModelExecutor::End() {
	InputSystemManager::Instance()->PlayerTouch().Ended().Unsubscribe({this, &TestModelExecutor::OnEndedTouch});
	Hud().CommonButton().RemoveButton();
	Talk().OnEventEnd();
	EventExecutor::End();
}

void TestModelExecutor::Cancel() {
	EventExecutor::Cancel();
	// The waits in Choose and ShowUntilTouch look at this flag, not at _canceled.
	EndButton();
	Talk().OnScriptBroken();
	End();
}

Task<> TestModelExecutor::Test() {
	Backdrop().PauseCommon(UIPauseUtil::PauseType::BustUp, true, false);
	Backdrop().Fade->FadeOut(FADE_TIME, Easing::Linear);
	co_await Until([] { return Backdrop().Fade->FadeEnd(); });
	// Cancel has called End by now, so nothing more is set up or closed here.
	if (_canceled) co_return;
	Talk().Setup();

	const auto messages = Msg::MessageManager::Instance();
	const std::vector<const CHARACTERPARAM*> models = Models();
	for (std::size_t first = 0; !_canceled;) {
		// A page holds up to three characters and the entry for the next page. With 7 characters
		// the pages start at 0, 3 and 6; the last has one name, and its entry 1 gives 6 + 1 = 7,
		// which is not below end, so first becomes 7 % 7 = 0.
		const std::size_t end = Min(first + MAX_CHOICE - 1, models.size());
		std::vector<std::string> choices;
		for (std::size_t i = first; i < end; i++)
			choices.push_back(
				Format("{}{}", messages->GetMessage(models[i]->name), KeyName<CHARACTERPARAM>(models[i]->uid)));
		choices.push_back(messages->GetMessage(MsgId::UI_NEXT));

		const auto choice = co_await Choose(choices);
		// None comes from the back button and from Cancel alike; the check after the loop tells
		// them apart.
		if (!choice) break;
		if (first + *choice < end) {
			co_await TestModel(*models[first + *choice]);
		} else {
			first = end % models.size();
		}
	}
	if (_canceled) co_return;

	Talk().UnSetup();
	Backdrop().Fade->FadeIn(FADE_TIME, Easing::Linear);
	co_await Until([] { return Backdrop().Fade->FadeEnd(); });
	Backdrop().UnPauseCommon();
	End();
}

Task<> TestModelExecutor::TestModel(const CHARACTERPARAM& model) {
	// The same character is loaded once under each label, so all four places show it together.
	for (const auto& [label, position] : PORTRAITS) {
		co_await Hud().BustUp().SetChara(label, model.uid, position);
		if (_canceled) co_return;
	}
	const std::vector<std::string> phases = {"Face", "Motion"};
	// Back at this choice skips the viewing, but the figures are still removed before the list of
	// characters returns.
	if (const auto phase = co_await Choose(phases)) {
		co_await (*phase == 0 ? EnumerateFace() : EnumerateMotion(model));
		Hud().TextBox().CloseTextBox(true);
	}
	Hud().BustUp().UnsetAllCharas();
}

Task<std::optional<std::size_t>> TestModelExecutor::Choose(std::vector<std::string> choices) {
	ui::TextBoxChoices& window = Hud().TextBoxChoices();
	window.Debug_Open(choices, 0, -1);
	co_await NextFrame();
	// Clears a back press from an earlier step, which would close this window at once. After a
	// cancel it starts as true, so the wait falls through and the result is none.
	_isBackPressed = _canceled;
	// A window that is no longer enabled counts as a choice made.
	co_await Until([&] { return _isBackPressed || !window.Enable(); });
	if (!_isBackPressed) co_return std::size_t(window.ChoiceIdx());
	window.Close();
	co_return std::nullopt;
}

Task<> TestModelExecutor::EnumerateFace() {
	for (const FACEPARAM& face : *TableAccessor::FaceParam()) {
		ForEachPortrait([&](chara::CharacterBase& figure) {
			figure.ChangeFace(face.uid);
			// None is set for each other face, so that the mesh of Shy doesn't stay on for the
			// next one.
			figure.ChangeOptionMesh(face.uid == FACEPARAM::Shy ? chara::OptionMeshType::Shy
															   : chara::OptionMeshType::None);
		});
		if (!co_await ShowUntilTouch(KeyName<FACEPARAM>(face.uid))) break;
	}
}

Task<> TestModelExecutor::EnumerateMotion(const CHARACTERPARAM& model) {
	// The end row is included, so an equal start and end give one motion.
	for (int row = model.action_register_start; row <= model.action_register_end; row++) {
		const ACTIONSTATEID::Defs state = TableAccessor::ActionStateRegister()->Item(row).action_state;
		if (state >= ACTION_STATE_END) continue;
		ForEachPortrait([&](chara::CharacterBase& figure) { figure.ChangeState(state); });
		if (!co_await ShowUntilTouch(KeyName<ACTIONSTATEID>(state))) break;
	}
}

Task<bool> TestModelExecutor::ShowUntilTouch(std::string_view name) {
	Hud().TextBox().OpenTextBox(true, false, false);
	Hud().TextBox().Debug_SetText("", name);
	co_await NextFrame(); // The press that has led here doesn't count again.
	_touched = false;
	// _isBackPressed isn't cleared here: a back press during the frame above still counts, and so
	// does a cancel.
	co_await Until([&] { return _touched || _isBackPressed; });
	co_return !_isBackPressed;
}

}

EVENT_EXECUTOR(TestModel, TestModelExecutor)
