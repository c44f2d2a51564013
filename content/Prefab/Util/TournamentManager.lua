local c = Include 'style/Palette'

local function Contest(name, components) return Object(name) { active = false, components or TournamentControllerBase {} } end

Object 'TournamentManager' {
	-- By TournamentManager::TournamentType. Three kinds in between have no contest.
	TournamentManager { controllers = { 'Riding', 'Fishing', 'Evaluation', 'Unused', 'Unused', 'Unused', 'Mine' } },
	Contest('Riding', { RidingTournament { stamina = '.' }, RidingTournamentStamina { phases = {
		{ rate = 0.6, color = c.Leafy, cruise = 0.9 }, { rate = 0.35, color = c.Gold, cruise = 0.78 },
		{ rate = 0.1, color = c.Accent, cruise = 0.62 }, { rate = 0, color = c.Warning, cruise = 0.5 },
	} } }),
	Contest('Fishing', FishingTournament {}),
	Contest('Evaluation', EvaluationTournament {}),
	Contest('Mine', MineTournament { hud = 'Assets/ui/screens/MineTournament.prefab' }),
	Contest 'Unused',
}
