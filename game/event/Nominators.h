/*
 * Attaches master data rows to objects of the world, so that other code can read from an object
 * which character, flag, item, home or power-up it stands for. The components hold plain values
 * with no logic of their own; Publish names the fields to be filled in from outside. Items are
 * also reachable through an interface, so that readers needn't know which component holds them.
 */
#pragma once

#include "engine/world/Component.h"
#include "masterdata/CharacterID.h"
#include "masterdata/EventFlag.h"
#include "masterdata/MovingHomeParam.h"
#include "masterdata/PlayerPowerUpFlag.h"

namespace keys::ItemParam {
// Declared with its underlying type, which makes it complete enough to store and pass by value
// without including the long list of keys.
enum Defs : int32_t;
}

// Components that only tell others which row their object stands for.
namespace evet {

class CharacterIdNominator : public Component {
public:
	CHARACTERID::Defs CharacterId{};
	static void Publish(Publisher& fields);
};

class EventFlagNominator : public Component {
public:
	EVENTFLAG::Defs EventFlagId{};
	static void Publish(Publisher& fields);
};

// Goods that lie somewhere to be picked up.
class IItemParamNominator {
public:
	virtual keys::ItemParam::Defs ItemParamId() const = 0;
	virtual void SetItemParamId(keys::ItemParam::Defs item) = 0;
	virtual int32_t ItemNum() const = 0;
	virtual void SetItemNum(int32_t num) = 0;
	virtual void SaveItemGetFlag() = 0; // marks the items as taken

protected:
	// Protected and not virtual: nobody can delete an item through this interface, as its owner
	// does that.
	~IItemParamNominator() = default;
};

class ItemParamNominator : public Component, public IItemParamNominator {
public:
	keys::ItemParam::Defs ItemParamId() const override { return _itemParamId; }
	void SetItemParamId(keys::ItemParam::Defs item) override { _itemParamId = item; }
	int32_t ItemNum() const override { return _itemNum; }
	void SetItemNum(int32_t num) override { _itemNum = num; }
	// Nothing is recorded here, so the item's being taken leaves no trace in this component.
	void SaveItemGetFlag() override {}
	static void Publish(Publisher& fields);

private:
	keys::ItemParam::Defs _itemParamId{};
	int32_t _itemNum = 1;
};

// A place where the player could live.
class MovingHomeNominator : public Component {
public:
	MOVINGHOMEPARAM::Defs MovingHomeParam{};
	// Null unless the template names them.
	Ref<SceneObject> MyHousePos, MyAnimalHousePos;
	static void Publish(Publisher& fields);
};

class PowerUpNominator : public Component {
public:
	PLAYERPOWERUPFLAG::Defs PlayerHpFlagId{};
	static void Publish(Publisher& fields);
};

} // namespace evet
