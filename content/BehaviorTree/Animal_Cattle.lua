-- The day of a farm animal or a pet.
local function Standing() return ChangeStateNode { state = 'Wait' } end

-- It strolls about, and stands for so many seconds in between.
local function Pottering(radius, rest)
	return ForceSequencerNode { RandomMoveNode { radius = radius }, WaitNode { time = rest, variant = 60 } }
end

BehaviorTreeAsset { nearRange = 1.2, root = SelectorNode { interrupt = true,
	MountRunToPlayerNode {},
	CheckRidedAnimalNode { WaitNode { time = 1 } },
	AnimalSelectorNode {
		SequencerNode { FollowNode {}, AnimalQuitFollowNode {} },
		SequencerNode { AnimalGoToExitNode {}, FadeVanishNode {} }, -- out to graze
		ForceSequencerNode { CheckAnimalEnableSleep { AnimalGoToBedNode {} }, AnimalSleep {} },
		Standing(), -- it wakes
		SequencerNode { AnimalGoToEatNode {}, ChangeStateNode { state = 'CattleEat' } },
		Standing(), -- the bell rings while it eats
		AnimalSleep {},
		Pottering(2.2, 6),
		Pottering(3, 5),
	},
} }
