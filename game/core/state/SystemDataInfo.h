#pragma once

#include "engine/base/DateTime.h"
#include "engine/base/Language.h"
#include "game/core/save/SaveFields.h"
#include "game/core/state/GameTime.h"
#include "game/core/update/SingletonBehaviour.h"

#include <array>

// The data that all saved games share: a summary of each slot, the language, and the time of the
// last save.
class SystemDataInfo : public SingletonBehaviour<SystemDataInfo> {
public:
	static constexpr int32_t S_VERSION = 4;
	static constexpr int32_t S_SAVE_SLOT = 3;
	static constexpr int32_t TIME_STAMP_ADD_VERSION = 4; // the first version with a time stamp

	// Bits for the buildings that the title's village shows, one for each TITLEPLACEMENTFLAGTYPE from
	// PublicBathOpen on.
	enum TitlePlacementFlag : int32_t {
		None = 0,
		PublicBathOpen = 1,
		MineOpen = 2,
		FertilizerManufacturerOpen = 4,
		UnmannedStoreOpen = 8,
		SoilConditionerOpen = 16,
		BulletinBoardOpen = 32,
		SouvenirShopOpen = 64,
		OrchardOpen = 128,
		VillageCenter = 256,
		VillageCenterField = 512,
		NewsPaperVendorOpen = 1024,
		LargeFarmAdvanced = 2048,
		BusStop = 4096,
	};

	struct SaveSlotData {
		bool _isExist = false;
		bool _isClear = false; // the main story is finished
		int32_t _year = 0;     // from 1; month and day count from 0
		int32_t _month = 0;
		int32_t _day = 0;
		std::string _pName;
		int32_t _playTime = 0; // in seconds
		int32_t _gameTime = 0; // minutes since midnight
		int32_t _pType = 0;    // the player's CHARACTERPARAM and looks
		int32_t _pSkin = 0;
		int32_t _pHair = 0;
		int32_t _pEye = 0;
		int32_t _partner = 0; // CHARACTERPARAM; 0: none
		int32_t _child = 0;
		int32_t _cSkin = 0;
		int32_t _cHair = 0;
		int32_t _chapterProgress = 0;
		int32_t _houseLv = 0;
		int32_t _animalHouseLv = 0;
		int32_t _fieldLv = 0;
		int32_t _landDevLv = 0;
		int32_t _forestLv = 0;
		int32_t _goddesLakeLv = 0;
		int32_t _restaurantLv = 0;
		int32_t _titleFlags = None;

		bool operator==(const SaveSlotData&) const = default;
	};

	// Resets to the state of the very first start.
	void Initialize();

	// False for a version that isn't known. Whenever reading fails, nothing but Version has changed.
	bool ReadData(BinaryReader& reader);
	void WriteData(BinaryWriter& writer) const;
	int32_t Version() const { return _version; } // of the last file that was read; 0: none

	bool IsExistSaveData() const;
	bool IsExistSaveData(int32_t slot) const { return GetSaveSlotData(slot)._isExist; }
	const SaveSlotData& GetSaveSlotData(int32_t slot) const { return _data.saveSlot.at(uint32_t(slot)); }
	// Also makes the slot the last used one.
	void SetSaveSlotData(int32_t slot, const SaveSlotData& data);

	// Replaces the summaries by those from the saved games themselves. `newestSlot` was saved last, at `stamp`; -1:
	// none.
	void MendSummaries(const std::array<SaveSlotData, S_SAVE_SLOT>& summaries, int32_t newestSlot,
					   const DateTime& stamp);

	SystemLanguage GetLanguage() const;
	void SetLanguage(SystemLanguage language) { _data.languageCode = language; }

	const DateTime& TimeStamp() const { return _data.timeStamp; } // of the last save
	void SetTimeStamp() { _data.timeStamp = DateTime::Now(); }
	bool SawCloudSaveUi() const {
		return _data.sawCloudSaveUi;
	} // the player has been asked to choose between local and cloud games
	void SetSawCloudSaveUi(bool saw) { _data.sawCloudSaveUi = saw; }

	// Season, chapter and placement flags of the slot that was used last; 0 when there is none.
	DateInfo::SeasonId GetSeasonId() const;
	int32_t ChapterProgressState() const;
	int32_t GetTitlePlacementFlagValue(int32_t type) const; // a TITLEPLACEMENTFLAGTYPE: a level, or 1 for open
	static TitlePlacementFlag GetPlacementFlagFromFlagType(int32_t type);
	int32_t Debug_GetLastSaveSlot() const { return _data.lastSaveIdx; }

	void OnCreate() override;
	void SetUpdatePriority() override;

private:
	struct Data {
		std::array<SaveSlotData, S_SAVE_SLOT> saveSlot;
		DateTime timeStamp;
		SystemLanguage languageCode = SystemLanguage::English;
		int32_t lastSaveIdx = -1;
		bool sawCloudSaveUi = false;

		void Fields(SaveFields& fields, int32_t version);
	};

	const SaveSlotData* LastSlot() const;

	Data _data;
	int32_t _version = 0;
};
