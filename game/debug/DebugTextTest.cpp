/*
 * Borrows the game's own text box to show messages by number. Show raises the box's canvas and
 * remembers its order, and Hide gives that order back. A new number or argument rewrites the text
 * while the box is shown.
 */
#include "game/debug/DebugTextTest.h"

#include "engine/base/Text.h"
#include "engine/canvas/Canvas.h"
#include "game/debug/pages/DebugPageUtil.h"
#include "game/event/talk/TextBox.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/hud/UIIngame.h"

namespace {

constexpr int ORDER_ABOVE_MENU = 30001;

ui::TextBox& Window() { return UIIngame::Instance()->TextBox(); }

}

void DebugTextTest::Show(bool isActive) {
	if (!isActive) return Hide();
	if (!debug::IsInPlay()) return;
	// Done once per showing: a second Show would otherwise remember the raised order as the
	// original, and Hide would restore 30001.
	if (!_canvas) {
		_canvas = Window().Host().Get<Canvas>();
		_sortingOrder = _canvas->SortingOrder();
		_canvas->SetSortingOrder(ORDER_ABOVE_MENU);
	}
	Window().OpenTextBox(false, true, false);
	Active = true;
	ChangeMessage();
}

void DebugTextTest::Hide() {
	// A second Hide ends here, before it reaches the canvas that the first one let go.
	if (!std::exchange(Active, false)) return;
	std::exchange(_canvas, nullptr)->SetSortingOrder(_sortingOrder);
	Window().CloseTextBox(true);
}

void DebugTextTest::JumpMesId(int32_t id) {
	// Negative numbers become 0, so -5 shows message 0.
	_msgId = Max(id, 0);
	ChangeMessage();
}

void DebugTextTest::ChangeMessage() const {
	// While hidden, the number is only kept; the next Show displays it.
	if (!Active) return;
	const auto messages = Msg::MessageManager::Instance();
	Window().Debug_SetText(Format("{} : {}", _msgId, messages->CastMsgLabel(_msgId)), messages->GetMessage(_msgId));
}

void DebugTextTest::ApplyArg() {
	const auto messages = Msg::MessageManager::Instance();
	if (ArgType == Mes) messages->SetArgMessage(ArgValue, ArgIdx);
	if (ArgType == Num) messages->SetArgNum(ArgValue, ArgIdx);
	if (ArgType == Time) messages->SetArgTime(ArgValue, ArgIdx);
	if (ArgType == Money) messages->SetArgMoney(ArgValue, ArgIdx);
	// The message is fetched again after the argument is set, so that the new value appears.
	ChangeMessage();
}
