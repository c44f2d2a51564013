-- Where a figure stands as a portrait, in metres of the figure. The camera is at z = -15, so a portrait's place follows
-- from how tall it is: heads show at about one height, and small people a little lower.
local CAMERA, DISTANCE = -15, 4.4
local BEHIND = 3.07 -- A figure at the side is this much larger and farther off, so that no arm passes through another.

local function Portrait(key, height)
	local top = 0.62 - math.max(0, 1.6 - height) * 0.3
	local function Place(x, factor, back)
		return { posX = x * factor, posY = (top - height) * factor, posZ = CAMERA + DISTANCE * factor * back, rotY = 162 }
	end
	local sign = { x = 0.3, y = height - 0.1, z = 0 }
	Row(key) { chara_trans = { Place(-2.1, 1, 1), Place(-1.16, BEHIND, 1.06), Place(-0.62, 1, 1) }, emotion_pos = { sign, sign } }
end

for key, number in pairs(BustupCharaPostion) do
	if number ~= 0 then Portrait(key, key:match '[Kk]id' and 1.2 or 1.6) end
end
