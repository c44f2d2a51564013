-- The proposals, and the one wedding that serves all seven.
local e, sweethearts = require 'shared/Events', require 'shared/Sweethearts'
local MARRIED, DAYS_SINCE_WEDDING = 52, 1603

sweethearts.WriteProposals()
Row(sweethearts.WEDDING) (e.Arriving { 'Family/Wedding', can_skip = true, sets = { MARRIED, DAYS_SINCE_WEDDING },
	when = { e.Is('ElapsedDays', ElapsedDayFlag.after_propose), e.Off(MARRIED), e.In(PartMap.Area_001) } })
