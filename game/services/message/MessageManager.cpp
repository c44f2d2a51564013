#include "game/services/message/MessageManager.h"

#include "engine/world/Publish.h"

namespace Msg {

COMPONENT(MessageManager)

Ref<MessageManager> MessageManager::instance;

int MessageManager::GetAppLanguageCode(SystemLanguage language) { return language == SystemLanguage::German ? 5 : 2; }

// There are no texts yet.
void MessageManager::SetLanguage(int) {}
void MessageManager::InitializeFont() {}
void MessageManager::InitializeKeyAction() {}
void MessageManager::InitializeQuestElapsed() {}

void MessageManager::OnCreate() {
	if (instance) {
		Destroy();
	} else {
		instance = this;
	}
}

} // namespace Msg
