-- Lets the boxes and boards that stand about the village be used.
local Ways, v = Include 'land/Ways', Include 'tables/shared/Village'

local function Usable(event, x, z, width)
	return Object(event) { position = {x, v.LevelAt(x, z), z}, layer = 'StageObject',
		BoxCollider { trigger = true, center = {0, 0.8, 0}, size = {width, 1.6, 1.2} }, Ways.Use(event, 1.2 + width / 2) }
end

return { Usable('Deliverybox', 46, -3, 1.8), Usable('Mailbox', 50, -3, 1), Usable('BulletBoard', -38.6, -7.4, 2) }
