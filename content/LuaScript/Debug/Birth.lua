-- For the developers' menu: a birth without its scene, wherever the player is and whoever the spouse.
local wait = require 'Wait'

function main()
	Child.SetChildBirthFlag()
	UIWindow.OpenInputFieldDefaultWithTitle('CHILD_NAME_SUGGESTION', 'CHILD_NAME_QUESTION', false, true)
	wait.For(UIWindow.IsClose)
	Child.SetName(UIWindow.GetInputString())
end
