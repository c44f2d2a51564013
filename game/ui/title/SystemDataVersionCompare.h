#pragma once

#include "engine/base/DateTime.h"

// Two copies of the system data, one from the cloud and one from this device: are they the same, and
// which is newer?
class SystemDataVersionCompare {
public:
	struct VerData {
		int _version = 0; // 0: there is none
		DateTime _timestamp;
	};

	void SetCloudVersion(int version, const DateTime& timestamp) { _networkData = {version, timestamp}; }
	void SetLocalVersion(int version, const DateTime& timestamp) { _localData = {version, timestamp}; }

	bool IsSameData() const;
	bool IsNewLocalData() const;

	// The player has been asked to choose before.
	bool SawCompareUiCloud = false;
	bool SawCompareUiLocal = false;

private:
	VerData _networkData;
	VerData _localData;
};
