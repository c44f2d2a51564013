-- What a gamepad points at fields with. The finger's tip is its place.
local kit = Include 'ui/Kit'

Object 'CropSelectCursor' { kit.At('Center', 0, 0, 0, 0),
	Object 'Hand' { kit.At('Center', -44, 0, 100, 100), Image { sprite = 'Assets/ui/icons/Cursor.png' } } }
