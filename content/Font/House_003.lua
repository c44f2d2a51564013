-- For names on the map: a halo of paper keeps them clear of the drawing.
FontMaterial { weight = 1, outline = 13, outlineColor = '#FBF3DEE6' }
