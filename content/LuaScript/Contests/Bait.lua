-- The stall on the beach, during the fishing contest.
local wait = require 'Wait'

local BUYING = 0

function main()
	UIWindow.OpenItemShop(ShopId.SHOP_TOUNAMENT_FISH, BUYING)
	wait.For(UIWindow.IsClosedItemShop)
end
