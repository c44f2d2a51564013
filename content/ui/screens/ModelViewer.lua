-- Where models stand to be shown in menus: far below the world, before a camera of their own.
local c = Include 'style/Palette'

Object 'ModelViewer' {
	position = {0, -500, 0},
	ModelViewerManager { camera = 'Camera', cameraParent = 'Arm', ground = 'Ground' },
	Object 'Arm' {
		Object 'Camera' {
			Camera {
				enabled = false, fieldOfView = 30, near = 0.2, far = 10, layers = { 'ModelViewer' }, clear = 'Color',
				background = '#FBEBD200',
			},
		},
	},
	Object 'Ground' { active = false, layer = 'ModelViewer' },
}
