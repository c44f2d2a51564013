-- The layers that scene objects stand on, and which of them collide. A pair needs to be named by one
-- of the two only. Layers that name nobody are there for rays, cameras and lights.

Layer 'Default' { number = 0, collides = { 'Default' } }
Layer 'IgnoreRaycast' { number = 2, collides = { 'Default' } } -- areas that notice who enters
Layer 'Water' { number = 4 }
Layer 'UI' { number = 5 }

-- The ground, with its rocks and walls, and what stands on it.
Layer 'Stage' { number = 8, collides = { 'Default' } }
Layer 'StageObject' { number = 9, collides = { 'Default', 'Stage' } }
Layer 'Tree' { number = 21, collides = { 'Default', 'Stage' } }

-- Who walks about.
Layer 'Chara' {
	number = 11,
	collides = { 'Default', 'IgnoreRaycast', 'Stage', 'StageObject', 'Tree', 'Chara', 'RoadClosed', 'PlayerOnly' },
}
Layer 'Animal' {
	number = 12,
	collides = { 'Default', 'IgnoreRaycast', 'Stage', 'StageObject', 'Tree', 'Chara', 'Animal', 'RoadClosed', 'AnimalOnly' },
}
Layer 'Coockle' { number = 13, collides = { 'Default', 'Stage', 'Chara' } }

-- Invisible fences.
Layer 'RoadClosed' { number = 17 }
Layer 'PlayerOnly' { number = 19 }
Layer 'AnimalOnly' { number = 18 }

Layer 'AreaWall' { number = 14 }       -- where one climate ends and the next begins
Layer 'CameraCollision' { number = 16 }
Layer 'DitherTargetObject' { number = 15 } -- fades when it hides the player
Layer 'SoundCollision' { number = 20 } -- tells what steps sound like
Layer 'UIProjection' { number = 10 }   -- where the map is drawn onto the land
Layer 'ModelViewer' { number = 22 }    -- figures in menus

-- The portraits of a conversation, by the side that they come from.
for i, name in ipairs { 'LeftChara', 'LeftCharaEyebrow', 'LeftCharaNoEyebrowDrawing', 'RightChara', 'RightCharaEyebrow', 'RightCharaNoEyebrowDrawing' } do
	Layer('Bustup' .. name) { number = 25 + i }
end
