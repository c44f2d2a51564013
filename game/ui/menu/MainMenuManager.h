#pragma once

#include "game/core/SingletonBehaviour.h"

// The main menu, with its pages.
class MainMenuManager : public SingletonBehaviour<MainMenuManager> {
public:
	bool IsOpenMainMenu() const;

	void SetUpdatePriority() override;
};
