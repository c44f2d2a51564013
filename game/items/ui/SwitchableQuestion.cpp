/*
 * Puts a question through the common dialog, or answers yes straight away when the option's flag
 * is set, so the callback may run before this call returns.
 */
#include "game/items/ui/SwitchableQuestion.h"

#include "game/core/state/GameInfo.h"
#include "game/core/state/OptionInfo.h"
#include "game/ui/UIManager.h"

void item::AskUnlessSwitchedOff(COMMONDIALOGPARAM::Defs question, OPTIONDIALOGTYPE::Defs option,
								Delegate<void(bool)> answered) {
	if (GameInfo::Instance()->OptionInfo().GetDialogFlag(option)) return answered(true);
	const auto closed = [answered](DialogButton button) {
		// Other ways of closing the dialog count as no.
		answered(button == DialogButton::Yes || button == DialogButton::OK);
	};
	const auto ticked = [option](bool isTicked) { GameInfo::Instance()->OptionInfo().SetDialogFlag(option, isTicked); };
	UIManager::Instance()->OpenCommonDialog(question, closed, 0, CommonUIFade::OrderType::Default, true, ticked);
}
