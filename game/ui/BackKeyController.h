#pragma once

#include "game/ui/dialog/DialogButton.h"

// Asks whether to leave the game: when the player lets go of the back key, and nobody has used the press; and when
// they close the window. The question waits until no scene and no other window is in the way.
class BackKeyController {
public:
	void OnUpdate(); // called in each frame

	static void ApplicationQuit();

private:
	static bool CanAsk();
	void Ask();
	void OnAnswer(DialogButton button);

	bool _isAsking = false;
	float _secondsAsked = 0;
	bool _selfPause = false;   // the game stands still only for the question
	bool _isPressSeen = false; // the key went down when the question was possible
};
