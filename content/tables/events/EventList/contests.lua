-- The contests: their desks, and the scenes that a running contest asks for.
local e = require 'shared/Events'

for event, script in pairs {
	EvaluationTournament = 'Judging', RidingTournament = 'Race', FishingTournament = 'Fishing',
} do
	Row(event) (e.Touch { 'Contests/' .. script, name = 'CONTEST_ACTION_RING', ride = 2 })
end

for level = 1, 3 do
	Row('EvaluationScoreAnnounceLv' .. level) (e.Called { 'Contests/JudgingScores' })
	Row('EvaluationClosingCeremony' .. level) (e.Called { 'Contests/JudgingCeremony' })
	Row('RidingClosingCeremony' .. (level > 1 and level or '')) (e.Called { 'Contests/RaceCeremony' })
	Row('FishingClosingCeremony' .. level) (e.Called { 'Contests/FishingCeremony' })
end
Row 'RidingOpeningCeremony' (e.Called { 'Contests/RaceOpening' })
Row 'FishingTournament_Announce' (e.Called { 'Contests/FishingStandings' })
Row 'FishingTournament_Retire' (e.Touch {
	'Contests/FishingRetire', name = 'CONTEST_ACTION_RING', enable_tournament = 'Fishing',
})
Row 'FishingTournament_Shop' (e.Touch { 'Contests/Bait', name = 'ACTION_SHOP', enable_tournament = 'Fishing' })
