#pragma once

// Small things that all screens share.
class UIUtil {
public:
	// Who has the screen for a while: bits of a mask.
	enum ControlFlag : int {
		General = 1,
		Player = 2,
		BustUp = 4,
		Event = 8,
		System = 16,
		Tournament = 32,
		SelectBar = 64,
		EventWindow = 128,
		Tips = 256,
		CommonDialog = 512,
		Action = 1024,
	};

	// Actions of the UI's set, in the frame in which they are pressed.
	static bool IsPressedSubmitAction();
	static bool IsPressedCancelAction();
};
