-- What the wedding and the family's mornings have in common. They are the same for all seven, but for a line or two
-- that each spouse has of their own: those stand in Talk/Spouse/, under the scene's name.
local play, wait, chat, set, courtship =
	require 'Play', require 'Wait', require 'Chat', require 'Set', require 'Courtship'
local family = {}

local PARLOUR = { 0.7, 294.7 } -- the middle of the two, in the largest house

-- Begins a scene, and gives the roles of the player, the spouse and the others.
function family.Cast(...) return play.Cast('You', courtship.Betrothed(), ...) end

function family.OwnWords(spouse, scene) chat.Say(spouse, require('Talk.Spouse.' .. spouse.person.name)[scene]) end

-- `more` is done in the dark, and takes the middle of the two.
function family.InTheParlour(you, spouse, more)
	local x, z = table.unpack(PARLOUR)
	set.Up(you, spouse, { x, z, pitch = 22, turn = 14, more = more and function() more(x, z) end })
end

-- The child comes on as the figure that it has just grown into. A toddler's own self, whom no gate hides, is switched
-- off meanwhile; the function that is given back brings it out again.
function family.BringChild(child, x, z, facing)
	child.person.id = Child.GetCharaParam()
	child.Stands(x, z, facing)
	if Child.GetPhase() >= ChildPhase.Grow then return end

	local function Toddler() return ObjectUtil.GetObjectByName 'Child' end
	wait.Until(function() return Toddler() ~= nil end)
	wait.Seconds(0.2)
	local toddler = Toddler()
	if not toddler then return end
	ObjectUtil.SetObjectetEnable(toddler, false)
	return function() ObjectUtil.SetObjectetEnable(toddler, true) end
end

return family
