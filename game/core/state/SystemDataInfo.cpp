#include "game/core/state/SystemDataInfo.h"

#include "engine/base/Text.h"
#include "engine/world/Publish.h"
#include "game/environment/GameTime.h"

#include "masterdata/TitlePlacementFlagType.h"

#include <algorithm>

COMPONENT(SystemDataInfo)

namespace {

using Slot = SystemDataInfo::SaveSlotData;

// What follows the player's name in the file. The oldest version ends with the chapter.
constexpr int32_t Slot::* NUMBERS[] = {
	&Slot::_playTime,      &Slot::_gameTime,     &Slot::_pType,           &Slot::_pSkin,
	&Slot::_pHair,         &Slot::_pEye,         &Slot::_partner,         &Slot::_child,
	&Slot::_cSkin,         &Slot::_cHair,        &Slot::_chapterProgress, &Slot::_houseLv,
	&Slot::_animalHouseLv, &Slot::_fieldLv,      &Slot::_landDevLv,       &Slot::_forestLv,
	&Slot::_goddesLakeLv,  &Slot::_restaurantLv, &Slot::_titleFlags,
};
constexpr std::size_t NUMBERS_OF_VERSION_1 = 11;

// By title placement type.
constexpr int32_t Slot::* LEVELS[] = {
	&Slot::_houseLv,  &Slot::_animalHouseLv, &Slot::_fieldLv,      &Slot::_landDevLv,
	&Slot::_forestLv, &Slot::_goddesLakeLv,  &Slot::_restaurantLv,
};

Slot ReadSlot(BinaryReader& reader, int32_t version) {
	Slot slot;
	slot._isExist = reader.ReadBool();
	slot._isClear = reader.ReadBool();
	for (int32_t* value : {&slot._year, &slot._month, &slot._day}) *value = reader.ReadInt32();
	slot._pName = reader.ReadString();
	for (std::size_t i = 0; i < (version == 1 ? NUMBERS_OF_VERSION_1 : std::size(NUMBERS)); i++) {
		slot.*NUMBERS[i] = reader.ReadInt32();
	}
	return slot;
}

void WriteSlot(BinaryWriter& writer, const Slot& slot) {
	writer.WriteBool(slot._isExist);
	writer.WriteBool(slot._isClear);
	for (int32_t value : {slot._year, slot._month, slot._day}) writer.WriteInt32(value);
	writer.WriteString(slot._pName);
	for (auto number : NUMBERS) writer.WriteInt32(slot.*number);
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
	_version = 0;
}

bool SystemDataInfo::ReadData(BinaryReader& reader) {
	_version = reader.ReadInt32();
	if (_version < 1 || _version > S_VERSION) return false;
	Data data;
	for (SaveSlotData& slot : data.saveSlot) slot = ReadSlot(reader, _version);
	data.languageCode = SystemLanguage(reader.ReadInt32());
	if (_version < 3) reader.ReadBytes(25); // options, which belong to the saved games today
	data.lastSaveIdx = reader.ReadInt32();
	if (_version >= TIME_STAMP_ADD_VERSION) {
		DateTime& t = data.timeStamp;
		for (int* value : {&t.year, &t.month, &t.day, &t.hour, &t.minute, &t.second, &t.millisecond}) {
			*value = reader.ReadInt32();
		}
		if (!t.IsValid()) Fail("the last save has no proper date");
		data.sawCloudSaveUi = reader.ReadBool();
	}
	_data = std::move(data);
	return true;
}

void SystemDataInfo::WriteData(BinaryWriter& writer) const {
	writer.WriteInt32(S_VERSION);
	for (const SaveSlotData& slot : _data.saveSlot) WriteSlot(writer, slot);
	writer.WriteInt32(int32_t(_data.languageCode));
	writer.WriteInt32(_data.lastSaveIdx);
	const DateTime& t = _data.timeStamp;
	for (int value : {t.year, t.month, t.day, t.hour, t.minute, t.second, t.millisecond}) writer.WriteInt32(value);
	writer.WriteBool(_data.sawCloudSaveUi);
}

bool SystemDataInfo::IsExistSaveData() const { return std::ranges::any_of(_data.saveSlot, &SaveSlotData::_isExist); }

void SystemDataInfo::SetSaveSlotData(int32_t slot, const SaveSlotData& data) {
	_data.saveSlot.at(uint32_t(slot)) = data;
	_data.lastSaveIdx = slot;
}

SystemLanguage SystemDataInfo::GetLanguage() const {
	return _data.languageCode == SystemLanguage::Japanese ? SystemLanguage::English : _data.languageCode;
}

const SystemDataInfo::SaveSlotData* SystemDataInfo::LastSlot() const {
	const int32_t last = _data.lastSaveIdx;
	return last < 0 || last >= S_SAVE_SLOT ? nullptr : &_data.saveSlot[last];
}

SeasonController::SeasonId SystemDataInfo::GetSeasonId() const {
	const SaveSlotData* slot = LastSlot();
	return SeasonController::SeasonId(slot ? slot->_month % SEASONS : 0);
}

int32_t SystemDataInfo::ChapterProgressState() const {
	const SaveSlotData* slot = LastSlot();
	return slot ? slot->_chapterProgress : 0;
}

int32_t SystemDataInfo::GetTitlePlacementFlagValue(int32_t type) const {
	const SaveSlotData* slot = LastSlot();
	if (!slot) return 0;
	if (type > TITLEPLACEMENTFLAGTYPE::Start) {
		const int32_t flag = GetPlacementFlagFromFlagType(type);
		return (slot->_titleFlags & flag) == flag;
	}
	return type < 0 || type >= int32_t(std::size(LEVELS)) ? 0 : slot->*LEVELS[type];
}

SystemDataInfo::TitlePlacementFlag SystemDataInfo::GetPlacementFlagFromFlagType(int32_t type) {
	const bool isOne = type >= TITLEPLACEMENTFLAGTYPE::PublicBathOpen && type <= TITLEPLACEMENTFLAGTYPE::BusStop;
	return isOne ? TitlePlacementFlag(1 << (type - TITLEPLACEMENTFLAGTYPE::PublicBathOpen)) : None;
}
