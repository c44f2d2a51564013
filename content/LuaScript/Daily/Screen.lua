-- Things about the farm and the village that open a screen.
local play, story, wait = require 'Play', require 'Story', require 'Wait'

local FOOD, SUPPLIES = 0, 1 -- tabs of the storage

local screens = {
	[EventId.DressUp] = {
		open = UIWindow.OpenDressUp, closed = UIWindow.FinishedDressUp, release = UIWindow.DeleteDressUp,
		note = 'Home_011',
	},
	[EventId.Cooking] = { open = UIWindow.OpenCooking, closed = UIWindow.IsClosedCooking, tip = 'Home_006' },
	[EventId.FeedingMachine] = { open = UIWindow.OpenFeeding, closed = UIWindow.IsClosedFeedingMachine,
		release = UIWindow.DestroyFeedingMachine, tip = 'Anim_003' },
	[EventId.FertilizerMachine] = {
		open = UIWindow.OpenFertilizer, closed = UIWindow.IsClosedFertilizer, tip = 'Home_013',
	},
	[EventId.AnimalNote] = {
		open = UIWindow.OpenAnimalNote, closed = UIWindow.IsClosedAnimalNote, note = 'Anim_015',
	},
	[EventId.Mailbox] = { open = UIWindow.OpenMailbox, closed = UIWindow.IsClosedMailBox, note = 'Home_009' },
	[EventId.Deliverybox] = { open = UIWindow.OpenDeliverybox, closed = UIWindow.IsClosedDeliveryBox, note = 'Else_005' },
	[EventId.Honestybox] = { open = UIWindow.OpenHonestybox, closed = UIWindow.IsClosedHonestyBox, tip = 'Shop_003' },
	[EventId.VolunteerMenu] = {
		open = UIWindow.OpenVolunteerUI, closed = UIWindow.IsClosedVolunteer, release = UIWindow.DetsroyVolunteerUI,
		note = 'Else_007',
	},
	[EventId.Storage] = {
		open = function() UIWindow.OpenStorage(SUPPLIES) end, closed = UIWindow.IsCloseStorage, tip = 'Home_002',
	},
	[EventId.Refrigerator] = {
		open = function() UIWindow.OpenStorage(FOOD) end, closed = UIWindow.IsCloseStorage, note = 'Home_007',
	},
	[EventId.BulletBoard] = {
		open = UIWindow.OpenBulletBoard, closed = UIWindow.IsClosedBulletBoard, release = UIWindow.DetsroyBulletBoard,
		note = 'Else_006',
	},
}

function main()
	-- Feed that the machine's store had no room for is handed out in place of its menu.
	if EventManager.RunningEvent == EventId.FeedingMachine and AnimalHouse.HasOverCraft() then
		return AnimalHouse.GetOverCraftFeedings()
	end
	local screen = screens[EventManager.RunningEvent]
	if EventManager.RunningEvent == EventId.Honestybox and not story.Has(story.HonestyBox) then
		play.Cast()
		play.Tell { 'A stall with a jam jar for the money. The slate says: “Bruna’s. No goats.”',
			'Ein Stand mit einem Marmeladenglas fürs Geld. Auf der Tafel steht: „Gehört Bruna. Keine Ziegen.“' }
		return play.CloseWindow()
	end
	if screen.tip then play.Tip(screen.tip) end
	if screen.note then play.NoteTips(screen.note) end
	screen.open()
	wait.For(screen.closed)
	if screen.release then screen.release() end
	if EventManager.RunningEvent == EventId.BulletBoard then require('Requests').Volunteer() end
end
