-- Where one can walk in a room.
local key = ...

NavMeshData { ground = {'Assets/Scenes/' .. key .. '.lua'}, cell = 0.1 }
