-- A cherry in its best week.
local c = Include 'style/Palette'
local Tree = Include 'models/parts/Tree'

Object 'Tree' { MeshRenderer { mesh = Shapes { Tree { leaves = {c.Blossom, c.BlossomLight}, seed = 3 } } } }
