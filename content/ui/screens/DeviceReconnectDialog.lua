-- The gamepad is gone: how shall we go on?
local kit = Include 'ui/Kit'
local At = kit.At

Object 'DeviceReconnectDialog' {
	kit.Screen(9000), active = false, BTweenGroup {},
	DeviceReconnectDialog {
		tweens = '.', canvasGroup = 'Window', window = 'Window', title = 'Title', text = 'Message',
		buttons = {'WithPad', 'Without'}, padIcon = 'PadIcon',
	},
	Object 'Dark' { kit.Fill(), Image { color = kit.c.Dim, touchable = true } },
	kit.Window('Window', At('Center', 0, 0, 1100, 420), '', {
		CanvasGroup {},
		kit.InAndOut(),
		kit.Text('Message', RectTransform { anchors = 'Top', pivot = {0.5, 1}, position = {0, -96}, size = {960, 100} }, '',
			{ fit = true }),
		kit.Button('WithPad', At('Bottom', 0, 228, 720, 108), '', { message = 'CONTROLLER_DISCONNECT_RECONNECT' }),
		Object 'PadIcon' {
			At('Bottom', 292, 232, 64, 64), active = false,
			Image { keepAspect = true },
			OperateGuideIcon { icon = '.' },
		},
		kit.Button('Without', At('Bottom', 0, 100, 720, 108), '', { message = 'CONTROLLER_DISCONNECT_TAP', look = 'Calm' }),
	}),
}
