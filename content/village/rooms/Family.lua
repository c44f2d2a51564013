-- Where the family lives in the largest house: the places in their beds, and the gates of spouse and child. The morning's
-- scenes start from here too.
local v = Include 'tables/shared/Village'
local side, back = v.PCRoom_Lv3.size[1] / 2 + 1, -v.PCRoom_Lv3.size[2] - 2

local function Place(name, x, y, z) return Object(name) { position = {x, y, z} } end

local scenes = {}
for i, uid in ipairs(Include('tables/shared/Sweethearts').FamilyScenes) do scenes[i] = { event = uid } end

return Object 'Family' {
	FamilyManagerRoom { cradle = 'InCradle', floor = 'OnTheRug', cradleFront = 'AtCradle', childBed = 'InCradle', laterChildBed = 'InChildBed',
		partnerBed = 'InPartnerBed', laterPartnerBed = 'InPartnerBed', childGate = 'ChildGate', partnerGate = 'PartnerGate' },
	EventController { events = scenes },
	Place('InCradle', 2, 0.55, back + 0.74), Place('AtCradle', 1.1, 0, back + 1.2), Place('OnTheRug', 0.8, 0, -4.6),
	Place('InChildBed', 2, 0.17, back + 0.9), Place('InPartnerBed', side - 0.85, 0, back + 3.8),
	Object 'PartnerGate' { active = false, position = {-1.4, 0, -5.8}, CharacterGate { objectName = 'Spouse' } },
	Object 'ChildGate' { active = false, position = {1.6, 0, -4.2}, CharacterGate { schedule = 'Child', objectName = 'Child' } },
}
