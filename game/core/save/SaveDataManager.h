#pragma once

#include "engine/base/Binary.h"
#include "engine/base/Notice.h"
#include "game/core/save/SaveDataImpl.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/core/update/SingletonBehaviour.h"

class SaveDataCompare;

// Saves and loads the game, with one operation at a time. Each starts at once and takes some
// frames: wait until IsSavingOrLoading is false, then ask HasFailed.
//
// Where the platform keeps saved games for its players, in a cloud, each game is saved there and on
// this device.
class SaveDataManager : public SingletonBehaviour<SaveDataManager> {
public:
	// The fixed sizes of the files, in bytes.
	static constexpr std::size_t PlayDataSize = 600 * 1024;
	static constexpr std::size_t SystemDataSize = 1024;

	// The slot that is saved to or loaded from next, 0 to 2.
	int32_t SaveDataIdx() const { return _saveDataIdx; }
	void SetSaveDataIdx(int32_t slot);
	// Also when another running copy of the game has saved there, which the list of games doesn't know.
	bool IsSlotTaken(int32_t slot) const;
	// Whether the slot's game is another copy's, and not the one that the list shows.
	bool IsSlotOfAnotherCopy(int32_t slot) const;

	void SaveGameData();
	void LoadGameData();
	// System data: the language and the summaries of the slots. They are read once, at the title.
	void SaveSystemData();
	void LoadSystemFile();
	Notice<> OnLoadSystemFileFinished;
	// In which the first texts are shown, before the title has read the system data.
	static SystemLanguage GetLastLanguage();

	bool IsSavingOrLoading() const { return _isRunning; }
	// Whether the last operation has failed: nothing could be saved, or the file to load is missing or invalid.
	bool HasFailed() const { return _hasFailed; }

	// Reads what the cloud and this device hold. When only one of them holds games, the other gets them
	// too. Calls back with false when they differ and the player has to choose.
	void LoadSystemFileWithCompare(Ref<SaveDataCompare> compareUi, Delegate<void(bool)> callback);
	void SetAlreadySaveDataCompare() { _isAlreadyCheckCompare = true; }
	// Copies all games from the cloud to this device or back. If one of them can't be read, nothing changes.
	void OverwriteCloudLocal(bool isCloudToLocal, Delegate<void()> callback);

	// For developers: a game under any name in the data folder, and the platform's own list.
	void DebugSave(std::string filePath);
	void DebugLoad(std::string filePath);
	void ShowSavedGameUI();
	void StorageiCloud(); // copies every file of this device into the platform's store of texts
	void PopiCloud();     // copies them back

	void OnCreate() override;
	void SetUpdatePriority() override;

private:
	class Running;
	enum class LoadResult { Done, Missing, Refused, Unreachable };
	static bool IsRead(LoadResult result) { return result == LoadResult::Done || result == LoadResult::Missing; }
	using Side = SaveDataImplBase::Side;

	Task<> CoSaveGameData();
	Task<> CoLoadGameData();
	Task<> CoSaveSystemData();
	Task<> CoLoadSystemFile();
	Task<> CoLoadSystemFileWithCompare(Ref<SaveDataCompare> compareUi, Delegate<void(bool)> callback);
	Task<> CoOverwriteCloudLocal(bool isCloudToLocal, Delegate<void()> callback);
	Task<> CoDebugSave(std::string filePath);
	Task<> CoDebugLoad(std::string filePath);
	Task<bool> CompareSides(Ref<SaveDataCompare> compareUi, Running& running);
	Task<> FallBackToDevice();
	Task<bool> OverwriteSaveData(Side from, Side to, bool fromCompareUi);
	Task<bool> CopyGames(Side from, Side to);
	void KeepUnlistedGamesAside();
	void ForEachFile(void (SaveDataImplBase::*act)(SaveType, int32_t));

	// Takes the slot as a parameter, because the player may choose another one during the operation.
	Task<bool> Save(SaveType type, Side side, Bytes image, int32_t slot = 0);
	Task<bool> SaveSystemDataTo(Side side);
	Task<LoadResult> Load(SaveType type, Side side, int32_t slot = 0);
	Task<LoadResult> LoadLatest(SaveType type, int32_t slot = 0);
	Bytes Serialize(SaveType type) const;
	LoadResult Deserialize(SaveType type, Bytes image);
	Task<> RenewSummaries();
	bool KeepAside(const std::string& path, const Bytes& image);
	std::vector<Side> Sides() const;
	auto& OldSlots(Side side) { return _oldSlots[int(side)]; }
	bool IsOld(Side side);
	std::optional<DateTime> WriteTime(int32_t slot) const;

	void StorePlayerPose();
	SystemDataInfo::SaveSlotData CreateSummary() const;

	std::unique_ptr<SaveDataImplBase> _impl;
	int32_t _saveDataIdx = 0;
	bool _isRunning = false;
	bool _hasFailed = false;
	bool _isAlreadyCheckCompare = false;
	// By side and slot: whether the copy there is out of date, because a save has failed.
	std::array<std::array<bool, SystemDataInfo::S_SAVE_SLOT>, 2> _oldSlots = {};
	// By slot: the time of the file on this device when this copy of the game last read or wrote it.
	std::array<std::optional<DateTime>, SystemDataInfo::S_SAVE_SLOT> _knownTimes = {};
};
