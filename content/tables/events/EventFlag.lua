-- Who uses which event flag. Take free ones from the thousand that begins with yours, and name them here.

-- Known to the code
Row 'Flag_11' { name = 'The story has been told to its end' }
Row 'Flag_12' { name = 'The story holds the clock' }
Row 'Flag_13' { name = 'Work and walking cost nothing' }
Row 'Flag_52' { name = 'Married' }
Row 'Flag_61' { name = 'The feed machine fills the troughs' }
Row 'Flag_70' { name = 'Mown grass of requests stays short' }
Row 'Flag_80' { name = 'Animals were left outside' }
Row 'Flag_81' { name = 'A game has begun: the main menu opens' }
Row 'Flag_100' { name = 'A game has begun: the bag can be used' }
Row 'Flag_131' { name = 'Tiles tilled' }
Row 'Flag_132' { name = 'Seeds planted' }
Row 'Flag_133' { name = 'Tiles watered' }
Row 'Flag_134' { name = 'Tiles fertilised' }
Row 'Flag_135' { name = 'Crops harvested' }
Row 'Flag_136' { name = 'Trees cut' }
Row 'Flag_148' { name = 'Has bought an animal for the barn' }
Row 'Flag_149' { name = 'Has a pet' }
Row 'Flag_150' { name = 'Has a second pet' }
Row 'Flag_610' { name = 'The pedlar is away today' }
Row 'Flag_780' { name = 'The child is a boy' }

-- 700 to 799: courtship and family
local sweethearts = require 'shared/Sweethearts'
for _, sweetheart in ipairs(sweethearts) do
	for step, name in pairs(sweethearts.FlagNames) do
		Row(sweetheart.person.hearts + step) { name = sweetheart.person.id .. ': ' .. name }
	end
end
Row(sweethearts.SPOKEN_FOR) { name = 'The player goes out with somebody' }
Row(782) { name = 'The spouse has congratulated today' }

-- 201 to 304: the story's chapters and their beats; 400 to 499: the steps between them
for chapter = 1, 10 do
	Row(200 + chapter) { name = ('Chapter %d is over'):format(chapter) }
end
for chapter, beats in ipairs { 5, 4, 4, 4, 4, 4, 4, 4, 4, 4 } do
	for beat = 1, beats do Row(200 + 10 * chapter + beat) { name = ('Beat %d.%d is done'):format(chapter, beat) } end
end
for flag, name in pairs {
	[408] = 'The first scene is behind', [400] = 'The farm is bought',
	[401] = 'Six are sown', [402] = 'Times that Toni has replaced seed',
	[403] = 'Has seen the gap in the stars', [404] = 'Has found the field', [405] = 'The last line was read out',
	[406] = 'Is asking about the stars', [407] = 'Gregor wants wood', [409] = 'A night has passed since the last beat',
	[410] = 'The watering can has been filled',
	[468] = 'Has seen the first Refund',
	[469] = 'Is inviting everybody to Ladle Night',
	[370] = 'The ending roll is the story’s own',
} do Row(flag) { name = name } end
for _, person in ipairs(require('shared/Story').Asked) do
	Row(person.flag) { name = 'Needn’t be asked about the stars: ' .. person.name }
	Row(person.heard) { name = 'Has been asked about the stars: ' .. person.name }
end
for _, asked in ipairs(require('shared/Beats').Asked) do
	Row(asked.flag) { name = 'Asked in beat ' .. asked.beat.name .. ': ' .. asked.name }
end

-- 1101 to 1160: what the craftsman has enlarged, and the tools that he has made, by their row
for _, work in ipairs(Include 'goods/Works') do
	if work.flag > 1100 then Row(work.flag) { name = 'Bought: ' .. work.en[1] } end
end
for key, row in pairs(ToolParam) do
	if row > 0 then Row(1110 + row) { name = 'Made: ' .. key } end
end

-- 1601 to 1608: days since love, wedding and the child's steps began
for key, uid in pairs(ElapsedDayFlag) do
	if uid > 100 and uid < 109 then Row(1500 + uid) { name = 'Days ' .. key } end
end

-- 1701 to 1815: tips that were shown, by their uid
for key, uid in pairs(TipsDialogParam) do
	Row(1701 + uid) { name = 'Shown: ' .. key }
end

-- The contests stand in the calendar
Row(1991) { name = 'The fishing contest is open' }
Row(1992) { name = 'The judging is open' }
Row(1993) { name = 'The horse race is open' }

-- 371 to 375 and 630 to 633: the festivals
local festivals = Include 'festivals/All'
for _, festival in ipairs(festivals) do Row(festival.flag) { name = 'Under way: ' .. festival.id } end
Row(festivals.CELEBRATING) { name = 'A festival is under way' }
Row(festivals.ANNOUNCED) { name = 'Today’s festival has been announced' }
Row(festivals.OPENED) { name = 'Today’s festival has been opened' }
Row(festivals.SPENT) { name = 'Today’s rockets have been fired' }

Row(620) { name = 'The season, counted through all years, in which Pell has last named the themes of the judging' }
Row(621) { name = 'Levels of the fishing contest won' }
Row(622) { name = 'Levels of the horse race won' }

-- 1901 to 1920: the steps in which the player grows stronger
for step = 1, 20 do
	Row(1900 + step) { name = 'Strength ' .. step }
end

for number, district in ipairs(require 'shared/Districts') do Row(1500 + number) { name = 'Has been to: ' .. district[1] } end

-- 1301 to 1305: first finds; 1330 to 1355: the season of a villager's last present; 1360 to 1385: they were met;
-- 1390 to 1415: they have spoken of their birthday today
for _, find in ipairs(Include 'LuaScript/Modules/FirstFinds') do Row(find.flag) { name = 'Remarked upon: ' .. find.name } end

Row 'Flag_2000' { name = 'Never set: keeps away what has no rows yet' }
