-- Before the wind takes it all.
local c = Include 'style/Palette'
local Tree = Include 'models/parts/Tree'

Object 'Tree' { MeshRenderer { mesh = Shapes { Tree { leaves = {c.Rust, c.Gold}, seed = 5 } } } }
