Row 'TodoGroup_CH01_06' { name = 'The can has water for the first seed', flag_list = { 410 } }

local asked = {}
for i, person in ipairs(require('shared/Story').Asked) do asked[i] = person.flag end
Row 'TodoGroup_CH02_01' { name = 'Enough are asked about the stars', flag_list = asked }

local invited = {}
for i, person in ipairs(require('shared/Beats').Asked) do invited[i] = person.flag end
Row 'TodoGroup_CH10_06' { name = 'Invited to Ladle Night', flag_list = invited }
