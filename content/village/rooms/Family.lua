-- Where the family lives in the largest house: the places in their beds, and the gates of spouse and child. The morning's
-- scenes start from here too.
local plan = Include('village/rooms/HomePlan')(3)

local function Place(name, piece, dx, y, dz) return Object(name) { position = {piece[1] + dx, y, piece[2] + dz} } end

local scenes = {}
for i, uid in ipairs(Include('tables/shared/Sweethearts').FamilyScenes) do scenes[i] = { event = uid } end

return Object 'Family' {
	FamilyManagerRoom {
		cradle = 'InCradle', floor = 'OnTheRug', cradleFront = 'AtCradle',
		childBed = 'InCradle', laterChildBed = 'InChildBed',
		partnerBed = 'InPartnerBed', laterPartnerBed = 'InPartnerBed',
		childGate = 'ChildGate', partnerGate = 'PartnerGate',
	},
	EventController { events = scenes },
	Place('InCradle', plan.cradle, 0, 0.55, 0.04),
	Place('AtCradle', plan.cradle, -0.9, 0, 0.5),
	Place('OnTheRug', plan.carpet, 0, 0, 0.6),
	Place('InChildBed', plan.childBed, 0, 0.17, -0.05),
	Place('InPartnerBed', plan.partnerBed, 0, 0, 0),
	Object 'PartnerGate' { active = false, position = {-2.4, 0, -6.8}, CharacterGate { objectName = 'Spouse' } },
	Object 'ChildGate' {
		active = false, position = {1.2, 0, -3.4}, CharacterGate { schedule = 'Child', objectName = 'Child' },
	},
}
