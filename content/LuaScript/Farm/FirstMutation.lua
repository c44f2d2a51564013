-- The player has harvested a crop that changed its form, for the first time. The harvest has set the tip's flag.
local wait = require 'Wait'

function main()
	UIWindow.OpenTipsWindow(TipsDialogId.Tips_Crop_008)
	wait.For(UIWindow.IsClose)
end
