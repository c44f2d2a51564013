-- The game's name over the village, which is a scene of its own.
local c = Include 'style/Palette'

Object 'Title' { Canvas {}, TitleUI {}, BGMStarter { soundId = 'BGM_002' },
	Object 'Name' { RectTransform { anchors = 'Top', position = {0, -165}, size = {1400, 260} },
		Label { text = 'Dellby', size = 190, color = c.White, alignment = 'Center', material = 'Assets/Font/House_001.asset' } },
}
