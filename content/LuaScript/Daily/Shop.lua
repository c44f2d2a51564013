-- Across a shop's counter.
local play, wait, chat = require 'Play', require 'Wait', require 'Chat'

local shops = {
	Dorrit = { 'SHOP_ITEM', { 'One customer, carry the one. What will it be?', 'Ein Kunde, eins im Sinn. Was darf’s sein?', cancel = true } },
	Bruna = { 'SHOP_ANIMAL', { 'Bright eyes, sound legs. Good. What do you need?', 'Klare Augen, gute Beine. Brav. Was brauchst du?', cancel = true } },
	Rosalba = { 'SHOP_COOKING', { 'You’re thin. Order something.', 'Du bist dünn. Bestell was.', cancel = true } },
	Gregor = { 'SHOP_CRAFT', { 'Whatever it is: Thursday.', 'Egal was es ist: Donnerstag.', cancel = true } },
	Kofi = { 'SHOP_PEDDLLER', { 'Just in time! I have one left. Of everything.', 'Gerade noch rechtzeitig! Eins hab ich noch. Von allem.', cancel = true } },
}
local BUY, SELL, TALK = 1, 2, 3

function main()
	local clerk, you = play.CastTarget()
	local shop, greeting = table.unpack(shops[clerk.person.name])
	chat.Greet(clerk, you)
	if not GameInfo.GetEventFlag(clerk.person.met) then chat.Chat(clerk) end
	local wish = clerk.Asks(greeting, { 'Buy', 'Kaufen' }, { 'Sell', 'Verkaufen' }, { 'Talk', 'Plaudern' }, { 'Nothing today', 'Heute nichts' })
	if wish == TALK then chat.Chat(clerk) end
	play.Curtain()
	if wish == TALK then GameInfo.AfterDailyTalk(Target) end
	if wish ~= BUY and wish ~= SELL then return end

	play.Tip 'Shop_001'
	UIWindow.OpenItemShop(ShopId[shop], wish == BUY and 0 or 1)
	wait.For(UIWindow.IsClosedItemShop)
	for _, group in ipairs { 'Items', 'Foods', 'Materials' } do -- a larger bag may have been bought
		Quest.RefreshInventoryCapacity(ItemCategoryGroup[group], InventoryType.Itembag)
	end
end
