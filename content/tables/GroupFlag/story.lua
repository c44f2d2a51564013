local asked = {}
for i, person in ipairs(require('shared/Story').Asked) do asked[i] = person.flag end
Row 'TodoGroup_CH02_01' { name = 'Asked about the stars', flag_list = asked }
