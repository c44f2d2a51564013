-- The player's cursor for fields. It has no picture, since the frames of ActionArea mark the tiles.
Object 'CropFieldCursor' { UICursor {} }
