-- After the story, the first evening on which starlight falls has a scene.
local e, story = require 'shared/Events', require 'shared/Story'
local HAS_SEEN_IT = 468

Row(10005) (e.ByTheClock {
	'Chapter10/FirstRefund', can_skip = true, sets = { HAS_SEEN_IT },
	when = {
		e.On(story.Chapter(10)),
		e.Off(HAS_SEEN_IT),
		e.Is('Weather', WEATHERID.Starbloom, -1, -1),
		e.Hours(21, 24),
		e.In(PartMap.Area_001),
	},
})
