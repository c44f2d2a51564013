#pragma once

#include "game/ui/dialog/DialogButton.h"

// Asks whether to leave the game when the device's back key is let go and nothing else is on the screen.
class BackKeyController {
public:
	void OnUpdate(); // called in each frame

	static void ApplicationQuit();

private:
	static bool CanAsk();
	void OnAnswer(DialogButton button);

	bool _selfPause = false;   // the game stands still only for the question
	bool _couldAsk = true;     // whether the question was possible in the previous frame
	bool _isPressUsed = false; // by a window that was open when the key went down
};
