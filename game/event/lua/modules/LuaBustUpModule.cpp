/*
 * Gives Lua scripts the pieces of a conversation: portraits, talk window, answers and the backdrop
 * behind them. The free functions wrap the UI singletons, and RegisterStaticAndType gathers them
 * with the member functions into one script type. A label is resolved through Speaker, which reads
 * _isBustup to choose between portrait and field character. Setup and UseOtherName also queue
 * OnEventEnd, which drops portraits and borrowed names when the event closes. Waiting for an
 * action is shared state: IsActionEnd starts it, OnTouchCancel may shorten it, and EndActionWait
 * resets it on every way out.
 */
#include "game/event/lua/modules/LuaBustUpModule.h"

#include "engine/base/Time.h"
#include "engine/picture/Sprite.h"
#include "engine/picture/Texture.h"
#include "game/chara/npc/Containers.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/event/EventManager.h"
#include "game/event/lua/LuaBinding.h"
#include "game/event/lua/modules/ActingBinding.h"
#include "game/event/lua/modules/LuaFieldCharacterModule.h"
#include "game/event/talk/BustUp.h"
#include "game/event/talk/BustUpFade.h"
#include "game/event/talk/BustupObjectManager.h"
#include "game/event/talk/TextBox.h"
#include "game/event/talk/TextBoxChoices.h"
#include "game/gimmick/GimmickManager.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/widget/UICancelPanel.h"
#include "masterdata/EyeMoveParamKeys.h"
#include "masterdata/UIAssetPathKeys.h"

namespace Kestle::Lua {

namespace {

using Self = LuaBustUpModule;
using Binding = ScriptClass<Self>;
using Label = CharaLabel;
using Text = std::string;
using Ease = util::anim::EasingForSelect;
using ui::BustUpPosition;
using util::anim::Easing;

// These shortcuts fetch the singletons anew at each call and dereference them unchecked, so they
// may run only while the managers and the in-game UI exist.
Self& Module() { return *LuaManager::Instance()->GetLuaModule<Self>(LuaModuleType::BustUp); }
auto& Field() { return *LuaManager::Instance()->GetLuaModule<LuaFieldCharacterModule>(LuaModuleType::FieldCharacter); }
ui::BustUp& Portraits() { return UIIngame::Instance()->BustUp(); }
ui::TextBox& Window() { return UIIngame::Instance()->TextBox(); }
ui::TextBoxChoices& Answers() { return UIIngame::Instance()->TextBoxChoices(); }
UIPauseUtil& Backdrop() { return *UIManager::Instance()->UIPauseUtil(); }
int32_t IdOf(std::string_view label) { return Msg::MessageManager::Instance()->CastMsgId(label); }

// Unlike Speaker, this does not fall back to the field character. A label without a portrait ends
// in Fail, with the label's name in the message, instead of a null dereference.
chara::CharacterBase& Portrait(Label label) {
	const auto figure = Portraits().GetChara(label);
	if (!figure) Fail("there is no portrait under the label {}", EnumName(label));
	return *figure;
}

// Portraits.

void SetCharaById(Label label, CHARACTERPARAM::Defs id, BustUpPosition position) {
	// None leaves the label as it is. The task is not awaited, so the script goes on at once and
	// can ask SetCharaEnd before relying on the portrait.
	if (id != CHARACTERPARAM::None) Portraits().SetChara(label, id, position).Forget();
}

// The field module gets the character under the same label, so the label keeps its meaning when no
// portraits are set up. A character whose parameter is None is still entered there but gets no
// portrait.
void SetCharaOfField(Label label, Ref<chara::CharacterBase> chara, BustUpPosition position) {
	if (!chara) return;
	Field().SetChara(label, chara);
	SetCharaById(label, chara->_characterParam, position);
}

// An empty name is ignored, and a name that finds nobody is caught by the null check in
// SetCharaOfField.
void SetCharaByName(Label label, std::string_view name, BustUpPosition position) {
	if (!name.empty()) SetCharaOfField(label, gimmick::GimmickManager::Instance()->GetUpdatableNpc(name), position);
}

void RegisterPortraits(Binding& talk) {
	using Acts = ActingBinding<Portrait>;
	// The shared acting functions get their character from Portrait, so here they act on portraits
	// alone and fail on an unknown label.
	Acts::Register(talk);
	// Overloads share one script name and are told apart by their arguments: SetChara takes a
	// parameter id, a field character or a name. Changing a parameter type can therefore alter
	// which overload a script reaches.
	talk.Function("Setup", &Self::Setup)
		.Function("UnSetup", &Self::UnSetup)
		.Property("isBustup", &Self::IsBustup)
		.Static("SetChara", SetCharaById)
		.Static("SetChara", SetCharaOfField)
		.Static("SetChara", SetCharaByName)
		.Static("SetCharaEnd", [] { return Portraits().SetCharaEnd(); })
		.Static("UnsetChara", [](Label label) { Portraits().UnsetChara(label); })
		.Static("CharaMove", [](Label label, BustUpPosition to, float time,
								Ease ease) { Portraits().CharaMove(label, to, time, Easing(ease)); })
		.Static("CharaMoveOneFrame", [](Label label, BustUpPosition to) { Portraits().CharaMoveOneFrame(label, to); })
		.Static("CharaMoveEnd", [](Label label) { return Portraits().CharaMoveEnd(label); })
		.Static("AllCharaMoveOut", [](float time, Ease ease) { Portraits().AllCharaMoveOut(time, Easing(ease)); })
		.Static("PlayFog", [] { BustupObjectManager::Instance()->PlayFog(); })
		.Static("StopFog", [] { BustupObjectManager::Instance()->StopFog(); })
		.Static("IsSceneLoad", [] {})
		.Static("ChangeState", Acts::ChangeStateTime)
		.Static("ChangeState", Acts::ChangeStateCount)
		.Function("IsActionEnd", &Self::IsActionEnd)
		.Static("ChangeTalkMouth", [](Label label, chara::TalkMouth mouth) { Portrait(label).ChangeTalkMouth(mouth); })
		.Static("PlayEmotion", [](Label label, EMOTIONFILE::Defs emotion) { Portraits().PlayEmotion(label, emotion); });
}

// The window and the answers.

void OpenWindow(bool popup, bool touch) {
	Window().OpenTextBox(popup, true, touch);
	InputSystemManager::Instance()->ChangeDisconnectShowFlag(true, UIUtil::EventWindow);
}

// Queues nothing when the target is null, is no NpcCharacter or has no People record. The lines
// are already message ids, so they skip IdOf, and a name set by UseOtherName still applies to
// them.
void AddGetGiftText(Label label, Ref<SceneObject> target) {
	const auto villager = target ? target->Get<chara::NpcCharacter>() : nullptr;
	if (!villager || !villager->People()) return;
	for (const int32_t line : villager->People()->Serif) Module().AddCharaMsg(label, line);
}

void RegisterWindow(Binding& talk) {
	// Scripts pass one, two or three answers as separate strings, and the wrappers collect them
	// into the list the member function wants. The indices go through unchanged.
	talk.Static("OpenTextBox", [] { OpenWindow(false, true); })
		.Static("OpenTextBoxDefaultTouchFalse", [] { OpenWindow(false, false); })
		.Static("OpenPopupTextBox", [] { OpenWindow(true, true); })
		.Static("OpenPopupTextBoxIgnoreTouch", [] { Window().OpenTextBox(true, true, false); })
		.Static("AddGetGiftText", AddGetGiftText)
		.Static("IsTalkEnd", [] { return Window().IsTalkEnd(); })
		.Static("IsTextEnd", [] { return Window().IsTextEnd(); })
		.Static("DisplayAll", [] { Window().DisplayAll(); })
		.Static("CloseTextBox", [] { Window().CloseTextBox(true); })
		.Function("OpenChoices", &Self::OpenChoices)
		.Static("OpenChoice", [](Text a, int first, int cancel) { Module().OpenChoices({a}, first, cancel); })
		.Static("OpenChoices",
				[](Text a, Text b, int first, int cancel) { Module().OpenChoices({a, b}, first, cancel); })
		.Static("OpenChoices3",
				[](Text a, Text b, Text c, int first, int cancel) { Module().OpenChoices({a, b, c}, first, cancel); })
		.Static("IsClosedChoices", [] { return !Answers().Enable(); })
		.Static("GetChoiceIdx", [] { return Answers().ChoiceIdx(); });
}

// The world behind the talk.

void ChangeBackGroundImame(Id<UIASSETPATH> id) {
	// An id without a texture keeps the backdrop that is already shown.
	const Ref<Texture> picture = UIManager::Instance()->GetTexture2D(id);
	if (!picture) return;
	// The sprite covers the whole texture: one of 1280 by 720 gives the rectangle 0, 0, 1280, 720.
	const Rect whole(0, 0, float(picture->Width()), float(picture->Height()));
	Backdrop().Fade->SetSprite(Owned<Sprite>(new Sprite(picture.Get(), whole)));
}

void RegisterBackdrop(Binding& talk) {
	// FadeOut ignores its first number and takes the time from the second, while FadeIn has the
	// time first: FadeOut(1, 0.5, ease) fades with 0.5.
	talk.Static("PauseBustUp",
				[] {
					// Does nothing once portraits are set up, so a script that wants this pause
					// has to ask for it before Setup.
					if (!Module().IsBustup()) Backdrop().PauseCommon(UIPauseUtil::PauseType::BustUp, true, false);
				})
		.Static("UnPauseBustUp", [] { Backdrop().UnPauseCommon(); })
		.Static("SetPauseColor", [](UIPauseUtil::PauseType type) { Backdrop().SetColor(type); })
		.Static("FadeOut", [](float, float time, Ease ease) { Backdrop().Fade->FadeOut(time, Easing(ease)); })
		.Static("FadeIn", [](float time, Ease ease) { Backdrop().Fade->FadeIn(time, Easing(ease)); })
		.Static("FadeEnd", [] { return Backdrop().Fade->FadeEnd(); })
		.Static("ChangeBackGroundImame", ChangeBackGroundImame);
}

} // namespace

LUA_MODULE(LuaBustUpModule)

void LuaBustUpModule::RegisterStaticAndType() {
	Binding talk = RegisterType("BustUp", this);
	RegisterPortraits(talk);
	RegisterWindow(talk);
	RegisterBackdrop(talk);
	// Names are stored by character and not by label, so UseDefaultName restores the name under
	// every label that character has. The label must have a character at that moment.
	talk.Function("UseOtherName", &Self::UseOtherName)
		.Function("UseDefaultName",
				  [](Self& self, Label label) { self._otherName.erase(self.Speaker(label)->_characterParam); })
		.Function("AddCharaMsg", &Self::AddCharaMsg)
		.Static("AddCharaMsg",
				[](CHARACTERPARAM::Defs id, Text line) {
					// This form names the speaker by id and goes straight to the window, so
					// neither Speaker nor _otherName has a say in it.
					Window().SetChara(id);
					Window().AddMsgInfo(IdOf(line));
				})
		.Function("OnSkip", &Self::OnSkip)
		.Function("OnEventEnd", &Self::OnEventEnd);
	// Starts with one line; the template adds the longer forms itself.
	RegisterLines<Text>(talk);
	RegisterStatic<BustUpPosition>("BustUpPosition");
	RegisterStatic<chara::TalkMouth>("TalkMouthId");
	RegisterStatic<chara::OptionMeshType>("OpMeshId");
	RegisterKeys<EYEMOVEPARAM>("EyeMoveId");
	RegisterKeys<UIASSETPATH>("UIAssetPath");
}

// AddCharaMsg takes up to five lines at once, with or without an expression before them.
template <class... Lines>
void LuaBustUpModule::RegisterLines(ScriptClass<LuaBustUpModule>& talk) {
	// The fold over the comma runs from left to right, so the lines are queued in the order the
	// script gave them.
	talk.Function("AddCharaMsg",
				  [](Self& self, Label label, Lines... lines) { (self.AddCharaMsg(label, IdOf(lines)), ...); });
	talk.Function("AddCharaMsg", [](Self& self, Label label, FACEPARAM::Defs face, EYEMOVEPARAM::Defs eyeMove,
									chara::TalkMouth talkMouth, chara::OptionMeshType opMesh, EMOTIONFILE::Defs emotion,
									Lines... lines) {
		// The expression is applied once, at the call, and not when a line comes up in the window.
		// Without a speaker it is skipped, but the lines are still queued.
		if (const auto speaker = self.Speaker(label)) {
			speaker->ChangeFace(face);
			speaker->ChangeEyeMove(eyeMove);
			speaker->ChangeOptionMesh(opMesh);
			speaker->ChangeTalkMouth(talkMouth);
			Portraits().PlayEmotion(label, emotion);
		}
		(self.AddCharaMsg(label, IdOf(lines)), ...);
	});
	// Each round adds one more Text until there are five, which makes ten overloads: five lengths,
	// each with and without an expression. It must be if constexpr, since a plain if would
	// instantiate the template without end.
	if constexpr (sizeof...(Lines) < 5) RegisterLines<Lines..., Text>(talk);
}

void LuaBustUpModule::Init() {
	// The handler stays joined between waits, so OnTouchCancel has to decide for itself whether a
	// tap matters.
	InputTouchTarget::Join(UIIngame::Instance()->CancelPanel().OnReleaseCallback, {this, &Self::OnTouchCancel});
}

void LuaBustUpModule::Setup() {
	// A second Setup without an UnSetup between them does nothing, which also keeps the clean-up
	// from being queued again.
	if (std::exchange(_isBustup, true)) return;
	Portraits().Setup();
	CleanUpAtEventEnd();
}

// Has no guard, so it also runs when nothing was set up, as after a broken script. Borrowed names
// stay until OnEventEnd.
void LuaBustUpModule::UnSetup() {
	Portraits().UnSetup();
	_isBustup = false;
}

// Speaking.

Ref<chara::CharacterBase> LuaBustUpModule::Speaker(CharaLabel label) const {
	return _isBustup ? Portraits().GetChara(label) : Field().GetSlot(label);
}

// The label must already have a character, since its parameter is the key. A second call for the
// same character replaces the name. OnEventEnd can be queued by this as well as by Setup, so it
// has to bear running more than once.
void LuaBustUpModule::UseOtherName(CharaLabel chara, const std::string& nameLabel) {
	_otherName[Speaker(chara)->_characterParam] = nameLabel;
	CleanUpAtEventEnd();
}

// The speaker is set before the line is added. If the label has no character, the line is still
// queued, but SetChara is not called for it.
void LuaBustUpModule::AddCharaMsg(CharaLabel chara, int32_t id) {
	if (const auto speaker = Speaker(chara)) {
		const auto other = _otherName.find(speaker->_characterParam);
		Window().SetChara(speaker, other == _otherName.end() ? "" : other->second);
	}
	Window().AddMsgInfo(id);
}

void LuaBustUpModule::OpenChoices(const std::vector<std::string>& msgLabel, int defaultIdx, int cancelIdx) {
	std::vector<int32_t> ids;
	// Ids keep the order of the labels, so defaultIdx and cancelIdx count the same entries as the
	// script's list.
	for (const std::string& label : msgLabel) ids.push_back(IdOf(label));
	Answers().Open(ids, defaultIdx, cancelIdx);
}

// Waiting for a portrait's action.

bool LuaBustUpModule::IsActionEnd(CharaLabel label) {
	// Dummy means that no wait is running, so only the first call of a wait gets in here. Asking
	// for another label meanwhile does not replace the one a tap would cut short.
	if (_waitingActionLabel == CharaLabel::Dummy) {
		_waitingActionLabel = label;
		// Taps must go to the cancel panel and not advance the text while the action plays.
		Window().SetActiveTouch(false);
		UIIngame::Instance()->CancelPanel().SetActive(true);
	}
	// Adds one frame's time per call, untouched by time scaling. At 1/30 second a frame, the
	// eighth call brings about 0.267 and passes _skipEnableTime.
	_skipEnableCounter += Time::UnscaledDelta();
	if (!Portrait(label).IsActionEnd()) return false;
	EndActionWait();
	// EndActionWait leaves the window's touch off, so it is given back here; OnSkip and
	// OnScriptBroken close the window instead.
	Window().SetActiveTouch(true);
	return true;
}

void LuaBustUpModule::EndActionWait() {
	// Without a running wait this returns before touching the cancel panel, so callers need not
	// check first.
	if (std::exchange(_waitingActionLabel, CharaLabel::Dummy) == CharaLabel::Dummy) return;
	_isSkiped = false;
	_skipEnableCounter = 0;
	UIIngame::Instance()->CancelPanel().SetActive(false);
}

void LuaBustUpModule::OnTouchCancel(InputTouch&, InputTouchTarget&) {
	// A tap counts only during a wait, after _skipEnableTime, and once per wait. With the counter
	// at 0.2 it is dropped.
	if (_waitingActionLabel == CharaLabel::Dummy || _skipEnableCounter < _skipEnableTime || _isSkiped) return;
	_isSkiped = true;
	// The portrait is switched to another state, and the wait itself ends only when IsActionEnd
	// next finds the action finished.
	Portrait(_waitingActionLabel).ChangeState(ACTIONSTATEID::WaitOneFrame);
}

// The end of a talk.

void LuaBustUpModule::OnSkip() {
	EndActionWait();
	UnSetup();
	Window().CloseTextBox(false);
	Backdrop().UnPauseCommon();
}

// Also closes the answers and stops the fog, which OnSkip leaves alone, because a broken script
// can no longer do it.
void LuaBustUpModule::OnScriptBroken() {
	Answers().Close();
	BustupObjectManager::Instance()->StopFog();
	EndActionWait();
	UnSetup();
	Window().CloseTextBox(false);
	// Lifts the pause only if it is the talk's own, so that one of another type survives.
	if (Backdrop().IsPause() && Backdrop().Type() == UIPauseUtil::PauseType::BustUp) Backdrop().UnPauseCommon();
}

void LuaBustUpModule::CleanUpAtEventEnd() {
	// The queued action holds this module's address, so the module has to outlive the event.
	evet::EventManager::Instance()->AddEventEndAction({this, &Self::OnEventEnd});
}

void LuaBustUpModule::OnEventEnd() {
	EndActionWait();
	Portraits().UnsetAllCharas();
	_otherName.clear();
}

} // namespace Kestle::Lua
