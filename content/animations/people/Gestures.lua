-- What people do with their hands and heads while they talk. A gesture is a few poses in one of three patterns.
local Body = Include 'animations/people/Body'
local Actions = Include 'animations/people/Actions'
local G, Mark, Sound, Clip, Loop = Body.Gesture, Body.Mark, Body.Sound, Actions.Clip, Actions.Loop

local rest = G {}

-- Goes round its poses for as long as it is wanted.
local function Repeated(trigger, seconds, ...) Actions.Add(trigger, { fade = 0.22, Loop(trigger:lower(), seconds, ...) }) end

-- Plays once, from rest through times and poses.
local function Once(trigger, list)
	table.move(list, 1, #list, 3)
	list[1], list[2] = 0, rest
	Actions.Add(trigger, { Clip(trigger:lower(), list) })
end

-- Winds up, springs into its first pose, goes round its poses, and comes to rest.
local crouch = G { hips = {0, -0.07, 0}, spine = {9, 0, 0}, head = {5, 0, 0}, both = {0.2, 0.72, 0.12} }
local gently = G { hips = {0, -0.02, 0}, spine = {2, 0, 0} }
local function Held(trigger, windUp, seconds, first, ...)
	local name = trigger:lower()
	Actions.Add(trigger, {
		Clip(name .. '_in', { 0, rest, 0.14, windUp, 0.4, first }),
		Loop = Loop(name .. '_loop', seconds, first, ...),
		Out = Clip(name .. '_out', { 0, first, 0.35, rest }),
	})
end

local function Jump(height, p)
	p.hips, p.hair = {0, height, 0}, {-height * 150, 0, 0}
	p.footL, p.footR = {0.11, -0.03, height * 1.3, height * 250}, {0.11, -0.03, height * 1.3, height * 250}
	return G(p)
end

local onHip, atChin, cheeks = {0.21, 0.75, 0.03}, {0.04, 1.02, 0.2}, {0.17, 1.08, 0.19}
local behindHead, raised, folded = {0.3, 1.24, -0.08}, {0.38, 1.28, 0.06}, {-0.07, 0.86, 0.19}

-- Talking: with one hand, with both, with a raised finger, with folded arms.
Repeated('TalkA', 1.8, G { right = {0.22, 0.82, 0.24}, head = {-2, 4, 3} },
	G { right = {0.33, 0.9, 0.24}, spine = {3, 6, 0}, head = {5, -2, -2} },
	G { right = {0.26, 0.8, 0.27}, head = {0, 0, 4} })
Repeated('TalkB', 1.8, G { both = {0.16, 0.82, 0.25}, spine = {4, 0, 0}, head = {3, 0, 0} },
	G { both = {0.4, 0.92, 0.19}, spine = {-4, 0, 0}, head = {-6, 0, 5} }, G { both = {0.32, 0.84, 0.22} })
Repeated('TalkC', 1.5, G { left = onHip, right = {0.3, 1.12, 0.2}, spine = {5, -8, 0}, head = {0, 6, -5} },
	G { left = onHip, right = {0.26, 1, 0.32}, spine = {9, -8, 0}, head = {5, 6, -3} },
	G { left = onHip, right = {0.3, 1.1, 0.22}, spine = {5, -8, 0} },
	G { left = onHip, right = {0.26, 1, 0.32}, spine = {9, -8, 0}, head = {4, 6, 0} })
Repeated('TalkD', 2.2, G { both = folded, spine = {-4, 0, 0}, head = {-3, 5, 4} },
	G { both = folded, spine = {-2, 0, 0}, head = {8, -3, -2} })

-- Yes, no and perhaps.
Repeated('Nod', 1, G { head = {-4, 0, 0} }, G { head = {19, 0, 0}, spine = {4, 0, 0} }, G { head = {-2, 0, 0} },
	G { head = {15, 0, 0}, spine = {3, 0, 0} })
Once('NodOne', { 0.15, G { head = {-7, 0, 0} }, 0.4, G { head = {24, 0, 0}, spine = {7, 0, 0} }, 0.8, rest })
local function Shaking(turn)
	return G { head = {4, turn, 0}, spine = {-3, turn / 5, 0}, hair = {0, 0, turn}, both = {0.18 + turn * 0.001, 0.92, 0.24} }
end
Once('Denial', { 0.2, Shaking(-28), 0.42, Shaking(28), 0.64, Shaking(-24), 0.86, Shaking(16), 1.2, rest })
local shrug = G { both = {0.42, 0.92, 0.14}, head = {-2, 6, 17}, spine = {-3, 0, 4} }
Once('Doubt', { 0.4, shrug, 1.1, shrug, 1.5, rest })
Held('Think', gently, 2.4, G { right = atChin, left = folded, head = {-6, -10, 11} },
	G { right = atChin, left = folded, head = {-11, 8, -6} })
Held('Problem', gently, 0.7, G { right = behindHead, left = onHip, head = {10, -8, 10}, spine = {5, 0, 0} },
	G { right = {0.3, 1.17, -0.1}, left = onHip, head = {12, -8, 12}, spine = {5, 0, 0} })

-- Feelings.
local low = G { both = {0.17, 0.66, 0.15}, spine = {20, 0, 0}, head = {24, 0, 0}, hips = {0, -0.045, -0.02} }
Once('Sad', { 0.35, G { spine = {-4, 0, 0}, head = {-8, 0, 0} }, 0.9, low, 1.8, low })
local function Squirming(side)
	return G {
		both = {0.04, 0.72, 0.18}, spine = {6, 13 * side, 0}, head = {15, 10 * side, 8},
		footR = {0.08, -0.08, 0.03, 40, -10},
	}
end
Held('Shy', gently, 1.5, Squirming(1), Squirming(-1))
Held('Happy', crouch, 0.8, G { both = cheeks, spine = {0, 0, 7}, head = {-6, 0, 9} }, Jump(0.04, { both = cheeks }),
	G { both = cheeks, spine = {0, 0, -7}, head = {-6, 0, -9} }, Jump(0.04, { both = cheeks }))
local startled = {
	both = {0.38, 1.1, 0.14}, spine = {-14, 0, 0}, head = {2, 0, 0}, hips = {0, -0.04, -0.08}, footR = {0.12, -0.18},
}
Actions.Add('Surprise', {
	fade = 0.05,
	Clip('surprise_in', { 0, rest, 0.14, Jump(0.14, { both = raised, spine = {-10, 0, 0} }), 0.32, 'hit', G(startled) }),
	Loop = Loop('surprise_loop', 0.8, G(startled)),
})
Repeated('Clap', 1.08, G { both = {0.18, 0.94, 0.26} }, G { both = {0.045, 0.95, 0.28}, head = {2, 0, 0} },
	G { both = {0.18, 0.94, 0.26} }, G { both = {0.045, 0.95, 0.28}, head = {2, 0, 3} },
	G { both = {0.18, 0.94, 0.26} }, G { both = {0.045, 0.95, 0.28}, head = {2, 0, 0} })

-- Resolve and joy.
local wide = {0.14}
Held('Guts', crouch, 0.7,
	G { right = {0.25, 1.04, 0.22}, left = onHip, spine = {-4, -10, 0}, footL = wide, footR = wide },
	G {
		right = {0.24, 0.92, 0.2}, left = onHip, spine = {4, -12, 0}, hips = {0, -0.04, 0}, footL = wide, footR = wide,
	})
Held('GutsW', crouch, 0.6, G { both = {0.15, 1, 0.22}, head = {-4, 0, 6} },
	G { both = {0.16, 0.9, 0.21}, hips = {0, -0.045, 0}, head = {4, 0, 6} })
Held('Cheer', crouch, 0.6, G { right = raised, left = onHip, spine = {-5, 0, 7}, head = {-10, 0, 0} },
	G { right = {0.32, 1.05, 0.14}, left = onHip, hips = {0, -0.05, 0}, spine = {3, 0, 0} })
Held('CheerW', crouch, 0.55, Jump(0.12, { both = raised, head = {-12, 0, 0} }),
	G { both = {0.33, 1.08, 0.14}, hips = {0, -0.07, 0}, spine = {5, 0, 0} })
Held('Win', crouch, 1.1, Jump(0.18, { both = raised, head = {-14, 0, 0} }), crouch,
	G { both = raised, spine = {-6, 0, 0}, head = {-12, 0, 0} }, crouch)
Held('Commit', gently, 1.2, G { right = {0.02, 0.92, 0.17}, spine = {-7, 0, 0}, head = {-6, 0, 0} },
	G { right = {0.03, 0.93, 0.23}, spine = {-8, 0, 0}, head = {2, 0, 0} })

-- Pride, as anybody shows it, and as Trudy, Paloma, Nils and Caspar do.
local function Proud(trigger, left, right, turn)
	local function Breath(depth)
		return G {
			left = left, right = right, spine = {-8 - depth, turn, 0}, head = {-7 - depth, -turn * 1.4, 0},
			footL = wide, footR = wide,
		}
	end
	Held(trigger, crouch, 1.4, Breath(0), Breath(3))
end
Proud('Triumph', onHip, onHip, 0)
Proud('AnaTriumph', onHip, {0.16, 1.04, 0.36}, -22)
Proud('MrkTriumph', folded, folded, 20)
Proud('HrtTriumph', {0.4, 1.16, 0.04}, {0.4, 1.16, 0.04}, 0)
Proud('YgoTriumph', onHip, behindHead, 8)

-- Idling.
local stretch = G {
	both = {0.33, 1.32, -0.03}, spine = {-11, 0, 0}, head = {-16, 0, 0}, hips = {0, 0.02, 0},
	footL = {0.1, 0, 0.03, 20}, footR = {0.1, 0, 0.03, 20},
}
Once('Idol', { 0.4, crouch, 1, stretch, 1.7, stretch, 2.1, G { both = {0.45, 0.9, 0} }, 2.6, rest })
local function Peering(turn) return G { both = {0.08, 0.72, -0.17}, spine = {4, turn / 3, 0}, head = {-6, turn, turn / 6} } end
Once('IdolW', { 0.6, Peering(-34), 1.2, Peering(-34), 1.9, Peering(34), 2.4, Peering(34), 3, rest })
Once('Touch', {
	0.35, G { right = {0.12, 0.92, 0.37}, spine = {12, -10, 0} },
	0.6, G { right = {0.12, 0.88, 0.37}, spine = {14, -10, 0} },
	1, rest,
})

-- With something in the hand.
local function Ringing(x) return G { right = {0.3 + x, 1.05, 0.22, 0, 0, x * 400}, left = onHip, head = {-4, 0, x * 40} } end
Once('Bell', {
	0.25, Ringing(0.06), 0.42, Ringing(-0.06), 0.59, Ringing(0.06), 0.76, Ringing(-0.06), 0.93, Ringing(0.05),
	1.3, rest, Sound(0.3, 'bell'),
})
local function Rattling(x)
	return G {
		right = {0.1 + x, 0.95, 0.33, 0, 0, x * 400}, spine = {22, 0, 0}, head = {2, 0, x * 120},
		hips = {0, -0.05, -0.03},
	}
end
Once('Gara', {
	0.35, Rattling(0.05), 0.55, Rattling(-0.05), 0.75, Rattling(0.05), 0.95, Rattling(-0.05), 1.15, Rattling(0.05),
	1.6, rest,
})
local function Writing(x) return G { left = {0.1, 0.86, 0.26}, right = {x, 0.93, 0.24}, head = {16, -8, 0} } end
Held('Pad', gently, 0.9, Writing(0), Writing(0.05), Writing(0.01), Writing(0.07))
local function Seeking(turn)
	return G {
		left = {0.06, 0.88, 0.33}, right = {0.08, 0.86, 0.28}, spine = {10, turn, 0}, head = {2, turn / 3, 0},
		hips = {0, -0.04, 0},
	}
end
Held('Dowsing', gently, 2.4, Seeking(-22), Seeking(22))
local function Fiddling(bow)
	return G {
		left = {0.22, 1, 0.28, 0, 30},
		right = {0.05 + bow, 0.98 - bow * 0.3, 0.25, 0, -70},
		spine = {0, -8, bow * 30 - 3}, head = {6, -16, 12},
	}
end
Repeated('Music', 1.6, Fiddling(0), Fiddling(0.22))

-- Otto at his camera.
local aiming = G { both = {0.13, 1, 0.3}, spine = {20, 0, 0}, head = {-14, 0, 0}, hips = {0, -0.06, -0.05} }
local release = { left = {0.13, 1, 0.3}, right = raised, spine = {14, 0, 0}, head = {-10, 0, 0}, hips = {0, -0.05, -0.05} }
Once('Button', { 0.4, aiming, 0.8, G(release), 1.2, G(release), 1.3, 'hit', aiming, 1.8, rest })
local flourish = G {
	left = onHip, right = {0.48, 1.16, 0.1}, spine = {-8, -14, 8}, head = {-8, 20, 0}, footR = {0.18, 0.1, 0, -20, 30},
}
Once('Pose', { 0.2, crouch, 0.42, 'hit', flourish, 1.3, flourish, 1.7, rest })
Repeated('Work', 1.6, aiming, G {
	left = {0.13, 1, 0.3}, right = {0.24, 0.92, 0.3}, spine = {22, 8, 5}, head = {-10, -10, 8},
	hips = {0, -0.06, -0.05},
})

-- The Night Office: dancing, handing over, wishing, and coming and going.
local function Spun(degrees, pose)
	pose.Body_Joint = {0, degrees, 0}
	return pose
end
local function Hop(side)
	return Jump(0.2, { left = side > 0 and raised or onHip, right = side > 0 and onHip or raised, spine = {0, 0, -12 * side} })
end
local function Landing() return G { hips = {0, -0.09, 0}, both = {0.42, 0.9, 0} } end
Once('Dance', {
	0.25, Hop(1), 0.5, Landing(), 0.75, Hop(-1), 1, Spun(0, Landing()), 1.3, Spun(180, Jump(0.35, { both = raised })),
	1.6, Spun(360, Landing()), 2, G {},
})
local presenting = G { both = {0.08, 1, 0.34}, spine = {-6, 0, 0}, head = {-14, 0, 0} }
Once('Item', { 0.3, crouch, 0.6, Jump(0.15, { both = {0.08, 1.02, 0.34} }), 0.85, presenting, 1.4, presenting })
Repeated('Pray', 2, G { both = {0.045, 0.98, 0.22}, head = {16, 0, 0}, spine = {4, 0, 0} },
	G { both = {0.045, 1, 0.22}, head = {12, 0, 0}, hips = {0, 0, 0} })

local function Floating(height)
	return G {
		both = {0.36, 0.8, 0.02}, hips = {0, height, 0}, head = {8, 0, 0}, footL = {0.06, 0, height + 0.03, 40},
		footR = {0.06, -0.04, height + 0.06, 45},
	}
end
local bow = G { right = {0.02, 0.88, 0.18}, spine = {24, 0, 0}, head = {8, 0, 0} }
Actions.Add('GodWarpEnter', {
	also = { 'SgdWarpEnter' }, fade = 0,
	Clip('descend', { 0, Floating(0.7), 1.5, Floating(0.04), 1.7, gently, 2.1, rest, Mark(1.5, 'Landed') }),
})
Actions.Add('GodWarpExit', {
	also = { 'SgdWarpExit' },
	Clip('ascend', { 0, rest, 0.4, bow, 0.8, Floating(0.05), 2.1, Floating(0.9), Mark(1.6, 'Gone') }),
})
Actions.Add('WarpEnter', {
	fade = 0,
	Clip('pop_in', { 0, Floating(1.2), 1.3, Floating(0.7), 1.6, 'hit', Landing(), 2, rest, Mark(0.05, 'Effect') }),
})
Actions.Add('WarpExit', {
	Clip('pop_out', {
		0, Spun(0, G {}), 0.3, Spun(0, Landing()), 0.7, Spun(300, Floating(0.9)),
		1.2, Spun(720, Floating(1.3)), Mark(0.55, 'Effect'), Mark(0.6, 'Fade'),
	}),
})
Actions.Add('Warp', {
	Clip('warp_in', { 0, rest, 0.3, Landing() }),
	Out = Clip('warp_out', {
		0, Spun(0, Landing()),
		0.6, Spun(360, Floating(0.9)), Mark(0.35, 'Effect'), Mark(0.55, 'Disappear'),
	}),
})
