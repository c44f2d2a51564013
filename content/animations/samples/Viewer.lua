-- Motions for the MotionViewer, and a face that goes with one of them.
Include 'animations/people/Moving'
Clip 'smile' {
	length = 1, At(0) { Head = { ['eye_mdl.Smile'] = 100, ['eyebrow_mdl.Smile'] = 100, ['mouth_mdl.Smile'] = 100 } },
}

Layer 'Body' { State 'Wait' { clip = 'wait' }, State 'Walk' { clip = 'walk' }, State 'Run' { clip = 'run' } }
Layer 'Face' { parts = { 'Head' }, State 'Plain' {}, State 'Run_facial' { clip = 'smile' } }
