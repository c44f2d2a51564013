#pragma once

#include "engine/base/OrderedMap.h"
#include "game/core/save/SavedState.h"

// The player's options. Each saved game has its own.
class OptionInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 2;

	struct OptionData {
		int32_t _inputType = 0; // an InputSystemManager::InputOptionType
		// The player follows a held finger. Otherwise there is a virtual pad on the screen.
		bool _moveTracking = false;
		float _zoomCamSpeed = 0;
		float _slideCamSpeed = 0;
		int32_t _bgmVolume = 0; // volumes are steps from 0 to 14
		int32_t _seVolume = 0;
		int32_t _envVolume = 0;

		bool operator==(const OptionData&) const = default;
	};

	void Initialize();

	const OptionData& Data() const { return _data; }
	void SetData(const OptionData& data) { _data = data; }
	static OptionData GetDefaultOptionData();

	// Whether the player has switched off a confirmation (OPTIONDIALOGTYPE).
	bool GetDialogFlag(uint32_t type) const;
	void SetDialogFlag(uint32_t type, bool isCheck) { _dialogShowFlags.Set(type, isCheck); }

private:
	void Fields(SaveFields& fields) override;
	void ClearDialogFlags();

	OptionData _data;
	OrderedMap<uint32_t, bool> _dialogShowFlags;
};
