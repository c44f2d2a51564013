/*
 * Compares the cloud's and the device's system data by version and time; data from before
 * TIME_STAMP_ADD_VERSION never counts as the same.
 */
#include "game/ui/title/SystemDataVersionCompare.h"

#include "game/core/state/SystemDataInfo.h"

bool SystemDataVersionCompare::IsSameData() const {
	return _networkData._version >= SystemDataInfo::TIME_STAMP_ADD_VERSION &&
		   _networkData._version == _localData._version && _networkData._timestamp == _localData._timestamp;
}

bool SystemDataVersionCompare::IsNewLocalData() const {
	return _localData._version > _networkData._version || _localData._timestamp > _networkData._timestamp;
}
