-- What comes and goes in the village as the story is told.
local function From(flag) return { condition = { { type = 'FlagGreater', param0 = flag, param1 = 1 } } } end
local function Until(flag) return { condition = { { type = 'FlagEqual', param0 = flag, param1 = 0 } } } end
local function Beat(chapter, beat) return 200 + 10 * chapter + beat end

Row 'Area_001_ExpansionField_06' (From(324))
Row 'HotSpring_Shut' (Until(354))
Row 'Glasshouse_Boarded' (Until(355))
Row 'Glasshouse_Open' (From(355))
Row 'Orchard_Gate' (Until(356))
Row 'Pinewood_Gate' (Until(357))
Row 'RopeBridge_Closed' (Until(359))
Row 'RopeBridge_Planks' (From(359))
Row 'Restaurant_Chimney' (From(Beat(4, 3)))
Row 'Newspaper_Delivered' (From(360))
-- The stars are missed where they were kept.
Row 'Duchess_Sits' (Until(Beat(3, 3)))
Row 'Duchess_Stands' (From(Beat(3, 3)))
Row 'SoupOnStar' (Until(Beat(4, 4)))
Row 'SoupOnFire' (From(Beat(4, 4)))
Row 'JettyLamp_Star' (Until(Beat(6, 4)))
Row 'JettyLamp_Plain' (From(Beat(6, 4)))
Row 'Area_003_Stone_Group_01_Switch_01' (Until(Beat(5, 1)))
Row 'GodLake_Switch_01' (From(Beat(2, 4)))
Row 'GodLake_Switch_02' (From(Beat(6, 4)))
Row 'GodLake_Switch_03' (From(Beat(10, 4)))
