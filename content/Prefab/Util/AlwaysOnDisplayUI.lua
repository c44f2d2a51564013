-- What lies above every screen.
local c = Include 'style/Palette'
local everywhere = RectTransform { anchors = 'Stretch', size = {0, 0} }

Object 'AlwaysOnDisplayUI' { AlwaysOnDisplayUIContainer { fadeManager = 'Fade', loadingScreenControl = 'Loading' },
	Object 'Fade' { Canvas { sortingOrder = 1000 }, CanvasGroup {}, FadeManager { canvasGroup = '.', image = 'Color', canvas = '.' },
		Object 'Color' { everywhere, Image {} } },
	Object 'Loading' { Canvas { sortingOrder = 1001 }, LoadingScreen { canvasGroup = 'Screen' },
		Object 'Screen' { everywhere, CanvasGroup {}, Image { color = c.PaperShade, style = { topColor = c.Paper } },
			Object 'Text' { RectTransform { anchors = 'BottomRight', position = {-260, 80}, size = {400, 60} },
				Label { text = 'Loading …', size = 40, color = c.InkSoft, alignment = 'Right' } } } },
}
