-- The spouse at home.
BehaviorTreeAsset { nearRange = 1.2, root = PartnerSelectorNode {
	Include('people/village/Pastimes').Potters(),
	FamilyGoToBedNode { isParent = true },
	FamilyWakeUpNode { port = 3, isParent = true },
	PartnerCareNode {},
} }
