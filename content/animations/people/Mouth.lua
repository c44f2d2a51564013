-- Talking, gladly or glumly, in syllables of uneven length.
for name, shape in pairs { talk_posi = 'mouth_mdl.TalkPosi', talk_nega = 'mouth_mdl.TalkNega' } do
	local clip = { length = 0.9, loop = true }
	for i, open in ipairs { 10, 100, 15, 60, 0, 85, 40, 100 } do
		clip[i] = At((i - 1) * 0.11) { ['..'] = { [shape] = open } }
	end
	Clip (name) (clip)
end

Triggers { 'TalkStart' }
Switches { MouthPosi = false, MouthNega = false }

Layer 'Mouth' {
	State 'None' {},
	State 'Posi' { clip = 'talk_posi', To 'None' { when = 'not MouthPosi', fade = 0.08 } },
	State 'Nega' { clip = 'talk_nega', To 'None' { when = 'not MouthNega', fade = 0.08 } },
	Any {
		To 'Posi' { when = { 'TalkStart', 'MouthPosi' }, fade = 0.05 },
		To 'Nega' { when = { 'TalkStart', 'MouthNega' }, fade = 0.05 },
	},
}
