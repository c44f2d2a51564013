-- A deep blush.
local function Cheek(side) return Sphere { size = {0.11, 0.065, 0.02}, at = {side * 0.135, 0.11, 0.166}, turn = {16, side * 36, 0}, detail = 3, color = '#F0707A' } end
Object 'EF_FACE_SHY_01' { Object 'ef_blush' { MeshRenderer { castsShadow = false, mesh = Shapes { floats = true, Cheek(-1), Cheek(1) } } } }
