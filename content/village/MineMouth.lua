-- Lets the mine be entered. Its mouth is built with the Tops.
local v = Include 'tables/shared/Village'

return Object 'MineMouth' {
	position = {-50, v.Tops, -63.2},
	Object 'Adit' {
		BoxCollider { trigger = true, center = {0, 1, 0.15}, size = {1.9, 2, 0.5} },
		MineParamNominator { fastTravel = 'EnterMine', mine = 'Mine_01', exitPoint = 'Outside' }, WarpEventCollider {},
		EventController { events = {
			{ event = 'EnterMine', collider = '.', priority = 1 },
			{ event = 'EnterMine_Touch', distance = 1.6, priority = 1 },
			-- As long as it is shut, these say why.
			{ event = 'WarpEvent_In', collider = '.' }, { event = 'WarpEvent_In_Touch', distance = 1.6 },
		} },
	},
	Object 'Outside' { position = {0, 0, 2.2} },
}
