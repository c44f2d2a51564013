// What a CharacterBase holds in its hands, and how it puts it down.
#include "engine/animation/Animator.h"
#include "engine/base/Failure.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/picture/Particles.h"
#include "engine/world/SceneObject.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/CharacterBase.h"
#include "game/chara/family/ChildInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/FENCETYPE.h"
#include "masterdata/FarmItemParam.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"

namespace chara {

namespace {

const ITEMPARAM& RowOf(ITEMPARAM::Defs item) { return TableAccessor::ItemParam()->Item(item); }
Vector3 RotationOf(const ITEMPARAM& item) { return {item.rot_x, item.rot_y, item.rot_z}; }

// A held model neither collides, nor moves by itself, nor emits.
void MakeInert(SceneObject& model) {
	for (const Ref<Collider>& collider : model.GetAll<Collider>()) collider->DestroyNow();
	if (Ref<Animator> animator = model.Get<Animator>()) animator->DestroyNow();
	if (Ref<ParticleSystem> particles = model.GetBelow<ParticleSystem>()) particles->DestroyNow();
}

// Whether nothing stands in that direction, and the ground at its end is no higher than a low step.
bool IsFreeSpot(Vector3 feet, Vector3 from, Vector3 direction, float length) {
	const uint32_t obstacles = Layers::Mask({"Default", "Stage", "RoadClosed", "StageObject", "PlayerOnly"});
	if (Physics::Raycast(from, direction, length, obstacles)) return false;
	// The ray starts half a metre above the feet and reaches 2.5 metres down, so ground up to 2
	// metres below the feet still counts, while a spot with no ground isn't free. With the feet at
	// height 1, ground at 1.1 passes and ground at 1.3 doesn't.
	const auto ground = Physics::Raycast(from + direction * length, Vector3::Down, 2.5f);
	return ground && ground->point.y - feet.y < 0.2f;
}

}

// The count goes up even when the hand's bone is missing, because it is what tells a model still
// loading for this hand that it comes too late. HandItem and HandObject stay as they are.
void CharacterBase::DetachItem(bool isLeft) {
	(isLeft ? _isLoadingItemLeft : _isLoadingItem)++;
	if (Ref<SceneObject> hand = isLeft ? LeftHandTrans() : RightHandTrans()) hand->DestroyChildren();
}

Task<Ref<SceneObject>> CharacterBase::AttachItem(STAGEOBJECTMODEL::Defs modelId, Vector3 rot, float scale,
												 bool isLeft) {
	const Ref<SceneObject> hand = isLeft ? LeftHandTrans() : RightHandTrans();
	// Leaves before DetachItem, so a request for None doesn't empty the hand.
	if (!hand || modelId == STAGEOBJECTMODEL::None) co_return nullptr;
	DetachItem(isLeft);
	// A reference, so that the test after the load reads the count of that moment, while the next
	// line keeps a copy. If this call raises the count to 5 and another raises it to 6 during the
	// load, the two differ and this model is destroyed.
	const int& latest = isLeft ? _isLoadingItemLeft : _isLoadingItem;
	const int request = latest;

	const Ref<SceneObject> model =
		co_await gimmick::GimmickManager::Instance()->CreateStageObj(modelId, {}, hand, AssetLoadPriority::High);
	if (!model) co_return nullptr;
	if (IsGone() || latest != request) {
		model->Destroy();
		co_return nullptr;
	}
	model->SetLocalEulerAngles(rot);
	// Multiplies the model's own scale, so 1 keeps the size it was made with.
	model->SetLocalScale(model->LocalScale() * scale);
	MakeInert(*model);
	co_return model;
}

void CharacterBase::AttachItem(STAGEOBJECTMODEL::Defs modelId, bool isLeft) {
	AttachItem(modelId, Vector3::Zero, 1, isLeft).Forget();
}

void CharacterBase::AttachItem(ITEMPARAM::Defs item, Vector3 rot, float scale, bool isLeft) {
	AttachItem(RowOf(item).model, rot, scale, isLeft).Forget();
}

void CharacterBase::AttachItem(ITEMPARAM::Defs item, bool isLeft, bool useTableSize) {
	const ITEMPARAM& row = RowOf(item);
	AttachItem(item, useTableSize ? RotationOf(row) : Vector3::Zero, useTableSize ? row.scale : 1, isLeft);
}

Task<Ref<SceneObject>> CharacterBase::AttachSpecialItem(ITEMPARAM::Defs item) {
	const ITEMPARAM& row = RowOf(item);
	const Ref<SceneObject> model = co_await AttachItem(row.model, RotationOf(row), row.scale, false);
	if (!model) co_return nullptr;
	if (row.category == ITEMCATEGORY::Fish) {
		// Moves the fish by the opposite of its spine's offset, so that the hand holds it by the
		// spine and not by the model's origin.
		if (Ref<SceneObject> spine = model->Find("Spine_00")) model->SetLocalPosition(-spine->LocalPosition());
	}
	if (row.category == ITEMCATEGORY::FarmItem &&
		TableAccessor::FarmItemParam()->fence_type(row.param) == FENCETYPE::Wide) {
		// Works on everything below the right hand, and also takes rigid bodies out of the
		// simulation, which MakeInert leaves alone.
		for (const Ref<Collider>& collider : RightHandTrans()->GetAllBelow<Collider>()) collider->DestroyNow();
		for (const Ref<Rigidbody>& body : RightHandTrans()->GetAllBelow<Rigidbody>()) body->SetKinematic(true);
	}
	co_return model;
}

Task<> CharacterBase::PutHandItemToFloor(bool goOutHome) {
	// A second call during the first ends at once and doesn't wait for it.
	if (_isPutDown) co_return;
	_isPutDown = true;
	// Clears the flag on every way out, also when the character is gone halfway.
	const Finally done([this] { _isPutDown = false; });

	if (goOutHome) {
		TurnTo(Host().Position() - Host().Forward());
	} else {
		TurnToFreeSpot();
	}
	// An action under way has to finish first; in Move only the turn is waited for. Each wait also
	// ends when the character is gone, since its condition might otherwise never come true.
	if (_stateMachine->BaseState() != ACTIONSTATEID::Move) co_await Until([this] { return IsGone() || IsActionEnd(); });
	co_await Until([this] { return IsGone() || IsMoveEnd(); });
	if (IsGone()) co_return;
	CancelAction();
	ChangeState(ACTIONSTATEID::HugEdFloor);
	co_await Until([this] { return IsGone() || IsActionEnd(); });
}

void CharacterBase::TurnToFreeSpot() {
	const float length = GameInfo::Instance()->ChildInfo().Hugged ? 1.5f : 2.5f;
	const Vector3 feet = Host().Position(), from = feet + Vector3::Up * 0.5f;
	const Vector3 ahead = Host().Forward(), right = Host().Right();
	// With room ahead there is no turn. Otherwise the first free direction wins, in the order of
	// the list: left, right, the front diagonals, then the back ones.
	if (IsFreeSpot(feet, from, ahead, length)) return;
	for (const Vector3 direction : {-right, right, ahead - right, ahead + right, -ahead - right, right - ahead}) {
		if (IsFreeSpot(feet, from, direction, length)) return TurnTo(from + direction.Normalized() * length);
	}
	// Straight behind is the last resort and is taken without a test.
	TurnTo(from - ahead * length);
}

} // namespace chara
