-- The gamepad is gone: how shall we go on?
local kit = Include 'ui/Kit'
local At = kit.At

Object 'DeviceReconnectDialog' { kit.Screen(9000), active = false, BTweenGroup {},
	DeviceReconnectDialog { tweens = '.', canvasGroup = 'Window', buttons = {'WithPad', 'Without'}, padIcon = 'PadIcon' },
	Object 'Dark' { kit.Fill(), Image { color = kit.c.Dim, touchable = true } },
	kit.Window('Window', At('Center', 0, 0, 1100, 600), '', { CanvasGroup {}, kit.InAndOut(),
		kit.Text('Message', At('Top', 0, -176, 960, 170), '', { message = 'CONTROLLER_DISCONNECT_GUIDE_01' }),
		kit.Button('WithPad', At('Bottom', 0, 228, 720, 108), '', { message = 'CONTROLLER_DISCONNECT_RECONNECT' }),
		Object 'PadIcon' { At('Bottom', 292, 232, 64, 64), active = false, Image { keepAspect = true }, OperateGuideIcon { icon = '.' } },
		kit.Button('Without', At('Bottom', 0, 100, 720, 108), '', { message = 'CONTROLLER_DISCONNECT_TAP', look = 'Calm' }),
	}, { message = 'CONTROLLER_DISCONNECT_TITLE' }) }
