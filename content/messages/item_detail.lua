-- The descriptions stand with their goods, in content/goods/.
for _, good in ipairs(Include 'goods/All') do
	Text('DETAIL_' .. good.key) { good.en[3], good.de[3] }
end

Text 'DETAIL_Notepad' { 'For whatever ought to be written down.', 'Für alles, was mal aufgeschrieben gehört.' }
