/*
 * Fills a game's options from the first row of the defaults table and carries them through saved
 * games. Fields serves both reading and writing, so the order of its calls is the layout of the
 * file. Confirmations are kept by type, beside the option values.
 */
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

// Gives each type in the table but None an entry with false.
void OptionInfo::ClearDialogFlags() {
	_dialogShowFlags.Clear();
	for (uint32_t type : TableAccessor::OptionDialogType()->GetEnumerator()) {
		if (type != OPTIONDIALOGTYPE::None) _dialogShowFlags.Add(type, false);
	}
}

// A type without an entry counts as not switched off.
bool OptionInfo::GetDialogFlag(uint32_t type) const {
	const bool* flag = _dialogShowFlags.Find(type);
	return flag && *flag;
}

void OptionInfo::Fields(SaveFields& fields) {
	constexpr int32_t LOUDEST = 14, LAST_INPUT_TYPE = 2;
	const int32_t version = fields.Version(S_VERSION);
	fields.Bool(_data._moveTracking);
	fields.Float(_data._zoomCamSpeed);
	fields.Float(_data._slideCamSpeed);
	for (int32_t* volume : {&_data._bgmVolume, &_data._seVolume, &_data._envVolume}) fields.Int(*volume, 0, LOUDEST);
	if (version >= 2) {
		fields.Int(_data._inputType, 0, LAST_INPUT_TYPE);
	} else {
		// A version 1 file holds no input type; without this line the value from before the load
		// would stay.
		_data._inputType = 0;
	}
	// Works on a copy, so that _dialogShowFlags changes only once the whole map has been read.
	OrderedMap<uint32_t, bool> answers = _dialogShowFlags;
	fields.Map(answers, [&](uint32_t& type, bool& isCheck) {
		fields.Int(type); // also a question that isn't asked any more
		fields.Bool(isCheck);
	});
	if (!fields.IsReading()) return;
	ClearDialogFlags(); // A question that the file doesn't list is asked.
	for (const auto& [type, isCheck] : answers) SetDialogFlag(type, isCheck);
}
