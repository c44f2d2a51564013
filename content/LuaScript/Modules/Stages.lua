-- Stages that the story uses again and again. Nobody is on them but the cast.
local play, people, bottle = require 'Play', require 'Cast', require 'Bottle'
local stages = {}

stages.ROOM = 300 -- the z of every room's doorway

-- `setUp` is done in the dark, in the given map. A player who is elsewhere comes there by its travel point.
local function In(map, point, music, setUp)
	play.Stage(function()
		if FastTravel.GetCurrentPartMap() ~= PartMapId[map] then play.GoesTo(point) end
		people.SendAway()
		if music then play.Music(music) end
		setUp()
	end)
end

-- Without `music`, whatever plays goes on.
function stages.Outdoors(music, setUp) In('Area_001', 'Ft_Area_001_01', music, setUp) end
function stages.Inn(music, setUp) In('Restaurant', 'Ft_room_05', music, setUp) end

-- Somebody comes up the path to the player's door, where the curtain leaves the player. `more` is done in the dark.
function stages.Doorstep(you, caller, music, more)
	play.ComesBack()
	stages.Outdoors(music, function()
		you.Stands(54.4, -2.6, 'southeast')
		caller.Stands(50.6, -0.6, 'west')
		if more then more() end
		play.Camera.Shows { at = {53.4, 2.6, -1.9}, distance = 7.4, pitch = 14 }
	end)
	caller.Walks(52.6, -2.4).Arrives()
	caller.Faces 'southwest'
end

local BOTTLE_X, BOTTLE_Z = 24, -54.4

-- The Night Office at its desk, with the full bottle before it. Gives Eventide, Tick, Cross and Blot, who join the cast.
-- The player stands on the left, and the star's keeper on the right, with the star, or `held`, in their hands up to their
-- next action. The scene may have its own hour.
function stages.Inkwell(you, keeper, held, hour)
	local Eventide, Tick, Cross, Blot = play.Join('Eventide', 'Tick', 'Cross', 'Blot')
	stages.Outdoors(nil, function()
		if hour then play.Hour(hour) end -- which brings its own sounds
		play.Music 'spirits'
		you.Stands(25.5, -54, 'southeast')
		keeper.Stands(22.5, -54, 'south')
		keeper.Holds(held or 'HeldStar')
		Eventide.Stands(24, -57.1, 'south')
		Tick.Stands(26.5, -54.4, 'southeast')
		Cross.Stands(27.3, -53.9, 'southeast')
		Blot.Stands(23.2, -54.9, 'south')
		play.Prop('Bottle', BOTTLE_X, BOTTLE_Z)
		play.Camera.Shows { at = {24.2, 7.7, -55}, distance = 11, pitch = 20 }
	end)
	play.Camera.Shows { at = {24.2, 7.2, -55}, distance = 7.6, pitch = 12, seconds = 2 }
	return Eventide, Tick, Cross, Blot
end

-- The star rises from its keeper's hands, hangs over the bottle, and drops in. They go on holding what is left of it.
function stages.StarGoesIn(keeper, left)
	local place = keeper.Position()
	if left then keeper.Holds(left) else keeper.Does 'GiveItem' end
	local star = play.Prop('Star', place.x, place.z + 0.35, 0, 0.5)
	play.Sound 'SE_127'
	star.Moves(BOTTLE_X, BOTTLE_Z, 1.35, 1.2)
	play.Pause(1.7)
	star.Moves(BOTTLE_X, BOTTLE_Z, 0.3, 0.4)
	play.Pause(0.5)
	star.Vanishes()
	play.Sound 'SE_135'
end

-- The bottle on the stage has its cork afterwards.
function stages.Cork()
	bottle.Cork()
	play.Prop('Cork', BOTTLE_X, BOTTLE_Z, 0, 0.86)
end

return stages
