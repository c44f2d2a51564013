#pragma once

#include "engine/world/Component.h"
#include "game/ui/title/SystemDataVersionCompare.h"

// Asks the player which saved games to keep, when those in the cloud and those on this device differ.
// The screen itself isn't there yet; this much compares the two.
class SaveDataCompare : public Component {
public:
	// What has just been read of each side.
	void SetCloudVersion(int version, const DateTime& timestamp, bool sawCompareUi);
	void SetLocalVersion(int version, const DateTime& timestamp, bool sawCompareUi);
	void SetCloudInfo() {}
	void SetLocalInfo() {}

	bool IsSameData() const { return _compare.IsSameData(); }

private:
	SystemDataVersionCompare _compare;
};
