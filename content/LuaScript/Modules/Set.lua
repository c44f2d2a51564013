-- The set of a scene between the player and somebody dear: where the two stand, props, animals, music and the hour.
-- The curtain takes it all down, and puts the player back where they were.
local play, people = require 'Play', require 'Cast'
local set = { Prop = play.Prop, Strike = play.Curtain }

local APART = 0.7 -- metres from the middle to each of the two

-- Begins in the dark, with nobody looking on. The player stands on the left, the other on the right, both half turned
-- to the camera.
--	x, z      their middle                     prop, animal    what stands behind them
--	hour      of a scene that wants its own    more            is done before the light comes
--	music     in place of the tender tune      distance, pitch, turn    of the camera
function set.Up(you, them, scene)
	local x, z = scene[1], scene[2]
	play.ComesBack()
	play.Stage(function()
		if scene.hour then play.Hour(scene.hour) end
		play.Music(scene.music or 'tender')
		people.SendAway()
		you.Stands(x + APART, z, 'southeast')
		them.Stands(x - APART, z, 'southwest')
		if scene.prop then play.Prop(scene.prop, x, z - (scene.behind or 1)) end
		if scene.animal then play.Extra(scene.animal).Stands(x, z - (scene.behind or 1), 'southeast') end
		if scene.more then scene.more() end
		play.Camera.Shows {
			you, them, distance = scene.distance or 7.5, pitch = scene.pitch or 16, turn = scene.turn, height = 0.5,
		}
	end)
end

-- The two turn to each other and the camera comes near, for what the scene is about.
function set.Closer(you, them)
	you.Faces(them)
	them.Faces(you)
	play.BecomesTender()
	play.Camera.Shows { you, them, distance = 5, pitch = 9, height = 0.85, seconds = 2 }
end

return set
