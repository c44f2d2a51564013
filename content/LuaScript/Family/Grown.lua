-- The cradle is too short, and there is a whole village outside.
local play, set, family = require 'Play', require 'Set', require 'Family'
local You, Spouse, Little = family.Cast 'Child'

function main()
	family.InTheParlour(You, Spouse, function(x, z)
		Child.SetChildGrowedFlag()
		family.BringChild(Little, x, z + 0.6, 'south')
	end)
	Little.Serious { 'I have an announcement. My feet stick out of the cradle, and I can do the door.',
		'Ich muss was ansagen. Meine Füße gucken aus der Wiege, und ich krieg die Tür auf.', does = 'Guts' }
	Little { 'Midge says I can be Assistant Inspector. It’s on the Green, from eight to six.',
		'Midge sagt, ich darf {gender_ch Hilfsprüfer|Hilfsprüferin} werden. Auf dem Anger, von acht bis sechs.' }
	family.OwnWords(Spouse, 'grown')
	Little.Faces(You)
	if Little.Asks({ 'Will you be all right without me?', 'Kommt ihr denn ohne mich zurecht?' },
			{ 'Just about. Off you go.', 'Gerade so. Lauf nur.' },
			{ 'Be home before the stars.', 'Sei vor den Sternen zurück.' }) == 1 then
		Little.Smile { 'I’ll bring you a stone. A good one.',
			'Ich bring dir einen Stein mit. Einen guten.', does = 'Happy' }
	else
		Little.Smile { 'I know. I count them every night. Somebody has to.',
			'Weiß ich. Ich zähl sie jeden Abend nach. Einer muss ja.', does = 'Nod' }
	end
	Little.Faces 'south'
	play.Tell { 'You bought a farm for one coin, once. It seems to have come with all this.',
		'Du hast einmal für eine Münze einen Hof gekauft. Das alles war wohl mit dabei.' }
	set.Strike(ObjectUtil.ResetNpcSchedule)
end
