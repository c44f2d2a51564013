-- Icons that Dellby's map has no use for: the sign of a village, the lantern of a home that moves, a shell of a story,
-- the icons of a task without balloons, an outcrop of the mine, and a prompt.
local kit, icons = Include 'ui/Kit', Include 'ui/map/Icons'
local c, At, Fill, Picture = kit.c, kit.At, kit.Fill, icons.Picture
local sign = At('Center', 0, 0, 46, 46)

local function Point(name)
	return Object(name) { At('Center', 0, 0, 40, 40), WorldMapTodoElmIcon {}, Picture('Mark', At('Center', 0, 20, 40, 40), 'Todo_001') }
end

Object 'Spares' {
	At('Center', 0, 0, 0, 0),
	icons.Sign('VillageIcon', sign, WorldMapVillageIcon, { id = 'AnimalHut' }),
	icons.Sign('HomeLantern', sign, WorldMapFastTravelMyHomeIcon, {}),
	Object 'StoryShell' { sign, WorldMapPowerUpCoockleIcon { image = 'Sign' }, Picture('Sign', Fill(), 'Crop_001') },
	Object 'Task' { sign, WorldMapTodoIcon { points = { 'First', 'Second' } }, Point 'First', Point 'Second' },
	Object 'Outcrop' {
		At('Center', 0, 0, 0, 0),
		DowsingMapExtendsControl { alongX = 'Across', alongY = 'Along' },
		Object 'Across' { At('Center', 0, 0, 12, 12), kit.Box(c.Stone) },
		Object 'Along' { At('Center', 0, 0, 12, 12), kit.Box(c.Stone) },
	},
	Object 'Prompt' {
		At('Center', 0, 0, 10, 10),
		WorldMapOperateGuide { image = 'Button', text = 'Text' },
		Object 'Plate' { At('Center', 0, -40, 250, 56), kit.Box(c.Ink, { radius = 28 }) },
		Object 'Button' { At('Center', -80, -40, 50, 50), Image { keepAspect = true } },
		kit.Text('Text', At('Center', 20, -40, 140, 50), '', { size = 30, color = c.White }),
	},
}
