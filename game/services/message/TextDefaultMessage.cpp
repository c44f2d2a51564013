/*
 * Looks up a message by its label and puts it into the Label on the same object, once on creation
 * and again whenever SetupText is called.
 */
#include "game/services/message/TextDefaultMessage.h"

#include "engine/canvas/Label.h"
#include "engine/world/Publish.h"
#include "game/services/message/MessageManager.h"

using Msg::MessageManager;

COMPONENT(TextDefaultMessage)
void TextDefaultMessage::Publish(Publisher& text) { text.Required("message", &TextDefaultMessage::_messageLabel); }

void TextDefaultMessage::SetupText() {
	Ref<MessageManager> messages = MessageManager::Instance();
	Ref<Label> text = Host().Get<Label>();
	// If the manager, the Label or the message label is missing, the text stays as it is.
	if (messages && text && !_messageLabel.empty()) text->SetText(messages->GetMessage(_messageLabel));
}

void TextDefaultMessage::OverrideLabel(int msgId) { _messageLabel = MessageManager::Instance()->CastMsgLabel(msgId); }
