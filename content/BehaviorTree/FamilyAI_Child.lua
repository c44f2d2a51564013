-- The toddler. Its selector plays most states itself; their ports are filled so that it keeps still while the player
-- reaches for it.
local function Itself() return ChildCryNode {} end

BehaviorTreeAsset { nearRange = 1.2, walkSpeed = 0.45, root = ChildSelectorNode { reWakeUpTime = 5,
	Itself(), -- in the cradle
	RandomMoveLoopNode { radius = 2.2, time = 4, variant = 50, timeOut = 5 }, -- on the floor
	ChildFallDownNode {},
	Itself(), Itself(), Itself(), Itself(),                    -- crying, hungry in the cradle and on the floor, held
	FamilyGoToBedNode {},
	FamilyWakeUpNode {},
} }
