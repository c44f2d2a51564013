-- Toni owns up.
local play, chat = require 'Play', require 'Chat'

function main()
	local Toni, You = play.CastTarget()
	chat.Greet(Toni, You)
	local answer = Toni.Asks(
		{ 'There you are! You look as if you’d been read to.',
			'Da bist du ja! Du siehst aus, als hätte dir jemand was vorgelesen.', face = 'Shy' },
		{ 'Seven stars, Toni.', 'Sieben Sterne, Toni.' },
		{ 'Show me your thumb.', 'Zeig mal deinen Daumen.' })
	if answer == 2 then
		Toni.Surprise { 'It’s a very wide thumb! It runs in the family!',
			'Der ist eben breit! Das liegt in der Familie!', feels = 'SWEAT' }
	end
	Toni.Sad { 'I’m sorry. He has written every month for fifty years, and I’m the one who has to deliver it. To an empty house.',
		'Tut mir leid. Er schreibt seit fünfzig Jahren jeden Monat. Und ich muss es zustellen. An ein leeres Haus.', does = 'Sad' }
	Toni { 'I don’t know who has them, truly. See, I said that slowly.',
		'Wer sie hat, weiß ich wirklich nicht. Siehst du, das hab ich ganz langsam gesagt.' }
	Toni.Smile { '{color Accent}Ask everybody!{color_end} It’s a small village. How hard can it be to hide a star?',
		'{color Accent}Frag einfach alle!{color_end} Das Dorf ist klein. Wo soll man da schon einen Stern verstecken?', does = 'Guts' }
	play.Curtain()
	play.TaskDone 'Que_Ch02_05'
	play.Task 'Que_Ch02_02'
	play.Tip 'Com_002'
	play.NoteTips 'Else_008'
end
