-- For light letters on coloured buttons: a soft shadow.
FontMaterial { shadow = 6, shadowOffset = {0, -5}, shadowColor = '#4A2F1F80' }
