-- Lets the boxes and boards that stand about the village be used.
local Ways, v = Include 'land/Ways', Include 'tables/shared/Village'

local function Usable(event, x, z, width)
	return Object(event) {
		position = {x, v.LevelAt(x, z), z}, layer = 'StageObject',
		BoxCollider { trigger = true, center = {0, 0.8, 0}, size = {width, 1.6, 1.2} },
		Ways.Use(event, 1.7 + width / 2),
	}
end

-- Floats over a box while there is something in it.
local function Balloon(name, x, z, component, icon)
	local kit = Include 'ui/Kit'
	return Object(name) {
		position = {x, v.LevelAt(x, z) + 1.9, z}, scale = 0.008, component,
		Object 'Bubble' {
			RectTransform { size = {96, 96} },
			Canvas { space = 'World' },
			BTweenGroup {},
			CanvasGroup { alpha = 0 },
			kit.InAndOut(0.4),
			kit.Sway('Wait', {0, 0}, {0, 10}, 0.9),
			kit.Box(kit.c.Paper, { radius = 48, outline = 4, outlineColor = kit.c.PaperEdge }),
			kit.Icon(kit.Fill(14), icon),
		},
	}
end

-- The goods on the stall: for each kind a cloth over both shelves, with places for one, two and three.
local function Wares(x, z)
	local c, s = Include 'style/Palette', Include 'models/parts/Simple'
	local function Front(name, across, yaw)
		return Object(name) { position = {across, 0.56, 0.22}, rotation = {0, yaw, 0} }
	end
	local function Back(name, across, yaw)
		return Object(name) { position = {across, 0.81, -0.2}, rotation = {0, yaw, 0} }
	end
	local cloths, buckets = {}, {}
	for i, color in ipairs { c.ClothRed, c.ClothBlue, c.ClothGreen } do
		local across = (2 - i) * 0.68
		cloths[i] = {
			s.Box({0.6, 0.012, 0.38}, {across, 0.55, 0.22}, color),
			s.Box({0.6, 0.012, 0.38}, {across, 0.8, -0.2}, color),
		}
		buckets[i] = Object('Bucket' .. i) {
			position = {across, 0, 0},
			HonestyBoxBucket {
				one = 'Only', two = { 'Lower', 'Upper' }, three = { 'First', 'Second', 'Third' }, room = 0.42,
			},
			Front('Only', 0, 10),
			Front('Lower', 0.08, 10),
			Back('Upper', -0.08, -20),
			Front('First', 0.16, 10),
			Front('Second', -0.16, -35),
			Back('Third', 0, -20),
		}
	end
	return Object 'HonestyWares' {
		position = {x, v.LevelAt(x, z), z},
		HonestyBoxEntity { buckets = { 'Bucket1', 'Bucket2', 'Bucket3' }, seenBy = '.' },
		MeshRenderer { castsShadow = false, mesh = Shapes { floats = true, cloths } }, buckets,
	}
end

return {
	Usable('Deliverybox', 46, -3, 1.8),
	Balloon('ShippingBalloon', 46, -3,
		DeliveryBoxBalloon { icon = 'Turnip', tweens = 'Bubble', check = 'Assets/ui/icons/Check.png' }, 'Turnip'),
	Usable('Mailbox', 50, -3, 1),
	Balloon('MailBalloon', 50, -3, MailboxBalloon { tweens = 'Bubble' }, 'Letter'),
	Usable('Honestybox', 38, -3, 2.2), Wares(38, -3),
	Usable('BulletBoard', -38.6, -7.4, 2),
}
