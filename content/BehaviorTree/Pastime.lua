-- Somebody who stays where their gate has put them, and does one thing; or sits, on the chair of that number.
local name, _, chair = ...
local pastimes = Include 'people/village/Pastimes'

local byTree = {
	Think = 'Stands', Worry = 'Appraises', Idoling_M = 'Declaims', Idoling_W = 'Chats',
	ReadBook_Stand_1 = 'Reads', ReadLetter_Stand_1 = 'SortsLetters',
	SitChair = 'Waits', SitEat = 'Eats', SitTalk = 'Gossips', ReadNewsPaper = 'ReadsNews',
	SitEat_3 = 'BoltsFood', SitTalk_2 = 'LeansOverFood', -- Trudy's chair, and Hedda's
}

local kind = byTree[name] or byTree[name:match '^%a+']
BehaviorTreeAsset { root = pastimes[kind](tonumber(chair) and { name = 'Chair' .. chair }) }
