return {
	key = 'Dcj', name = 'Otto', stands = {-64.5, -3},
	balloons = {
		{ 'Hold that!', 'So bleiben!' },
		{ 'The light, the light…', 'Das Licht, das Licht …' },
		{ 'Somebody blinked.', 'Da hat wer geblinzelt.' },
	},
}
