-- What the camera does during a scene.
require 'Vectors'
local wait = require 'Wait'
local camera = {}

local isTaken, isCircling, side = false, false, 0
local DISSOLVE = 0.7 -- seconds

local function Middle(shot)
	if shot.at then return Vector3(table.unpack(shot.at)) end
	local sum = Vector3(0, 0, 0)
	for _, role in ipairs(shot) do sum = sum + role.Position() end
	return sum * (1 / #shot) + Vector3(0, shot.height or 0.75, 0)
end

-- Looks at the middle of some roles, or at = {x, y, z}: from `distance` metres, `pitch` degrees above, and `turn`
-- degrees round from its usual side, the south. With `seconds` it glides there, and the scene goes on meanwhile; with
-- `dissolves` the old picture melts into the new one.
function camera.Shows(shot)
	side = shot.turn or 0
	local pitch, yaw = shot.pitch or 20, 180 + side
	local down, round = math.rad(pitch), math.rad(yaw)
	local ahead = Vector3(math.sin(round) * math.cos(down), -math.sin(down), math.cos(round) * math.cos(down))
	local place, angles = Middle(shot) - ahead * (shot.distance or 7), Vector3(pitch, yaw, 0)
	if not isTaken then CameraCS.MoveSetup() end
	isTaken = true
	if isCircling then CameraCS.AttachPlayer() end -- which ends the circle where it is
	isCircling = false
	if shot.dissolves and not wait.IsSkipping() then
		CameraCS.SetCrossFadeReady(DISSOLVE, Easing.EaseInOutSine)
		wait.Frame() -- at whose end the old picture is taken
	end
	if shot.seconds and not wait.IsSkipping() then
		CameraCS.EasingAnimPositionRotate(place, angles, shot.seconds, Easing.EaseInOutCubic)
	else
		CameraCS.SetPositionRotate(place, angles)
	end
end

-- Goes round the player, from `turn` to `till` degrees, in some seconds. It begins as a dissolve. The player's feet are
-- in the middle of the picture, which leaves room for a line below them.
function camera.Circles(shot)
	local middle = CharacterCS.GetCharaPos(CharaLabel.Player)
	camera.Shows {
		at = {middle.x, middle.y, middle.z}, distance = shot.distance, pitch = shot.pitch, turn = shot.turn, dissolves = true,
	}
	if wait.IsSkipping() then return end
	CameraCS.AttachPlayer()
	CameraCS.AttachPlayer() -- again, or its gaze would come from where it looked before the scene
	isCircling = true
	CameraCS.EasingAnimMoveAroundTargetDistance(shot.till, shot.pitch, shot.seconds, Easing.EaseInOutSine,
		Vector3(0, 0, -1), true, shot.distance, shot.distance)
end

function camera.Arrives() wait.Until(CameraCS.IsAnimEnd) end

function camera.Shakes() CameraCS.AnimCameraShake(CameraShakeType.ShakePosVirtical, 0.08, 11, 0.25) end

-- Gives it back to the player.
function camera.Follows()
	if isTaken then CameraCS.MoveUnSetup() end
	isTaken = false
end

function camera.IsTaken() return isTaken end

-- Where it stands, seen from what it shows: a heading in degrees, 0 in the south.
function camera.Side() return side end

function camera.Forget() isTaken, isCircling = false, false end

return camera
