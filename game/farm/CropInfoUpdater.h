#pragma once

// Lets the crops grow overnight.
// Stand-in: nothing grows.
class CropInfoUpdater {
public:
	void OnDayFinished() {}
};
