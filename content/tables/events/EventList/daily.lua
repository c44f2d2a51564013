-- The daily round: doors, bed and morning, presents, shops, and the things that open a screen.
local e, people = require 'shared/Events', Include 'people/All'

-- A door is walked into. Its second event only lets it be tapped from afar, and labels the pad's button.
for walkedInto, touched in pairs {
	WarpEvent_In = 'WarpEvent_In_Touch', WarpEvent_Out = 'WarpEvent_Out_Touch',
	WarpEvent_Out_MyHouse = 'WarpEvent_Out_MyHouse_Touch',
	Ft_House_In_PC_House = 'Ft_House_In_Touch_PC_House',
	Ft_House_In_PC_Animal_House_Lv1 = 'Ft_House_In_Touch_PC_Animal_House_Lv1',
} do
	Row(walkedInto) (e.Entering { 'Daily/Door' })
	Row(touched) (e.Touch { 'Daily/Door', name = walkedInto:find 'Out' and 'ACTION_LEAVE' or 'ACTION_ENTER', ride = 2 })
end

Row 'Sleep' (e.Touch { 'Daily/Sleep', name = 'ACTION_SLEEP' })
Row 'RestSofa' (e.Touch { 'Daily/Sofa', name = 'ACTION_SIT', when = { e.Is 'HandNoItem' } })
Row 'OnBreakDown' (e.Called { 'Daily/Collapse', ride = 2 })
Row 'OnDayFinish' (e.Called { ride = 2 })
Row 'MorningAnnounce' (e.Called { 'Daily/Morning' })
Row 'WeatherForecast' (e.Touch { 'Daily/Newspaper', name = 'ACTION_READ' })

Row 'GiveNpcItem' (e.Touch { name = 'ACTION_GIVE', when = { e.Is('HandItem', -1) } })
for _, answer in ipairs { 'GetGiftNormal', 'GetGiftLike', 'GetGiftTwice' } do
	Row(answer) (e.Called { 'Daily/Gift' })
end

-- A shopkeeper sells while in the shop, and while it is open.
for event, name in pairs { Item = 'Dorrit', Animal = 'Bruna', Cooking = 'Rosalba', Craft = 'Gregor' } do
	local keeper = people[name]
	local isOpen = { e.In(PartMap[keeper.home]), e.Hours(table.unpack(keeper.opens)) }
	Row('ShopOpen_' .. event) (e.Touch { 'Daily/Shop', name = 'ACTION_SHOP', when = isOpen })
end

for event, action in pairs {
	DressUp = 'DRESS', Cooking = 'COOK', FeedingMachine = 'USE',
	FertilizerMachine = 'USE', AnimalNote = 'READ', Mailbox = 'OPEN',
	Deliverybox = 'SHIP', Honestybox = 'OPEN', VolunteerMenu = 'READ',
	Storage = 'OPEN', Refrigerator = 'OPEN', BulletBoard = 'READ',
} do
	Row(event) (e.Touch { 'Daily/Screen', name = 'ACTION_' .. action })
end
