#pragma once

namespace fishing {

// The fish of all fishing spots.
// Stand-in: there are none.
class FishingData {
public:
	void Initialize() {}
	void OnDayFinished() {}
	void RepopFish() {}
};

} // namespace fishing
