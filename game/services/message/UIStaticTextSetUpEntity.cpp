/*
 * Carries a list of text objects and message labels, and writes each message into its text. This
 * happens in OnStart unless applyOnStart is off; then someone has to call ApplyMessage.
 */
#include "game/services/message/UIStaticTextSetUpEntity.h"

#include "engine/base/Text.h"
#include "engine/world/Publish.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"

using Msg::MessageManager;

void UIStaticTextMsgIdSet::Publish(Publisher& entry) {
	entry.Required("text", &UIStaticTextMsgIdSet::Text);
	entry.Required("message", &UIStaticTextMsgIdSet::Label);
}

COMPONENT(UIStaticTextSetUpEntity)
void UIStaticTextSetUpEntity::Publish(Publisher& texts) {
	texts.Required("texts", &UIStaticTextSetUpEntity::_staticTexts);
	texts.Optional("applyOnStart", &UIStaticTextSetUpEntity::_applyOnStart);
}

void UIStaticTextSetUpEntity::OnStart() {
	if (_applyOnStart) ApplyMessage();
}

void UIStaticTextSetUpEntity::ApplyMessage() {
	for (const UIStaticTextMsgIdSet& entry : _staticTexts) {
		// Trimmed first, so that spaces around a label in the data don't spoil the lookup.
		entry.Text->SetText(MessageManager::Instance()->GetMessage(Text::Trim(entry.Label)));
	}
}
