-- A door's leaf swings inwards, waits for whoever passes, and falls shut.
Clip 'swing' { length = 1.5,
	At(0) { ['.'] = {0, 0, 0} }, At(0.4) { ['.'] = {0, 95, 0} }, At(1.1) { ['.'] = {0, 95, 0} }, At(1.5) { ['.'] = {0, 0, 0} },
}
Clip 'shut' { length = 1, At(0) { ['.'] = {0, 0, 0} } }

Triggers { 'Enter', 'Exit', 'Finish' }

Layer 'Leaf' {
	State 'Empty' { clip = 'shut', To 'Swing' { when = 'Enter' }, To 'Swing' { when = 'Exit' } },
	State 'Swing' { clip = 'swing', To 'Empty' { when = 'Finish' } },
}
