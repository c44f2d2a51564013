-- What bears a contest's row may happen in that contest and outside of all; what bears a festival's, in that
-- festival and outside of all.
local CONTEST, FESTIVAL = 1, 2

for key, row in pairs(TournamentType) do
	if row >= TournamentType.Fes_Start then
		Row(key) { type = FESTIVAL }
	elseif row > 0 then
		Row(key) { type = CONTEST, include_type = { row } }
	end
end
