#pragma once

// The page of the developers' menu that travels anywhere.
// Stand-in: there is no such menu.
class DebugMenuConstructorFastTravel {
public:
	static void OpenAllFastTravel(); // for the player, too
};
