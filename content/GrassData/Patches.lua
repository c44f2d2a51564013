-- The middles of the patches of tall grass: the only grass that can be mown. They lie well away from roads, doors,
-- fields and the places where people stand, since a click on grass mows it, and a key goes to the nearest thing.
return {
	requests = { {-18, 28}, {-56, -30}, {36, 29}, {0, -30}, {-20, -16}, {-18, -46}, {-60, 30} },
	farm = { {47, -31.5}, {61, -31}, {68, -16}, {90, 31} },
	meadows = { {38, -20}, {21, -33}, {22, 23} },
	village = { {-21, 9}, {-66, -13}, {-39, 31}, {-78, 11} },
	tops = { {-28, -46}, {-58, -46} },
}
