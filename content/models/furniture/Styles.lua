-- The colours of the styles in which the player's furniture comes.
local c = Include 'style/Palette'

return {
	{ wood = c.Wood, cloth = c.ClothRed },
	{ wood = c.WoodLight, cloth = c.ClothYellow },
	{ wood = c.Door, cloth = c.ClothGreen },
	{ wood = c.RoofBlue, cloth = c.ClothBlue },
	{ wood = c.PlasterRose, cloth = c.Pink },
	{ wood = c.WoodDark, cloth = c.Violet },
	{ wood = c.Plaster, cloth = c.Rust },
}
