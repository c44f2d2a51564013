-- The blurred picture of the world behind menus.
local kit = Include 'ui/Kit'

Object 'PauseUtil' {
	kit.Screen(190),
	Image { color = '#FFFFFF00' },
	Blur { material = 'Assets/materials/Blur.lua', blurIterations = 2 },
	UIPauseUtil {
		mainMenuColor = '#FFF3DEFF', itemStrageColor = '#FFF3DEFF', otherMenuColor = '#FFF3DEFF',
	},
}
