-- Work with tools, in up to three clips each: the tool goes up, works, and comes to rest. They wait for each
-- other at their ends, so a clip begins in the pose in which the one before it has ended.
local Body = Include 'animations/people/Body'
local Pose = Body.Pose

local both = { ['Hand.L'] = 'Hand.R' } -- the left hand holds the end of the handle
local grip = {0, 0, -0.15}
local loose = { Head = 0.04 }

-- A moment with a tool in both hands.
local function Tool(p)
	p.handL = grip
	return Pose(p)
end

-- Hoe: all the weight goes down with the blade, which then draws the soil near.
local ready = Tool { handR = {0.16, 0.74, 0.14, 25, -35}, spine = {8, 12, 0}, head = {6, -8, 0}, hips = {0, -0.03, 0}, footL = {0.1, 0.08}, footR = {0.11, -0.07, 0, 0, 25} }
local up = Tool { handR = {0.25, 1.08, 0.16, -122, -58}, spine = {-12, 30, 2}, head = {8, -24, -6}, hips = {0, -0.01, -0.03}, footL = {0.1, 0.14, 0.01, -6}, footR = {0.12, -0.1, 0, 0, 25} }
local struck = Tool { handR = {0.07, 0.56, 0.32, 42, -12}, spine = {44, -6, 0}, head = {-16, 4, 0}, hips = {0, -0.11, -0.06}, tilt = {8, 0, 0}, footL = {0.1, 0.15}, footR = {0.12, -0.14, 0.015, 14, 25} }
local drawn = Tool { handR = {0.1, 0.62, 0.14, 46, -14}, spine = {34, 6, 0}, head = {-10, -2, 0}, hips = {0, -0.08, -0.09}, tilt = {5, 0, 0}, footL = {0.1, 0.14}, footR = {0.12, -0.13, 0, 0, 25} }

Clip 'plow_in' { length = 0.42, holds = both, late = loose,
	At(0) (ready),
	At(0.12) (Tool { handR = {0.17, 0.68, 0.1, 34, -38}, spine = {20, 12, 0}, head = {4, -8, 0}, hips = {0, -0.07, 0}, footL = {0.1, 0.1}, footR = {0.12, -0.09, 0, 0, 25} }),
	At(0.42) (up),
	Call(0.16) { 'PlayActionSE', 'SE_011' },
}
Clip 'plow_exe' { length = 0.62, holds = both, late = loose,
	At(0) (up),
	At(0.07) (Tool { handR = {0.26, 1.1, 0.13, -132, -60}, spine = {-15, 33, 3}, head = {10, -26, -6}, hips = {0, 0, -0.03}, footL = {0.1, 0.15, 0.02, -8}, footR = {0.12, -0.1, 0, 0, 25} }),
	At(0.2) 'hit' (struck),
	At(0.3) (struck),
	At(0.62) (drawn),
	Call(0.2) { 'ScriptEvent', 'Hoe' },
}
Clip 'plow_out' { length = 0.4, holds = both, late = loose,
	At(0) (drawn),
	At(0.4) (ready),
}

-- Watering can: a slow swing from one side to the other.
local function Can(x, tilt, p)
	p.handR = {x, 0.74 + tilt * 0.003, 0.27 + tilt * 0.0013, tilt, (x - 0.1) * 90}
	p.armL = p.armL or {-14, 24, 20}
	return Pose(p)
end
local canReady = Can(0.2, 0, { spine = {4, 0, 4}, head = {8, 0, 0}, hips = {-0.015, -0.02, 0} })
local canOpen = Can(0.26, 52, { spine = {16, 14, 3}, head = {10, 4, 0}, hips = {0, -0.05, -0.02}, footL = {0.11, 0.07} })
local canClosed = Can(0.04, 56, { spine = {16, -14, -2}, head = {10, -6, 0}, hips = {0, -0.05, -0.02}, footL = {0.11, 0.07} })
Clip 'watering_in' { length = 0.36, late = loose,
	At(0) (canReady),
	At(0.14) (Can(0.24, -12, { spine = {0, 6, 6}, head = {8, 0, 0}, hips = {-0.015, -0.03, 0}, footL = {0.11, 0.03, 0.02} })),
	At(0.36) (canOpen),
}
Clip 'watering_exe' { length = 0.9, late = loose,
	At(0) (canOpen),
	At(0.45) (Can(0.15, 60, { spine = {18, 0, 0}, head = {12, 0, 0}, hips = {0, -0.055, -0.02}, footL = {0.11, 0.07} })),
	At(0.9) (canClosed),
	Call(0.05) { 'ScriptEvent', 'Effect' }, Call(0.5) { 'ScriptEvent', 'Watering' },
}
Clip 'watering_out' { length = 0.4, late = loose,
	At(0) (canClosed),
	At(0.18) (Can(0.12, -10, { spine = {4, -4, 3}, head = {8, 0, 0}, hips = {-0.01, -0.025, 0}, footL = {0.11, 0.04, 0.015} })),
	At(0.4) (canReady),
}

-- Axe: wound up over the right shoulder, then level into the trunk with the hips ahead of the arms.
local axeReady = Tool { handR = {0.14, 0.76, 0.2, -20, -30}, spine = {6, 8, 0}, head = {2, -8, 0}, hips = {0, -0.03, 0}, footL = {0.12, 0.1}, footR = {0.12, -0.08, 0, 0, 30} }
local axeBack = Tool { handR = {0.25, 0.98, 0.1, -48, 105}, spine = {-4, 44, 4}, head = {2, -40, 0}, tilt = {0, 16, 0}, hips = {0.035, -0.05, -0.04}, footL = {0.12, 0.12, 0.01, 10}, footR = {0.13, -0.09, 0, 0, 35} }
local axeIn = Tool { handR = {-0.02, 0.76, 0.33, 2, -18}, spine = {16, -26, -4}, head = {-4, 22, 0}, tilt = {4, -14, 0}, hips = {-0.03, -0.075, 0.03}, footL = {0.12, 0.13}, footR = {0.13, -0.11, 0.03, 26, 20} }
Clip 'cuttree_in' { length = 0.4, holds = both, late = loose,
	At(0) (axeReady),
	At(0.4) (axeBack),
}
Clip 'cuttree_loop' { length = 0.86, loop = true, holds = both, late = loose,
	At(0) (axeBack),
	At(0.06) (Tool { handR = {0.27, 1, 0.06, -52, 115}, spine = {-5, 48, 5}, head = {2, -44, 0}, tilt = {0, 12, 0}, hips = {0.03, -0.055, -0.045}, footL = {0.12, 0.13, 0.02, 12}, footR = {0.13, -0.09, 0, 0, 35} }),
	At(0.2) 'hit' (axeIn),
	At(0.27) (Tool { handR = {-0.01, 0.765, 0.32, 0, -15}, spine = {14, -24, -4}, head = {-2, 20, 0}, tilt = {4, -13, 0}, hips = {-0.03, -0.07, 0.025}, footL = {0.12, 0.13}, footR = {0.13, -0.11, 0.03, 24, 20} }),
	At(0.42) (axeIn),
	At(0.6) (Tool { handR = {0.12, 0.8, 0.26, -18, 20}, spine = {8, 6, 0}, head = {0, -4, 0}, hips = {0, -0.045, 0}, footL = {0.12, 0.12}, footR = {0.13, -0.1, 0, 0, 30} }),
	Call(0.2) { 'ScriptEvent', 'CutTree' }, Call(0.22) { 'StartInput' }, Call(0.6) { 'EndInput' },
}
Clip 'cuttree_out' { length = 0.36, holds = both, late = loose,
	At(0) (Tool { handR = {0.12, 0.8, 0.26, -18, 20}, spine = {8, 6, 0}, head = {0, -4, 0}, hips = {0, -0.045, 0}, footL = {0.12, 0.12}, footR = {0.13, -0.1, 0, 0, 30} }),
	At(0.36) (axeReady),
}

-- Hammer: heavy on its way up, quick on its way down, and it jumps back from the stone.
local hammerUp = Tool { handR = {0.25, 1.1, 0.14, -128, -58}, spine = {-13, 28, 3}, head = {10, -22, -6}, hips = {0, 0, -0.03}, footL = {0.13, 0.06, 0.01, 8}, footR = {0.14, -0.05, 0.01, 8, 20} }
local hammerDown = Tool { handR = {0.05, 0.52, 0.3, 30, -10}, spine = {46, 0, 0}, head = {-18, 0, 0}, tilt = {8, 0, 0}, hips = {0, -0.15, -0.06}, footL = {0.15, 0.08}, footR = {0.15, -0.04, 0, 0, 20} }
local hammerReady = Tool { handR = {0.12, 0.62, 0.2, 30, -25}, spine = {16, 6, 0}, head = {4, -4, 0}, hips = {0, -0.05, 0}, footL = {0.13, 0.06}, footR = {0.14, -0.05, 0, 0, 20} }
Clip 'crushstone_in' { length = 0.5, holds = both, late = loose,
	At(0) (hammerReady),
	At(0.16) (Tool { handR = {0.14, 0.56, 0.16, 36, -30}, spine = {30, 10, 0}, head = {2, -6, 0}, hips = {0, -0.11, -0.02}, footL = {0.14, 0.06}, footR = {0.14, -0.05, 0, 0, 20} }),
	At(0.5) (hammerUp),
}
Clip 'crushstone_loop' { length = 1, loop = true, holds = both, late = loose,
	At(0) (hammerUp),
	At(0.2) 'hit' (hammerDown),
	At(0.29) (Tool { handR = {0.05, 0.6, 0.3, 14, -10}, spine = {40, 0, 0}, head = {-14, 0, 0}, tilt = {7, 0, 0}, hips = {0, -0.13, -0.06}, footL = {0.15, 0.08}, footR = {0.15, -0.04, 0, 0, 20} }),
	At(0.42) (hammerDown),
	At(0.58) (Tool { handR = {0.1, 0.6, 0.2, 28, -20}, spine = {36, 6, 0}, head = {-8, -4, 0}, tilt = {4, 0, 0}, hips = {0, -0.13, -0.04}, footL = {0.14, 0.07}, footR = {0.14, -0.04, 0, 0, 20} }),
	Call(0.2) { 'ScriptEvent', 'CrushStone' }, Call(0.22) { 'StartInput' }, Call(0.58) { 'EndInput' },
}
Clip 'crushstone_out' { length = 0.4, holds = both, late = loose,
	At(0) (Tool { handR = {0.1, 0.6, 0.2, 28, -20}, spine = {36, 6, 0}, head = {-8, -4, 0}, tilt = {4, 0, 0}, hips = {0, -0.13, -0.04}, footL = {0.14, 0.07}, footR = {0.14, -0.04, 0, 0, 20} }),
	At(0.4) (hammerReady),
}
