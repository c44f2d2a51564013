-- Looking after the child.
local e = require 'shared/Events'
local YES, NO, EITHER = 1, 0, -1

local function Is(hungry, crying, sleeping) return e.Is('ChildState', hungry, crying, sleeping) end
local function Care(action, ...) return e.Touch { name = 'ACTION_' .. action, hide_ui = 0, when = { ... } } end

Row 'PlayWithChild' (Care('CHILD_PLAY', Is(EITHER, NO, NO)))
Row 'Cuddle' (Care('CHILD_CUDDLE', Is(EITHER, YES, EITHER), e.Is 'HandNoItem'))
Row 'PutDown' (Care('CHILD_LAY_DOWN', e.Is 'CarryChild'))
Row 'GiveMilk' (Care('CHILD_FEED', e.Is 'GiveMilk'))
Row 'GiveChildItem' (Care('GIVE', e.Is('HandItem', -1), e.Is 'ChildGiveItemCheck'))
Row 'DontGiveBabyItem' (e.Called { hide_ui = 0 })
Row 'BuyMilk' (e.Touch { 'Family/NoPorridge', name = 'ACTION_CHILD_LOOK', when = { Is(YES, NO, NO) } })

-- The door of the house turns back whoever carries the child.
Row 'WarpCancel' (e.Entering { hide_ui = 0, when = { e.Is 'CarryChild' } })
