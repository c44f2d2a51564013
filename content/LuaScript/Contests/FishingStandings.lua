-- The mayor calls out how things stand. The contest waits until it is told that she has finished.
local play = require 'Play'
local Pell = play.Cast 'Pell'

function main()
	play.Portraits { FrontLeft = Pell }
	for rank = 1, 4 do
		Message.SetArgMesLabelIdx(Tournament.GetFishingTournamentName(rank), rank - 1)
		Message.SetArgNumIdx(math.floor(Tournament.GetFishingTournamentScore(rank)), rank - 1)
	end
	Pell { 'Interim report! {color Accent}{arg_mes 0}{color_end} leads with {arg_num 0}.\nThen {arg_mes 1} {arg_num 1}, {arg_mes 2} {arg_num 2}, {arg_mes 3} {arg_num 3}.',
		'Zwischenstand! {color Accent}{arg_mes 0}{color_end} führt mit {arg_num 0}.\nDann {arg_mes 1} {arg_num 1}, {arg_mes 2} {arg_num 2}, {arg_mes 3} {arg_num 3}.' }
	play.Curtain()
	Tournament.FishingTournamentEndAnnounce()
end
