-- Every sound that the game plays. The clip is a score below content/sounds, by its file's name.

local function Rows(prefix, fields, clips)
	for number, clip in pairs(clips) do
		local row = { file_name = clip }
		for name, value in pairs(fields) do row[name] = value end
		Row(prefix:format(number))(row)
	end
end

-- Heard in the same way everywhere.
local effect = { type = 2 }
local machine = { type = 2, is_loop = 1 }
-- Heard from its place. The listener is the camera, some steps behind the player.
local placed = { type = 2, spatial_blend = 1, spread = 90, volume_rolloff = 1, min_distance = 15, max_distance = 45 }
local placedLoop = {
	type = 2, is_loop = 1, spatial_blend = 1, spread = 90, volume_rolloff = 1, min_distance = 15, max_distance = 45,
}

Rows("BGM_%03d", { type = 0, is_loop = 1 }, {
	"home", "shop", "spring", "summer", "autumn", "winter", "night", "rainy_day", "village", "title",
	"mine", "tender", "merry", "festival", "contest", "wedding", "spirits", "ending", "suspense",
})

Rows("ENV_%03d", { type = 1, is_loop = 1 }, {
	"morning", "wind", "rain", "storm", "snow", "cicadas", "crickets",
	[10] = "shore", [11] = "forest", [12] = "cave", [14] = "room",
	[15] = "village", [16] = "fireworks", [17] = "starfall",
})
Rows("ENV_%03d", {
	type = 1, is_loop = 1, spatial_blend = 1, volume_rolloff = 1, min_distance = 12, max_distance = 40,
}, {
	[8] = "river", [9] = "waterfall", [13] = "hearth",
})

Rows("ME_%03d", { type = 3, jingle_attenuation_time = 0.5 }, { "morning", "heart", "evening", "tired" })

-- Work in field and wood.
Rows("SE_%03d", placed, {
	"hoe", "swing", "axe", "hammer", "sickle", "seeds", "water_fill", "leaves", "bell", "whistle",
	"stump_hit", "tree_cut", "tree_land", "stump_out", "weed",
	[17] = "stone_hit", [18] = "stone_break", [19] = "ore", [21] = "grow", [23] = "harvest",
})
Rows("SE_%03d", placedLoop, { [20] = "sprinkler" })
Rows("SE_%03d", effect, { [16] = "water", [22] = "fertilize" })

-- Things, money, food, the farm's machines.
Rows("SE_%03d", effect, {
	[24] = "item_get", [25] = "item_get_fine", [26] = "item_land", [27] = "money_small", [28] = "money_large",
	[29] = "clean", [30] = "brush", [31] = "eat_crisp", [32] = "eat_soft", [33] = "drink", [34] = "dish_fine",
	[35] = "plate", [36] = "feed",
})
Rows("SE_%03d", machine, { [37] = "feed_machine", [38] = "compost_machine" })

-- Doors, the mine, the lake.
Rows("SE_%03d", effect, {
	[39] = "door_open", [40] = "gate", [41] = "door_close", [42] = "descend", [43] = "chest", [44] = "pit_open",
	[45] = "rock_loose", [46] = "rock_land", [47] = "rock_hurt", [48] = "crystal",
	[49] = "rod", [50] = "line_cast", [51] = "float_land", [52] = "fish_bite", [53] = "fish_dash", [54] = "fish_land",
	[55] = "reel", [56] = "fish_escape",
})

-- People and what they do.
Rows("SE_%03d", effect, {
	[57] = "pose", [59] = "chop", [60] = "build", [61] = "saw", [62] = "count", [63] = "whistle_start",
	[64] = "whistle_end", [65] = "applause", [66] = "item_take", [67] = "item_put", [68] = "page",
})
Rows("SE_%03d", machine, { [58] = "cooking" })

-- Screens.
Rows("SE_%03d", effect, {
	[69] = "ui_decide", [70] = "ui_cursor", [71] = "ui_cancel", [72] = "ui_open", [73] = "ui_close",
	[74] = "ui_refuse", [75] = "ui_notice", [76] = "surprise", [95] = "talk", [97] = "dowsing",
})

-- Voices of the animals, in the order of their kinds, and of the family's youngest.
Rows("SE_%03d", placed, {
	[77] = "cow", [78] = "sheep", [79] = "horse", [80] = "chicken", [81] = "deer", [82] = "bear", [83] = "fox",
	[84] = "dog", [85] = "cat", [86] = "tiger", [87] = "rabbit", [88] = "bird", [89] = "owl", [90] = "ferret",
	[91] = "camel", [92] = "alpaca", [93] = "dinosaur", [94] = "sasquatch", [96] = "baby",
})

-- Steps: even numbers are the right foot. Then hooves: even ones walk, odd ones run.
for i, ground in ipairs { "stone", "grass", "soil", "snow", "water", "mine", "wood", "cloth" } do
	Rows("SE_%03d", placed,
		{ [96 + 2 * i] = "step_" .. ground .. "_right", [97 + 2 * i] = "step_" .. ground .. "_left" })
end
for i, ground in ipairs { "soil", "grass", "stone", "water" } do
	Rows("SE_%03d", placed,
		{ [112 + 2 * i] = "hoof_" .. ground .. "_walk", [113 + 2 * i] = "hoof_" .. ground .. "_run" })
end

-- Light, wishes and happiness.
Rows("SE_%03d", placed, {
	[122] = "god_appear", [123] = "god_leave", [124] = "smoke_appear", [125] = "smoke_leave",
	[129] = "rooster",
})
Rows("SE_%03d", placedLoop, { [126] = "prayer", [138] = "compost" })
Rows("SE_%03d", machine, { [132] = "stardust" })
Rows("SE_%03d", effect, {
	[127] = "shooting_star", [128] = "present", [130] = "happy_small", [131] = "happy_large",
	[133] = "stardust_third", [134] = "stardust_two_thirds", [135] = "stardust_full", [136] = "stardust_cork",
	[137] = "stardust_none", [139] = "ui_storage", [140] = "happy_medium",
	[144] = "ui_expand", [145] = "shutter", [146] = "shear", [147] = "milk",
})
