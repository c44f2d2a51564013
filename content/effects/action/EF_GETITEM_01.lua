-- Something good is in the hand.
local look = Include 'effects/Looks'
Object 'EF_GETITEM_01' { look.Sparkles {} }
