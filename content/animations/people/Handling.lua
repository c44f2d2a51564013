-- Picking things up, holding, showing and handing them over; and doors. What is held stands on the right hand.
local Body = Include 'animations/people/Body'
local Actions = Include 'animations/people/Actions'
local Pose, Gesture, Tell, Mark, Sound, Clip, Loop = Body.Pose, Body.Gesture, Body.Tell, Body.Mark, Body.Sound,
	Actions.Clip, Actions.Loop

local rest = Gesture {}

-- Down on one knee for what grows or lies there, a tug, and up again with a look at it.
local function Kneeling(pull)
	return Pose {
		handR = {0.08, 0.16 + pull * 0.1, 0.42 - pull * 0.04},
		hips = {0, -0.28 + pull * 0.03, -0.04 - pull * 0.05},
		tilt = {16, 0, 0}, spine = {50 - pull * 14, -12, 0}, head = {-26, 4, 0}, armL = {18, 20, 46},
		footL = {0.11, 0.15}, footR = {0.1, -0.15, 0.05, 42},
	}
end
Actions.Add('GetItem', {
	Clip('getitem', {
		0, Pose { handR = {0.22, 0.66, 0.08}, spine = {4, 0, 0} },
		0.22, Kneeling(0), 0.32, Kneeling(1),
		0.5, Pose {
			handR = {0.16, 0.98, 0.3}, hips = {0, 0.01, -0.03}, spine = {-8, 0, 0}, head = {4, 8, 0},
			hair = {-15, 0, 0}, armL = {0, 30, 20}, footL = {0.1, 0.08},
		},
		0.78, Pose { handR = {0.14, 0.84, 0.27}, spine = {2, 0, 0}, head = {12, 8, 0}, footL = {0.1, 0.06} }, Mark(0.32,
			'PickUp'), Mark(0.5, 'Move'),
	}),
})

local function Stretching(height, lift)
	return Gesture {
		right = {0.26, height, 0.2}, left = {0.33, 0.75, -0.02}, hips = {0, lift, 0.02}, spine = {-8, -10, 6},
		head = {-26, 0, 0}, footL = {0.09, 0, lift, 30}, footR = {0.09, 0, lift, 30},
	}
end
Actions.Add('GetFruit', {
	Clip('getfruit', {
		0, rest,
		0.15, Gesture { hips = {0, -0.08, 0}, head = {-18, 0, 0} },
		0.4, Stretching(1.33, 0.07), 0.52, Stretching(1.2, 0.02),
		0.8, Gesture { right = {0.12, 0.86, 0.27}, head = {10, 6, 0} },
		0.95, Gesture { right = {0.12, 0.84, 0.26}, head = {12, 6, 0} },
		Sound(0.42, 'leaves'), Tell(0.5, 'GetItem'),
	}),
})

-- Before the chest, on the right hand, with the left one ready.
local function Holding(p)
	p.right, p.left = {0.04, 0.8 + (p.lift or 0), 0.3 + (p.reach or 0)}, {0.12, 0.8 + (p.lift or 0), 0.27 + (p.reach or 0)}
	return Gesture(p)
end
local held, breathing = Holding { spine = {-3, 0, 0} }, Holding { spine = {-4, 0, 0}, lift = 0.012 }
local offered = Holding {
	lift = 0.13, reach = 0.06, hips = {0, -0.02, 0.04}, spine = {15, 0, 0}, head = {-8, 0, 4}, footL = {0.1, 0.13},
}
local atBag = Gesture { right = {0.2, 0.7, -0.14}, spine = {4, 18, 0}, head = {8, 24, 0} }
local hold = Loop('hold', 2, held, breathing)

Actions.Add('KeepItem', { hold })
Actions.Add('GiveItem', {
	Clip('giveitem', {
		0, held,
		0.16, Holding { reach = -0.05, hips = {0, -0.03, -0.02}, spine = {-5, 0, 0} },
		0.46, offered, 0.74, offered, 1.1, rest, Mark(0.55, 'Give'),
	}),
})
Actions.Add('GiveItemBag', {
	Clip('giveitembag_in', { 0, rest, 0.25, atBag, 0.55, held, 0.85, offered, 1.1, offered, Mark(1, 'Give') }),
	Out = Clip('giveitembag_out', { 0, offered, 0.35, rest }),
})
Actions.Add('ReceiveItem', {
	Clip('receiveitem_in', { 0, rest, 0.4, offered, 0.6, offered, 0.9, held }),
	Out = Clip('receiveitem_out', { 0, held, 0.25, atBag, 0.5, rest }),
	Loop = Loop('receiveitem_loop', 1.2, Holding { head = {14, 0, 8}, lift = 0.04 },
		Holding { head = {12, 0, -8}, lift = 0.06, hips = {0, 0, 0} }),
})

-- High above the head, for all to see.
local function Showing(bob)
	return Gesture {
		right = {0.36, 1.3 + bob, 0.12}, left = {0.22, 0.76, 0.04}, spine = {-5, 0, 7}, head = {-14, 14, 6},
		hips = {0, bob - 0.01, 0}, footL = {0.13}, footR = {0.13},
	}
end
Actions.Add('ShowItem', {
	Clip('showitem_in', {
		0, held,
		0.2, Holding { hips = {0, -0.12, 0}, spine = {14, 0, 0}, lift = -0.04 },
		0.45, Showing(0.03), 0.65, Showing(0), Mark(0.45, 'Shine'),
	}),
	Loop = Loop('showitem_loop', 0.3, Showing(0), Showing(0.012)),
	Out = Clip('showitem_out', { 0, Showing(0), 0.25, atBag, 0.45, rest }),
})

-- Setting something on the ground, and taking it up.
local lowered = Holding {
	lift = -0.02, reach = 0.06, hips = {0, -0.24, -0.06}, tilt = {14, 0, 0}, spine = {40, 0, 0}, head = {-22, 0, 0},
	footL = {0.14, 0.1}, footR = {0.14, -0.06},
}
local rise = Clip('rise', { 0, lowered, 0.35, rest })
Actions.Add('SetUpItem', { Clip('setupitem', { 0, held, 0.38, lowered }), Out = rise, Cancel = rise })
Actions.Add('UnSetUpItem', {
	Clip('unsetupitem', { 0, rest, 0.38, lowered }),
	Loop = Clip('unsetupitem_grip', { 0, lowered, 0.2, lowered, Mark(0.08, 'Grip') }),
	Out = rise,
})

-- Reading.
local function Reading(look)
	return Gesture { right = {0.07, 0.87, 0.28, -50}, left = {0.12, 0.86, 0.26}, head = {16, look, 0} }
end
local read = Loop('read', 3, Reading(-7), Reading(7))
Actions.Add('Book', { read })
Actions.Add('Letter', { read })

-- Doors: a push, and a step through.
local function Door(trigger, push)
	push.spine, push.hips, push.footL = {10, 0, 0}, {0, -0.03, 0.1}, {0.1, 0.22}
	local through = Gesture { hips = {0, -0.03, 0.55}, spine = {5, 0, 0}, footL = {0.09, 0.4, 0.04, 25}, footR = {0.09, 0.7} }
	local name = trigger:lower()
	Actions.Add(trigger, {
		Clip(name, {
			0, rest, 0.35, Gesture(push), 0.6, Gesture(push), 1.1, through,
			1.6, through, Mark(0.55, 'CharacterFadeOut'),
		}),
	})
	Actions.Add(trigger .. 'Exit', {
		fade = 0,
		Clip(name .. '_exit', {
			0, Gesture { hips = {0, -0.03, -0.5}, footL = {0.09, -0.4}, footR = {0.09, -0.62, 0.04, 25} },
			0.35, Gesture { hips = {0, -0.04, -0.22}, footL = {0.09, -0.4, 0.03, 25}, footR = {0.09, 0} },
			0.7, rest, 1, Gesture { head = {-6, 14, 0} },
		}),
	})
end
Door('SingleDoor', { right = {0.14, 0.9, 0.34} })
Door('DoubleDoor', { both = {0.14, 0.92, 0.34} })

-- The upper body alone, while the legs go on.
local takeOut = Clip('keep_in', { 0, rest, 0.16, atBag, 0.4, held, Mark(0.18, 'Take') })
local putAway = Clip('keep_out', { 0, held, 0.2, atBag })
local again = Clip('keep_again', { 0, atBag, 0.24, held })
Actions.AddAbove('BlendKeepItem', { takeOut, Loop = hold, Cancel = putAway, Out = again })
Actions.AddAbove('BlendKeepItem2', { hold, Loop = hold, Cancel = putAway, Out = again })
Actions.AddAbove('StartWalkBlend', { hold })
Actions.AddAbove('BlendGetItem', {
	fade = 0.08,
	Clip('pick', {
		0, rest,
		0.2, Gesture { right = {0.1, 0.86, 0.36}, left = {0.28, 0.72, -0.12}, spine = {64, -14, 0}, head = {-30, 0, 0} },
		0.5, Gesture { right = {0.14, 0.84, 0.24}, head = {8, 0, 0} }, Mark(0.2, 'PickUp'),
	}),
})
local function Cradling(sway)
	return Gesture { left = {0.03, 0.8, 0.25}, right = {0.12, 0.84, 0.27}, spine = {-5, sway, 0}, head = {10, -8, 4} }
end
Actions.AddAbove('BlendCarryChild', { Loop('carry', 2.4, Cradling(-4), Cradling(4)) })
