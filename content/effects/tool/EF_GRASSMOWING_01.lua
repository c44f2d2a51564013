-- The sickle goes through grass.
local look = Include 'effects/Looks'
Object 'EF_GRASSMOWING_01' { look.Leaves {} }
