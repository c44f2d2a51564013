#include "game/gimmick/gate/WornHat.h"

#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/gimmick/gate/CharacterGate.h"
#include "game/player/PlayerManager.h"

namespace gimmick {

COMPONENT(WornHat)
void WornHat::Publish(Publisher& fields) {
	fields.Required("hat", &WornHat::_hat);
	fields.Optional("gate", &WornHat::_gate);
}

Ref<SceneObject> WornHat::Wearer() const {
	if (_gate) return _gate->Target();
	return PlayerManager::ExistsInstance() ? PlayerManager::Instance()->PlayerObject() : nullptr;
}

void WornHat::OnLateUpdate() {
	if (const Ref<SceneObject> wearer = Wearer(); wearer && !_head) _head = wearer->Find("Head");
	_hat->SetActive(_head && _head->IsActive());
	if (!_head) return;
	_hat->SetPose(_head->Position(), _head->Rotation());
	_hat->SetLocalScale(_head->Scale());
}

}
