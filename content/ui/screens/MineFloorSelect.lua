-- At which floor the player enters the mine.
local kit = Include 'ui/Kit'
local At = kit.At

local function Floor(fields)
	fields.text = 'Name'
	return MineSelectUIItem(fields)
end

Object 'MineFloorSelect' {
	kit.Screen(400), BTweenGroup {},
	MineSelectFloorIUI {
		tweens = '.', content = 'Content', cursor = 'ListCursor', bar = 'Bar', view = 'View', row = 'Floor',
		back = 'Back',
	},
	kit.Wall(),
	kit.Window('Window', At('Center', 0, -10, 720, 700), '', {
		CanvasGroup {},
		kit.InAndOut(),
		kit.List('Floors', At('Top', -8, -360, 540, 530),
			kit.Row('Floor', At('Top', 0, 0, 540, 96), 'Pickaxe', '', { Button = Floor }), { cursor = 'ListCursor' }),
		kit.Close('Back', At('TopRight', -20, -20, 92, 92)),
	}, { message = 'MINE_WHICH_FLOOR' }),
}
