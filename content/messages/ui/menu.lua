-- The main menu and what lies over the field.


Text 'TIPS_ALL' { 'All', 'Alle' }
Text 'TIPS_COMMON' { 'Everyday', 'Alltag' }
Text 'TIPS_CROP' { 'Fields', 'Felder' }
Text 'TIPS_ANIMAL' { 'Animals', 'Tiere' }
Text 'TIPS_HOUSE' { 'Home', 'Zuhause' }
Text 'TIPS_OTHERS' { 'More', 'Sonstiges' }
Text 'TIPS_NOTHING' { 'No tips on this yet.', 'Dazu gibt es noch keine Tipps.' }

Text 'HUD_NEW' { 'New', 'Neu' }
Text 'HUD_SKIP' { 'Skip', 'Überspringen' }
