#pragma once

#include "engine/base/Language.h"
#include "game/core/SingletonBehaviour.h"

// What is saved of the game as a whole: its language, and a summary of each slot.
class SystemDataInfo : public SingletonBehaviour<SystemDataInfo> {
public:
	SystemLanguage GetLanguage() const { return _language; }

	void SetUpdatePriority() override;

private:
	SystemLanguage _language = DeviceLanguage();
};
