-- The end of the story. The names of those who made it will roll here.
local kit = Include 'ui/Kit'

Object 'Endroll' { kit.Screen(0), Image { style = { color = '#FDF0D8', topColor = '#F4B28A' } },
	Object 'Valley' { kit.At('Bottom', 0, 420, 2600, 980), Image { sprite = 'Assets/ui/loading/Valley.png', color = '#FFE7D6' } },
	kit.Text('Thanks', kit.At('Top', 0, -300, 1400, 140), '', { message = 'ENDROLL_THANKS', size = kit.size.hero, color = kit.c.White, material = 1 }) }
