Object 'TournamentManager' { TournamentManager {} }
