#include "game/core/state/OptionInfo.h"

#include "game/masterdata/TableAccessor.h"

#include "masterdata/OptionDefaultParam.h"
#include "masterdata/OptionDialogType.h"

OptionInfo::OptionData OptionInfo::GetDefaultOptionData() {
	const OPTIONDEFAULTPARAM& defaults = TableAccessor::OptionDefaultParam()->GetDataFromIndex(0);
	return {
		._inputType = defaults.input_mode,
		._moveTracking = defaults.move_ctrl_type != 0,
		._zoomCamSpeed = defaults.zoom_cam_speed,
		._slideCamSpeed = defaults.slide_cam_speed,
		._bgmVolume = defaults.bgm_volume,
		._seVolume = defaults.se_volume,
		._envVolume = defaults.environmental_volume,
	};
}

void OptionInfo::Initialize() {
	_data = GetDefaultOptionData();
	ClearDialogFlags();
}

void OptionInfo::ClearDialogFlags() {
	_dialogShowFlags.Clear();
	for (uint32_t type : TableAccessor::OptionDialogType()->GetEnumerator()) {
		if (type != OPTIONDIALOGTYPE::None) _dialogShowFlags.Add(type, false);
	}
}

bool OptionInfo::GetDialogFlag(uint32_t type) const {
	const bool* flag = _dialogShowFlags.Find(type);
	return flag && *flag;
}

bool OptionInfo::ReadData(BinaryReader& reader) {
	const int32_t version = reader.ReadInt32();
	if (version != 1 && version != S_VERSION) return false;
	_data._moveTracking = reader.ReadBool();
	_data._zoomCamSpeed = reader.ReadFloat();
	_data._slideCamSpeed = reader.ReadFloat();
	for (int32_t* volume : {&_data._bgmVolume, &_data._seVolume, &_data._envVolume}) {
		*volume = reader.ReadInt32();
		if (*volume < 0 || *volume > 14) Fail("there is no volume step {}", *volume);
	}
	_data._inputType = version == 1 ? 0 : reader.ReadInt32();
	ClearDialogFlags(); // those of another saved game
	for (int32_t count = reader.ReadInt32(); count > 0; count--) {
		const uint32_t type = reader.ReadUInt32();
		SetDialogFlag(type, reader.ReadBool());
	}
	return true;
}

void OptionInfo::WriteData(BinaryWriter& writer) const {
	writer.WriteInt32(S_VERSION);
	writer.WriteBool(_data._moveTracking);
	writer.WriteFloat(_data._zoomCamSpeed);
	writer.WriteFloat(_data._slideCamSpeed);
	for (int32_t volume : {_data._bgmVolume, _data._seVolume, _data._envVolume}) writer.WriteInt32(volume);
	writer.WriteInt32(_data._inputType);
	writer.WriteInt32(_dialogShowFlags.Count());
	for (const auto& [type, isCheck] : _dialogShowFlags) {
		writer.WriteUInt32(type);
		writer.WriteBool(isCheck);
	}
}
