-- The grown child at home.
BehaviorTreeAsset { nearRange = 1.4, root = ChildSelectorNode2 {
	Include('people/village/Pastimes').Potters(),
	FamilyGoToBedNode {},
	FamilyWakeUpNode { port = 3 },
} }
