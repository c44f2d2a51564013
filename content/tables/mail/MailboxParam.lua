-- The shops announce each sale four days ahead, once the story has opened them. A letter that is left unread until
-- its sale is over is thrown away.
local Story = require 'shared/Story'

local function Sale(key, shop, opened, letter)
	letter.shop_param, letter.shop_send_day, letter.enable_remove, letter.enable_send_flag_and = shop, 4, 1, { opened }
	Row(key)(letter)
end

Sale('MAIL_SALE_01', 'SHOP_ITEM', Story.Beat(1, 4), {
	title = 'MAIL_GROCER_TITLE', sender_name = 'NAME_Dorrit', sender_icon = 'ICON_NPC_Unq_06',
	body = { 'MailText_SALE_01', 'MailText_SALE_02', 'MailText_SALE_03' },
})
Sale('MAIL_SALE_02', 'SHOP_ANIMAL', Story.Beat(3, 2), {
	title = 'MAIL_DEALER_TITLE', sender_name = 'NAME_Bruna', sender_icon = 'ICON_NPC_Unq_10',
	body = { 'MailText_SALE_01', 'MailText_SALE_04', 'MailText_SALE_05' }, item = { 'Food_01' }, item_num = { 2 },
})
Sale('MAIL_SALE_03', 'SHOP_COOKING', Story.Beat(1, 4), {
	title = 'MAIL_INN_TITLE', sender_name = 'NAME_Rosalba', sender_icon = 'ICON_NPC_Unq_09',
	body = { 'MailText_SALE_01', 'MailText_SALE_06', 'MailText_SALE_07' },
})
