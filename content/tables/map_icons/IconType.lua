-- What the map shows from how near, what can be pinned, and what the small map never loses.
local function Icon(key, world, region, details, pinned, kept)
	Row(key) {
		ShowScale1 = world, ShowScale2 = region, ShowScale3 = details, CanPined = pinned, MinimapPriority = kept,
	}
end

Icon('Default', 1, 1, 1, 0, 1)
Icon('NPC', 1, 1, 1, 1, 0)
Icon('Todo', 1, 1, 1, 0, 1)
Icon('Pin', 1, 1, 1, 1, 1)
Icon('Quest', 1, 1, 1, 1, 1)
Icon('Item', 0, 0, 1, 0, 0)
Icon('ItemPointer', 0, 1, 1, 0, 0)
Icon('Animal', 0, 1, 1, 1, 0)
Icon('Village', 1, 0, 0, 0, 0)
Icon('Facility', 0, 1, 1, 1, 0)
Icon('Region', 1, 0, 0, 0, 0)
Icon('PlaceName', 1, 1, 0, 0, 0)
Icon('DetailPlaceName', 0, 1, 1, 0, 0)
Icon('Ckl', 0, 0, 1, 0, 0)
Icon('SuperCkl', 0, 0, 1, 0, 0)
Icon('Mine', 1, 1, 1, 1, 0)
Icon('RanchCandidate', 1, 1, 1, 1, 0)
Icon('CurrentRanch', 1, 1, 1, 1, 1)
Icon('FastTravel', 1, 1, 1, 1, 0)
Icon('ChangeObject', 1, 1, 1, 0, 0)
