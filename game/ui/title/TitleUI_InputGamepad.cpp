/*
 * Moves a cursor over two rows of two buttons and reports moves and decisions to a listener by the
 * button's input index. Initialize must come first, since the listener pointer starts out null.
 */
#include "game/ui/title/TitleUI_InputGamepad.h"

#include "game/core/state/SystemDataInfo.h"
#include "game/ui/UIUtil.h"
#include "game/ui/widget/UIButtonBase.h"

#include <utility>

void TitleUI_InputGamepad::Initialize(ITitleUI_InputGamepadListener& titleUI, Row gameModeBtn, Row safeAreaBtn) {
	_titleUI = &titleUI;
	_gameModeBtn = gameModeBtn;
	_safeAreaBtn = safeAreaBtn;
}

void TitleUI_InputGamepad::CheckGameModeCursor() {
	_isEnableSafeArea = false;
	_gameModeIdx = SystemDataInfo::Instance()->IsExistSaveData() ? 1 : 0;
}

UIButtonBase& TitleUI_InputGamepad::Current() const {
	return _isEnableSafeArea ? *_safeAreaBtn[_safeAreaIdx] : *_gameModeBtn[_gameModeIdx];
}

void TitleUI_InputGamepad::UserInputs() {
	bool up, down, left, right;
	UIUtil::GetNavigationDirection(up, down, left, right);
	int& idx = _isEnableSafeArea ? _safeAreaIdx : _gameModeIdx;
	if (up || down) {
		// Up selects the upper row and down the lower; pressing towards the row the cursor is
		// already in changes nothing and stays silent.
		if (std::exchange(_isEnableSafeArea, up) != up) Change();
	} else if (left || right) {
		// Left is place 0 and right is place 1, without wrapping.
		if (std::exchange(idx, int(right)) != int(right)) Change();
	} else if (UIUtil::IsPressedSubmitAction() && Current().IsEnabled()) {
		_titleUI->OnDecideButton(Current().InputIndex());
	}
}

void TitleUI_InputGamepad::Change() {
	_titleUI->OnChangeButton(Current().InputIndex());
	UIUtil::PlaySeUICursorMove();
}
