-- A stray strolls about and nibbles, and stops to look at whoever comes close.
BehaviorTreeAsset { nearRange = 1, root = DistanceSelectorNode { distance = { range = 2.5 },
	SequencerNode { TurnToPlayerNode {}, ChangeStateNode { state = 'Idol' }, WaitNode { time = 6, variant = 50 } },
	ForceSequencerNode {
		RandomMoveNode { radius = 3, timeOut = 4 }, WaitNode { time = 4, variant = 60 },
		ChangeStateNode { state = 'NodOne' }, WaitNode { time = 2 },
	},
} }
