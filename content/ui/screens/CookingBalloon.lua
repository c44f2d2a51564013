-- Over the kitchen, while something is on the stove.
local kit = Include 'ui/Kit'
local fields, looks = (Include 'ui/machines/Parts').Balloon 'Pot'
fields.base = 'Bubble'

Object 'CookingBalloon' { kit.At('Center', 0, 0, 10, 10), CookingBalloon(fields), looks }
