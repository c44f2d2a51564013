-- The villagers' own requests. Their words stand in content/requests/.
local play, wait = require 'Play', require 'Wait'
local requests = {}

function requests.Asking(request) return { label = Quest.GetDescriptionLabel(request) } end
function requests.Thanks(request) return { label = (Quest.GetDescriptionLabel(request):gsub('_DESC$', '_THANKS')) } end

-- Lets the player hand over what a request asks for, which finishes and pays it. False when they think better of it.
function requests.HandIn(request)
	UIWindow.OpenDeliveryUI(request)
	wait.For(UIWindow.IsClosedDeliveryUI)
	local isHandedOver = UIWindow.IsDeliveryCompleted()
	if isHandedOver then Quest.FinishQuest(request, true) end
	UIWindow.CloseDeliveryUI()
	return isHandedOver
end

local SHOPS = {
	Dorrit = 'ShopOpen_Item', Bruna = 'ShopOpen_Animal', Gregor = 'ShopOpen_Craft', Rosalba = 'ShopOpen_Cooking',
}

-- Opens the shop of whoever was spoken to, after this event. False when they have none, or it is shut.
function requests.GoesShopping()
	local shop = SHOPS[require('Cast').Of(Target).name]
	if not shop or not ObjectUtil.CheckEventEnable(EventId[shop]) then return false end
	EventManager.AddNextEvent(EventId[shop], Target)
	return true
end

-- A good turn is taken, and handed in, at the notice board. Only a test game has one.
function requests.Volunteer()
	local turn = QuestId.Que_Volunteer01
	if Quest.IsQuestReceived(turn) and Quest.CanFinishQuest(turn) then
		if requests.HandIn(turn) then play.Sound 'SE_075' end
	elseif Quest.HasUnResolvedVolunteer() then
		UIWindow.OpenVolunteerUI()
		wait.For(UIWindow.IsClosedVolunteer)
		UIWindow.DetsroyVolunteerUI()
	end
end

return requests
