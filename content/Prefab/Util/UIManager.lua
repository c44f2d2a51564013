local c = Include 'style/Palette'

Object 'UIManager' { UIManager {}, UIColorUtil {
	textColors = { c.Ink, '#FFFDF5D0', c.AccentDark, c.Red, '#D9A49A', c.Red, '#C9B693', c.Red },
	imageColors = { c.White, '#E4D8C4' } } }
