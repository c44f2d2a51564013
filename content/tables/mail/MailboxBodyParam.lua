-- The greeting, and for each shop the news of its sale and a last word.
Row 'MailText_SALE_01' { body = 'MAIL_DEAR' }
for i, shop in ipairs { 'GROCER', 'DEALER', 'INN' } do
	Row('MailText_SALE_0' .. 2 * i) { body = 'MAIL_' .. shop .. '_SALE', is_shop_day = 1 }
	Row('MailText_SALE_0' .. 2 * i + 1) { body = 'MAIL_' .. shop .. '_END' }
end
