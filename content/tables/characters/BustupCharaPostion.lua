-- Where a figure stands as a portrait, in metres of the figure. The camera is at z = -15 and sees 20 degrees in height. A
-- portrait is cut off at the hips by the picture's lower edge, so that no legs show under the text, and its head is the
-- higher, the taller it is. Who hardly reaches the text's window stands behind it.
local CAMERA, HALF_VIEW = -15, 0.1763 -- half the picture's height, at a metre from the camera
local SHOWN, LOW = 0.67, 0.95 -- how much of a figure is seen; the height below which all of it is
local BEHIND = 3.07 -- A figure at the side is this much larger and farther off, so that no arm passes through another.

-- `hat` is what stands above an ordinary head.
local function Portrait(key, height, hat)
	local isLow = height < LOW
	local top = isLow and 0.35 or math.min(0.78, 0.42 + (height - 1) * 0.36) -- of the half height
	local distance = isLow and math.max(height / HALF_VIEW / (top + 0.62), 2.6)
		or math.min((SHOWN * height + 1.8 * hat) / HALF_VIEW / (1 + top), 3.7 + 2 * hat)
	local half = HALF_VIEW * distance
	local function Place(x, factor, back)
		return {
			posX = x * half * factor, posY = (top * half - height - hat) * factor, posZ = CAMERA + distance * factor * back,
			rotY = 162,
		}
	end
	local sign = { x = 0.3, y = height - 0.1, z = 0 }
	Row(key) {
		chara_trans = { Place(-2.9, 1, 1), Place(-1.56, BEHIND, 1.06), Place(-0.84, 1, 1) },
		emotion_pos = { sign, sign },
	}
end

-- Beside the player, who is 1.5 m tall.
local sizes = {
	Ygo = 1.02, Brd = 1.1, Sro = 1.17, Ana = 0.9, Hrt = 1.2, Mrk = 1.07,
	Dcj = 1.06, God = 1.34, Aut = 0.45, Est = 0.55, Vel = 0.45, Bird = 0.4,
	Unq = { 1.08, 0.72, 0.98, 0.92, 1.06, 1.08, 1.36, 1.1, 0.82, 1, 1.14, 1.04, 1 }, Kid = { 0.45, 0.55, 0.7 },
}
local hats = { Ygo_01_01 = 0.2, Unq_01_01 = 0.22, Unq_12_01 = 0.12 } -- metres

for key, number in pairs(BustupCharaPostion) do
	local size = sizes[key:match '^%a+'] or key:find 'kid' and 0.72 or 1
	if type(size) == 'table' then size = size[tonumber(key:match '%d+')] end
	if number ~= 0 then Portrait(key, 1.5 * size, hats[key] or 0) end
end
