#include "game/ui/title/SaveDataCompare.h"

#include "engine/world/Publish.h"

COMPONENT(SaveDataCompare)

void SaveDataCompare::SetCloudVersion(int version, const DateTime& timestamp, bool sawCompareUi) {
	_compare.SetCloudVersion(version, timestamp);
	_compare.SawCompareUiCloud = sawCompareUi;
}

void SaveDataCompare::SetLocalVersion(int version, const DateTime& timestamp, bool sawCompareUi) {
	_compare.SetLocalVersion(version, timestamp);
	_compare.SawCompareUiLocal = sawCompareUi;
}
