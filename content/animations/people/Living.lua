-- With others, with things, and at rest.
local Body = Include 'animations/people/Body'
local Pose = Body.Pose
local loose = { Head = 0.05 }

-- Down on one knee for what lies on the ground, and up again with a look at it.
Clip 'getitem' { length = 0.95, late = loose,
	At(0)    (Pose { handR = {0.22, 0.66, 0.08}, spine = {4, 0, 0} }),
	At(0.3)  (Pose { handR = {0.1, 0.13, 0.33, -35}, hips = {0, -0.27, -0.08}, tilt = {16, 0, 0}, spine = {46, -12, 0}, head = {-22, 4, 0},
		armL = {18, 16, 46}, footL = {0.11, 0.13}, footR = {0.1, -0.15, 0.05, 42} }),
	At(0.4)  (Pose { handR = {0.1, 0.12, 0.33, -30}, hips = {0, -0.28, -0.08}, tilt = {16, 0, 0}, spine = {47, -12, 0}, head = {-20, 4, 0},
		armL = {18, 16, 46}, footL = {0.11, 0.13}, footR = {0.1, -0.15, 0.05, 42} }),
	At(0.72) (Pose { handR = {0.1, 0.86, 0.26, -70}, hips = {0, 0, 0}, spine = {-3, 0, 0}, head = {14, 8, 0}, footL = {0.1, 0.06} }),
	At(0.95) (Pose { handR = {0.12, 0.82, 0.25, -70}, hips = {0, -0.012, 0}, spine = {2, 0, 0}, head = {16, 8, 0}, footL = {0.1, 0.06} }),
	Call(0.34) { 'AnimationCallback', 'PickUp' }, Call(0.6) { 'AnimationCallback', 'Move' },
}

-- With both hands and a little bow.
local offer = { ['Hand.L'] = 'Hand.R' }
Clip 'giveitem' { length = 1.1, late = loose, holds = offer,
	At(0)    (Pose { handR = {0.09, 0.78, 0.2, -70}, handL = {-0.17, 0, 0}, spine = {2, 0, 0}, head = {8, 0, 0} }),
	At(0.16) (Pose { handR = {0.09, 0.8, 0.15, -70}, handL = {-0.17, 0, 0}, hips = {0, -0.03, -0.02}, spine = {-4, 0, 0}, head = {8, 0, 0} }),
	At(0.46) (Pose { handR = {0.08, 0.95, 0.4, -85}, handL = {-0.16, 0, 0}, hips = {0, -0.02, 0.04}, spine = {15, 0, 0}, head = {-4, 0, 4}, footL = {0.1, 0.13} }),
	At(0.74) (Pose { handR = {0.08, 0.94, 0.4, -85}, handL = {-0.16, 0, 0}, hips = {0, -0.025, 0.04}, spine = {17, 0, 0}, head = {-6, 0, 4}, footL = {0.1, 0.13} }),
	At(1.1)  (Pose { handR = {0.17, 0.7, 0.14, -40}, handL = {-0.34, 0, 0}, spine = {0, 0, 0}, head = {0, 0, 0} }),
	Call(0.5) { 'AnimationCallback', 'Give' },
}

-- A big wave that starts in the knees.
local function Waving(x, p)
	p.handR = {0.41 + x, 1.25 - x * 0.5, 0.12, 0, 0, 160 - x * 300}
	p.hips = p.hips or {-0.012, -0.006, 0}
	p.spine = {-3, -6, 6 - x * 20}
	p.head = {-4, 4, -9}
	return Pose(p)
end
Clip 'wave' { length = 1.9, late = { Head = 0.06, ['Hand.R'] = 0.03 },
	At(0)    (Pose { handR = {0.23, 0.65, 0.05, 0, 0, 8} }),
	At(0.12) (Pose { handR = {0.25, 0.64, 0.04, 0, 0, 20}, hips = {0, -0.045, 0}, spine = {6, 0, 2}, head = {4, 0, 0} }),
	At(0.38) (Waving(0.08, { hips = {-0.015, 0.004, 0}, footL = {0.1, 0, 0.02, 20} })),
	At(0.6)  (Waving(-0.07, {})),
	At(0.82) (Waving(0.08, {})),
	At(1.04) (Waving(-0.07, {})),
	At(1.26) (Waving(0.06, {})),
	At(1.62) (Pose { handR = {0.27, 0.72, 0.07, 0, 0, 20}, hips = {0, -0.022, 0}, spine = {3, 0, 0}, head = {3, 0, 2} }),
	At(1.9)  (Pose { handR = {0.23, 0.65, 0.05, 0, 0, 8} }),
}

-- On a chair whose seat is 0.36 high, above the person's own place; the legs dangle a little.
local function Sitting(p)
	p.hips = {0, -0.185 + (p.rise or 0), 0}
	p.handL, p.handR = {-0.1, 0.52, 0.2, -60, 20}, {0.1, 0.52, 0.2, -60, -20}
	p.footL = p.footL or {0.09, 0.27, 0, 0, 4}
	p.footR = p.footR or {0.09, 0.3, 0.012, 10, 4}
	return Pose(p)
end
Clip 'sitchair' { length = 4, loop = true, late = loose,
	At(0)   (Sitting { spine = {4, 0, 0}, head = {2, -6, 0} }),
	At(1.1) (Sitting { spine = {1, 0, 1}, head = {-1, -8, 2}, footR = {0.09, 0.31, 0.03, -14, 8} }),
	At(2)   (Sitting { spine = {4, 1, 0}, head = {2, 4, 0} }),
	At(3.1) (Sitting { spine = {1, 1, -1}, head = {-1, 7, -2}, footL = {0.09, 0.28, 0.03, -14, 8} }),
}

-- On the back in a bed that lies behind the person's own place, the head away from the feet.
local function Lying(breath, head)
	return Pose { hips = {0, -0.5, 0}, tilt = {-90, 0, 0}, spine = {9 - 1.5 * breath, 0, 3}, head = {10, head, 6},
		handR = {0.06, 0.26 + 0.012 * breath, -0.16, 0, -70, 90}, armL = {4, 24, 12},
		footL = {0.1, 0.5, 0.05, -70, 14}, footR = {0.08, 0.49, 0.05, -72, 18} }
end
Clip 'sleep_in' { length = 1.1,
	At(0)    (Pose { handR = {0.22, 0.64, 0.06}, spine = {4, 0, 0} }),
	At(0.4)  (Pose { hips = {0, -0.38, -0.05}, tilt = {-14, 0, 0}, spine = {28, 0, 0}, head = {6, 0, 0}, handR = {0.24, 0.3, -0.12, -40}, armL = {-24, 16, 10},
		footL = {0.1, 0.36}, footR = {0.09, 0.34} }),
	At(1.1) (Lying(0, 10)),
}
Clip 'sleep' { length = 4.4, loop = true,
	At(0)   (Lying(0, 10)),
	At(1.8) (Lying(1, 12)),
	At(2.4) (Lying(1, 12)),
}
