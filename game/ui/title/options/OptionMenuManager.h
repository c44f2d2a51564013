#pragma once

#include "game/core/update/SingletonBehaviour.h"

// The menu of options, saves and languages.
// Stand-in: it can't be opened.
class OptionMenuManager : public SingletonBehaviour<OptionMenuManager> {
public:
	bool IsOpenOptionMenu() const;

	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
