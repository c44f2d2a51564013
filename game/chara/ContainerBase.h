#pragma once

#include <cstdint>

namespace keys::ItemParam {
enum Defs : int32_t;
}

namespace chara {

// The ways of caring for an animal.
enum class AnimalAction { Stroke, Touch, Brushing, Ride, Milk, Shear, Keep, ChangeName };

// The role of a character that the player doesn't control: villager, animal, fish or child. It answers what
// depends on that role; this base takes nothing and does nothing.
class ContainerBase {
public:
	enum class Kind { People, Child, Animal, Fish };

	virtual ~ContainerBase() = default;

	virtual Kind GetKind() const = 0;
	// Is offered an item by the player, and tells whether it was taken.
	virtual bool GetItem(keys::ItemParam::Defs item) { return false; }
	virtual void OnUpdate() {}
	virtual bool IsEnableAction(AnimalAction action) const { return false; }
	virtual bool IsSickOrPregnant() const { return false; }
	virtual int GetBodyType() const { return 0; }
	virtual void PlaySound() {}
	virtual void DoAction(AnimalAction action) {}
	virtual void OnDestroy() {}
	virtual void OnEnable() {}
	virtual void OnDisable() {}
	virtual void OnDisplayInfo() {}
};

} // namespace chara
