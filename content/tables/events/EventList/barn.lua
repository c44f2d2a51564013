-- The care of animals. The game's own executors run all but the bell.
local e = require 'shared/Events'

local function Care(key, condition)
	Row(key) (e.Touch { name = 'CARE_' .. key, hide_ui = 0, when = { condition and e.Is(condition) or nil } })
end
for _, key in ipairs { 'Stroke', 'Brushing', 'Ride', 'Milk', 'Shear', 'Give', 'Clean' } do Care(key, key) end
Care('Carry', 'Touch')
-- No pet eats from its bowl, so that takes no feed.
Row 'Ev_Feed' (e.Touch {
	name = 'CARE_Ev_Feed', hide_ui = 0,
	when = { e.Is 'Feed', e.In(PartMap.PCRanch_Lv1, PartMap.PCRanch_Lv2, PartMap.PCRanch_Lv3) },
})
Care 'PickEgg'
Care 'Incubator'

Row 'Put' (e.Called { name = 'CARE_Put', hide_ui = 0 })
Row 'UnRide' (e.Called { hide_ui = 0 })
Row 'ForceOff' (e.Entering { hide_ui = 0, ride = 1, when = { e.Is 'ForceOff' } })
Row 'ForceCarryOff' (e.Entering { when = { e.Is 'ForceCarryOff' } })
Row 'Grazing' (e.Touch { 'Barn/Bell', name = 'CARE_Grazing' })
