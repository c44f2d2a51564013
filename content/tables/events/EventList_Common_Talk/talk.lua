-- One event serves everybody: its script chooses what is said.
local e = require 'shared/Events'

Row 'Talk' (e.Touch { 'Daily/Talk', name = 'ACTION_TALK', ride = 1 })
