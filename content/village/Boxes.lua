-- Lets the boxes and boards that stand about the village be used.
local Ways, v = Include 'land/Ways', Include 'tables/shared/Village'

local function Usable(event, x, z, width)
	return Object(event) { position = {x, v.LevelAt(x, z), z}, layer = 'StageObject',
		BoxCollider { trigger = true, center = {0, 0.8, 0}, size = {width, 1.6, 1.2} }, Ways.Use(event, 1.2 + width / 2) }
end

-- Floats over the shipping box while there is something in it.
local function Balloon(x, z)
	local kit = Include 'ui/Kit'
	return Object 'ShippingBalloon' { position = {x, v.LevelAt(x, z) + 1.7, z}, scale = 0.008, Canvas { space = 'World' }, RectTransform { size = {100, 100} },
		DeliveryBoxBalloon { icon = 'Turnip', tweens = 'Bubble', check = 'Assets/ui/icons/Check.png' },
		Object 'Bubble' { kit.At('Center', 0, 0, 96, 96), BTweenGroup {}, CanvasGroup { alpha = 0 }, kit.InAndOut(0.4), kit.Sway('Wait', {0, 0}, {0, 10}, 0.9),
			kit.Box(kit.c.Paper, { radius = 48, outline = 4, outlineColor = kit.c.PaperEdge }), kit.Icon(kit.Fill(14), 'Turnip') } }
end

return { Usable('Deliverybox', 46, -3, 1.8), Balloon(46, -3), Usable('Mailbox', 50, -3, 1), Usable('BulletBoard', -38.6, -7.4, 2) }
