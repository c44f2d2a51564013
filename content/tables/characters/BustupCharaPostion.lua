-- Where a figure stands as a portrait, in metres of the figure. The camera is at z = -15, so a portrait's place follows
-- from how tall it is: heads show at about one height, and small people a little lower.
local CAMERA, DISTANCE = -15, 4.2
local BEHIND = 3.07 -- A figure at the side is this much larger and farther off, so that no arm passes through another.

local function Portrait(key, height)
	local top = 0.5 - math.max(0, 1.5 - height) * 0.25
	local function Place(x, factor, back)
		return {
			posX = x * factor, posY = (top - height) * factor, posZ = CAMERA + DISTANCE * factor * back, rotY = 162,
		}
	end
	local sign = { x = 0.3, y = height - 0.1, z = 0 }
	Row(key) {
		chara_trans = { Place(-2.1, 1, 1), Place(-1.16, BEHIND, 1.06), Place(-0.62, 1, 1) },
		emotion_pos = { sign, sign },
	}
end

-- Beside the player, who is 1.5 m tall.
local sizes = {
	Ygo = 1.02, Brd = 1.1, Sro = 1.17, Ana = 0.9, Hrt = 1.2, Mrk = 1.07,
	Dcj = 1.06, God = 1.34, Aut = 0.45, Est = 0.55, Vel = 0.45, Bird = 0.4,
	Unq = { 1.08, 0.72, 0.98, 0.92, 1.06, 1.08, 1.36, 1.1, 0.82, 1, 1.14, 1.04, 1 }, Kid = { 0.45, 0.55, 0.7 },
}

for key, number in pairs(BustupCharaPostion) do
	local size = sizes[key:match '^%a+'] or key:find 'kid' and 0.72 or 1
	if type(size) == 'table' then size = size[tonumber(key:match '%d+')] end
	if number ~= 0 then Portrait(key, 1.5 * size) end
end
