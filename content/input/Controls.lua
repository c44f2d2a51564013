-- What the player can do, and with what. The game asks for these actions by name; one map of them
-- is in use at a time.

Map 'Player' {
	Stick 'Move' { '<Gamepad>/LeftStick' },
	Stick 'Look' { '<Gamepad>/RightStick' },
	Button 'LookTop' { '<Gamepad>/RightStickPress' },
	Button 'LookReset' { '<Gamepad>/LeftShoulder' },
	Button 'ShoulderR' { '<Gamepad>/RightShoulder' },

	Button 'East' { '*/{Submit}', '<Keyboard>/Enter' }, -- talk, pick, work
	Button 'South' { '*/{Cancel}', '<Keyboard>/Escape' }, -- stop that
	Button 'North' { '<Gamepad>/X' },
	Button 'West' { '<Gamepad>/Y' },
	Button 'Flute' { '<Gamepad>/LeftTrigger' }, -- call a horse
	Button 'Dash' { '<Gamepad>/RightTrigger' },
	Button 'Cancel' { '*/{Cancel}', '<Keyboard>/Escape' },

	-- Not the stick: walking off ends the work whose next place is being chosen.
	Steps 'Navigate' { '<Gamepad>/Dpad' },
	Button 'Up' { '<Gamepad>/Up' },
	Button 'Down' { '<Gamepad>/Down' },
	Button 'Left' { '<Gamepad>/Left' },
	Button 'Right' { '<Gamepad>/Right' },

	Button 'OpenItemBag' { '<Gamepad>/X' },
	Button 'OpenFarmPad' { '<Gamepad>/Select', '<Gamepad>/Start' },
	Button 'OpenMenu' { '<Gamepad>/Start' },
}

Map 'UI' {
	Steps 'Navigate' { '<Gamepad>/Dpad', '<Gamepad>/LeftStick' },
	Button 'Submit' { '*/{Submit}', '<Keyboard>/Enter' },
	Button 'Cancel' { '*/{Cancel}', '<Keyboard>/Escape' },
	Button 'XButton' { '<Gamepad>/X' },
	Button 'YButton' { '<Gamepad>/Y' },
	Button 'StartButton' { '<Gamepad>/Start' },
	Stick 'RightStick' { '<Gamepad>/RightStick' },
	Button 'LShoulder' { '<Gamepad>/LeftShoulder' },
	Button 'RShoulder' { '<Gamepad>/RightShoulder' },
	Button 'LTrigger' { '<Gamepad>/LeftTrigger' },
	Button 'RTrigger' { '<Gamepad>/RightTrigger' },
	Button 'LeftStickPress' { '<Gamepad>/LeftStickPress' },
	Button 'RightStickPress' { '<Gamepad>/RightStickPress' },
}

Map 'Event' {
	Button 'Confirm' { '*/{Submit}', '<Keyboard>/Enter' },
	Button 'Skip' { '<Gamepad>/Y' },
	Stick 'Select' { '<Gamepad>/LeftStick', '<Gamepad>/Dpad' },
	Button 'Cancel' { '*/{Cancel}', '<Keyboard>/Escape' },
}

Map 'RidingTournament' {
	Button 'Submit' { '*/{Submit}', '<Keyboard>/Enter' },
	Button 'Cancel' { '*/{Cancel}', '<Keyboard>/Escape' },
}

Map 'AppQuit' {
	Steps 'Navigate' { '<Gamepad>/Dpad', '<Gamepad>/LeftStick' },
	Button 'Submit' { '*/{Submit}', '<Keyboard>/Enter' },
	Button 'Cancel' { '*/{Cancel}', '<Keyboard>/Escape' },
	Button 'XButton' { '<Gamepad>/X' },
}

-- The developers' menu has the keys to itself.
Map 'Debug' {}

-- The keyboard is a gamepad whose controls are these keys. Prompts show the first of each, but Enter and Escape for A and B.
Keyboard {
	LeftStick = { up = 'W', down = 'S', left = 'A', right = 'D' },
	RightStick = { up = 'I', down = 'K', left = 'J', right = 'L' },
	gentle = 'LeftShift', -- walk

	Up = { 'Up' },
	Down = { 'Down' },
	Left = { 'Left' },
	Right = { 'Right' },

	A = { 'Space' },
	B = { 'C', 'Backspace' },
	X = { 'F' },
	Y = { 'R' },
	LeftShoulder = { 'Q' },
	RightShoulder = { 'E' },
	LeftTrigger = { 'Z', 'Y' }, -- keys go by their place, and these two have each other's on a German keyboard
	RightTrigger = { 'X' },
	LeftStickPress = { 'G' },
	RightStickPress = { 'V' },
	Select = { 'Tab' },
	Start = { 'T' },
}
