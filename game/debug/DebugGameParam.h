#pragma once

#include "engine/assets/DataAsset.h"

// Remembers how a developer has set up the running game, to set it up so again: after a new start of the
// story, not after a new start of the program. Weather, season, the field's screen and how the player moves
// will join when they can be set.
class DebugGameParam : public DataAsset {
public:
	static void SaveDebugParam();
	static void LoadDebugParam();

	void SetHour(int hour) { _tempHour = hour; } // chosen now, remembered by the next save

	static void Publish(Publisher& param);

private:
	struct DebEnvParam {
		int _hour = -1; // none
		static void Publish(Publisher& param);
	};
	struct DebDispParam {
		bool _isDipsDebugInfo = true;
		static void Publish(Publisher& param);
	};

	void SaveDebugParamImpl();
	void LoadDebugParamImpl() const;

	bool _ignoreBreakDown = false;
	DebEnvParam _dbgEnvParam;
	DebDispParam _dbgDispParam;
	int _tempHour = -1;
};
