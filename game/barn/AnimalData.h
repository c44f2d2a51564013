#pragma once

#include "engine/base/Task.h"
#include "game/barn/AnimalKinds.h"
#include "game/chara/ContainerBase.h"
#include "game/core/state/GameTime.h"
#include "masterdata/CharacterParam.h"

#include <memory>
#include <string>
#include <vector>

class SaveFields;
struct ANIMALPRODUCT;
namespace evet {
class EventController;
}
namespace farm {
class AnimalHouseData;
}

namespace chara {

class AnimalContainer;
class NpcCharacter;

// What the panel above an animal shows of it.
class IAnimalData {
public:
	virtual int32_t Love() const = 0;
	virtual int32_t Health() const = 0;
	virtual const std::string& Name() const = 0;

protected:
	~IAnimalData() = default;
};

// One animal that the player keeps, with every rule that changes it: care and gifts (AnimalData.cpp), the night
// (AnimalNight.cpp), and its character in the scene (AnimalCharacter.cpp). Its house and its character share it.
class AnimalData final : public IAnimalData, public std::enable_shared_from_this<AnimalData> {
public:
	enum class AnimalState : int32_t { InHouse, Grazing, Riding, RidingWait }; // RidingWait: called by the flute
	// The entries of a row of AnimalStateChange.
	enum class StatusChangeType {
		Stroke,
		Touch,
		EatFeedFromPlayer,
		EatFeed,
		EatLikeFood,
		GetLikeItem,
		EatLoveFood,
		GetLoveItem,
		DoSomething,
		DoNothing,
		Hungry,
		Dirty,
		GrazeOneHour,
		GrazeNeglect
	};
	struct Product {
		keys::ItemParam::Defs item{};
		int32_t count = 0;
	};

	static constexpr int32_t FULL = 100;   // love and health
	static constexpr int32_t HEALTHY = 30; // Below this health an animal falls sick.
	static constexpr TimeInfo AwakeTime{6, 0}, SleepTime{21, 0};

	AnimalData() = default; // for loading a saved game
	explicit AnimalData(CHARACTERPARAM::Defs kind);

	// Identity.
	int32_t ID() const { return _id; } // 0: it isn't one of the player's animals
	void SetID(int32_t id) { _id = id; }
	CHARACTERPARAM::Defs CharaId() const { return _charaId; }
	int32_t DataId() const { return _dataId; } // a CHARACTERID for one that stands for a particular character
	const std::string& Name() const override { return _name; }
	void SetName(std::string name) { _name = std::move(name); }
	const std::vector<keys::ItemParam::Defs>& LoveItem() const { return _loveItem; }
	const DOMESTICANIMALPARAM& Param() const { return farm::AnimalParamOf(_charaId); }
	farm::HouseType HouseType() const { return farm::HouseOf(_charaId); }
	bool IsPet() const { return HouseType() == farm::HouseType::MyHouse; }
	bool UseBigBed() const { return farm::CategoryOf(_charaId) == farm::AnimalCategory::AnimalL; }
	bool HaveRideEvent() const { return _haveRideEvent; }
	bool CanRunInBadWeather() const;

	// Condition.
	AnimalState State() const { return _state; }
	void SetState(AnimalState state) { _state = state; }
	int32_t Love() const override { return _love; }
	void SetLove(int32_t love);
	int32_t Health() const override { return _health; }
	void SetHealth(int32_t health);
	int32_t Grow() const { return _grow; }
	int32_t GetPickItem() const { return _pickItem; }
	bool CanHarvest() const { return _canHarvest; }
	bool Hungry() const { return _hungry; }
	bool Potion() const { return _potion; }
	bool Medicine() const { return _medicine; }
	bool IsSick() const { return _sick > 0 && !IsPet(); }
	bool IsPregnant() const { return _pregnant > 0 && !IsPet(); }
	bool IsSickOrPregnant() const { return IsSick() || IsPregnant(); }
	bool IsSleeping() const;
	bool CanGraze() const { return !IsSickOrPregnant() && _state == AnimalState::InHouse; }
	bool CanSkill() const { return _love == FULL && _sick == 0 && _pregnant == 0; }

	// Care. Only love is multiplied by `multiple`.
	bool IsEnableAction(AnimalAction action) const;
	void DoAction(AnimalAction action);
	bool GetItem(keys::ItemParam::Defs item); // A refusal is shown in a dialog.
	void EatFeed(bool fromPlayer);
	void ChangeStateValue(StatusChangeType type, int32_t multiple = 1);
	Product GetProduct(Id<ANIMALPRODUCT> product) const;
	void Ex_SetHarvestPoint(int32_t points) { _harvest = points; }

	// An hour of grazing does it good once a day, in however many spells.
	void StartGraze();
	void CheckGrazeTime(TimeInfo time);
	void EndGraze(TimeInfo time);
	void Neglect() { ChangeStateValue(StatusChangeType::GrazeNeglect); }

	// Minutes of the game in the saddle. True when they have just earned the day's love.
	bool AddRidingTime(float minutes);
	float RideSpeed() const; // metres a second

	void OnDayFinished(bool hasDirt);
	void Free(); // gives the animal away

	// Its character. None where it isn't in the scene, or couldn't be made.
	Ref<NpcCharacter> NpcAnimal() const { return _npcAnimal; }
	AnimalContainer* Container() const;
	Task<Ref<NpcCharacter>> CreateOrGetAnimal();
	Task<> ChangeModel(); // into its other form, as when it is shorn
	void HideCharaInEvent();
	void GotoHome();
	void DestroyCharacter();

	void Fields(SaveFields& fields);
	void TakeSavedValues(const AnimalData& saved); // doesn't change _character
	void OnDisplayInfo(const evet::EventController& target) const;

private:
	static constexpr int32_t GRAZE_MINUTES = 60;

	void Init();
	void CreateParam();
	farm::AnimalHouseData& House() const;

	void UseTool(AnimalAction action);
	bool TakeFeed();
	bool TakeMedicine();
	bool TakePotion();
	bool TakeGift(keys::ItemParam::Defs item);
	void ChangeAtEventEnd(StatusChangeType type);
	bool Refuse() const;

	void OnDayFinishedPet();
	void ForgetToday();
	// The steps of the night are false when the animal has left for good.
	bool PassSickness(int32_t healthBefore);
	bool PassPregnancy();
	bool FallSick();
	void StopProducing();
	void GrowUp();
	void Produce();
	void Leave(std::vector<std::string>& names);
	void ReleaseBed();

	AnimalState _state = AnimalState::InHouse;
	int32_t _id = 0;
	CHARACTERPARAM::Defs _charaId{};
	int32_t _dataId = 0;
	std::string _name;
	int32_t _love = 0;
	int32_t _health = 50;
	int32_t _harvest = 0; // points towards the next product
	bool _canHarvest = false;
	int32_t _grow = 0; // points towards being grown
	// What has happened to it today.
	bool _stroked = false, _touched = false, _eatFeed = false, _getItem = false, _rided = false, _doSomething = false;
	int32_t _coolDown = 0; // only saved
	int32_t _pickItem = 0;
	bool _hungry = false;
	GameTime _hungryTime;                    // only saved
	bool _potion = false, _medicine = false; // given today; both work overnight
	int32_t _sick = 0, _pregnant = 0;        // days since it began, from 1; 0: it isn't
	int32_t _grazeTime = 0;                  // minutes today
	TimeInfo _grazeStartTime;
	float _ridingTime = 0; // minutes today
	std::vector<keys::ItemParam::Defs> _loveItem;

	Ref<NpcCharacter> _npcAnimal;
	bool _isCreating = false;
	bool _haveRideEvent = false, _haveBrushingEvent = false;
};

}
