-- A flag counts the days since it was set. What begins in code has flags of its own: 1601 to 1608.
-- They count from 1: the wedding is three mornings after its count begins, and the family's scenes lie 14 days apart.
local targets = {
	after_lover = 2, after_propose = 4, after_wedding = 15, after_pregnancy = 15,
	after_birth = 15, after_hihi = 15, after_walk = 15, after_grew = 2,
}
targets[Include('festivals/LadleNight').counter] = 4 -- on the third day after it was agreed

for key, uid in pairs(ElapsedDayFlag) do
	local flag = key:match '^after_(Flag_%d+)$' or uid > 100 and uid < 109 and 1500 + uid
	if flag then Row(key) { flag = flag, target_day = targets[key] } end
end
