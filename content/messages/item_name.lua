-- The names stand with their goods, in content/goods/.
for _, good in ipairs(Include 'goods/All') do
	Text('NAME_' .. good.key) { good.en[1], good.de[1] }
	Text('NAMES_' .. good.key) { good.en[2], good.de[2] }
end

Text 'NAME_Notepad' { 'Notepad', 'Notizblock' }
Text 'NAMES_Notepad' { 'Notepads', 'Notizblöcke' }
