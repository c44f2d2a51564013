-- What the five levels of a tool, or of work by hand, are worth. A better hoe opens that level of hand work too, by
-- its flag.
return {
	speed = { 1, 1.15, 1.3, 1.5, 1.7 },
	tiles = { 3, 6, 9, 12, 18 }, -- in one hold
	water = { 20, 30, 45, 70, 100 },
	damage = { 2, 3, 4, 6, 8 },
	flag = { 0, 502, 503, 504, 505 },
}
