Object 'InputSystemManager' {
	PlayerInput { actions = 'Assets/input/Controls.lua', defaultMap = 'Player' },
	InputSystemManager {},
}
