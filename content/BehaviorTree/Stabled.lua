-- An animal that stays in its stall.
BehaviorTreeAsset { root = SequencerNode {
	WaitNode { time = 5, variant = 80 },
	RandomSelectorNode { weights = { 2, 1 }, ChangeStateNode { state = 'NodOne' }, ChangeStateNode { state = 'Idol' } },
} }
