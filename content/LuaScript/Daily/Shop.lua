-- Across a shop's counter.
local play, wait, chat, story = require 'Play', require 'Wait', require 'Chat', require 'Story'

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
-- Bruna's, as long as there is nowhere to put an animal.
local withoutBarn = { 'Sound legs, but no barn. First the barn, then the beasts. Gregor will build you one yet. Anything else?',
	'Gute Beine, aber kein Stall. Erst der Stall, dann das Vieh. Gregor baut dir schon noch einen. Sonst noch was?',
	cancel = true }
local BUY, SELL, TALK = 1, 2, 3
local BAG_FLAGS, BAG_EXPANSION = { 1101, 1102, 1103 }, 4 -- the larger bags, and the bag's mode that shows new places

-- What the clerk says to a purchase that sets this flag.
local farewells = {
	[322] = { 'A parlour. I was about to say Thursday. Go home and look: it’s up. I blame my daughter.',
		'Eine Stube. Ich wollte gerade Donnerstag sagen. Geh heim und schau: Sie steht. Schuld ist meine Tochter.' },
	[323] = { 'Four stoves and a nursery! If anybody asks, it was very hard work.',
		'Vier Herde und ein Kinderzimmer! Falls jemand fragt: Es war sehr viel Arbeit.' },
	[325] = { 'Room for ten. I’d have built it Thursday; Hedda built it while I was counting your money.',
		'Platz für zehn. Ich hätte ihn Donnerstag gebaut. Hedda hat ihn gebaut, während ich dein Geld gezählt habe.' },
	[326] = { 'The grandest barn I ever stood beside. Do try the echo.',
		'Der prächtigste Stall, neben dem ich je gestanden habe. Probier das Echo aus.' },
	[148] = { 'In the barn before you are. Feed and a pat, every day. Whatever has hooves wants the brush, too.',
		'Ist schon im Stall. Jeden Tag Futter und einmal streicheln. Was Hufe hat, will auch die Bürste.' },
	[149] = { 'That one chose you, you know. It will be at home before you are.',
		'Der Kleine hat dich ausgesucht, weißt du. Er ist vor dir zu Hause.' },
	[150] = { 'Two of them! They’ll have agreed on the sofa by tonight.',
		'Zwei davon! Bis heute Abend sind sie sich über das Sofa einig.' },
}

local function FlagsSet()
	local set = {}
	for flag in pairs(farewells) do set[flag] = GameInfo.GetEventFlag(flag) end
	return set
end

local function SayFarewell(clerk, you, before)
	local lines = {}
	for flag, line in pairs(farewells) do
		if GameInfo.GetEventFlag(flag) and not before[flag] then table.insert(lines, line) end
	end
	if #lines == 0 then return end
	chat.Greet(clerk, you)
	for _, line in ipairs(lines) do clerk.Says(line) end
	play.Curtain()
end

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
	if shop == 'SHOP_ANIMAL' and not story.Has(story.Barn) then greeting = withoutBarn end
	chat.Greet(clerk, you)
	if not chat.Celebrates(clerk) and not GameInfo.GetEventFlag(clerk.person.met) then chat.Chat(clerk) end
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
		play.NoteTips('Home_003', 'Home_008', 'Else_001b')
	elseif shop == 'SHOP_COOKING' then
		play.NoteTips 'Home_004'
	end
	local bag, before = BagLevel(), FlagsSet()
	UIWindow.OpenItemShop(ShopId[shop], wish == BUY and 0 or 1)
	wait.For(UIWindow.IsClosedItemShop)
	if BagLevel() > bag then ShowLargerBag() end
	SayFarewell(clerk, you, before)
end
