BehaviorTreeAsset { nearRange = 1.5, root = RandomMoveLoopNode { radius = 2.5, time = 4, variant = 50 } }
