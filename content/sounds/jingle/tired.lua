-- Our legs grow heavy: time to sit down, or to eat something.
Music {
	tempo = 100, loop = false, level = -24,
	{ Clarinet, "| [E4 D#4] [D4 C#4] C4 - |", room = 0.3 },
	{ Marimba, "| . . [. C3] G2 |", volume = -3 },
}
