/*
 * Fills the dialog with the text and the request's goods and leaves its course to the window: a
 * touch on the button and the submit action both end in TouchEnded, which starts the closing, and
 * the caller hears OK once the window has closed.
 */
#include "game/items/quest/QuestItemDialog.h"

#include "engine/world/Publish.h"
#include "game/items/quest/QuestViews.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/tween/BTweenGroup.h"

namespace ui {

COMPONENT(QuestItemDialog)
void QuestItemDialog::Publish(Publisher& dialog) {
	dialog.Required("tweens", &QuestItemDialog::_BTweenGroup);
	dialog.Required("text", &QuestItemDialog::_text);
	dialog.Required("ok", &QuestItemDialog::_button);
	dialog.Required("goods", &QuestItemDialog::_goods);
}

void QuestItemDialog::Open(const std::string& textStr, DialogClosed dialogClosed, bool enableFade,
						   Id<QUESTPARAM> questId) {
	_window.Initialize(Host(), _BTweenGroup);
	_window.Opened = [this] { _button->SetActiveTouch(true); };
	_window.Closed = [dialogClosed] { dialogClosed(DialogButton::OK); };
	const auto opening = _window.Begin();
	_button->Init([this](int) { TouchEnded(); });
	// Touch stays off until Opened turns it on, so a tap can't close the window while it is still
	// coming in.
	_button->SetActiveTouch(false);
	_text->SetText(textStr);
	_goods->Show(questId);
	item::PointAtWithPad(_window.Hold(), _button);
	_window.Hold().TakeInput();
	if (enableFade) _window.Hold().Dim();
	UIUtil::PlaySeUIWindowOpen();
	_window.In();
}

void QuestItemDialog::OnUpdate() {
	// Update stands first so that the window moves on in every frame, pressed or not.
	if (!_window.Update() || !UIUtil::IsPressedSubmitAction()) return;
	_button->OnConfirmed();
	TouchEnded();
}

void QuestItemDialog::TouchEnded() {
	UIUtil::PlaySeUISubmit();
	_button->SetActiveTouch(false);
	_window.Out();
}

} // namespace ui
