/*
 * Copies the pose and scale of the player's "Head" object to the hat in the late update, and hides
 * the hat while that head is missing or inactive.
 */
#include "game/gimmick/gate/WornHat.h"

#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/player/PlayerManager.h"

namespace gimmick {

COMPONENT(WornHat)
void WornHat::Publish(Publisher& fields) { fields.Required("hat", &WornHat::_hat); }

void WornHat::OnLateUpdate() {
	const auto wearer = PlayerManager::ExistsInstance() ? PlayerManager::Instance()->PlayerObject() : nullptr;
	// The search by name is made while _head is empty; a head once found is kept.
	if (wearer && !_head) _head = wearer->Find("Head");
	_hat->SetActive(_head && _head->IsActive());
	if (!_head) return;
	_hat->SetPose(_head->Position(), _head->Rotation());
	_hat->SetLocalScale(_head->Scale());
}

}
