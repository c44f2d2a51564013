-- Across a shop's counter.
local play, wait, chat = require 'Play', require 'Wait', require 'Chat'

local shops = {
	Dorrit = { 'SHOP_ITEM', { 'One customer, carry the one. What will it be?',
		'Einmal Kundschaft, eins im Sinn. Was darf’s sein?', cancel = true } },
	Bruna = { 'SHOP_ANIMAL', { 'Bright eyes, sound legs. Good. What do you need?',
		'Klare Augen, gute Beine. Brav. Was brauchst du?', cancel = true } },
	Rosalba = { 'SHOP_COOKING', { 'You’re thin. Order something.', 'Du bist dünn. Bestell was.', cancel = true } },
	Gregor = { 'SHOP_CRAFT', { 'Whatever it is: Thursday.', 'Egal, was es ist: Donnerstag.', cancel = true } },
	Kofi = { 'SHOP_PEDDLLER', { 'Just in time! I have one left. Of everything.',
		'Gerade noch rechtzeitig! Eins hab ich noch. Von allem.', cancel = true } },
}
local BUY, SELL, TALK = 1, 2, 3
local BAG_FLAGS, BAG_EXPANSION = { 1101, 1102, 1103 }, 4 -- the larger bags, and the bag's mode that shows new places

local function BagLevel()
	local level = 0
	for i, flag in ipairs(BAG_FLAGS) do level = GameInfo.GetEventFlag(flag) and i or level end
	return level
end

local function ShowLargerBag()
	for _, group in ipairs { 'Items', 'Foods', 'Materials' } do
		Quest.RefreshInventoryCapacity(ItemCategoryGroup[group], InventoryType.Itembag)
	end
	UIWindow.OpenBag(BAG_EXPANSION)
	wait.For(UIWindow.IsClosedBag)
end

function main()
	local clerk, you = play.CastTarget()
	local shop, greeting = table.unpack(shops[clerk.person.name])
	chat.Greet(clerk, you)
	if not GameInfo.GetEventFlag(clerk.person.met) then chat.Chat(clerk) end
	local wish = clerk.Asks(greeting,
		{ 'Buy', 'Kaufen' },
		{ 'Sell', 'Verkaufen' },
		{ 'Talk', 'Plaudern' },
		{ 'Nothing today', 'Heute nichts' })
	if wish == TALK and not require('Presents').Gives(clerk) then chat.Chat(clerk) end
	play.Curtain()
	if wish == TALK then GameInfo.AfterDailyTalk(Target) end
	if wish ~= BUY and wish ~= SELL then return end

	play.Tip 'Shop_001'
	if shop == 'SHOP_ANIMAL' then
		play.Tip 'Anim_007'
		play.NoteTips('Anim_009', 'Anim_010', 'Anim_011', 'Anim_012', 'Anim_013')
	elseif shop == 'SHOP_CRAFT' then
		play.Tip 'Home_003'
		play.NoteTips('Home_008', 'Else_001b')
	end
	local bag = BagLevel()
	UIWindow.OpenItemShop(ShopId[shop], wish == BUY and 0 or 1)
	wait.For(UIWindow.IsClosedItemShop)
	if BagLevel() > bag then ShowLargerBag() end
end
