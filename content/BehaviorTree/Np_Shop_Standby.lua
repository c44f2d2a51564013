-- Behind a counter: turns to a customer with a nod, and otherwise passes the time.
BehaviorTreeAsset { root = DistanceSelectorNode { distance = { range = 3 },
	SequencerNode { TurnToPlayerNode {}, ChangeStateNode { state = 'NodOne' }, WaitNode { time = 20 } },
	SequencerNode { WaitNode { time = 8, variant = 40 }, ChangeStateNode { state = 'Think' } },
} }
