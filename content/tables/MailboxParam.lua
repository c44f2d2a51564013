-- Letters without text aren't sent: nothing sets their flag.
for i = 1, 3 do
	Row('MAIL_SALE_0' .. i) { enable_send_flag_and = { 'Flag_2000' } }
end
