/*
 * Places one portrait on the stage and slides it between places. The place comes from the
 * character's table row, from which position, turn and scale are worked out. Move starts the
 * animations, and OnUpdate writes their values to the figure and its materials. _position changes
 * at once in UpdatePosition but only at the end of a slide in Move, and the next slide is chosen
 * by it. Placing and sliding need a figure in Chara, while MoveOut and OnUpdate do nothing without
 * one.
 */
#include "game/event/talk/BustUpChara.h"

#include "engine/base/Time.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Particles.h"
#include "engine/world/Layers.h"
#include "engine/world/SceneObject.h"
#include "game/chara/CharacterBase.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/BustupCharaPostion.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/EmotionFile.h"

namespace ui {

namespace {

using enum BustUpPosition;

constexpr float STAGE_SCALE = 0.6666667f; // of the table's places, and of the figures
constexpr std::string_view BODY = "body_mdl", EYEBROW = "eyebrow_mdl";

bool IsLeft(BustUpPosition position) { return position == Left || position == FrontLeft || position == OutLeft; }
bool IsSide(BustUpPosition position) { return position == Left || position == Right; }
bool IsOut(BustUpPosition position) { return position == OutLeft || position == OutRight; }

// The table's entry for a place: outside, at the side, in front.
int EntryOf(BustUpPosition position) { return IsOut(position) ? 0 : IsSide(position) ? 1 : 2; }

} // namespace

void BustUpChara::SetChara(Ref<chara::CharacterBase> chara, BustUpPosition position) {
	// Must come first: it destroys the figure before, and empties _eyeBrowRenderer, without which
	// the search below would keep the old one.
	UnsetChara();
	Chara = chara;
	_renderers = chara->Host().GetAllBelow<MeshRenderer>();
	for (const Ref<MeshRenderer>& renderer : _renderers) {
		if (_eyeBrowRenderer || renderer->Host().Name() != EYEBROW) continue;
		_eyeBrowRenderer = renderer;
		// Needed before UpdatePosition, because SetLooks gives this value back to the eyebrows
		// wherever the figure isn't at the side.
		_oldOffset = renderer->SharedMaterial()->GetFloat("_Offset");
	}
	UpdatePosition(position);
}

void BustUpChara::UnsetChara() {
	if (const auto chara = std::exchange(Chara, nullptr)) chara->Host().Destroy();
	// Stopped with the figure, or a slide would carry on with the next one and set _position at
	// its end.
	_posAnim.Stop();
	_scaAnim.Stop();
	_outAnim.Stop();
	_offsetAnim.Stop();
	_renderers.clear();
	_eyeBrowRenderer = nullptr;
}

// Places. The table describes the left half of the picture, and the right one is its mirror.

const BUSTUPCHARAPOSTION& BustUpChara::Placement() const {
	return TableAccessor::BustupCharaPostion()->Item(Chara->Param().bustup);
}

Vector3 BustUpChara::GetPos(BustUpPosition position) const {
	const auto& place = Placement().chara_trans[EntryOf(position)];
	// A posX of -3 gives -2 on the left and 2 on the right.
	return Vector3(IsLeft(position) ? place.posX : -place.posX, place.posY, place.posZ) * STAGE_SCALE;
}

Vector3 BustUpChara::GetRot(BustUpPosition position) const {
	const auto& place = Placement().chara_trans[EntryOf(position)];
	// The mirrored turn: 20 degrees on the left become 340, which is -20, on the right.
	return {place.rotX, IsLeft(position) ? place.rotY : 360 - place.rotY, place.rotZ};
}

Vector3 BustUpChara::GetSca(BustUpPosition position) {
	// About 2.04 at the side, and 0.67 in front or outside.
	return Vector3::One * ((IsSide(position) ? BACK_SCALE : 1) * STAGE_SCALE);
}

Vector3 BustUpChara::GetEmotionPos() const {
	if (IsOut(_position)) return Vector3::Zero;
	// These entries are numbered differently from chara_trans: 0 is the side and 1 the front. The
	// x is that of the left half; PlayEmotion turns it over.
	const auto& place = Placement().emotion_pos[IsSide(_position) ? 0 : 1];
	return {place.x, place.y, place.z};
}

// Straight to the side from where the figure stands.
Vector3 BustUpChara::WayOut(BustUpPosition out) const {
	Vector3 place = Chara->Host().LocalPosition();
	// The picture takes in more width further back, so a figure at the side has to go further to
	// leave it: an x of -2 becomes about -6.13.
	place.x = GetPos(out).x * (IsSide(_position) ? BACK_SCALE : 1);
	return place;
}

void BustUpChara::UpdatePosition(BustUpPosition position) {
	// Set before UpdateLayer, which picks the side by it.
	_position = position;
	SceneObject& figure = Chara->Host();
	figure.SetLocalPosition(GetPos(position));
	figure.SetEulerAngles(GetRot(position));
	figure.SetLocalScale(GetSca(position));
	UpdateLayer();
	SetLooks(position);
}

// Slides.

void BustUpChara::Move(BustUpPosition endPos, float time, Easing easing) {
	SceneObject& figure = Chara->Host();
	Vector3 to = GetPos(endPos), unused;
	if (IsOut(_position)) {
		Vector3 from = GetPos(_position);
		// On its way to the side, the figure starts at the height and depth of its goal and so far
		// out that it is still hidden there. It then moves along x alone.
		if (IsSide(endPos)) from = {from.x * BACK_SCALE, to.y, to.z};
		SlideIn(endPos);
		// Has to be done before the slide starts below, since that begins at the figure's local
		// position.
		figure.SetLocalPosition(from);
	} else if (IsOut(endPos)) {
		to = WayOut(endPos);
	} else {
		// Between two places in the picture, size and looks change along with the slide. A figure
		// that comes in has its final ones from the start, and one that leaves keeps those it has.
		_scaAnim.Start(figure.LocalScale(), GetSca(endPos), time, unused, easing);
		BlendLooks(endPos, time, easing);
	}
	// Until the end is reached, _position still names the place that the figure left.
	_posAnim.Start(figure.LocalPosition(), to, time, unused, easing, [this, endPos] { _position = endPos; });
}

void BustUpChara::MoveOneFrame(BustUpPosition endPos) {
	SceneObject& figure = Chara->Host();
	// Leaving keeps scale and looks, as in Move.
	if (!IsOut(_position) && IsOut(endPos)) return figure.SetLocalPosition(WayOut(endPos));
	SlideIn(endPos);
	figure.SetLocalPosition(GetPos(endPos));
}

void BustUpChara::SlideIn(BustUpPosition endPos) {
	Chara->Host().SetLocalScale(GetSca(endPos));
	Chara->CloseClothsOneFrame();
	SetLooks(endPos);
}

void BustUpChara::MoveOut(float time, Easing easing) {
	// Leaves on the side of its last place, so that it doesn't cross the picture.
	if (Chara) Move(IsLeft(_position) ? OutLeft : OutRight, time, easing);
}

void BustUpChara::OnUpdate() {
	if (!Chara) return;
	const float dt = Time::UnscaledDelta();
	Vector3 vector;
	float value;
	if (_posAnim.Update(dt, vector)) Chara->Host().SetLocalPosition(vector);
	if (_scaAnim.Update(dt, vector)) Chara->Host().SetLocalScale(vector);
	if (_outAnim.Update(dt, value)) UpdataOutLine(value);
	if (_offsetAnim.Update(dt, value)) UpdataEyeBrow(value);
}

// Outline and eyebrows, which a figure's shader may draw differently at the side and in front.

void BustUpChara::SetLooks(BustUpPosition position) {
	UpdataOutLine(IsSide(position) ? 1 : 0);
	UpdataEyeBrow(IsSide(position) ? 1 : _oldOffset);
}

void BustUpChara::BlendLooks(BustUpPosition endPos, float time, Easing easing) {
	// The start values follow from the goal alone: a way to the side begins with the looks of the
	// front, and the other way round.
	const float end = IsSide(endPos) ? 1 : 0;
	float unused;
	// The outline passes through -1 at half time. To the side in 1 second, it goes from 0 to -1 in
	// the first half second and from -1 to 1 in the second. The values are captured by copy
	// because the second half starts after this call has returned.
	_outAnim.Start(1 - end, -1, time / 2, unused, easing, [=, this] {
		float unused;
		_outAnim.Start(-1, end, time / 2, unused, easing);
	});
	_offsetAnim.Start(IsSide(endPos) ? _oldOffset : 1, IsSide(endPos) ? 1 : _oldOffset, time, unused, easing);
}

void BustUpChara::UpdataOutLine(float outLine) {
	for (const Ref<MeshRenderer>& renderer : _renderers) {
		if (renderer) SetValue(*renderer, "_outlineBustupWidthRate", outLine);
	}
}

void BustUpChara::UpdataEyeBrow(float offset) {
	if (_eyeBrowRenderer) SetValue(*_eyeBrowRenderer, "_Offset", offset);
}

void BustUpChara::SetValue(MeshRenderer& renderer, std::string_view name, float value) {
	// Starts from the block that the renderer has, as the eyebrows get both the outline and the
	// offset, and a new block would drop the one set before.
	_propertyBlock = renderer.PropertyBlock();
	_propertyBlock.SetFloat(name, value);
	renderer.SetPropertyBlock(_propertyBlock);
}

void BustUpChara::UpdateLayer() {
	const std::string side = IsLeft(_position) ? "BustupLeftChara" : "BustupRightChara";
	for (const Ref<MeshRenderer>& renderer : _renderers) {
		if (!renderer) continue;
		const std::string_view name = renderer->Host().Name();
		// The layer's name is put together from side and part: the body on the left goes to
		// "BustupLeftCharaNoEyebrowDrawing", its eyebrows to "BustupLeftCharaEyebrow", and other
		// parts to "BustupLeftChara". Each of these must exist as a layer.
		renderer->Host().SetLayer(Layers::Number(side + (name == BODY      ? "NoEyebrowDrawing"
														 : name == EYEBROW ? "Eyebrow"
																		   : "")));
	}
}

// A sign on the right is the mirror image of one on the left, unless it has to be read.
void BustUpChara::PlayEmotion(Id<EMOTIONFILE> emotion) {
	if (emotion == 0) return;
	const EMOTIONFILE& row = TableAccessor::EmotionFile()->Item(emotion);
	SceneObject& figure = Chara->Host();
	// Taken from where the figure is now, since _position lags behind during a slide.
	const bool isMirrored = figure.LocalPosition().x > 0;
	Vector3 place = GetEmotionPos(), scale = figure.LocalScale();
	if (isMirrored) place.x = -place.x;
	// A flip of 0 allows the mirror image, made by a negative width; with other values the sign
	// moves over but stays readable.
	if (isMirrored && row.flip == 0) scale.x = -scale.x;
	EffectManager::Instance()->PlayEffect(row.effect, &figure, place, Quaternion(), scale, true);
	if (row.sound != 0) SoundManager::Instance()->PlaySe(row.sound);
}

} // namespace ui
