Text 'CONTEST_ACTION_RING' { 'Ring', 'Klingeln' }
Text 'CONTEST_POINTS' { 'Points', 'Punkte' }
Text 'CONTEST_VERDICT' { 'The verdict', 'Das Urteil' }
Text 'CONTEST_FINISH' { 'Finish!', 'Im Ziel!' }
Text 'CONTEST_RESULT' { 'Your result', 'Dein Ergebnis' }

Text 'CONTEST_COURSE_1' { 'Meadow Mile', 'Wiesenmeile' }
Text 'CONTEST_COURSE_2' { 'Sands Stakes', 'Strandpreis' }
Text 'CONTEST_COURSE_3' { 'Pinewood Cup', 'Kiefernpokal' }
Text 'CONTEST_HORSE_LENT' { 'Old Biscuit', 'Zwieback' }
Text 'CONTEST_HORSE_1' { 'Safe Bet', 'Topp die Wette' }
Text 'CONTEST_HORSE_2' { 'Bedside Manner', 'Gute Besserung' }
Text 'CONTEST_HORSE_3' { 'Second Post', 'Eilbrief' }

for number, theme in ipairs(Include 'tables/shared/Themes') do
	Text('CONTEST_THEME_' .. number) { theme[1], theme[2] }
end
