/*
 * Plays what is seen and heard when a tree is cut: chips at each blow, the top tipping over, and
 * smoke where it lands. TreeFallDownAnim saves the top's pose, axis and pivot, and ExternalUpdate
 * works out each frame from these until the fall is over, then hides the top and puts it back.
 * Meanwhile TreeTop waits for the ground to set off its smoke and sound once. Initialize has to
 * come first, since it supplies the tree and its curve.
 */
#include "game/gimmick/tree/TreeAnim.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/world/Publish.h"
#include "game/field/stage/StageObjectBase.h"
#include "game/gimmick/FieldWork.h"
#include "game/player/Player.h"
#include "masterdata/EffectFile.h"
#include "masterdata/SoundFile.h"

using namespace fieldwork;

namespace {

constexpr float FadeStart = 0.8f;            // share of the fall's duration
constexpr float FallDownAngle = 110;         // degrees
constexpr float DirectionOffset = -18;       // degrees from the player's facing to the fall
constexpr float EffectAngle = 150;           // degrees from the player's facing to the chips
constexpr float TreeEffectOffset = -0.1356f; // metres from the height of the player's hand
constexpr float StumpEffectOffsetY = 0.05f;
constexpr int32_t TOP_DITHER_CHANNEL = 1;

}

COMPONENT(TreeBounceCurve)
void TreeBounceCurve::Publish(Publisher& tree) {
	tree.Required("curve", &TreeBounceCurve::Curve);
	tree.Optional("pivotOffset", &TreeBounceCurve::PivotOffset);
	tree.Optional("effectOffset", &TreeBounceCurve::EffectOffset);
	tree.Optional("stumpEffectOffset", &TreeBounceCurve::StumpEffectOffsetP);
}

COMPONENT(TreeTop)

void TreeTop::StartFallDown(bool winterTree) {
	_once = true;
	_winterTree = winterTree;
}

void TreeTop::OnTriggerEnter(Ref<Collider> other) {
	// The exchange stands last, so touching anything but the stage does not use up the one effect.
	if (other && other->Host().Layer() == Layers::Number("Stage") && std::exchange(_once, false)) PlaySmokeEffect();
}

void TreeTop::PlaySmokeEffect() const {
	constexpr float SmokePosition[] = {0.1f, 0.3f}; // along the capsule
	constexpr float RANGE = 3;
	const uint32_t ground = Layers::Mask({"Stage"});
	for (const float share : SmokePosition) {
		const Vector3 origin = Host().Position() + Host().Up() * (Host().Get<CapsuleCollider>()->Height() * share);
		auto hit = Physics::Raycast(origin, Vector3::Down, RANGE, ground);
		// The point may have sunk below the ground already. Then the ground is above it and is met
		// from behind, which is why back faces count here.
		if (!hit) hit = Physics::Raycast(origin, Vector3::Up, RANGE, ground, Physics::BackFaces);
		if (hit) PlayEffect(_winterTree ? EFFECTFILE::EF_LOGGING_05 : EFFECTFILE::EF_LOGGING_02, hit->point);
	}
	PlaySe(SOUNDFILE::SE_013, Host().Position());
}

void TreeAnim::Initialize(Ref<SceneObject> tree, bool winterTree) {
	_tree = tree;
	_curve = tree->Get<TreeBounceCurve>();
	_winterTree = winterTree;
}

void TreeAnim::TreeFallDownAnim(SceneObject& top) {
	// A tree without a curve has no fall to play, and its top simply vanishes.
	top.SetActive(bool(_curve));
	if (!_curve) return;
	_top = &top;
	// Each frame is computed from this starting pose and not from the frame before, so errors do
	// not add up.
	_topPosOrigin = top.Position();
	_topRotOrigin = top.Rotation();
	const Vector3 way = Quaternion::Euler(0, DirectionOffset, 0) * ThePlayer()->Host().Forward();
	// This is the level axis at right angles to the fall. A fall along (0, 0, 1) gives (1, 0, 0),
	// about which a positive angle tips the top forward.
	_rotateAxis = {way.z, 0, -way.x};
	_rotatePoint = _topPosOrigin + way * _curve->PivotOffset;
	_animTime = 0;
	// An earlier fall may have faded the top out, so it is made solid again at once.
	if (const auto tree = _tree->Get<stage::StageObjectBase>()) tree->ApplyDithering(TOP_DITHER_CHANNEL, 1, 0);
	if (const auto treeTop = top.Get<TreeTop>()) treeTop->StartFallDown(_winterTree);
}

void TreeAnim::ExternalUpdate(float dt) {
	if (!IsFalling()) return;
	// Time is kept as a share of the whole fall, from 0 to 1.
	_animTime += dt / FallDownTime;
	if (_animTime >= 1) {
		_animTime = -1;
		_top->SetActive(false);
		// The hidden top goes back to its place because PlayCutEffect reads the stump's face from
		// its position.
		_top->SetPose(_topPosOrigin, _topRotOrigin);
		return;
	}
	const auto tree = _tree->Get<stage::StageObjectBase>();
	// The fade gets just the time that remains. In a fall of 2 seconds, a share of 0.9 leaves 0.2
	// seconds, so both end together.
	if (tree && _animTime > FadeStart) tree->ApplyDithering(TOP_DITHER_CHANNEL, 0, (1 - _animTime) * FallDownTime);
	// The curve scales the full angle: a value of 0.5 tilts the top by 55 degrees.
	const Quaternion tilt = Quaternion::AngleAxis(_curve->Curve.Evaluate(_animTime) * FallDownAngle, _rotateAxis);
	_top->SetPose(_rotatePoint + tilt * (_topPosOrigin - _rotatePoint), tilt * _topRotOrigin);
}

void TreeAnim::PlayCutEffect(bool isStump) const {
	if (!_curve) return;
	const SceneObject& player = ThePlayer()->Host();
	if (isStump) {
		// The stump's face is where the model has its top, also when nobody has seen that fall.
		const Ref<SceneObject> top = _tree->Find("top_LOD0");
		// During the fall the top is away from the stump, so its saved position is used.
		const Vector3 face = IsFalling() ? _topPosOrigin : top ? top->Position() : _tree->Position();
		PlayEffect(EFFECTFILE::EF_LOGGING_03,
				   face - player.Forward() * _curve->StumpEffectOffsetP + Vector3::Up * StumpEffectOffsetY,
				   player.Rotation());
		return;
	}
	const Quaternion aside = Quaternion::Euler(0, EffectAngle, 0);
	const Ref<SceneObject> hand = ThePlayer()->RightHandTrans();
	// At 150 degrees from the player's facing, the chips come from the side of the trunk turned
	// towards the player, 30 degrees off the straight line. Their height follows the hand if there
	// is one, or else stays at that of the tree's position.
	Vector3 notch = _tree->Position() + aside * player.Forward() * _curve->EffectOffset;
	if (hand) notch.y = hand->Position().y + TreeEffectOffset;
	PlayEffect(EFFECTFILE::EF_LOGGING_01, notch, player.Rotation() * aside);
}

void TreeAnim::PlayDestroyEffect() const {
	PlayEffect(_winterTree ? EFFECTFILE::EF_LOGGING_06 : EFFECTFILE::EF_LOGGING_04, _tree->Position());
}
