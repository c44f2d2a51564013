-- The player's child, once it has grown: Assistant Inspector, and sure of everything.
return {
	{ 'I found a worm. He’s called Mr Eventide, because he’s long.', 'Ich hab einen Wurm gefunden. Er heißt Herr Eventide, weil er lang ist.', face = 'Smile' },
	{ 'Midge gave my cartwheel a six. I’m appealing.', 'Midge hat meinem Radschlag eine Sechs gegeben. Ich leg Einspruch ein.' },
	{ 'When I’m big I’ll have a farm too. This one. You can stay.', 'Wenn ich groß bin, hab ich auch einen Hof. Den hier. Du darfst bleiben.' },
	{ 'I planted a button. Don’t dig there, it’s going to be a coat.', 'Ich hab einen Knopf gepflanzt. Nicht da graben, das wird ein Mantel.' },
	{ 'Did you really cost one coin? Toni says so. Or was that the house?', 'Hast du echt nur eine Münze gekostet? Sagt Toni. Oder war das das Haus?' },
	{ 'I’m not tired. My eyes are just having a think.', 'Ich bin nicht müde. Meine Augen denken nur nach.', from = 19, face = 'Sleep' },
	{ 'I’ve been awake for AGES. I watched you.', 'Ich bin schon EWIG wach. Ich hab dir zugeguckt.', till = 8 },
	{ 'The trees on the Green are snowing pink!', 'Die Bäume auf dem Anger schneien rosa!', season = 'Spring', face = 'Smile' },
	{ 'I only had one strawberry. Lots of times.', 'Ich hab nur eine Erdbeere gegessen. Ganz oft.', season = 'Summer' },
	{ 'I’m collecting all the leaves. I’ve done nine.', 'Ich sammle alle Blätter. Neun hab ich schon.', season = 'Autumn' },
	{ 'I made you out of snow. You fell over, but it was peaceful.', 'Ich hab dich aus Schnee gebaut. Du bist umgefallen, aber ganz friedlich.', season = 'Winter' },
	{ 'The sky’s doing your watering. Does it get pocket money?', 'Der Himmel gießt für dich. Kriegt der Taschengeld?', weather = 'Rainy' },
}
