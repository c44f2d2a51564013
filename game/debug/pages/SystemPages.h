#pragma once

#include "engine/base/Task.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/debug/menu/DebugMenuWindowConstructorBase.h"
#include "game/masterdata/Id.h"

// Shows the results of a day's end at any time, and sets the village's happiness.
class DebugMenuConstructorVillageUtil : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorVillageUtil() : DebugMenuWindowConstructorBase("VillageUtil") {}
	void CreateWindow() override;

private:
	Task<> PlayResult(Id<UIASSETPATH> dialog, bool isInTheDark);

	int _level = 0; // Of the stars that the results show.
};

// Earns and forgets achievements.
class DebugMenuConstructorAchievement : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorAchievement() : DebugMenuWindowConstructorBase("Achievement") {}
	void CreateWindow() override;
};

// Developers' own saves and settings, the sign-in, and tests of errors and of memory.
class DebugMenuConstructorSaveData : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorSaveData() : DebugMenuWindowConstructorBase("SaveData") {}
	void CreateWindow() override;

private:
	int32_t _saveIdx = 0;
	std::vector<std::vector<uint8_t>> _byteList; // The memory test holds these as long as the page is open.
};

// Dresses the village behind the title. For that it changes the summary of a saved game, and puts it back when it
// is closed.
class DebugMenuConstructorTitle : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorTitle() : DebugMenuWindowConstructorBase("Title BG") {}
	void CreateWindow() override;
	void Initialize(DebugMenuWindow& target, const DebugMenuContext& context) override;

private:
	void OnClose() override;
	void SetPlacement(int32_t value);

	int _seasonID = 0;
	int _settingsIdx = 0;
	int _placementId = 0;
	int32_t _slotIdx = 0;
	SystemDataInfo::SaveSlotData _oldSlotData;
};
