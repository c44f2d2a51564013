#pragma once

#include <string>

class Playtester;

// Plays the game from a Lua file, with the deeds of the Playtester. The script runs the frames itself, so it
// can look at the game between any two deeds, and branch.
//
//	Device 'Pad'                      -- 'Touch' (at first), 'Pad' or 'Keyboard': for Choose, Confirm, WalkTo, Use
//	Choose 'New Game'                 -- a button, by its text, name or path
//	WalkTo { 52, 8 }                  -- x and z, or x, y and z; then how near will do, and the most seconds
//	Use 'Well'                        -- an object of the world, or a place
//	while IsBusy() do Confirm() end   -- to the end of a scene
//	Wait(2.5)                         -- seconds
//	WaitFor 'Spring 2'                -- until it is on the screen
//	WaitUntil('it is paid', function() return Money() > 1000 end, 30)
//	if Within(3, IsBusy) then … end   -- false instead of a failure
//	StopWalksWhen(IsBusy)             -- for a scene that begins on the way
//	Expect('the gate is open', Flag(211) == 1)
//	Tap 'Close'    Tap { 960, 540 }   -- pixels from the lower left corner
//	TapWorld { 52, 2, 8 }
//	Drag { { 900, 200 }, { 300, 200 } }
//	Press 'Enter'  Hold('W', 2)       -- keys, named as in Keyboard.h
//	Pad 'Start'    Pad('A', 2)        -- buttons, named as in Gamepad.h
//	Push({ 0, 1 }, 2)                 -- the left stick
//	Type 'Anna'
//	Picture 'title.png'
//	Look()                            -- prints what the screen shows
//	Say 'Done'
//
// PlayQuestions.h lists what it can ask, and `require` finds the files beside it. A deed that fails ends the run,
// with the script's line.
void FollowPlayScript(const std::string& path, Playtester& tester);
