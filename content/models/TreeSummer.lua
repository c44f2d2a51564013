-- In full leaf.
local c = Include 'style/Palette'
local Tree = Include 'models/parts/Tree'

Object 'Tree' { MeshRenderer { mesh = Shapes { Tree { leaves = {c.LeafDark, c.LeafLight}, seed = 4 } } } }
