-- Lukewarm: Winnie's star lies in a sock, in what she calls a spring.
return {
	{ 'TheSock', by = 'morning',
		task = { 'Winnie', clears = 'StoneGroup_1', at = {-50, -59}, atOnce = true, handIn = 'TheMineIsOpen',
			title = { 'Break the rockfall', 'Zerschlag den Felssturz' },
			text = { 'Three rocks shut the mine, up on the Tops. Take your hammer to them.',
				'Drei Felsen versperren das Bergwerk, oben auf den Höhen. Nimm den Hammer.' } },
		opens = 'Mine' },

	{ 'HotWaterBelow', talk = 'Ulf',
		lead = { title = { 'Ask Ulf what he hears', 'Frag Ulf, was er hört' },
			text = { 'Ulf has been listening at the mine. By day he stands near it.',
				'Ulf hat am Bergwerk gelauscht. Tagsüber steht er davor.' } },
		task = { 'Ulf', goods = { Mtl_00_02 = 5 }, at = {-50, -62}, handIn = 'ThePipe',
			title = { 'Five copper ore for Ulf', 'Fünf Brocken Kupfererz für Ulf' },
			text = { 'A pipe could bring the hot water up. Copper lies on the first floors of the mine.',
				'Ein Rohr könnte das heiße Wasser heraufholen. Kupfer liegt auf den ersten Ebenen des Bergwerks.' } } },

	{ 'TheQueue', talk = 'Winnie', opens = 'HotSpring',
		lead = { title = { 'Tell Winnie it’s hot', 'Sag Winnie, es ist heiß' },
			text = { 'The pipe is laid. Winnie sits by her bath until the afternoon.',
				'Das Rohr liegt. Winnie sitzt bis zum Nachmittag an ihrem Bad.' } } },

	{ 'OneSock', by = 'full' },
}
