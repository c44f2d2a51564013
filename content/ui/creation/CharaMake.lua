-- Character creation: two figures on small stages far below the world, their pictures, and the pages.
local kit = Include 'ui/Kit'
local pages = Include 'ui/creation/Pages'
local c, At, Fill, Box = kit.c, kit.At, kit.Fill, kit.Box

local function Stage(who, x)
	return Object(who .. 'Stage') {
		position = {x, -700, 0}, layer = 'ModelViewer',
		CharaMakePreview { isFemale = who == 'Female', camera = 'Eye', stand = 'Stand', picture = who .. 'Picture/View' },
		Object 'Eye' {
			rotation = {6, 180, 0}, active = false,
			Camera {
				fieldOfView = 22, feedsScreen = true, clear = 'Color', background = '#DCECC8', far = 20, order = -5,
				layers = {'ModelViewer'},
			},
		},
		Object 'Lamp' { position = {1.2, 2.6, 3.2}, Light { color = '#FFE9C8', intensity = 2.2, range = 10 } },
		Object 'Stand' {},
		Object 'Lawn' {
			layer = 'ModelViewer',
			MeshRenderer {
				mesh = Shapes { Cylinder { at = {0, -0.06, 0}, radius = 0.62, height = 0.06, color = c.GrassLight } },
			},
		},
	}
end
local function Picture(who)
	return Object(who .. 'Picture') {
		At('Center', 0, 0, 680, 820),
		Box(c.Paper, kit.Raised(24, { radius = 56 })),
		Object 'View' { Fill(14), RawImage { radius = 44 } },
	}
end

local whole, half, face = { camera = {0, 1.38, 5.4} }, { camera = {0, 1.42, 3.6}, turn = -14 },
	{ camera = {0, 1.46, 2.5}, turn = -8 }

Object 'CharaMake' {
	CharaMakeManager {
		tweens = 'Screen', background = 'Backdrop', header = 'Question', headerIcon = 'HeaderIcon',
		closeButton = 'CloseCreation', gamepad = 'Gamepad', gender = 'Gender', appearance = 'Appearance',
		birthday = 'Birthday', nameDialog = 'InputFieldDialog', check = 'Screen/Check',
		previews = {'MaleStage', 'FemaleStage'},
		-- Figure, name, skin, hair, eyes, clothes, birthday, profile.
		views = { whole, half, half, { camera = {0, 1.52, 3}, turn = -24 }, face, whole, half, whole },
	},
	Stage('Male', 0),
	Stage('Female', 50),
	Object 'Screen' {
		kit.Screen(400), BTweenGroup {},
		CanvasGroup { alpha = 0 },
		kit.Tween(BTweenAlpha, 'In', 0.25, 0, 1, { mode = 'CanvasGroup' }),
		kit.Tween(BTweenAlpha, 'Out', 0.2, 1, 0, { mode = 'CanvasGroup' }),
		Object 'Backdrop' {
			Fill(),
			Box('#FDF0D8', { topColor = '#A5D4E6' }),
			kit.Valley(330),
		},
		Object 'Figures' {
			At('Center', 0, -30, 1600, 820),
			HorizontalLayout { spacing = 240, alignment = 'Left' },
			Picture 'Male',
			Picture 'Female',
		},
		Object 'Header' {
			At('Center', 0, 460, 900, 100),
			Box(c.Paper, kit.Raised(12, { radius = 50, outline = 4, outlineColor = c.PaperEdge })),
			Object 'HeaderIcon' { At('Left', 66, 0, 72, 72), Image { keepAspect = true } },
			kit.Text('Question', Fill(116, 4, 70, 0), '', { size = kit.size.title, wrap = false, fit = true }),
		},
		pages.Gamepad(),
		pages.Gender(),
		pages.Appearance(),
		pages.Birthday(),
		pages.Check(),
		Copy 'Assets/ui/screens/InputFieldDialog.lua' { with = { x = 390 } },
		kit.Close('CloseCreation', At('Center', 846, 460, 92, 92)),
	},
}
