#pragma once

#include "engine/base/Task.h"
#include "game/chara/looks/FaceTypes.h"
#include "game/core/util/ValueAnimation.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/EyeMoveParam.h"
#include "masterdata/EyeParam.h"
#include "masterdata/EyebrowParam.h"
#include "masterdata/FaceParam.h"
#include "masterdata/MouthParam.h"

#include <memory>

struct FACEPARAMPRESET;
class Animator;
class MeshRenderer;
class SceneObject;

// The parts of a face that FaceController puts together.
namespace chara {

class CharacterBase;

// How the player feels, as far as the face shows it.
enum class FaceCondition { Normal, Hot, Cold };

// The blend shapes of one part of a face, counted from 0. A face is a single mesh, so that it is drawn in one call;
// the shapes of its part "eye_mdl" are those whose names begin with "eye_mdl.".
class FaceShapes {
public:
	FaceShapes() = default;
	explicit FaceShapes(Ref<SceneObject> part);

	// Weights go from 0 to 100. A shape that the part lacks is passed over.
	void SetWeight(int shape, float weight) const;
	float Weight(int shape) const;

private:
	Ref<MeshRenderer> _renderer;
	int _first = 0, _count = 0;
};

// What eyes, brows and mouth have in common: one shape fades in while the one before it fades out.
class FacePartController {
public:
	void Initialize(Ref<SceneObject> part, int faceType);
	bool IsInitialized() const { return _isInitialized; }
	void Update(float dt);

protected:
	// A row of the part's table. Normal is the mesh as it is, and has no shape.
	struct Shape {
		int32_t id = FACEPARAM::Normal;
		int ctrlIdx = 0;
		int val = 0;
		float time = 0;
		util::anim::ValueAnimMode curve{};
	};

	const FACEPARAMPRESET& PresetOf(FACEPARAM::Defs faceId) const;
	// False when the row is Ignore or the current one.
	template <class Row>
	bool Take(const Row& row);
	void StartFade();
	void SetWeights(float current, float previous) const;

	FaceShapes _shapes;
	util::anim::QVValueAnimFloat _anim;
	Shape _pre, _cur;
	float _curRate = 0;
	int _faceType = 0;
	bool _isInitialized = false;
};

class EyeController : public FacePartController {
public:
	void ChangeFace(FACEPARAM::Defs faceId);
	void ChangeEye(EYEPARAM::Defs eyeParam);
};

class EyebrowController : public FacePartController {
public:
	void ChangeFace(FACEPARAM::Defs faceId);
	void ChangeEyebrow(EYEBROWPARAM::Defs eyebrowParam);
};

// While the mouth talks, its animator shapes it; the expression comes back when the last word is over.
class MouthController : public FacePartController {
public:
	using TalkMouth = chara::TalkMouth;

	void Initialize(Ref<SceneObject> mouth, int faceType);
	void Update(float dt);
	void ChangeFace(FACEPARAM::Defs faceId);
	void ChangeMouth(MOUTHPARAM::Defs mouthParam);

	void ChanegTalkMouth(TalkMouth mouth);
	void StartTalk();
	void StopTalk();
	bool IsStopTalk() const;

private:
	bool CanTalk() const { return _curTalkMouthId != TalkMouth::None && _animator; }

	Ref<Animator> _animator;
	TalkMouth _curTalkMouthId = TalkMouth::MouthPosi;
	TalkMouth _talkingMouthId = TalkMouth::None; // the one whose switch is set in the animator
	bool _isTalking = false;
	bool _awaitsSilence = false;
};

// Moves eyes and brows up, down and to the sides.
class EyeMoveController {
public:
	void Initialize(Ref<SceneObject> eye, Ref<SceneObject> eyebrow, int faceType);
	bool IsInitialized() const { return _isInitialized; }
	void ChangeEyeMove(EYEMOVEPARAM::Defs eyeMoveId);
	void Update(float dt);

private:
	// The first of four shapes (up, down, left, right) in faces of type 0 and in the others.
	static constexpr int BLEND_SHAPE_IDX = 10;
	static constexpr int BLEND_SHAPE_IDX_CL = 4;

	struct ParamSet {
		int _upper = 0, _lower = 0, _left = 0, _right = 0;
	};

	void SetPair(int shape, int from, int to) const;

	FaceShapes _eye, _eyebrow;
	util::anim::QVValueAnimFloat _anim;
	EYEMOVEPARAM::Defs _curEyeMoveId = EYEMOVEPARAM::Normal;
	ParamSet _preParam, _curParam;
	float _curRate = 0;
	int _faceType = 0;
	bool _isInitialized = false;
};

// Lets the eyes' animator blink, out of step with everybody else's, as far as the expression allows.
class BlinkController {
public:
	static constexpr int LAYER = 1;

	void Initialize(Ref<SceneObject> eye, CHARACTERPARAM::Defs charaParam);
	bool IsInitialized() const { return _isInitialized; }
	void ChangeFace(FACEPARAM::Defs faceId);
	void OnEnable();

private:
	Ref<Animator> _animator;
	FACEPARAM::Defs _curFaceId = FACEPARAM::Normal;
	int _blendIdx = 0;
	int _type = 0;
	bool _isInitialized = false;
};

// Shows one effect on the face at a time: amazement, a blush, sweat or a shiver.
class OptionMeshController : public std::enable_shared_from_this<OptionMeshController> {
public:
	using Type = OptionMeshType;
	using NormalType = FaceCondition;

	void Initialize(Ref<SceneObject> optionObj, Ref<CharacterBase> owner);
	bool IsInitialized() const { return _isInitialized; }
	// `normal` is true when the player's condition asks, and false for everybody else.
	void ChangeOptionMesh(Type type, bool normal);
	void UpdateNormal();
	void Update(float dt);

private:
	Task<> ShowEffect(Type type);
	void HideEffect();
	NormalType Condition() const;

	Ref<CharacterBase> _owner;
	Ref<SceneObject> _effect;
	int _requests = 0; // tells an effect that arrives whether it is still wanted
	NormalType _normalType = NormalType::Normal;
	bool _normal = false;
	bool _isInitialized = false;
};

} // namespace chara
