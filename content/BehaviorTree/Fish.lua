-- A fish swims and hovers by turns until it notices a bait. On the hook it runs and rests by turns, and begins with a run.
BehaviorTreeAsset { root = FishSelectorNode {
	SequencerNode { FishRandomMoveNode {}, WaitNode { time = 1.2, variant = 60 } },
	FishFoundBaitNode {},
	FishMoveToBaitNode {},
	FishEatBaitNode {},
	CheckFishSpotStateNode { port = 5, state = 'Fighting', SequencerNode { FishRunAwayNode {}, FishRestNode {} } },
} }
