local kit, parts = Include 'ui/Kit', Include 'ui/contests/Parts'

Object 'FishingTournament' { kit.Screen(parts.ORDER), UIFishingTournament(parts.Scored {}),
	parts.Score(), parts.Countdown(), parts.Banner 'TOURNAMENT_TIME_UP' }
