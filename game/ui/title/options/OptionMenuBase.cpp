/*
 * Gives the option pages their common behaviour: moving in and out, blocking touches while busy,
 * asking questions and saving. Open and Close call the page's hooks before the animation starts.
 * Dialogs are turned into tasks by Answer, so a page can wait for a reply in the middle of its
 * work, and SaveSystemData uses the same way to report a failure.
 */
#include "game/ui/title/options/OptionMenuBase.h"

#include "engine/base/Failure.h"
#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/world/Publish.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/OptionText.h"

#include <optional>

namespace {

constexpr float MIN_LOADING_TIME = 1; // Unscaled seconds, so that the loading icon doesn't flash.

Task<DialogButton> Answer(Delegate<void(DialogClosed)> open) {
	// Shared with the callback, which may outlive this routine and must still have somewhere to
	// write.
	const auto answer = std::make_shared<std::optional<DialogButton>>();
	open([answer](DialogButton button) { *answer = button; });
	// Another dialog may take the place of this one, which then has no answer.
	co_await Until([&] { return *answer || !UIManager::Instance()->IsShowingCommonDialog(); });
	// A dialog that went without an answer counts as cancelled.
	co_return answer->value_or(DialogButton::Cancel);
}

}

void OptionPopUp::Publish(Publisher& popUp) {
	popUp.Required("tweens", &OptionPopUp::_BTweenGroup);
	popUp.Required("message", &OptionPopUp::_completeMessage);
}

void OptionPopUp::Initialize() {
	_window.Initialize(_BTweenGroup->Host(), _BTweenGroup, {.in = "Message_In", .out = "Message_Out"});
	_window.Reset();
}

void OptionPopUp::Open(Id<MsgId> msgId) {
	_completeMessage->SetText(UIUtil::Message(msgId));
	// Starts again from 0, so that a message opened anew gets its full time.
	_completeTime = 0;
	_window.In();
}

void OptionPopUp::Update() {
	// Time counts only in frames for which the window's update returns true.
	if (!_window.Update()) return;
	_completeTime += Time::UnscaledDelta();
	if (_completeTime > COMPLETE_TIME) _window.Out();
}

void OptionMenuBase::Publish(Publisher& page) {
	page.Required("tweens", &OptionMenuBase::_BTweenGroup);
	page.Required("canvasGroup", &OptionMenuBase::_canvasGroup);
}

void OptionMenuBase::SetUp(IOptionMenuManager& manager, std::string_view in, std::string_view out) {
	_manager = &manager;
	_window.Initialize(Host(), _BTweenGroup, {.in = in, .out = out});
	_window.Opened = {this, &OptionMenuBase::OnOpened};
	_window.Reset();
}

void OptionMenuBase::Open() {
	const auto opening = _window.Begin();
	// The page prepares its contents before it is seen coming in.
	OnStarting();
	_window.In();
}

void OptionMenuBase::Close() {
	// Keeps OnFinishing from running again on a page that is closed or already going out.
	if (IsClosed() || _window.Is(State::Finishing)) return;
	OnFinishing();
	_window.Out();
}

void OptionMenuBase::CloseOneFrame() {
	// An open page still gets its OnFinishing; Reset then cuts the animation short.
	Close();
	_window.Reset();
}

void OptionMenuBase::UpdatePage() {
	_window.Update();
	// Set from IsBusy in each frame, so whoever starts or ends work needn't switch touches.
	_canvasGroup->SetTouchable(!IsBusy());
}

Task<> OptionMenuBase::WorkOn(Task<> task) {
	_isWorking = true;
	// Clears the flag even if the task throws.
	const Finally done([&] { _isWorking = false; });
	co_await std::move(task);
}

Task<DialogButton> OptionMenuBase::Ask(COMMONDIALOGPARAM::Defs question) {
	return Answer(
		[question](DialogClosed closed) { UIManager::Instance()->OpenCommonDialog(question, std::move(closed)); });
}

Task<> OptionMenuBase::Tell(Id<MsgId> message) {
	co_await Answer([message](DialogClosed closed) {
		UIManager::Instance()->OpenCommonDialog(
			{.text = UIUtil::Message(message), .type = DialogType::OK, .closed = std::move(closed)});
	});
}

Task<bool> OptionMenuBase::SaveSystemData() {
	const auto saves = SaveDataManager::Instance();
	AlwaysOnDisplayUIContainer::LoadingIcon().PlayAndOthersPause(CommonTweenID::IN);
	saves->SaveSystemData();
	// The minimum comes first, then the rest of the save. A save of 0.2 seconds shows the icon for
	// 1 second, one of 3 seconds for about 3.
	co_await UnscaledSeconds(MIN_LOADING_TIME);
	co_await Until([&] { return !saves->IsSavingOrLoading(); });
	// Done before a failure is reported, so that the report is in the new language too.
	Msg::MessageManager::Instance()->ChangeLanguage(SystemDataInfo::Instance()->GetLanguage());
	AlwaysOnDisplayUIContainer::LoadingIcon().PlayAndOthersPause(CommonTweenID::OUT);

	const bool isSaved = !saves->HasFailed();
	if (!isSaved) co_await Tell(OptionText::OPTION_SAVE_FAILED);
	co_return isSaved;
}
