-- A gate in a fence.
Sound {
	level = -33,
	Voice(0.3, { 340, 410, 370 }, { 900, 1200 }, 0.3):Shape { 0, 0.5, 1, 0 } * 0.25 + Knock(260, 0.016):At(0.3),
}
