#pragma once

#include "game/ui/menu/MainMenuPage.h"

namespace ui {

// The main menu's page of requests.
// Stand-in: it lists none.
class QuestMenuManager : public MainMenuPage<QuestMenuManager> {
public:
	enum class QuestFocusType { None, ToDo, QuestId };

	void Initialize(QuestFocusType type, int questId) { MainMenuPage::Initialize(); }
	bool IsExistNewQuest() const { return false; }
	void ResetCache() {}
};

} // namespace ui
