-- Somebody who stays where their gate has put them, and does one thing.
local name = ...
local pastimes = Include 'people/village/Pastimes'

local byTree = {
	Think = 'Stands', Worry = 'Appraises', Idoling_M = 'Declaims', Idoling_W = 'Chats',
	ReadBook_Stand_1 = 'Reads', ReadLetter_Stand_1 = 'SortsLetters', SitChair = 'Sits',
}

BehaviorTreeAsset { root = pastimes[byTree[name or 'Think']]() }
