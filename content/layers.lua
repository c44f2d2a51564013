-- The layers by number. A layer collides with all others unless it is listed under "passes".
Layer 'Default' { 0 }
Layer 'IgnoreRaycast' { 2 }
Layer 'Water' { 4 }
Layer 'UI' { 5, passes = 'all' }
Layer 'Stage' { 8 }
Layer 'StageObject' { 9 }
Layer 'UIProjection' { 10, passes = 'all' }
Layer 'Chara' { 11 }
Layer 'Animal' { 12 }
Layer 'Coockle' { 13 }
Layer 'AreaWall' { 14 }
Layer 'DitherTargetObject' { 15 }
Layer 'CameraCollision' { 16, passes = 'all' }
Layer 'RoadClosed' { 17 }
Layer 'AnimalOnly' { 18, passes = { 'Chara' } }
Layer 'PlayerOnly' { 19, passes = { 'Animal' } }
Layer 'SoundCollision' { 20 }
Layer 'Tree' { 21 }
Layer 'ModelViewer' { 22, passes = 'all' }
