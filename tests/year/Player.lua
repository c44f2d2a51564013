-- What a player does without thinking: reading on, getting about, and using things. It walks with the pad and does
-- all else with a finger.
local player = {}

Device 'Touch'
StopWalksWhen(IsBusy)

local function IsFree() return not IsBusy() end

function player.Distance(a, b) return math.sqrt((a[1] - b[1]) ^ 2 + (a[#a] - b[#b]) ^ 2) end

-- Of the places, the one that is nearest to the player and at most so far from a centre.
function player.Nearest(places, centre, radius)
	local here, nearest = Place(), nil
	for _, place in ipairs(places) do
		local isNearer = not nearest or player.Distance(place, here) < player.Distance(nearest, here)
		if isNearer and (not centre or player.Distance(place, centre) <= radius) then nearest = place end
	end
	return nearest
end

-- Screens and scenes.

local function TapFirst(...)
	for _, shown in ipairs { ... } do
		if CanChoose(shown) then return Choose(shown) end
	end
end

function player.ReadTips()
	for _ = 1, 30 do
		if not Where 'TipsDialog' then return end
		TapFirst('ArrowR', 'Close') -- at once: later, it may be the close button of what the tip was about
		Wait(0.5)
	end
end

function player.Go(...)
	for _, button in ipairs { ... } do
		Choose(button)
		Wait(1)
		player.ReadTips()
	end
end

-- Does what the screen waits for. A notice that it doesn't know gets a tap when it has stood for long.
local function GoOn(isOverdue)
	if IsChoosingItem() then
		Tap 'Carousel/Shown/List/Frame'
	elseif Where 'TipsDialog' then
		player.ReadTips()
	elseif CanChoose 'Yes' or CanChoose 'OK' then
		TapFirst('Yes', 'OK')
	elseif Shows 'Nothing today' then
		Tap 'Nothing today'
	elseif Shows 'Decline' then -- a request that isn't the story's
		player.Go 'Decline'
	elseif Shows 'Answer1' then
		Tap 'Answer1'
	elseif Shows 'HandOver' then
		player.Go 'HandOver'
	elseif isOverdue and CanChoose 'Close' then -- a machine was in the way
		player.Go 'Close'
	elseif Shows 'TalkWindow/Next' or Where 'CommonDialog' or Where 'DayResultDeliveryBox' or isOverdue then
		Confirm()
	end
end

function player.ListenUntil(what, holds)
	for turn = 1, 600 do
		if Within(0.5, holds) then return end
		GoOn(turn % 20 == 0)
	end
	Expect(what, false)
end

function player.ListenFor(shown) player.ListenUntil(shown .. ' shows', function() return Shows(shown) end) end

-- Until the controls are back. One event may follow another after a frame or two.
function player.Listen()
	repeat player.ListenUntil('the controls are back', IsFree) until not Within(0.1, IsBusy)
end

function player.WaitUntilHour(hour)
	while Clock().hour < hour do
		Wait(1)
		player.Listen()
	end
end

-- Getting about.

local NEAR = 2.5 -- metres from which a thing is tapped
local CLIFF, SHORE, ROOMS = -40, 38, 200 -- The Tops lie north of the first z, the Strand south of the second, rooms of the last.

local function OnGround(x, z) return { x, not IsOutdoors() and 0 or z < CLIFF and 7 or z > SHORE and 0.6 or 2, z } end

-- A walk ends early where a scene has led into another map.
function player.Walk(place, reach)
	if place[#place] < ROOMS and MineFloor() == 0 then player.LeaveRoom() end
	if #place == 2 then place = OnGround(place[1], place[2]) end
	reach = reach or 0.8
	local wasOutdoors = IsOutdoors()
	for leg = 1, math.huge do
		if IsOutdoors() ~= wasOutdoors or player.Distance(Place(), place) <= reach then return end
		local from = Place()
		Expect(('the walk from %.1f/%.1f to %.1f/%.1f has an end'):format(from[1], from[3], place[1], place[#place]), leg < 40)
		Device 'Pad'
		local hasEnded = pcall(WalkTo, place, reach, 8)
		-- A stone or a cow is in the way: a step aside, each time in another direction.
		if not hasEnded and player.Distance(Place(), from) < 1 then Push({ math.cos(2.4 * leg), math.sin(2.4 * leg) }, 0.5) end
		Device 'Touch'
		if IsBusy() then player.Listen() end
	end
end

-- False when the door stays shut.
function player.Enter(door)
	for _ = 1, 3 do -- A talk on the way may end with a tap on somebody else's door.
		player.Walk { door[1], door[2] + 3 }
		if IsOutdoors() then break end
	end
	player.WorkAt(function() return IsOutdoors() and OnGround(door[1], door[2]) end, 3, 1)
	return not IsOutdoors()
end

function player.LeaveRoom()
	if not IsOutdoors() then player.Walk { 0, 298.5 } end
	if not IsOutdoors() then player.Walk({ 0, 300.2 }, 0.1) end
	Expect('the player is out of doors', IsOutdoors())
end

-- Goes near the place that `find` gives, and taps it so high above the ground. It looks again after the walk, since
-- people and animals move. True when something has begun.
function player.Touch(find, height)
	local place = find()
	if place and player.Distance(Place(), place) > NEAR then
		player.Walk(place, NEAR)
		Wait(0.3)
		place = find()
	end
	if not place or player.Distance(Place(), place) > 2 * NEAR then return false end
	TapWorld { place[1], place[2] + height, place[3] }
	return Within(3, IsBusy)
end

-- Touches what `find` gives, until it gives nothing or the tries are used up.
function player.WorkAt(find, tries, height)
	for _ = 1, tries do
		if not player.Touch(find, height) and not find() then return end
		player.Listen()
	end
end

-- Touches an object until its screen or its talk shows.
function player.Open(object, shown)
	for _ = 1, 5 do
		player.Touch(function() return Where(object) end, 0.4)
		player.ListenUntil(shown .. ' shows', function() return IsFree() or Shows(shown) end)
		if IsBusy() then return true end
	end
	return false
end

return player
