-- A cover for the map's picture: a cloud over the farm's overgrown fields, which lifts when the first of them opens.
local kit, sheet = Include 'ui/Kit', Include 'village/map/Sheet'
local x, y = sheet.At(70, 22)

local function Piece(name, Kind, sprite, width, height)
	return Object(name) {
		kit.At('Center', x, y, width, height),
		Kind { flag = 'ExpansionField' },
		Image { sprite = sprite },
		CanvasGroup {}, BTweenGroup {},
		kit.Tween(BTweenAlpha, 'CoverOut', 0.8, 1, 0, { mode = 'CanvasGroup' }),
		kit.Tween(BTweenScale, 'CoverOut', 0.8, {1, 1, 1}, {1.3, 1.3, 1}),
	}
end

Object 'Covers' {
	kit.At('Center', 0, 0, 0, 0),
	WorldMapCoverControl { effects = 'Effects' },
	Piece('Cloud', WorldMapCover, 'Assets/ui/loading/Cloud.png', 380, 240),
	Object 'Effects' { kit.At('Center', 0, 0, 0, 0), Piece('Sparkle', WorldMapCoverBase, 'Assets/ui/icons/Star.png', 90, 90) },
}
