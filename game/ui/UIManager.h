#pragma once

#include "game/core/SingletonBehaviour.h"

// The root of all screens: loads their templates and pictures, and makes those that stay.
class UIManager : public SingletonBehaviour<UIManager> {
public:
	// Loads in the background, or until done.
	void LoadUI(bool isAsync);
	void InstantiateUICanvas_DontDestroy();

	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
