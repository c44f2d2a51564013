-- Sitting, sleeping, and falling over.
local Body = Include 'animations/people/Body'
local Actions = Include 'animations/people/Actions'
local G, Pose, Mark, Clip, Loop = Body.Gesture, Body.Pose, Body.Mark, Actions.Clip, Actions.Loop

local rest = G {}

-- On a seat that is 0.36 m high, above the person's own place; the feet swing a little.
local function Sitting(p)
	local swing = p.swing or 0
	p.hips, p.both = {0, -0.17, p.back or 0}, p.both or {0.12, 0.72, 0.21}
	p.footL, p.footR = {0.09, 0.27 + 0.03 * swing, 0.06, 6, 4}, {0.09, 0.28 - 0.03 * swing, 0.06, 6, 4}
	return G(p)
end
local function Seated(trigger, seconds, ...) Actions.Add(trigger, { fade = 0.35, Loop(trigger:lower(), seconds, ...) }) end

Seated('SitChair', 4, Sitting { spine = {4, 0, 0}, head = {0, -8, 0}, swing = 1 },
	Sitting { spine = {1, 0, 1}, head = {-3, -8, 2}, swing = -1 },
	Sitting { spine = {4, 1, 0}, head = {0, 6, 0}, swing = 1 },
	Sitting { spine = {1, 1, -1}, head = {-3, 8, -2}, swing = -1 })
Seated('SitSofa', 4, Sitting { spine = {-12, 0, 0}, head = {6, -5, 3}, both = {0.36, 0.72, 0.04} },
	Sitting { spine = {-14, 0, 0}, head = {4, 5, 0}, both = {0.36, 0.73, 0.04}, swing = 1 })
Seated('SitTalk', 2.4, Sitting { right = {0.2, 0.86, 0.26}, spine = {6, 0, 0}, head = {-4, 4, 4} },
	Sitting { right = {0.33, 0.92, 0.22}, head = {6, -3, 0} },
	Sitting { both = {0.26, 0.86, 0.24}, spine = {-3, 0, 0} })
Seated('SitEatWait', 2.4, Sitting { both = {0.17, 0.88, 0.26, -70}, head = {0, -10, 0}, swing = 1 },
	Sitting { both = {0.17, 0.9, 0.26, -70}, head = {-3, 10, 0}, swing = -1 })
Seated('Newspaper', 5, Sitting { both = {0.24, 0.9, 0.27}, head = {8, -14, 0} },
	Sitting { both = {0.24, 0.91, 0.27}, head = {12, 14, 0} })

-- Trudy bolts her food, Paloma picks at it, and Hedda leans over it.
for _, eater in ipairs { {'SitEat', 2.4, 8}, {'AnaSitEat', 1.1, 14}, {'MrkSitEat', 3.6, -2}, {'BrdSitEat', 2, 18} } do
	local left, lean = {0.16, 0.86, 0.26}, eater[3]
	Seated(eater[1], eater[2],
		Sitting { left = left, right = {0.12, 0.9, 0.3, 25, -35}, spine = {lean, 0, 0}, head = {14, 0, 0} },
		Sitting { left = left, right = {0.14, 1.1, 0.3, 0, -120}, spine = {lean + 4, 0, 0} },
		Sitting { left = left, right = {0.2, 0.94, 0.26, -10, -50}, spine = {lean - 3, 0, 0}, head = {-5, 0, 4} })
end

-- On the back, with the head towards -z, on a soft mattress that is 0.4 m above the person's own place, under the quilt.
local mattress = 0.4
local function Lying(breath)
	return G {
		hips = {0, mattress - 0.5, -0.08}, tilt = {-90, 0, 0}, spine = {9 - 1.5 * breath, 0, 3},
		head = {10, 10 + 2 * breath, 6}, right = {0.04, 0.82, 0.17 + 0.012 * breath},
		footL = {0.1, 0.44, mattress + 0.04, -70, 14}, footR = {0.08, 0.43, mattress + 0.04, -72, 18},
	}
end
local sleep = Loop('sleep', 4.4, Lying(0), Lying(1))
Actions.Add('Sleep', {
	Loop = sleep,
	Clip('sleep_in', {
		0, rest,
		0.25, G { hips = {0, 0.25, 0}, both = {0.4, 0.95, 0}, footL = {0.1, 0.15, 0.45}, footR = {0.1, 0.12, 0.45} },
		0.55, G {
			hips = {0, mattress - 0.46, 0.1}, tilt = {-14, 0, 0}, spine = {22, 0, 0}, both = {0.28, 0.7, -0.1},
			footL = {0.1, 0.58, mattress, -60}, footR = {0.09, 0.56, mattress, -60},
		},
		1.2, Lying(0),
	}),
})
Actions.Add('Sleeping', { fade = 0, sleep })

-- Beside the bed: a yawn and a long stretch.
local drowsy = G { spine = {14, 0, 0}, head = {16, 0, 6}, right = {0.1, 1.1, 0.22}, hips = {0, -0.03, 0} }
local stretched = G {
	both = {0.34, 1.32, -0.03}, spine = {-11, 0, 0}, head = {-18, 0, 0}, hips = {0, 0.02, 0},
	footL = {0.1, 0, 0.03, 20}, footR = {0.1, 0, 0.03, 20},
}
Actions.Add('WakeUp', {
	fade = 0,
	Clip('wakeup', {
		0, drowsy, 0.35, drowsy, 0.85, stretched, 1.3, stretched, 1.55, G { both = {0.46, 0.92, 0} }, 1.8, rest,
	}),
})

-- Reeling, going down on the knees, and lying face down.
local function Reeling(degrees)
	local x, z = math.sin(math.rad(degrees)), math.cos(math.rad(degrees))
	return G {
		hips = {0.04 * x, -0.06, 0.03 * z}, spine = {6 + 12 * z, 0, -12 * x}, head = {14 * z, 0, -16 * x},
		both = {0.34, 0.72, 0.06}, footL = {0.14}, footR = {0.14},
	}
end
local kneeling = G {
	hips = {0, -0.3, 0}, spine = {14, 0, 4}, head = {22, 0, 0}, footL = {0.1, -0.26, 0.04, 80},
	footR = {0.1, -0.26, 0.04, 80},
}
local function Prone(breath)
	return G {
		hips = {0, -0.47, 0.2}, tilt = {86, 0, 0}, spine = {-6 - breath, 0, 0}, head = {-6, 62, 0},
		both = {0.42, 1.1, 0.08}, footL = {0.14, -0.32, 0.04, 110}, footR = {0.13, -0.31, 0.06, 110},
	}
end
local prone = Loop('prone', 3, Prone(0), Prone(2))
Actions.Add('BreakDown', {
	ends = { 'FinishBreakDown' }, Loop = prone,
	Clip('breakdown', {
		0, rest, 0.35, Reeling(90), 0.7, Reeling(250), 1.05, 'hit', kneeling, 1.35, kneeling, 1.7, 'hit', Prone(0),
		1.9, Prone(0),
	}),
})
Actions.Add('Dizzy', {
	ends = { 'FinishDizzy' }, fade = 0.05, Loop = prone,
	Clip('dizzy', {
		0, G { hips = {0, -0.14, 0}, head = {24, 0, 0}, both = {0.3, 1.25, 0.05} },
		0.3, Reeling(90), 0.55, Reeling(180), 0.8, Reeling(270), 1.05, Reeling(0), 1.3, Reeling(90),
		1.6, rest, Mark(0.9, 'Break'),
	}),
	DizzyBreak = Clip('dizzy_break', { 0, Reeling(300), 0.35, 'hit', kneeling, 0.6, kneeling, 0.95, 'hit', Prone(0) }),
})
Actions.Add('PitDownStand', {
	fade = 0, prone,
	Out = Clip('stand_up', {
		0, Prone(0), 0.5, kneeling,
		0.9, G { hips = {0, -0.1, 0}, spine = {18, 0, 0}, head = {0, 20, 0} },
		1.1, G { head = {0, -18, 0} }, 1.35, rest,
	}),
})
