-- Each button with its pictures; combinations show two.
local SHARED = { ps = '_ps', xbox = '_xbox' }
local function Picture(button, pad)
	return button and UIAssetPath['icon_guide_btn_' .. button .. '_001_00' .. (SHARED[pad] or '')] or 0
end

local place = 0
local function Button(key, first, second)
	place = place + 10
	local function Pictures(pad) return { Picture(first, pad), Picture(second, pad) } end
	Row(key) {
		right_sort_priority = place,
		button_icon_path = Pictures 'keys', button_icon_path_ps = Pictures 'ps',
		button_icon_path_xbox = Pictures 'xbox',
		button_icon_path_switch_android = Pictures 'xbox', button_icon_path_steam = Pictures 'xbox',
	}
end

-- From left to right, as they stand in the bar
Button('Lstick', 'Lstick')
Button('LstickUD', 'LstickUD')
Button('LstickPush', 'LstickPush')
Button('Rstick', 'Rstick')
Button('RstickUD', 'RstickUD')
Button('RstickPush', 'RstickPush')
Button('PadUD', 'PadUD')
Button('PadLR', 'PadLR')
Button('AR', 'AR')
Button('LR', 'L', 'R')
Button('L', 'L')
Button('R', 'R')
Button('LB', 'L')
Button('RB', 'R')
Button('ZLZR', 'ZL', 'ZR')
Button('ZL', 'ZL')
Button('ZR', 'ZR')
Button('LZL', 'L', 'ZL')
Button('Minus', 'Minus')
Button('Plus', 'Plus')
Button('Minus_PS5', 'Minus')
Button('Plus_PS5', 'Plus')
Button('Yhold', 'Y')
Button('Y', 'Y')
Button('X_B', 'X', 'B')
Button('X', 'X')
Button('B', 'B')
Button('A', 'A')
Button('act_Y', 'Y')
Button('act_X', 'X')
Button('act_B', 'B')
Button('act_A', 'A')
Button('Submit', 'A')
Button('Cancel', 'B')
Button('act_Submit', 'A')
Button('act_Cancel', 'B')
