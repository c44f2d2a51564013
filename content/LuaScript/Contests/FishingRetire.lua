-- The bell on the desk, during the fishing contest.
local play = require 'Play'
local Pell = play.Cast 'Pell'

function main()
	play.Portraits { FrontLeft = Pell }
	local answer = Pell.Asks(
		{ 'Do you wish to stop? What you have caught will count.',
			'Möchtest du aufhören? Was du gefangen hast, zählt.', cancel = true },
		{ 'Stop now', 'Aufhören' },
		{ 'Fish on', 'Weiterangeln' })
	play.Curtain()
	if answer == 1 then Tournament.RetireFishingTournament() end
end
