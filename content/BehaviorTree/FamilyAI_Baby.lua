-- The baby lies where it is; its selector shows what it needs.
BehaviorTreeAsset { root = BabySelectorNode {} }
