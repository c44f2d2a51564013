/*
 * Animates dropped items and reports to DropIconItemManager when one is within the player's reach.
 * Activate prepares the animations; ExternalUpdate then plays the hop, after it the flight if
 * there is one, and measures the distance to the player. The manager's answer decides whether the
 * entity switches itself off. The 2D kind adds a sprite, the 3D kind a model that is loaded while
 * the item already moves.
 */
#include "game/gimmick/drop/DropIconItemEntity.h"

#include "engine/base/Time.h"
#include "engine/canvas/Image.h"
#include "engine/navigation/NavMeshObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "masterdata/ItemParam.h"
#include "masterdata/SoundFile.h"
#include "masterdata/StageObjectModel.h"

using util::anim::Easing;

namespace {

constexpr float HOP_TIME = 0.8f, FLIGHT_TIME = 0.5f; // seconds
constexpr float HOP_HEIGHT = 0.5f, LANDING_HEIGHT = 0.1f;
// Compared with a squared distance, so the reach is about 0.77.
constexpr float REACH_SQR = 0.6f;

}

void DropIconItemEntity::Activate(Id<ITEMPARAM>, const Hop& hop) {
	Vector3 position;
	float share = 0;
	Host().SetPosition(hop.from);
	_posAnim.Start(hop.from, hop.to, HOP_TIME, position, Easing::EaseOutExpo);
	_heightAnim.Start(0, Pi, HOP_TIME, share, Easing::EaseOutExpo);
	// Entities are reused: a flight left over from the last item would otherwise start after this
	// landing.
	_toPlayerAnim.Stop();
	if (hop.toPlayer) _toPlayerAnim.Start(0, 1, FLIGHT_TIME, share, Easing::Linear);
	_owesLandingSound = hop.playSe;
	_isRedrop = hop.isRedrop;
	_active = true;
	Show();
}

void DropIconItemEntity::DisActivate() {
	_active = false;
	_posAnim.Stop();
	_heightAnim.Stop();
	_toPlayerAnim.Stop();
	Hide();
}

// False when the item has landed.
bool DropIconItemEntity::UpdateHop() {
	Vector3 position;
	float arc = 0;
	if (!_posAnim.Update(Time::Delta(), position)) return false;
	_heightAnim.Update(Time::Delta(), arc);
	// The arc runs from 0 to pi, so the height climbs to 0.5 at pi / 2 and returns to 0.
	const float height = std::sin(arc) * HOP_HEIGHT;
	Host().SetPosition(position + Vector3::Up * height);
	// The height is also below 0.1 at the start, so the arc must be past its top: the sound comes
	// at about 2.94. The exchange comes before the check for a hidden object, so an item that
	// lands hidden doesn't make up for its sound later.
	if (height < LANDING_HEIGHT && arc > Pi / 2 && std::exchange(_owesLandingSound, false) && Host().IsActiveSelf()) {
		SoundManager::Instance()->PlaySe(SOUNDFILE::SE_026);
	}
	return true;
}

void DropIconItemEntity::ExternalUpdate(Vector3 cameraPos, Vector3 playerPos) {
	if (!_active) return;
	LookAt(cameraPos);
	// A hidden item finishes its hop, but goes no further.
	if (UpdateHop() || !Host().IsActiveSelf()) return;
	if (float time = 0; _toPlayerAnim.Update(Time::Delta(), time)) {
		// Starts from the present position each frame, so the item follows a moving player. The
		// share grows from 0 through about 0.29 at half time to 1, which lands it on the player.
		Host().SetPosition(Lerp(Host().Position(), playerPos, 1 - std::cos(time * Pi / 2)));
	}
	if ((Host().Position() - playerPos).SqrLength() >= REACH_SQR) {
		// Until the player leaves the reach, contact is still tried each frame, so the item is
		// taken as soon as the bag has room.
		_isRedrop = false;
	} else if (DropIconItemManager::Instance()->ContactToPlayer(_infoIndex)) {
		DisActivate();
	}
}

COMPONENT(DropIconItem2DEntity)
void DropIconItem2DEntity::Publish(Publisher& piece) { piece.Required("icon", &DropIconItem2DEntity::_icon); }

void DropIconItem2DEntity::Activate(Id<ITEMPARAM> itemId, const Hop& hop) {
	_icon->SetSprite(UIManager::Instance()->GetSprite(TableAccessor::ItemParam()->iconpath(itemId)));
	DropIconItemEntity::Activate(itemId, hop);
}

void DropIconItem2DEntity::DisActivate() {
	_icon->SetSprite(nullptr);
	DropIconItemEntity::DisActivate();
}

void DropIconItem2DEntity::LookAt(Vector3 cameraPos) {
	Host().SetRotation(Quaternion::LookRotation(Host().Position() - cameraPos));
}

COMPONENT(DropIconItem3DEntity)

// It hops and can be picked up whether its model has come or not.
void DropIconItem3DEntity::Activate(Id<ITEMPARAM> itemId, const Hop& hop) {
	// The same item keeps its model, or the load under way, as when a stack hops again in front of
	// a full bag.
	if (_itemId != itemId.Key()) {
		DropModel();
		_itemId = itemId.Key();
		LoadModel(itemId).Forget();
	}
	DropIconItemEntity::Activate(itemId, hop);
}

void DropIconItem3DEntity::DisActivate() {
	DropModel();
	DropIconItemEntity::DisActivate();
}

void DropIconItem3DEntity::DropModel() {
	// Makes a load still under way discard its model on arrival.
	_loadSerial++;
	_itemId = ITEMPARAM::None;
	if (_model) std::exchange(_model, nullptr)->Destroy();
}

Task<> DropIconItem3DEntity::LoadModel(Id<ITEMPARAM> itemId) {
	const uint32_t serial = _loadSerial;
	const STAGEOBJECTMODEL::Defs modelId = TableAccessor::ItemParam()->model(itemId);
	const Ref<SceneObject> model =
		co_await gimmick::GimmickManager::Instance()->CreateStageObj(modelId ? modelId : STAGEOBJECTMODEL::Sed_01_01);
	if (!model) co_return;
	// During the wait the entity may have gone, been switched off or received another item.
	if (IsGone() || serial != _loadSerial) co_return model->Destroy();
	_model = model;
	_model->SetParent(&Host(), false);
	// The model is only for show: it mustn't block walks or raycasts, and a kinematic body leaves
	// its motion to the entity.
	for (const auto& collider : _model->GetAllBelow<Collider>()) collider->DestroyNow();
	for (const auto& obstacle : _model->GetAllBelow<NavMeshObstacle>()) obstacle->DestroyNow();
	for (const auto& body : _model->GetAllBelow<Rigidbody>()) body->SetKinematic(true);
}
