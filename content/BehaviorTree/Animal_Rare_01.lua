-- A shy creature pecks about, stares at a player who comes running, bolts, and stays away until they have left.
BehaviorTreeAsset { nearRange = 1, root = SequencerNode {
	RareCharacterSelectorNode {
		RandomMoveLoopNode { useCommonParam = true, timeOut = 4 },
		WaitNode { time = 1 },
		FadeVanishNode { port = 3, run = true, direction = 'OppositePlayerFix' },
		RandomMoveLoopNode { useCommonParam = true, timeOut = 4 },
	},
	WaitNode { time = 100000 },
} }
