/*
 * Ties an animal's character to its record and runs what hangs on it in the scene. Requests for
 * actions and gifts pass straight to the record, while the panel, balloon and sickness effect are
 * refreshed from it in OnUpdate. A mount left outdoors remembers the map it stands on and is
 * switched off and on as that map unloads and loads. GoToField starts this and GoToHome ends it,
 * and the destructor calls GoToHome so that no subscription to the map manager outlives the
 * container.
 */
#include "game/barn/AnimalContainer.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/picture/Particles.h"
#include "engine/world/SceneObject.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/barn/AnimalHouseManagerImpl.h"
#include "game/barn/ui/AnimalConditionBalloon.h"
#include "game/barn/ui/UIAnimalInfo.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/ai/BehaviorTreeController.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/contests/TournamentManager.h"
#include "game/event/EventController.h"
#include "game/event/EventTouchObject.h"
#include "game/field/PartMapManager.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIWorldSpaceInfoContainer.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/EffectFile.h"
#include "masterdata/ItemParam.h"
#include "masterdata/PartMapSettings.h"
#include "masterdata/UIAssetPath.h"

namespace chara {

AnimalContainer::AnimalContainer(Ref<NpcCharacter> owner, std::shared_ptr<chara::AnimalData> data)
	: _data(std::move(data)), _owner(owner) {
	UIWorldSpaceInfoContainer& widgets = UIIngame::Instance()->WorldSpaceInfoContainer();
	_uiAnimalInfo = widgets.SetUp<::UIAnimalInfo>(UIASSETPATH::AnimalInfo);
	_uiAnimalInfo->Initialize(owner, _data, true);
	_uiAnimalInfo->Host().SetActive(false);
	_uiAnimalCondition = widgets.SetUp<AnimalConditionBalloon>(UIASSETPATH::AnimalBalloon);
	// The balloon is given the panel, so the panel has to be made first.
	_uiAnimalCondition->Initialize(owner, _data, _uiAnimalInfo);
	_uiAnimalCondition->Host().SetActive(false);
	// A finger on its flank means the animal, too.
	if (const Ref<SceneObject> flank = owner->Host().Find("AnimalCollision")) {
		const Ref<evet::UIEventTouchObject> touch = flank->Add<evet::UIEventTouchObject>();
		touch->SetEventOwner(owner->Host().Get<evet::EventController>());
		touch->SetOwnCollider(owner->Host().Get<Collider>());
	}
}

AnimalContainer* AnimalContainer::Of(Ref<CharacterBase> character) {
	const Ref<NpcCharacter> npc = Cast<NpcCharacter>(character);
	// The cast gives null for an NPC whose container is of another kind, so callers can use this
	// as the test for an animal.
	return npc ? dynamic_cast<AnimalContainer*>(npc->Container()) : nullptr;
}

bool AnimalContainer::GetItem(ITEMPARAM::Defs item) { return _data->GetItem(item); }
bool AnimalContainer::IsEnableAction(AnimalAction action) const { return _data->IsEnableAction(action); }
void AnimalContainer::DoAction(AnimalAction action) { _data->DoAction(action); }
int AnimalContainer::GetBodyType() const { return _data->Param().body_type; }

void AnimalContainer::PlaySound() {
	if (_data->Param().sound != 0) SoundManager::Instance()->PlaySe(_data->Param().sound, _owner->Host().Position());
}

void AnimalContainer::OnUpdate() {
	// While the animal is carried or a contest is busy, the sickness effect isn't checked either;
	// it stays as it was.
	if (_isCarried || tournament::TournamentManager::Instance()->IsBusy()) return;
	_uiAnimalInfo->Step();
	_uiAnimalCondition->Step();
	CheckSickEffect();
}

void AnimalContainer::OnDestroy() {
	GoToHome();
	if (_uiAnimalInfo) _uiAnimalInfo->Host().Destroy();
	if (_uiAnimalCondition) _uiAnimalCondition->Host().Destroy();
}

void AnimalContainer::OnEnable() {
	if (_uiAnimalInfo) _uiAnimalInfo->Step();
}

void AnimalContainer::OnDisable() {
	if (_uiAnimalInfo) _uiAnimalInfo->Host().SetActive(false);
	if (_uiAnimalCondition) _uiAnimalCondition->Hide();
}

void AnimalContainer::CheckSickEffect() {
	// Medicine ends the effect at once, although the animal still counts as sick for the rest of
	// the day. Emptying _sickEffect lets a later sickness start a new one, and holding it keeps
	// the effect from being started every frame.
	if (!_data->IsSick() || _data->Medicine()) {
		if (const Ref<ParticleSystem> effect = std::exchange(_sickEffect, nullptr)) effect->Stop();
	} else if (!_sickEffect) {
		_sickEffect = EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_EMT_SICKNESS_02, Ref<CharacterBase>(_owner));
	}
}

void AnimalContainer::OnStroked() {
	Mood = 100;
	const int32_t love = _data->Param().follow_love;
	// A follow_love of 0 means that stroking doesn't make this kind follow. With 60, an animal at
	// 59 stays and one at 60 comes along.
	if (love > 0 && _data->Love() >= love) IsFollow = true;
}

void AnimalContainer::SetIsCarried(bool isCarried) {
	_isCarried = isCarried;
	ShowWidgets(!isCarried);
}

void AnimalContainer::ShowWidgets(bool shows) {
	_uiAnimalInfo->SetIsActive(shows);
	_uiAnimalCondition->SetIsActive(shows);
}

Ref<SceneObject> AnimalContainer::TryGetBedSlot() {
	// Where no animal house exists, the slot from the last call is returned unchanged, which may
	// be null.
	if (const auto house = AnimalHouseManager::InstanceImpl()) _bedSlot = house->TryGetBedSlot(_owner->Host());
	return _bedSlot;
}

void AnimalContainer::ReleaseBedSlot() {
	if (const auto house = AnimalHouseManager::InstanceImpl(); house && _bedSlot) house->ReleaseBedSlot(_owner->Host());
}

void AnimalContainer::AddRidingTime(float minutes) {
	// The record answers true just once a day, when the riding bonus is earned, so the panel pops
	// up only then.
	if (!_data->AddRidingTime(minutes)) return;
	_uiAnimalInfo->SetIsActive(true);
	_uiAnimalInfo->Notify();
}

void AnimalContainer::GoToField() {
	// Unsubscribing first means that a second call doesn't leave two subscriptions. It also clears
	// _partMapId, so the map has to be looked up after it.
	GoToHome();
	UpdatePartMapId();
	PartMapManager::Instance()->OnPartMapLoaded.Subscribe({this, &AnimalContainer::OnPartMapLoaded});
	PartMapManager::Instance()->OnPartMapUnloaded.Subscribe({this, &AnimalContainer::OnPartMapUnloaded});
}

void AnimalContainer::GoToHome() {
	_partMapId = {};
	// The map manager may already be gone when the destructor gets here, and Instance shouldn't be
	// asked for it then. The id is cleared before this, so IsLeftInField is false in either case.
	if (!PartMapManager::ExistsInstance()) return;
	PartMapManager::Instance()->OnPartMapLoaded.Unsubscribe({this, &AnimalContainer::OnPartMapLoaded});
	PartMapManager::Instance()->OnPartMapUnloaded.Unsubscribe({this, &AnimalContainer::OnPartMapUnloaded});
}

void AnimalContainer::UpdatePartMapId() {
	_partMapId = PartMapManager::Instance()->GetPartMapIdFromPosition(_owner->Host().Position(),
																	  PARTMAPSETTINGS::Settings_Default);
}

void AnimalContainer::OnPartMapLoaded(PARTMAP::Defs id) {
	if (id == _partMapId) WaitFastTravel().Forget();
}

Task<> AnimalContainer::WaitFastTravel() {
	// A loaded map isn't enough: the animal appears only when the manager has finished running.
	// The character may have been destroyed during the wait, hence the test after it.
	co_await Until([] { return !PartMapManager::Instance()->IsRunning(); });
	if (_owner) _owner->Host().SetActive(true);
}

void AnimalContainer::OnPartMapUnloaded(PARTMAP::Defs id) {
	if (id != _partMapId || !_owner) return;
	// The behaviour tree is stopped before the character is switched off. _partMapId is kept, as
	// it is what brings the animal back when the same map loads again.
	if (_owner->IsInitialized()) _owner->AI()->BehaviorTree().Abort();
	_owner->Host().SetActive(false);
}

Task<> AnimalContainer::StartDither(float seconds) {
	// The panel and balloon don't fade, so they are hidden before the character starts to. Nothing
	// here shows them again.
	ShowWidgets(false);
	if (_owner->DitherCtrl()) co_await _owner->DitherCtrl()->StartDitherVanish(seconds);
}

Ref<SceneObject> AnimalContainer::Ground() const {
	// Starting 0.2 above the feet keeps the ray from beginning inside the floor. With a length of
	// 1 it reaches 0.8 below them.
	const Vector3 from = _owner->Host().Position() + Vector3::Up * 0.2f;
	const std::optional<Hit> hit = Physics::Raycast(from, -Vector3::Up, 1, Layers::Mask({"Stage", "RoadClosed"}));
	return hit ? hit->object : nullptr;
}

void AnimalContainer::PreCheckGroundVanish() {
	if (_owner) _hitGround = Ground();
}

void AnimalContainer::AfterCheckGroundVanish() {
	// The animal is moved only if it stood on something before and now stands on something else or
	// nothing. The old ground object must still exist here, since its "RespawnPos" child gives the
	// new place.
	if (!_owner || !_hitGround || Ground() == _hitGround) return;
	const Ref<SceneObject> place = _hitGround->Find("RespawnPos");
	if (!place) return;
	_owner->SetPos(place->Position());
	_owner->SetRotate(place->Rotation());
}

}
