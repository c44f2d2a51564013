#pragma once

#include <cstdint>

// Questions about the people of the game that belong to none of them.
class CharacterUtil {
public:
	// Whom the player is married to, or else goes out with: a CHARACTERPARAM; 0: nobody.
	static uint32_t GetPartnerID();
};
