#pragma once

namespace env {

// Knows in which climate the player is.
// Stand-in: there is only one, and it does nothing to anybody.
class ClimateAreaChecker {
public:
	// Lets heat and cold work again as the hour has them.
	void ReCheckBuffCommon() {}
};

} // namespace env
