#pragma once

#include "game/masterdata/Id.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/overlay/CommonUIFade.h"

#include <string>

// What a common dialog shows and how it behaves. Name the fields that differ from the usual:
//
//	UIManager::Instance()->OpenCommonDialog({.text = question, .closed = {this, &Shop::OnAnswer}});
struct DialogRequest {
	std::string text;
	DialogType type = DialogType::YesNo;
	DialogButton defaultButton = DialogButton::Yes;
	DialogClosed closed;
	bool enableCancel = true;
	bool enableFade = true; // darkens the screen behind the dialog
	Id<MsgId> title = 0;    // 0: none, like the picture
	Id<UIASSETPATH> picture = 0;
	int32_t questId = 0; // The request that a dialog of type Quest offers to follow.
	CommonUIFade::OrderType orderType = CommonUIFade::OrderType::Default;
	bool showCheckBox = false;
	InputSystemManager::ActionSetId actionSetId = InputSystemManager::ActionSetId::None; // None: the UI's
	DialogTapCheckBox checkBoxTapped;
	// The player may be busy with something else when the dialog comes: their next press isn't an answer.
	float secondsToRead = 0;
};
