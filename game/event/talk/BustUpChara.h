#pragma once

#include "engine/base/Object.h"
#include "engine/picture/Properties.h"
#include "game/core/util/ValueAnimation.h"
#include "game/masterdata/Id.h"

#include <vector>

struct BUSTUPCHARAPOSTION;
struct EMOTIONFILE;
class MeshRenderer;
namespace chara {
class CharacterBase;
}

namespace ui {

// Those at the sides stand behind those in front; the last two places lie outside the picture.
enum class BustUpPosition : int32_t { Left, FrontLeft, FrontRight, Right, OutLeft, OutRight };

// One portrait: its figure, its place, and its slides from place to place, which go on while time stands still.
class BustUpChara {
public:
	using Easing = util::anim::Easing;

	// A figure at the side stands so much further from the camera, and is so much larger.
	static constexpr float BACK_SCALE = 3.0663176f;

	Ref<chara::CharacterBase> Chara;

	// Takes the figure over, and destroys the one before.
	void SetChara(Ref<chara::CharacterBase> chara, BustUpPosition position);
	void UnsetChara();

	BustUpPosition Position() const { return _position; } // changes at the end of a slide
	void UpdatePosition(BustUpPosition position);
	void Move(BustUpPosition endPos, float time, Easing easing);
	void MoveOneFrame(BustUpPosition endPos); // doesn't change Position
	void MoveOut(float time, Easing easing);
	bool MoveEnd() const { return !_posAnim.IsActive(); }
	void PlayEmotion(Id<EMOTIONFILE> emotion);
	void OnUpdate();

private:
	const BUSTUPCHARAPOSTION& Placement() const;
	Vector3 GetPos(BustUpPosition position) const;
	Vector3 GetRot(BustUpPosition position) const;
	static Vector3 GetSca(BustUpPosition position);
	Vector3 GetEmotionPos() const;
	Vector3 WayOut(BustUpPosition out) const;

	void SlideIn(BustUpPosition endPos);
	void BlendLooks(BustUpPosition endPos, float time, Easing easing);
	void SetLooks(BustUpPosition position);
	void UpdateLayer();
	void UpdataOutLine(float outLine);
	void UpdataEyeBrow(float offset);
	void SetValue(MeshRenderer& renderer, std::string_view name, float value);

	BustUpPosition _position = BustUpPosition::OutLeft;
	util::anim::QVValueEasingVector3 _posAnim, _scaAnim;
	util::anim::QVValueEasingFloat _outAnim, _offsetAnim;
	std::vector<Ref<MeshRenderer>> _renderers;
	Ref<MeshRenderer> _eyeBrowRenderer;
	Properties _propertyBlock;
	float _oldOffset = 0;
};

} // namespace ui

template <>
inline constexpr int EnumFirst<ui::BustUpPosition> = 0;
template <>
inline constexpr int EnumLast<ui::BustUpPosition> = int(ui::BustUpPosition::OutRight);
