-- What a villager says to a present.
local play, wait = require 'Play', require 'Wait'

local reactions = {
	[EventId.GetGiftNormal] = { face = 'Smile' },
	[EventId.GetGiftLike] = { face = 'Smile', does = 'Happy', feels = 'HEART' },
	[EventId.GetGiftTwice] = { face = 'Shy', does = 'Denial' },
}

function main()
	local villager = play.CastTarget()
	local reaction = reactions[EventManager.RunningEvent]
	play.Portraits { FrontLeft = villager }
	villager.Looks(reaction.face)
	if reaction.does then villager.Does(reaction.does) end
	if reaction.feels then villager.Feels(reaction.feels) end
	BustUp.OpenTextBox()
	BustUp.AddGetGiftText(villager.label, Target)
	wait.Until(BustUp.IsTalkEnd)
	BustUp.CloseTextBox()
	play.Curtain()
	if EventManager.RunningEvent ~= EventId.GetGiftTwice then FieldAction.AfterGetGift() end
end
