#pragma once

// The page of the developers' menu that travels anywhere. It has no buttons yet.
class DebugMenuConstructorFastTravel {
public:
	static void OpenAllFastTravel(); // for the player, too
};
