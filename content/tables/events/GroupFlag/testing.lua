-- A test game begins without the story's first scene, and so without all that follow from it. Nobody remarks on the
-- player's first egg or ore, either.
Row 'TestMode' { name = 'A test game', flag_list = { 408, 1301, 1302, 1303, 1304, 1305 } }
Row 'ExpansionField' { name = 'All fields are open', flag_list = { 331, 332, 333, 334, 335 } }
Row 'VillageFullOpen' {
	name = 'All of the village is open', flag_list = { 351, 352, 353, 354, 355, 356, 357, 358, 359, 360 },
}
