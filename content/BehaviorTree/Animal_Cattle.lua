-- The day of a farm animal or a pet.
local function Standing() return ChangeStateNode { state = 'Wait' } end

-- It strolls about, and stands for so many seconds in between. Then it may nibble (that often in ten), show the habit
-- of its kind, or call.
local function Pottering(radius, rest, nibbles)
	return ForceSequencerNode {
		RandomMoveNode { radius = radius, timeOut = 4 }, -- a hen needs two seconds for a metre
		WaitNode { time = rest, variant = 60 },
		RandomSelectorNode {
			weights = { nibbles, 3, 1, 6 - nibbles },
			ChangeStateNode { state = 'NodOne' },
			ChangeStateNode { state = 'Idol' },
			AnimalCallNode {},
			WaitNode { time = 2 },
		},
	}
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
		Pottering(2.2, 4, 2),
		Pottering(3, 2, 6),
	},
} }
