#include "game/chara/family/ChildContainer.h"

#include "engine/picture/Particles.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/event/EventManager.h"
#include "game/player/PlayerManager.h"
#include "game/services/effect/EffectManager.h"
#include "masterdata/EventList.h"

namespace chara {

ChildContainer::ChildContainer(Ref<NpcCharacter> owner, const ChildInfo& data)
	: PeopleContainer(owner->Param().npc_param), _data(data), _owner(owner),
	  _effectPos1(owner->GetBone("EffectPosition_ef_emt_common_01")),
	  _effectPos2(owner->GetBone("EffectPosition_ef_emt_common_02")), _yoko(CheckYoko()) {}

bool ChildContainer::CheckYoko() const { return _data.InBed || _data.Hugged; }

void ChildContainer::Show(EFFECTFILE::Defs effect) {
	StopEffect();
	_yoko = CheckYoko();
	_effect = EffectManager::Instance()->PlayEffect(effect, Anchor(), false);
}

// The effect as a whole, of which the particles may be a part.
SceneObject& ChildContainer::EffectObject() const {
	SceneObject* object = &_effect->Host();
	while (object->Parent() && object->Parent() != Anchor()) object = &*object->Parent();
	return *object;
}

void ChildContainer::StopEffect() {
	if (_effect) EffectObject().Destroy();
	_effect = nullptr;
}

// A balloon comes again for as long as the need lasts.
void ChildContainer::OnUpdate() {
	if (_data.Hugged) StayLevelInArms();
	if (!_effect) return;
	if (!_effect->IsAlive()) _effect->Play();
	if (_yoko == CheckYoko()) return;
	SceneObject& effect = EffectObject();
	_yoko = !_yoko;
	effect.SetParent(Anchor());
	effect.SetLocalPosition({});
	effect.SetLocalRotation(Quaternion::Identity);
}

// The hand that holds it turns with the arm, but the child stays across the player's chest.
void ChildContainer::StayLevelInArms() {
	const Ref<SceneObject> player = PlayerManager::Instance()->PlayerObject(), hand = _owner->Host().Parent();
	if (!player || !hand) return;
	const Vector3 seat = _data.IsBaby() ? Vector3::Zero : Vector3{-0.1f, -0.16f, 0.04f}; // a toddler sits on the arm
	_owner->Host().SetPose(hand->Position() + player->Rotation() * seat,
						   player->Rotation() * Quaternion::Euler(0, 90, 0));
}

bool ChildContainer::GetItem(ITEMPARAM::Defs item) {
	if (_data.IsLastModel()) return PeopleContainer::GetItem(item);
	if (item != BABY_FOOD) evet::EventManager::Instance()->AddNextEvent(EVENTLIST::DontGiveBabyItem, nullptr);
	return false;
}

Task<> ChildContainer::StartDither(float time) {
	const Ref<NpcCharacter> owner = _owner; // the container goes with its owner, which may be first
	co_await owner->DitherCtrl()->StartDitherVanish(time);
	if (!owner) co_return;
	owner->DitherCtrl()->DestroyMaterials();
	owner->Host().Destroy();
}

}
