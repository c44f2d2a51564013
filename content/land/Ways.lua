-- How things of the world meet the player: doorways that lead somewhere, things that can be used, things in the way.
local Ways = {}

-- The events of a doorway: by walking into it, and by a touch or a button.
Ways.In = {'WarpEvent_In', 'WarpEvent_In_Touch'}
Ways.Out = {'WarpEvent_Out', 'WarpEvent_Out_Touch'}
Ways.IntoHouse = {'Ft_House_In_PC_House', 'Ft_House_In_Touch_PC_House'}
Ways.IntoBarn = {'Ft_House_In_PC_Animal_House_Lv1', 'Ft_House_In_Touch_PC_Animal_House_Lv1'}
Ways.OutOfHome = {'WarpEvent_Out_MyHouse', 'WarpEvent_Out_MyHouse_Touch', refusal = 'WarpCancel'}

-- Where a travel arrives: at the origin, facing +z. An animal that was ridden waits to the side.
function Ways.Arrival(position)
	return Object 'PlayerExitPoint' { position = position, Object 'Wait' { position = {1.8, 1, 0.6} } }
end

-- A doorway in the plane z 0 that is used from +z. It leads to the travel point `to`. One that is seen from behind
-- is `low`, or it would get the taps that are meant for the floor.
function Ways.Doorway(to, events, low)
	local height = low and 0.6 or 2
	return {
		Object 'Doorway' { layer = 'Default',
			BoxCollider { trigger = true, center = {0, height / 2, 0.1}, size = {1, height, 0.5} },
			FastTravelNominator { fastTravel = to }, WarpEventCollider {},
			EventController { events = { { event = events[1], collider = '.' }, { event = events[2], distance = 1.6 },
				events.refusal and { event = events.refusal, collider = '.', priority = 1 } } },
		},
		Object 'EnterPoint' { position = {0, 0, 1} }, Object 'EnterLookAt' { position = {0, 0, -0.5} },
		Object 'NpcExitPoint' { position = {0, 0, 0.6} }, Object 'ExitLookAt' { position = {0, 0, 2} },
	}
end

-- Components for an object with a collider, which starts the event when the player uses it.
function Ways.Use(event, distance)
	return { EventTouchObjectCommon {}, EventController { events = { { event = event, distance = distance or 2 } } } }
end

-- Lets the renderer of its parent, and any others by name, fade while the box is between camera and player: so wide
-- and deep, and so high, at x and z. It begins above the player's head, or it would miss whoever stands within it, and
-- ends half a metre above what is seen, or that would hide their legs.
function Ways.Fading(width, height, depth, x, z, others)
	local OVERHEAD = 1.8
	return Object 'InTheWay' {
		layer = 'DitherTargetObject',
		BoxCollider {
			trigger = true, center = {x or 0, (OVERHEAD + height) / 2, z or 0}, size = {width, height - OVERHEAD, depth},
		},
		StageObjectBase { renderers = {'..'}, additionalCameraDitherTargetRenderers = others },
	}
end

return Ways
