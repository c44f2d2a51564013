#pragma once

#include "game/ui/dialog/DialogButton.h"

// Asks whether to leave the game: when the player lets go of the back key, and nobody has used the press; and when
// they close the window, also while another window waits for them. Else the question comes once nothing is in the way,
// and again if a notice takes its place.
class BackKeyController {
public:
	void OnUpdate(); // called in each frame

	static void ApplicationQuit();

private:
	void Ask();
	static void OnAnswer(DialogButton button);

	float _secondsAsked = 0;
	bool _hasWaited = false;   // the player has closed the window a while ago
	bool _isPressSeen = false; // the key went down when the question was possible
};
