#pragma once

#include "engine/base/Language.h"
#include "engine/world/Component.h"

namespace Msg {

// Gives the game its texts, in the player's language.
class MessageManager : public Component {
public:
	static Ref<MessageManager> Instance() { return instance; }

	// The number of the texts for a language: German has its own, all others read English.
	static int GetAppLanguageCode(SystemLanguage language);
	void SetLanguage(int languageId);

	void InitializeFont();
	void InitializeKeyAction();
	void InitializeQuestElapsed();

	void OnCreate() override;

private:
	static Ref<MessageManager> instance;
};

} // namespace Msg
