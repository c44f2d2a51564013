return {
	key = 'Dcj', name = 'Otto',
	balloons = { { 'Hold that!', 'So bleiben!' }, { 'The light, the light…', 'Das Licht, das Licht …' }, { 'Somebody blinked.', 'Da hat wer geblinzelt.' } },
}
