-- He is sure that the sun listens to him.
Sound {
	level = -31,
	(Voice(0.12, { 520, 640 }, { 900, 1300 }, 0.1):Shape { 0, 1, 0 }
		+ Voice(0.12, { 620, 700 }, { 1000, 1300 }, 0.1):Shape { 0, 1, 0 }:At(0.17)
		+ Voice(0.7, { 680, 860, 820, 560 }, { 900, 1500, 1300, 800 }, 0.1):Shape { 0, 1, 0.9, 0.5, 0 }:At(0.34))
		:Room(1, 0.12),
}
