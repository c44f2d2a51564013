-- Stand-in: the mark on a tile has no picture.
Object 'CropFieldCursor' { UICursor {} }
