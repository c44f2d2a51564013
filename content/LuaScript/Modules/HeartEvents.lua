-- The seven whom the player can marry, and the events of courting them and of married life. Scripts play these, and
-- the tables have their rows (tables/shared/Sweethearts).
local hearts = {}

-- Everybody has ten flags. The first is never set, the next three are those of the heart scenes, and these count on.
hearts.ASKED_TODAY, hearts.HAS_PROPOSED, hearts.GOING_OUT, hearts.ENGAGED = 4, 5, 8, 9
hearts.SPOKEN_FOR = 781 -- set once the player goes out with anybody

for i, entry in ipairs {
	-- the first flag, and the uids before those of the scenes and of the proposal
	{ 'Toni', 700, 20000, 9030 }, { 'Trudy', 710, 26000, 9040 }, { 'Caspar', 720, 23000, 9050 },
	{ 'Ivo', 730, 25000, 9060 }, { 'Hedda', 740, 24000, 9070 }, { 'Nils', 750, 27000, 9080 },
	{ 'Paloma', 760, 28000, 9090 },
} do
	local name, flags, scenes, proposal = table.unpack(entry)
	hearts[i] = {
		name = name, flags = flags,
		events = {
			FirstScene = scenes + 1, SecondScene = scenes + 2, ThirdScene = scenes + 3, AsksAgain = scenes + 4,
			Proposal = proposal + 1, ProposesAgain = proposal + 2,
		},
	}
	hearts[name] = hearts[i]
end

-- What a spouse says on the days that they remember.
hearts.REMEMBERED = { WeddingAnniversary = 20105, PlayerBirthday = 20106, ChildBirthday = 20107 }

return hearts
