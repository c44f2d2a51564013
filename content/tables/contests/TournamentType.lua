-- What bears a contest's row may happen in that contest and outside of all; what bears a festival's, in that
-- festival and outside of all.
local CONTEST, FESTIVAL = 1, 2
local festivals = Include 'festivals/All'

-- Ladle Night shares a row with the other feast on the square. What bears the first row may happen in any festival.
local flags = {
	Fes_Start = { festivals.CELEBRATING },
	Fes_01Flow = { festivals.HatDay.flag },
	Fes_02Frwk = { festivals.BigBangSupper.flag },
	Fes_03Fair = { festivals.TheWeighing.flag, festivals.LadleNight.flag },
	Fes_04Snow = { festivals.SnowNeighbours.flag },
}

for key, row in pairs(TournamentType) do
	if row >= TournamentType.Fes_Start then
		Row(key) { type = FESTIVAL, include_type = flags[key] }
	elseif row > 0 then
		Row(key) { type = CONTEST, include_type = { row } }
	end
end
