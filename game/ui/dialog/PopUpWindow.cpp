#include "game/ui/dialog/PopUpWindow.h"

#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/world/Publish.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/tween/BTweenGroup.h"

COMPONENT(PopUpWindow)
void PopUpWindow::Publish(Publisher& window) {
	window.Required("text", &PopUpWindow::_text);
	window.Required("tweens", &PopUpWindow::_BTweenGroup);
	window.Required("canvas", &PopUpWindow::_canvas);
}

void PopUpWindow::Open(int msgId, float time, int sortOrder, Delegate<void()> onClose) {
	_onClose = std::move(onClose);
	Open(Msg::MessageManager::Instance()->GetMessage(msgId), time, sortOrder);
}

void PopUpWindow::DebugOpen(const std::string& text) { Open(text, 1, 99999); }

void PopUpWindow::Open(const std::string& text, float time, int sortOrder) {
	_text->SetText(text);
	Show();
	_BTweenGroup->PlayAndOthersPause(CommonTweenID::IN);
	_time = time;
	_canvas->SetSortingOrder(sortOrder);
	_state = State::In;
}

void PopUpWindow::OnUpdate() {
	switch (_state) {
	case State::In:
		if (!_BTweenGroup->IsPlaying()) _state = State::Wait;
		break;
	case State::Wait:
		_time -= Time::Delta();
		if (_time <= 0) Close();
		break;
	case State::Out:
		if (_BTweenGroup->IsPlaying()) break;
		Hide();
		_state = State::Hide;
		if (_onClose) _onClose();
		break;
	case State::Hide:
		break;
	}
}

void PopUpWindow::Close() {
	if (_state != State::In && _state != State::Wait) return;
	_BTweenGroup->PlayAndOthersPause(CommonTweenID::OUT);
	_time = 0;
	_state = State::Out;
}

void PopUpWindow::SetActive(bool isActive) { Host().SetActive(isActive && !IsHide()); }
