#include "game/chara/ai/AIBase.h"

#include "engine/world/SceneObject.h"
#include "game/chara/CharacterBase.h"

namespace chara {

AIBase::AIBase() = default;
AIBase::~AIBase() = default;

// Stand-in: does nothing.
void AIBase::Initialize(Ref<CharacterBase> owner) {}

// Stand-in: does nothing.
void AIBase::Update() {}

void AIBase::ResetPos() {
	if (_owner) _owner->SetPos(_firstPos);
}

// Stand-in: does nothing.
void AIBase::OnCollisionEnter(Ref<Collider> collision) {}

// Stand-in: does nothing.
void AIBase::OnDestroy() {}

} // namespace chara
