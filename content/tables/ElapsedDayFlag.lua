-- A flag counts the days since it was set. What begins in code has flags of its own: 1601 to 1608.
for key, uid in pairs(ElapsedDayFlag) do
	local flag = key:match '^after_(Flag_%d+)$' or uid > 100 and uid < 109 and 1500 + uid
	if flag then Row(key) { flag = flag } end
end
