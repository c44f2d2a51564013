#pragma once

// Let trees and stones come back overnight.
// Stand-in: none do.
class TreeInfoUpdater {
public:
	void OnDayFinished() {}
};

class StoneInfoUpdater {
public:
	void OnDayFinished() {}
};
