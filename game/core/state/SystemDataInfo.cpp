/*
 * Keeps what stands outside the single saved games: a summary of each save slot, the language, the
 * slot saved last and a time stamp. OnCreate sets defaults, which ReadData replaces with a file's
 * contents. Reading and writing share the same Fields routines, where the version decides which
 * parts a file has. The getters for the title go through LastSlot and answer 0 when it finds no
 * slot.
 */
#include "game/core/state/SystemDataInfo.h"

#include "engine/base/Text.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameTime.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"

#include "masterdata/CharacterParam.h"
#include "masterdata/TitleBackGroundSettings.h"
#include "masterdata/TitlePlacementFlagType.h"

#include <algorithm>

COMPONENT(SystemDataInfo)

namespace {

using Slot = SystemDataInfo::SaveSlotData;

// By title placement type.
constexpr int32_t Slot::* LEVELS[] = {
	&Slot::_houseLv,  &Slot::_animalHouseLv, &Slot::_fieldLv,      &Slot::_landDevLv,
	&Slot::_forestLv, &Slot::_goddesLakeLv,  &Slot::_restaurantLv,
};

// The title shows a summary unasked, so each value is checked for what it is used as there.
void SlotFields(SaveFields& fields, Slot& slot, int32_t version) {
	// The order of these calls is the layout of a slot in the file, so a new field needs a version
	// check like the one below.
	fields.Bool(slot._isExist);
	fields.Bool(slot._isClear);
	fields.Int(slot._year, 0);
	fields.Int(slot._month, 0, SEASONS - 1);
	fields.Int(slot._day, 0, DAYS_IN_SEASON - 1);
	fields.Text(slot._pName);
	fields.Int(slot._playTime, 0);
	fields.Int(slot._gameTime, 0, 24 * 60 - 1);
	fields.Row(slot._pType, TableAccessor::CharacterParam());
	fields.Int(slot._pSkin, 0, PlayerInfo::SKINS - 1);
	fields.Int(slot._pHair, 0, PlayerInfo::HAIRS - 1);
	fields.Int(slot._pEye, 0, PlayerInfo::EYES - 1);
	fields.Row(slot._partner, TableAccessor::CharacterParam());
	fields.Row(slot._child, TableAccessor::CharacterParam());
	fields.Int(slot._cSkin, 0, PlayerInfo::SKINS - 1);
	fields.Int(slot._cHair, 0, PlayerInfo::HAIRS - 1);
	fields.Row(slot._chapterProgress, TableAccessor::TitleBackGroundSettings());
	// A version 1 slot ends here; its levels and flags keep the values they had before the call.
	if (version < 2) return;
	for (auto level : LEVELS) fields.Int(slot.*level, 0, TITLEPLACEMENTFLAGTYPE_TARGETFLAGS_NUMBER);
	fields.Int(slot._titleFlags);
}

}

void SystemDataInfo::OnCreate() {
	SingletonBehaviour::OnCreate();
	Initialize();
}

void SystemDataInfo::SetUpdatePriority() { InvalidAllUpdate(); }

void SystemDataInfo::Initialize() {
	_data = {};
	_data.languageCode = DeviceLanguage();
	// 0 is a version that ReadData never accepts, so it stands for data that came from no file.
	_version = 0;
}

void SystemDataInfo::Data::Fields(SaveFields& fields, int32_t version) {
	for (SaveSlotData& slot : saveSlot) SlotFields(fields, slot, version);
	fields.Int(languageCode);
	if (version < 3) { // The options stood here; today they belong to the saved games.
		// Reads the 25 bytes into a scratch array, only to get past them to lastSaveIdx.
		for (std::array<uint8_t, 25> options{}; uint8_t& byte : options) fields.Byte(byte);
	}
	fields.Int(lastSaveIdx);
	if (version < TIME_STAMP_ADD_VERSION) return;
	DateTime& t = timeStamp;
	for (int* value : {&t.year, &t.month, &t.day, &t.hour, &t.minute, &t.second, &t.millisecond}) fields.Int(*value);
	// Checked after all seven parts are in, as a day can only be judged together with its month
	// and year.
	fields.Require(t.IsValid());
	fields.Bool(sawCloudSaveUi);
}

bool SystemDataInfo::ReadData(BinaryReader& reader) {
	// _version takes the file's number even when the call then returns false.
	_version = reader.ReadInt32();
	if (_version < 1 || _version > S_VERSION) return false;
	SaveFields fields(reader);
	Data data;
	data.Fields(fields, _version);
	// Replaces the data only after every field has been read, so an exception on the way leaves
	// _data as it was.
	_data = std::move(data);
	return true;
}

void SystemDataInfo::WriteData(BinaryWriter& writer) const {
	SaveFields fields(writer);
	// Fields takes its values by reference to serve both directions, so this const method hands it
	// a copy. The version is an argument and thus handled before any field, where ReadData expects
	// it.
	Data(_data).Fields(fields, fields.Version(S_VERSION));
}

void SystemDataInfo::MendSummaries(const std::array<SaveSlotData, S_SAVE_SLOT>& summaries, int32_t newestSlot,
								   const DateTime& stamp) {
	// With equal summaries the last slot and the time stamp stay too, even if the arguments
	// differ.
	if (summaries == _data.saveSlot) return;
	_data.saveSlot = summaries;
	_data.lastSaveIdx = newestSlot;
	_data.timeStamp = stamp;
	_version = S_VERSION;
}

bool SystemDataInfo::IsExistSaveData() const { return std::ranges::any_of(_data.saveSlot, &SaveSlotData::_isExist); }

void SystemDataInfo::SetSaveSlotData(int32_t slot, const SaveSlotData& data) {
	// A negative slot becomes a huge index through the cast, so at() throws for it as well, before
	// lastSaveIdx changes.
	_data.saveSlot.at(uint32_t(slot)) = data;
	_data.lastSaveIdx = slot;
}

SystemLanguage SystemDataInfo::GetLanguage() const {
	// Japanese is replaced only in the answer; languageCode keeps it and is saved that way.
	return _data.languageCode == SystemLanguage::Japanese ? SystemLanguage::English : _data.languageCode;
}

const SystemDataInfo::SaveSlotData* SystemDataInfo::LastSlot() const {
	const int32_t last = _data.lastSaveIdx;
	// Fields reads lastSaveIdx without limits, so the range is checked here before it is used as
	// an index.
	return last < 0 || last >= S_SAVE_SLOT ? nullptr : &_data.saveSlot[last];
}

DateInfo::SeasonId SystemDataInfo::GetSeasonId() const {
	const SaveSlotData* slot = LastSlot();
	return DateInfo::SeasonId(slot ? slot->_month % SEASONS : 0);
}

int32_t SystemDataInfo::ChapterProgressState() const {
	const SaveSlotData* slot = LastSlot();
	return slot ? slot->_chapterProgress : 0;
}

int32_t SystemDataInfo::GetTitlePlacementFlagValue(int32_t type) const {
	const SaveSlotData* slot = LastSlot();
	if (!slot) return 0;
	// Types above Start are flags and give 1 or 0; the others are levels.
	if (type > TITLEPLACEMENTFLAGTYPE::Start) {
		const int32_t flag = GetPlacementFlagFromFlagType(type);
		return (slot->_titleFlags & flag) == flag;
	}
	// The type is the index into LEVELS: 0 gives _houseLv, 6 gives _restaurantLv, and a type
	// outside the array gives 0.
	return type < 0 || type >= int32_t(std::size(LEVELS)) ? 0 : slot->*LEVELS[type];
}

SystemDataInfo::TitlePlacementFlag SystemDataInfo::GetPlacementFlagFromFlagType(int32_t type) {
	const bool isOne = type >= TITLEPLACEMENTFLAGTYPE::PublicBathOpen && type <= TITLEPLACEMENTFLAGTYPE::BusStop;
	// The bit is the distance from PublicBathOpen, which itself gives 1 << 0 = 1. These bits are
	// saved in _titleFlags, so reordering the types would change what existing files mean.
	return isOne ? TitlePlacementFlag(1 << (type - TITLEPLACEMENTFLAGTYPE::PublicBathOpen)) : None;
}
