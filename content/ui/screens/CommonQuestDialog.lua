-- A villager's wish, to be taken or turned down.
local kit = Include 'ui/Kit'
local parts, requests = Include 'ui/items/Parts', Include 'ui/items/Requests'
local At = kit.At

Object 'CommonQuestDialog' { parts.Window(),
	CommonQuestDialog { tweens = '.', ok = 'Accept', no = 'Decline', goods = 'Goods', title = 'Sign/Title', days = 'Period' },
	kit.Panel('Window', At('Center', 0, 0, 1100, 600), { kit.Sign('Sign', At('Top', 0, 4, 800, 96), ''),
		requests.Days(At('TopRight', -50, -20, 84, 84)), requests.Goods(At('Top', 0, -236, 1000, 290), 480, true),
		kit.Button('Accept', At('Bottom', -220, 120, 400, 104), '', { message = 'REQUEST_ACCEPT', look = 'Leafy' }),
		kit.Button('Decline', At('Bottom', 220, 120, 400, 104), '', { message = 'REQUEST_DECLINE', look = 'Calm' }),
		kit.KeyCap('Move', At('Bottom', -150, 36, 74, 44), 'PadLR'),
		kit.KeyCap('Choose', At('Bottom', 0, 36, 64, 44), 'Submit', 'GUIDE_CHOOSE') }),
}
