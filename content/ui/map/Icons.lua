-- The icons of the map: those that stand where the village's plan has their places, and the templates of the others.
local kit = Include 'ui/Kit'
local v, sheet = Include 'tables/shared/Village', Include 'village/map/Sheet'
local c, At, Fill, Box = kit.c, kit.At, kit.Fill, kit.Box
local icons = {}

local function Sprite(name) return 'Assets/ui/map/Icon_Map_' .. name .. '.png' end
function icons.Picture(name, rect, sprite)
	return Object(name) { rect, Image { sprite = sprite and Sprite(sprite), keepAspect = true } }
end
local Picture = icons.Picture

local function On(x, z, width, height)
	local across, up = sheet.At(x, z)
	return At('Center', across, up, width, height or width)
end

-- An icon takes touches on its own square. All that is drawn hangs in Look, which grows with the zoom.
local function Icon(name, rect, Kind, fields, looks, padding)
	fields.look = 'Look'
	return Object(name) {
		rect,
		Kind(fields),
		Image { touchable = true, color = '#FFFFFF00', touchPadding = padding or {-4, -4, -4, -4} },
		Object 'Look' { Fill(), looks },
	}
end
local function Sign(name, rect, Kind, fields, more)
	fields.image = 'Sign'
	return Icon(name, rect, Kind, fields, { Picture('Sign', Fill()), more or {} })
end

icons.Sign = Sign

function icons.Facilities()
	local signs = { Sign('Mine_01', On(-50, -64.5, 44), WorldMapMineIcon, { id = 'Mine_01' }) }
	local function Facility(key, x, z, drawing)
		table.insert(signs, Sign(key, On(x, z, 42), WorldMapFacilityIcon, { id = key, drawing = drawing }))
	end
	local function OnRoof(key, building)
		local side, depth = building.size[1] / 2 * sheet.metre, building.size[2] * sheet.metre
		Facility(key, building.door[1], building.door[2] - building.size[2] * 0.72,
			{side, depth * 0.72, side, depth * 0.28})
	end
	for _, building in ipairs(v.Buildings) do
		OnRoof(building.key == 'GeneralShop' and 'SeedShop' or building.key, building)
	end
	OnRoof('PCRoom', v.House[2])
	for level, barn in ipairs(v.Barn) do OnRoof(level == 1 and 'PCRanch' or barn.key, barn) end
	for _, place in ipairs {
		{ 'DocRoom', -67, -6.8 }, { 'HotSpring', -20, -59 }, { 'HonestyBox', 38, -4.5 },
		{ 'EvaluationTournament', -47, -6.4 }, { 'FishingTournament', -16.6, 45.4 }, { 'RidingTournament', -11.2, 22 },
	} do Facility(table.unpack(place)) end
	for season, name in ipairs { 'Spring', 'Summer', 'Autumn', 'Winter' } do
		Facility(name .. 'Festival', table.unpack(Include('festivals/All')[season].sign))
	end
	return signs
end

function icons.PlaceNames()
	local names = {}
	for i, name in ipairs(Include 'tables/shared/MapNames') do
		local size = ({ Region = 40, PlaceName = 34, DetailPlaceName = 23 })[name.kind]
		names[i] = Object(name.key) {
			On(name.x, name.z, 10),
			WorldMapPlaceNameIcon { id = name.key, text = '.' },
			MeshTextEx {
				size = size, color = name.isWater and '#2F6784' or c.Ink, alignment = 'Center', wrap = false,
				material = 'Assets/Font/House_003.asset',
			},
		}
	end
	return names
end

function icons.ChangeObjects()
	local objects = {}
	for i, piece in ipairs(Include 'ui/map/Pieces') do
		local x0, z0, x1, z1 = table.unpack(piece.box)
		objects[i] = Object(piece.key) { On((x0 + x1) / 2, (z0 + z1) / 2, (x1 - x0) * sheet.metre, (z1 - z0) * sheet.metre),
			WorldMapChangeObjectIcon { id = piece.key }, Image { sprite = 'Assets/ui/map/Piece_' .. piece.key .. '.png' } }
	end
	return objects
end

-- A face on a pin, whose point is where the villager stands.
local function Villager(name, Kind)
	return Icon(name, At('Center', 0, 0, 48, 48), Kind, { portrait = 'Face', questMark = 'Request' }, {
		Object 'Point' { At('Center', 0, 12, 16, 16), rotation = {0, 0, 45}, Box(c.Ink, { radius = 3 }) },
		Object 'Plate' { At('Center', 0, 32, 48, 48), Box(c.Paper, { radius = 24, outline = 2.5, outlineColor = c.Ink }) },
		kit.Portrait('Face', At('Center', 0, 33, 44, 44)),
		Object 'Request' { At('Center', -22, 54, 30, 30), active = false, Image { sprite = Sprite 'Quest_001' } },
	}, {0, 30, 0, -32})
end

function icons.Templates()
	local fish, names = {}, {}
	for i = 1, 5 do
		names[i] = 'Fish' .. i
		fish[i] = Object(names[i]) { At('Center', (i - 3) * 26, -32, 34, 34), active = false, Image { keepAspect = true } }
	end
	return {
		Sign('TravelIcon', At('Center', 0, 0, 50, 50), WorldMapFastTravelIcon, {}),
		Sign('FishingIcon', At('Center', 0, 0, 34, 34), WorldMapFishingSpotIcon, { activateByItemId = true, fish = names },
			fish),
		Villager('VillagerIcon', WorldMapNpcIcon),
		Villager('ChildIcon', WorldMapNpcChildIcon),
		Object 'MobIcon' {
			At('Center', 0, 0, 20, 20),
			WorldMapMobNpcIcon { questMark = 'Request' },
			Box(c.Paper, { radius = 10, outline = 3, outlineColor = c.Ink }),
			Object 'Request' { At('Center', 0, 26, 36, 36), active = false, Image { sprite = Sprite 'Quest_001' } },
		},
		icons.Found(),
		Object 'PinMark' { At('Center', 12, 24, 36, 36), WorldMapCommonPart {}, Image { sprite = Sprite 'Pin_001' } },
	}
end

-- What a search finds.
function icons.Found()
	local function Look(sprite) return { Picture('Sign', Fill(), sprite) } end
	return {
		Icon('FindIcon', At('Center', 0, 0, 34, 34), WorldMapItemIconRoot, { point = 'Point' }, {
			Picture('Sign', At('Center', 0, 26, 34, 34), 'Item_001'),
			Object 'Point' { -- one for each find
				At('Center', 0, 0, 16, 16), active = false,
				Box(c.Amber, { radius = 8, outline = 3, outlineColor = c.Ink }),
			},
		}),
		Icon('CropIcon', At('Center', 0, 0, 34, 34), WorldMapItemCoockleIconElm, {}, Look 'Crop_001'),
		Icon('AnimalIcon', At('Center', 0, 0, 34, 34), WorldMapAnimalIcon, {}, Look 'Animal_001'),
	}
end

function icons.Pin()
	return Icon('FreePin', At('Center', 0, 0, 44, 44), WorldMapFreePinIcon, {},
		Picture('Needle', At('Center', 0, 20, 44, 44), 'Pin_001'))
end

function icons.Player()
	return Object 'PlayerIcon' {
		At('Center', 0, 0, 46, 46),
		WorldMapPlayerIcon { look = 'Look', arrow = 'Arrow' },
		Object 'Look' { Fill(), Picture('Arrow', Fill(), 'Player_001') },
	}
end

-- It bobs over its place. At the edge of the view it is a disc with a pointer, in the colour of its pin.
function icons.Balloon(name, color)
	return Object(name) {
		At('Center', 0, 0, 10, 10), BTweenGroup {}, CanvasGroup {},
		WorldMapTodoBalloon {
			button = 'Mark', tweens = '.', pin = 'Pin', base = 'Edge', pointer = 'Turn', radius = 52,
			pinHeight = 28, aboveIcon = 62,
		},
		kit.Tween(BTweenAlpha, 'In', 0.15, 0, 1, { mode = 'CanvasGroup' }),
		kit.Tween(BTweenAlpha, 'Out', 0.1, 1, 0, { mode = 'CanvasGroup' }),
		Object 'Mark' {
			At('Center', 0, 0, 60, 60), UIButtonBase {},
			Image { touchable = true, color = '#FFFFFF00', touchPadding = {0, 0, 0, -10} },
			Object 'Pin' { At('Center', 0, 0, 62, 62), Image {}, kit.Sway('Wait', {0, 0}, {0, 8}, 0.6) },
			Object 'Edge' {
				Fill(),
				Object 'Turn' { At('Center', 0, 0, 92, 92), Image { sprite = Sprite 'Pointer' } },
				Object 'Disc' { At('Center', 0, 0, 52, 52), Box(color, { radius = 26, outline = 4, outlineColor = c.White }) },
				kit.Text('Call', Fill(0, 2, 0, 0), '!', { color = c.White, size = 38 }),
			},
		},
	}
end

return icons
