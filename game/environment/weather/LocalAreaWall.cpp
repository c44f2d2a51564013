/*
 * Tells the environment manager which walls hold the player, and asks it to check the area again
 * on the way in and on the way out. Both trigger handlers pass the collider through
 * GetPlayerTarget first, so other bodies change nothing. The list is brought up to date before the
 * check is requested.
 */
#include "game/environment/weather/LocalAreaWall.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/world/Publish.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/environment/EnvironmentManager.h"
#include "masterdata/LocalAreaParamKeys.h"

COMPONENT(LocalAreaWall)

void LocalAreaWall::Publish(Publisher& fields) {
	fields.Required("localArea", &LocalAreaWall::_localArea);
	fields.Optional("priority", &LocalAreaWall::_priority);
}

Ref<chara::CharacterBase> LocalAreaWall::GetPlayerTarget(Ref<Collider> other) {
	// A body that is switched off, as by mounting or by a door, leaves the physics but not the place.
	if (!other || !other->IsActiveAndEnabled()) return nullptr;
	const Ref<chara::CharacterBase> character = other->Host().GetAbove<chara::CharacterBase>();
	const Ref<chara::NpcCharacter> mount = Cast<chara::NpcCharacter>(character);
	// An NpcCharacter counts only while the player rides it. A character of another kind counts as
	// it is, and a collider without a character doesn't.
	const bool isPlayers = mount ? mount->RidedType == chara::RidedType::Player : bool(character);
	return isPlayers ? character : nullptr;
}

void LocalAreaWall::OnTriggerEnter(Ref<Collider> other) {
	const Ref<chara::CharacterBase> target = GetPlayerTarget(other);
	if (!target) return;
	EnvironmentManager::Instance()->RegisterArea(this);
	RequestCheckFor(*target);
}

void LocalAreaWall::OnTriggerExit(Ref<Collider> other) {
	const Ref<chara::CharacterBase> target = GetPlayerTarget(other);
	if (!target) return;
	EnvironmentManager::Instance()->UnregisterArea(this);
	RequestCheckFor(*target);
}

// A player whom a story or a door carries along doesn't change the music.
void LocalAreaWall::RequestCheckFor(const chara::CharacterBase& target) {
	const Ref<Rigidbody> body = target.Host().Get<Rigidbody>();
	// Only the check is held back here; the wall has already been registered or removed.
	if (body && !body->IsKinematic()) EnvironmentManager::Instance()->RequestCheckArea(this);
}

void LocalAreaWall::OnDisable() {
	// Doesn't wait for an exit, and does nothing once the manager is gone.
	if (EnvironmentManager::ExistsInstance()) EnvironmentManager::Instance()->UnregisterArea(this);
}
