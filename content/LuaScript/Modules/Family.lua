-- What the wedding and the family's mornings have in common. They are the same for all seven, but for a line or two
-- that each spouse has of their own: those stand in Talk/Spouse/, under the scene's name.
local play, chat, set, courtship = require 'Play', require 'Chat', require 'Set', require 'Courtship'
local family = {}

local PARLOUR = { -0.6, 296.6 } -- the middle of the two, in the largest house

-- Begins a scene, and gives the roles of the player, the spouse and the others.
function family.Cast(...) return play.Cast('You', courtship.Betrothed(), ...) end

function family.OwnWords(spouse, scene) chat.Say(spouse, require('Talk.Spouse.' .. spouse.person.name)[scene]) end

-- `more` is done in the dark, and takes the middle of the two.
function family.InTheParlour(you, spouse, more)
	local x, z = table.unpack(PARLOUR)
	set.Up(you, spouse, { x, z, pitch = 22, turn = 14, more = more and function() more(x, z) end })
end

-- The child comes on as the figure that it has just grown into.
function family.BringChild(child, x, z, facing)
	child.person.id = Child.GetCharaParam()
	child.Stands(x, z, facing)
end

return family
