-- The sections of a tier hold the same.
local patterns = {}
for i, section in ipairs(require('shared/Mine').sections) do patterns[i] = section[1] end
Row 'Mine_Home_ItemTable' { section_patterns = patterns }
