-- The bell that lets the animals out to graze, and calls them in again.
local play, wait = require 'Play', require 'Wait'

local refusals = {
	[GrazingEvType.NoAnimal] = { 'A fine bell. If only there were\nsomebody to come.',
		'Eine schöne Glocke. Wenn nur\njemand da wäre, der kommt.' },
	[GrazingEvType.TimeOutside] = { 'It is too late for the pasture.\nLet them sleep.',
		'Für die Weide ist es zu spät.\nLass sie schlafen.' },
	[GrazingEvType.BadWeather] = { 'In this weather they would\nrather stay in.',
		'Bei diesem Wetter bleiben\nsie lieber drinnen.' },
}

function main()
	local You = play.Cast 'You'
	local occasion = AnimalHouse.GetGrazingEvType()
	if refusals[occasion] then
		play.Tell(refusals[occasion])
		return play.CloseWindow()
	end
	CharacterCS.TurnToNoAnim(You.label, Target.Position)
	AnimalHouse.TurnBell(Target)
	ObjectUtil.SetObject(0, ObjectUtil.FindObjectChild(Target, 'Hung'))
	You.Does 'Bell'
	ObjectUtil.PlayObjectAnimation(0)
	wait.For(function() return CharacterCS.IsActionEnd(You.label) end)
	if occasion == GrazingEvType.GrazingEnd then return AnimalHouse.EndGrazing() end
	play.Stage(AnimalHouse.StartGrazing)
	play.Tip 'Anim_005'
end
