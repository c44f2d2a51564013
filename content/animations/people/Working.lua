-- Work on the land, in up to three clips each: the tool goes up, works, and comes to rest. They wait for each other
-- at their ends, so a clip begins in the pose in which the one before it has ended. The work takes effect when a clip
-- tells the running event.
local Body = Include 'animations/people/Body'
local Actions = Include 'animations/people/Actions'
Include 'animations/people/Moving'
local Pose, Tool, Tell, Mark, Sound, Clip = Body.Pose, Body.Tool, Body.Tell, Body.Mark, Body.Sound, Actions.Clip

-- While a work is charged, the player shuffles forwards and backwards with the tool held as it is.
local function Charging(name, make, held)
	local function Hold(pose)
		pose.tilt = nil
		for part, value in pairs(held) do pose[part] = value end
	end
	local function Trembling(depth)
		local pose = { hips = {0, -0.05 - depth, 0}, footL = {0.12, 0.1}, footR = {0.12, -0.09, 0, 0, 25} }
		Hold(pose)
		return make(pose)
	end
	return Actions.Loop(name .. '_charge', 0.4, Trembling(0), Trembling(0.014)), {
		by = 'Direction',
		{-1, Body.Gait(name .. '_back', Body.backWalk, Hold, make)},
		{1, Body.Gait(name .. '_ahead', Body.walk, Hold, make)},
	}
end

local function Shuffling(...)
	local still, going = Charging(...)
	return { by = 'BlendTime', {0, still}, {1, going} }
end

-- Hoe: all the weight goes down with the blade, which then draws the soil near.
local ready = Tool {
	handR = {0.16, 0.74, 0.14, 25, -35}, spine = {8, 12, 0}, head = {6, -8, 0}, hips = {0, -0.03, 0},
	footL = {0.1, 0.08}, footR = {0.11, -0.07, 0, 0, 25},
}
local dipped = Tool {
	handR = {0.17, 0.68, 0.1, 34, -38}, spine = {20, 12, 0}, head = {4, -8, 0}, hips = {0, -0.07, 0},
	footL = {0.1, 0.1}, footR = {0.12, -0.09, 0, 0, 25},
}
local up = Tool {
	handR = {0.27, 1.08, 0.16, -118, -30}, spine = {-12, 30, 2}, head = {8, -24, -6}, hips = {0, -0.01, -0.03},
	footL = {0.1, 0.14, 0.01, -6}, footR = {0.12, -0.1, 0, 0, 25},
}
local higher = Tool {
	handR = {0.28, 1.11, 0.13, -130, -32}, spine = {-16, 33, 3}, head = {10, -26, -6}, hips = {0, 0, -0.03},
	footL = {0.1, 0.15, 0.03, -8}, footR = {0.12, -0.1, 0, 0, 25},
}
local leaping = Tool {
	handR = {0.28, 1.42, 0.2, -134, -32}, spine = {-18, 30, 3}, head = {10, -24, -6}, hips = {0, 0.3, 0.03},
	hair = {-20, 0, 0}, footL = {0.1, 0.1, 0.44, 30}, footR = {0.12, -0.16, 0.38, 40, 25},
}
local struck = Tool {
	handR = {0.05, 0.55, 0.35, 30, -4}, spine = {42, -6, 0}, head = {-18, 4, 0}, hips = {0, -0.11, -0.04},
	tilt = {8, 0, 0}, hair = {30, 0, 0}, footL = {0.1, 0.15}, footR = {0.12, -0.14, 0.015, 14, 25},
}
local drawn = Tool {
	handR = {0.1, 0.6, 0.17, 36, -10}, spine = {32, 6, 0}, head = {-10, -2, 0}, hips = {0, -0.08, -0.08},
	tilt = {5, 0, 0}, footL = {0.1, 0.14}, footR = {0.12, -0.13, 0, 0, 25},
}

local plowIn = Clip('plow_in', { 0, ready, 0.08, dipped, 0.3, up })
local plow = Clip('plow_exe', {
	0, up, 0.05, higher, 0.16, 'hit', struck, 0.24, struck, 0.46, drawn, Sound(0.03, 'swing'), Sound(0.16, 'hoe'),
	Tell(0.16, 'Hoe'),
})
local plowOut = Clip('plow_out', { 0, drawn, 0.22, ready })
Actions.Add('Plow', { plowIn, Exe = plow, Out = plowOut })
Actions.Add('AreaPlow', {
	plowIn, Exe = plow, Out = plowOut,
	Loop = Shuffling('plow', Tool, { handR = {0.27, 1.04, 0.16, -118, -30}, spine = {-10, 30, 2}, head = {8, -24, -6} }),
	Exe_A = Clip('plow_area', {
		0, up, 0.24, leaping, 0.42, 'hit', struck, 0.58, struck, 0.8, drawn, Sound(0.24, 'swing'), Sound(0.42, 'hoe'),
		Tell(0.42, 'Hoe'),
	}),
})

-- Watering can: a slow swing from one side to the other.
local function Can(x, tilt, p)
	p.handR = {x, 0.76 + tilt * 0.003, 0.27 + tilt * 0.0018, tilt, (x - 0.14) * 110}
	p.armL = {-14, 26, 20}
	return Pose(p)
end
local canReady = Can(0.22, 0, { spine = {4, 0, 4}, head = {8, 0, 0}, hips = {-0.015, -0.02, 0} })
local canOpen = Can(0.24, 44, { spine = {16, 12, 3}, head = {4, 4, 0}, hips = {0, -0.05, -0.02}, footL = {0.11, 0.07} })
local canClosed = Can(0.02, 50, { spine = {16, -14, -2}, head = {4, -6, 0}, hips = {0, -0.05, -0.02}, footL = {0.11, 0.07} })
local canIn = Clip('watering_in', {
	0, canReady,
	0.1, Can(0.25, -14, { spine = {0, 6, 6}, head = {8, 0, 0}, hips = {-0.015, -0.03, 0}, footL = {0.11, 0.03, 0.02} }),
	0.28, canOpen,
})
local pour = Clip('watering_exe', {
	0, canOpen,
	0.3, Can(0.13, 56, { spine = {18, 0, 0}, head = {6, 0, 0}, hips = {0, -0.055, -0.02}, footL = {0.11, 0.07} }),
	0.6, canClosed, Sound(0, 'water'), Tell(0.03, 'Effect'), Tell(0.32, 'Watering'),
})
local canOut = Clip('watering_out', {
	0, canClosed,
	0.12, Can(0.12, -10, { spine = {4, -4, 3}, head = {8, 0, 0}, hips = {-0.01, -0.025, 0}, footL = {0.11, 0.04, 0.015} }),
	0.24, canReady,
})
local function Sweeping(turn)
	local angle = math.rad(turn + 25)
	return Pose {
		handR = {0.42 * math.sin(angle), 0.98, 0.42 * math.cos(angle), 38, turn},
		armL = {-20, 45, 20}, spine = {6, turn * 0.7, 0}, tilt = {0, turn * 0.3, 0}, hips = {0, -0.04, 0},
		footL = {0.14, 0.05}, footR = {0.14, -0.03},
	}
end
Actions.Add('Watering', { canIn, Exe = pour, Out = canOut })
Actions.Add('AreaWatering', {
	Clip('watering_lift', {
		0, canReady,
		0.22, Pose { handR = {0.33, 0.92, 0.05, -20, 50}, spine = {0, 30, 4}, head = {2, -26, 0}, armL = {30, 20, 50} },
	}),
	Loop = Shuffling('watering', Pose, { handR = {0.33, 0.9, 0.05, -20, 50}, spine = {0, 30, 4}, head = {2, -26, 0} }),
	Exe = pour, Out = canOut,
	Exe_A = Clip('watering_area', {
		0, Sweeping(60), 0.1, Sweeping(72), 0.4, Sweeping(0), 0.7, Sweeping(-62), 0.9, canClosed, Sound(0.1, 'water'),
		Tell(0.12, 'Effect'), Tell(0.45, 'Watering'),
	}),
})

local dipping = {
	handR = {0.12, 0.42, 0.48, 30}, hips = {0, -0.2, -0.05}, tilt = {12, 0, 0}, spine = {36, -10, 0},
	head = {-18, 6, 0}, armL = {-20, 30, 20}, footL = {0.12, 0.16}, footR = {0.11, -0.14, 0.03, 30},
}
Actions.Add('Dipup', {
	Clip('dipup', {
		0, canReady, 0.35, Pose(dipping), 0.9, Pose(dipping),
		1.2, Can(0.24, -8, { spine = {-4, 0, 9}, head = {10, 10, 0}, hips = {-0.03, -0.04, 0} }),
		1.4, canReady, Sound(0.3, 'fill'), Tell(0.6, 'Dipup'),
	}),
})

-- Seed and fertiliser: a handful from the pouch at the left hip, flung wide or shaken out.
local function Hand(x, y, z, lean, turn)
	return Pose {
		handR = {x, y, z}, armL = {16, 8, 70, 40}, spine = {lean, turn, 0}, head = {8 - lean / 3, -turn * 0.6, 0},
		hips = {0, -0.02 - lean * 0.002, 0}, footL = {0.11, 0.08},
	}
end
local pouch, done = Hand(-0.08, 0.76, 0.16, 10, -26), Hand(0.27, 0.68, 0.14, 5, 4)
Actions.Add('Sowseed', {
	Clip('sowseed', {
		0, done, 0.16, pouch, 0.3, Hand(0.14, 0.74, 0.43, 22, 0), 0.42, Hand(0.42, 0.86, 0.24, 16, 26), 0.72, done,
		Sound(0.24, 'seeds'), Tell(0.26, 'Effect'), Tell(0.4, 'Seed'), Mark(0.46, 'Done'),
	}),
})
Actions.Add('Fertilize', {
	Clip('fertilize', {
		0, done, 0.15, pouch, 0.3, Hand(0.04, 0.72, 0.44, 24, -6), 0.38, Hand(0.08, 0.62, 0.43, 27, -2),
		0.46, Hand(0.14, 0.72, 0.44, 24, 2), 0.54, Hand(0.2, 0.62, 0.42, 27, 6), 0.8, done, Sound(0.28, 'fertilize'),
		Tell(0.3, 'Effect'), Tell(0.48, 'Feed'), Mark(0.56, 'Done'),
	}),
})

-- Sickle: low and level, from the right to the left; charged, it goes wider, or right round.
local function Reaping(turn, depth, spin)
	local angle = math.rad(turn + 20)
	return Pose {
		handR = {0.42 * math.sin(angle), 0.78 - depth * 1.9, 0.08 + 0.38 * math.cos(angle), 8, turn * 1.1},
		armL = {-10, 40, 30}, hips = {0, -depth, -0.03}, spine = {depth * 170, turn * 0.6, 0},
		tilt = {4, turn * 0.25, 0}, head = {-depth * 90, -turn * 0.6, 0}, footL = {0.15, 0.1},
		footR = {0.15, -0.08, 0, 0, 28},
	}
end
local function Spun(degrees, pose)
	pose.Body_Joint = {0, degrees, 0}
	return pose
end
local function Cut(name, hit, list)
	for _, call in ipairs {
		Sound(hit - 0.1, 'swing'),
		Sound(hit, 'sickle'),
		Tell(hit, 'Sickle'),
		Mark(hit + 0.1, 'Cut'),
	} do
		list[#list + 1] = call
	end
	return Clip(name, list)
end
local cut = Cut('weed_cut', 0.28, {
	0, Reaping(10, 0.04), 0.17, Reaping(70, 0.1), 0.26, Reaping(0, 0.19), 0.35, Reaping(-62, 0.17),
	0.6, Reaping(0, 0.04),
})
local sickleStill, sickleGoing = Charging('weed', Pose, {
	handR = {0.42, 0.72, 0.05, 0, 80}, spine = {12, 40, 0}, head = {-6, -36, 0},
})
Actions.Add('Weed2', { cut })
Actions.Add('Weed', {
	{ by = 'Move', {0, sickleStill}, {1, sickleGoing} },
	shuffles = true, Exe = cut,
	Exe_A = Cut('weed_wide', 0.2, {
		0, Reaping(70, 0.08), 0.08, Reaping(88, 0.14), 0.19, Reaping(0, 0.22), 0.32, Reaping(-88, 0.2),
		0.7, Reaping(0, 0.04),
	}),
	Exe_A2 = Cut('weed_round', 0.3, {
		0, Spun(0, Reaping(70, 0.08)), 0.1, Spun(14, Reaping(80, 0.16)), 0.3, Spun(-180, Reaping(20, 0.2)),
		0.52, Spun(-360, Reaping(-60, 0.18)), 0.8, Spun(-360, Reaping(0, 0.04)),
	}),
})

-- A swing that is repeated while the player keeps pressing: the window for that opens with the hit.
local function Blow(name, event, sound, list)
	list.loop = true
	for _, call in ipairs {
		Sound(0.05, 'swing'),
		Sound(0.18, sound),
		Tell(0.18, event),
		Call(0.19) { 'StartInput' },
		Call(0.55) { 'EndInput' },
	} do
		list[#list + 1] = call
	end
	return Clip(name, list)
end

-- Axe: wound up over the right shoulder, then level into the trunk with the hips ahead of the arms.
local axeReady = Tool {
	handR = {0.14, 0.76, 0.2, -20, -30}, spine = {6, 8, 0}, head = {2, -8, 0}, hips = {0, -0.03, 0},
	footL = {0.12, 0.1}, footR = {0.12, -0.08, 0, 0, 30},
}
local axeBack = Tool {
	handR = {0.27, 0.98, 0.08, -42, 105, -60}, spine = {-4, 44, 4}, head = {2, -48, 0}, tilt = {0, 16, 0},
	hips = {0.035, -0.05, -0.04}, footL = {0.12, 0.12, 0.01, 10}, footR = {0.13, -0.09, 0, 0, 35},
}
local axeFar = Tool {
	handR = {0.28, 1, 0.04, -46, 118, -65}, spine = {-5, 50, 5}, head = {2, -50, 0}, tilt = {0, 12, 0},
	hips = {0.03, -0.055, -0.045}, footL = {0.12, 0.13, 0.02, 12}, footR = {0.13, -0.09, 0, 0, 35},
}
local axeIn = Tool {
	handR = {0.04, 0.76, 0.35, 4, 2, -90}, spine = {16, -22, -4}, head = {-4, 26, 0}, tilt = {4, -12, 0},
	hips = {-0.03, -0.075, 0.03}, hair = {0, 0, 25}, footL = {0.12, 0.13}, footR = {0.13, -0.11, 0.03, 26, 20},
}
local axeFree = Tool {
	handR = {0.14, 0.8, 0.26, -18, 30, -60}, spine = {8, 8, 0}, head = {0, -6, 0}, hips = {0, -0.045, 0},
	footL = {0.12, 0.12}, footR = {0.13, -0.1, 0, 0, 30},
}
Actions.Add('CutTree', {
	Clip('cuttree_in', { 0, axeReady, 0.3, axeBack }),
	Out = Clip('cuttree_out', { 0, axeFree, 0.28, axeReady }),
	Loop = Blow('cuttree_loop', 'CutTree', 'axe', {
		length = 0.8, 0, axeBack, 0.05, axeFar, 0.18, 'hit', axeIn, 0.36, axeIn, 0.55, axeFree,
	}),
})

-- Hammer, and the axe at a stump: heavy on its way up, quick on its way down, and it jumps back from what it hits.
local hammerReady = Tool {
	handR = {0.12, 0.62, 0.2, 30, -25}, spine = {16, 6, 0}, head = {4, -4, 0}, hips = {0, -0.05, 0},
	footL = {0.13, 0.06}, footR = {0.14, -0.05, 0, 0, 20},
}
local hammerHeavy = Tool {
	handR = {0.14, 0.56, 0.16, 36, -30}, spine = {30, 10, 0}, head = {2, -6, 0}, hips = {0, -0.11, -0.02},
	footL = {0.14, 0.06}, footR = {0.14, -0.05, 0, 0, 20},
}
local hammerUp = Tool {
	handR = {0.27, 1.1, 0.14, -128, -30}, spine = {-13, 28, 3}, head = {10, -22, -6}, hips = {0, 0, -0.03},
	footL = {0.13, 0.06, 0.01, 8}, footR = {0.14, -0.05, 0.01, 8, 20},
}
local hammerIn = Clip('hammer_in', { 0, hammerReady, 0.1, hammerHeavy, 0.36, hammerUp })
local hammerOut = Clip('hammer_out', { 0, hammerHeavy, 0.28, hammerReady })

-- The hammer on something so high, in metres.
local function Landed(height)
	return Tool {
		handR = {0.04, 0.5 + height * 0.4, 0.35, 32 - height * 60, -4},
		spine = {46 - height * 36, 0, 0}, head = {-18, 0, 0}, tilt = {8, 0, 0}, hair = {30, 0, 0},
		hips = {0, -0.15 + height * 0.1, -0.05}, footL = {0.15, 0.08}, footR = {0.15, -0.04, 0, 0, 20},
	}
end
local function Downwards(trigger, event, sound, height)
	Actions.Add(trigger, {
		hammerIn, Out = hammerOut,
		Loop = Blow(trigger:lower() .. '_loop', event, sound, {
			length = 0.9, 0, hammerUp, 0.18, 'hit',
			Landed(height),
			0.26,
			Landed(height + 0.18),
			0.37,
			Landed(height),
			0.55, hammerHeavy,
		}),
	})
end
Downwards('CutTreeStump', 'CutTree', 'axe', 0.3)
Downwards('CrushStoneA', 'CrushStone', 'hammer', 0.15)
Downwards('CrushStoneB', 'CrushStone', 'hammer', 0.4)
Downwards('CrushStoneC', 'CrushStone', 'hammer', 0.65)
Actions.Add('HitGround', {
	hammerIn, Out = hammerOut,
	Exe = Clip('hitground', {
		0, hammerUp, 0.18, 'hit', Landed(0), 0.26, Landed(0.15), 0.36, Landed(0), 0.5, hammerHeavy,
		Sound(0.05, 'swing'), Sound(0.18, 'hammer'), Tell(0.18, 'CrushStone'),
	}),
})

-- Fork: in under the straw, and over the shoulder with it.
Actions.Add('Clean', {
	Clip('clean', {
		0, ready, 0.25, drawn, 0.45, 'hit', struck, 0.6, struck,
		0.9, Tool {
			handR = {0.2, 0.86, 0.22, -30, 50}, spine = {-4, 34, 0}, head = {0, 10, 0}, hips = {0, -0.02, 0},
			footL = {0.1, 0.12}, footR = {0.12, -0.1, 0, 0, 25},
		},
		1.25, ready, Sound(0.42, 'clean'), Tell(0.6, 'Clean'),
	}),
})
