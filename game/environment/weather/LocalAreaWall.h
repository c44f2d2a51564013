#pragma once

#include "engine/world/Component.h"
#include "masterdata/LocalAreaParam.h"

namespace chara {
class CharacterBase;
}

// The trigger volume of a place that has a name, or music and sounds of its own. Where volumes overlap, the
// higher priority counts.
class LocalAreaWall : public Component {
public:
	LOCALAREAPARAM::Defs LocalArea() const { return _localArea; }
	int Priority() const { return _priority; }

	// The player, or the animal that is being ridden, if the collider is theirs; else none.
	static Ref<chara::CharacterBase> GetPlayerTarget(Ref<Collider> other);

	void OnTriggerEnter(Ref<Collider> other) override;
	void OnTriggerExit(Ref<Collider> other) override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	void RequestCheckFor(const chara::CharacterBase& target);

	LOCALAREAPARAM::Defs _localArea = LOCALAREAPARAM::None;
	int _priority = 0;
};
