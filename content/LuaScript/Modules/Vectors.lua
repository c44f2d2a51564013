-- The game hands its positions to scripts through the global Vector3. They can be added, subtracted and scaled.
local vector = {}
vector.__index = vector

function Vector3(x, y, z) return setmetatable({ x = x, y = y, z = z }, vector) end

function vector.__add(a, b) return Vector3(a.x + b.x, a.y + b.y, a.z + b.z) end
function vector.__sub(a, b) return Vector3(a.x - b.x, a.y - b.y, a.z - b.z) end
function vector.__mul(a, factor) return Vector3(a.x * factor, a.y * factor, a.z * factor) end
function vector.Length(a) return math.sqrt(a.x * a.x + a.y * a.y + a.z * a.z) end
