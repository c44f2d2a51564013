-- Letters as they are.
FontMaterial {}
