-- Lets the hot spring be used. An unseen fence keeps the dressed out and the bather in; the steps lead through it.
local s = Include 'models/parts/Simple'
local v = Include 'tables/shared/Village'

local RADIUS, SIDES = 2.75, 12
local SHORE = 9 -- metres in which a tap leads out of the bath

-- A tap on it is one on the steps.
local function ToTheSteps(leadsOut, center, size)
	return Object 'ToTheSteps' {
		BoxCollider { trigger = true, center = center, size = size },
		BathTouchObject { owner = 'BathSteps', collider = 'BathSteps', leadsOut = leadsOut },
	}
end

return Object 'Bath' {
	position = {-20, v.Tops, -59},
	s.Times(SIDES, function(i)
		return Object 'Fence' {
			layer = 'PlayerOnly', tag = 'IgnoreTouch',
			rotation = {0, i * 360 / SIDES, 0},
			BoxCollider { center = {0, 0.2, RADIUS}, size = {1.7, 1.6, 0.4} },
		}
	end),
	Object 'BathSteps' {
		position = {0, 0, RADIUS + 0.8}, -- on dry land, where one can walk to
		BoxCollider { trigger = true, center = {0, -0.1, -0.8}, size = {1.4, 0.7, 0.9} },
		EventTouchObjectCommon {},
		EventController { events = {
			{ event = 'HotSping', collider = '.' }, { event = 'HotSpring_Touch', distance = 1.7 },
		} },
	},
	ToTheSteps(false, {0, -0.1, 0}, {4.6, 0.04, 4.6}),
	ToTheSteps(true, {0, 0.05, RADIUS + SHORE / 2}, {2 * SHORE, 0.1, SHORE}),
	Object 'HotSpringEnter' { position = {0, -0.5, 0} },
	Object 'HotSpringExit' { position = {0, 0, RADIUS + 1.8} },
}
