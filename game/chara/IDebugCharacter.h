#pragma once

#include "game/chara/looks/FaceTypes.h"
#include "masterdata/EyeMoveParam.h"
#include "masterdata/FaceParam.h"

namespace chara {

// The values of a character that the debug menu can tune. Speeds are in metres or degrees a second.
struct DebugCharacterParam {
	float _dbgSneakSpeed = 0;
	float _dbgWalkSpeed = 0;
	float _dbgRunSpeed = 0;
	float _dbgDashSpeed = 0;
	float _dbgTurnSpeed = 0;
	float _dbgLookMaxAngleH = 0;
	float _dbgLookMaxAngleV = 0;
	float _dbgLookAngleSpeedH = 0;
	float _dbgLookAngleSpeedV = 0;
	float _dbgSightAngleH = 0;
	float _dbgSightAngleV = 0;
	float _dbgSightRange = 0;
	bool _dbgHpCostEnable = false;
};

// A part of a character that has tuning values: it writes them into the record, and takes them back from it.
class IDebugCharacter {
public:
	virtual void SetupDebugParam(DebugCharacterParam& param) = 0;
	virtual void ApplyDebugParam(DebugCharacterParam& param) = 0;

protected:
	~IDebugCharacter() = default;
};

// The face commands that the debug menu gives to any character.
class IDebugCharacterBase {
public:
	virtual void ChangeFace(FACEPARAM::Defs face) = 0;
	virtual void ChangeEyeMove(EYEMOVEPARAM::Defs eyeMove) = 0;
	virtual void ChangeTalkMouth(TalkMouth talkMouthId) = 0;
	virtual void StartTalk() = 0;
	virtual void ChangeOptionMesh(OptionMeshType opMesh) = 0;
	virtual void StopTalk() = 0;

protected:
	~IDebugCharacterBase() = default;
};

} // namespace chara
