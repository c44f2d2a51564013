#pragma once

#include "game/chara/looks/FaceParts.h"

namespace chara {

// The face of a character that has none to move: it accepts every command and shows nothing.
class FaceControllerBase {
public:
	virtual ~FaceControllerBase() = default;

	virtual void Initialize(Ref<SceneObject> owner, int faceType) {}
	virtual void Update(float dt) {}
	virtual void ChangeFace(FACEPARAM::Defs faceId) {}
	virtual void ChangeEyeMove(EYEMOVEPARAM::Defs eyeMoveId) {}
	virtual void ChangeTalkMouth(TalkMouth talkMouthId) {}
	virtual void ChangeEye(FACEPARAM::Defs faceId) {}
	virtual void ChangeMouth(FACEPARAM::Defs faceId) {}
	virtual void ChangeEyeBlow(FACEPARAM::Defs faceId) {}
	virtual void StartTalk() {}
	virtual void StopTalk() {}
	virtual void ChangeOptionMesh(OptionMeshType type) {}
	virtual void OnEnable() {}
};

// A face that blinks, talks and fades from one expression to the next. The player's face also shows heat, cold and
// tiredness, for as long as no script has asked for an expression other than Normal.
class FaceController : public FaceControllerBase {
public:
	using NormalType = FaceCondition;

	void Initialize(Ref<SceneObject> owner, int faceType) override;
	// For a model without a character, as in a menu.
	void Initialize(Ref<SceneObject> owner, int faceType, CHARACTERPARAM::Defs charaParam);
	void Update(float dt) override;

	void ChangeFace(FACEPARAM::Defs faceId) override { ChangeFaceImpl(faceId, false); }
	void ChangeEye(FACEPARAM::Defs faceId) override;
	void ChangeMouth(FACEPARAM::Defs faceId) override { _mouth.ChangeFace(faceId); }
	void ChangeEyeBlow(FACEPARAM::Defs faceId) override { _eyeblow.ChangeFace(faceId); }
	void ChangeEyeMove(EYEMOVEPARAM::Defs eyeMoveId) override { _eyeMove.ChangeEyeMove(eyeMoveId); }
	void ChangeTalkMouth(TalkMouth talkMouthId) override { _mouth.ChanegTalkMouth(talkMouthId); }
	void StartTalk() override { _mouth.StartTalk(); }
	void StopTalk() override { _mouth.StopTalk(); }
	void ChangeOptionMesh(OptionMeshType type) override { _opMesh->ChangeOptionMesh(type, false); }
	void OnEnable() override { _blink.OnEnable(); }

private:
	// `normal` is true when the player's condition asks, and false for everybody else.
	void ChangeFaceImpl(FACEPARAM::Defs faceId, bool normal);
	void UpdateNormal();
	NormalType Condition() const;

	Ref<CharacterBase> _owner;
	EyeController _eye;
	EyebrowController _eyeblow;
	MouthController _mouth;
	EyeMoveController _eyeMove;
	BlinkController _blink;
	std::shared_ptr<OptionMeshController> _opMesh = std::make_shared<OptionMeshController>();
	NormalType _normalType = NormalType::Normal;
	bool _isEnable = false;
	bool _normal = false; // the face follows the player's condition
};

} // namespace chara
