#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"
#include "engine/base/Task.h"
#include "game/items/ItemIds.h"

#include <memory>
#include <vector>

class MineAssetMaker;
class MineController;
class MineCrashableObjects;
class MineElementController;
class MineElmConnecter;
struct MINEFLOORPARAM;
struct MINEITEMRATEPATTERN;

// Makes the floors of one visit by chance, from the rows of their section. It hangs rooms and aisles on each other
// opening by opening, and then furnishes them. For each floor, call in this order: UpdateCurrentFloorParam,
// CreateElements, CreateObjectsAndGetStartInfo, Clear.
class MineAreaMaker : public std::enable_shared_from_this<MineAreaMaker> {
public:
	using Elements = std::vector<Ref<MineElementController>>;
	struct StartInfo {
		int32_t element = 0;
		Vector3 position;
	};
	struct Find {
		keys::ItemParam::Defs item{};
		int32_t count = 0;
	};

	bool PitHoleDefault_Appear = true; // becomes the PitHoleMode of each element

	MineAreaMaker(Vector2 cellSize, std::shared_ptr<MineAssetMaker> assetMaker, CancellationToken stop);

	// Loads the section's pieces when the floor lies in another section than the last.
	Task<> UpdateCurrentFloorParam(int32_t currentFloor, bool forceChange);
	const MINEFLOORPARAM& FloorParam() const { return *_floorParam; }
	int32_t FloorMax() const { return _floorMax; } // the deepest unlocked floor
	bool IsVolcanoEnv() const { return _isVolcanoEnv; }

	// The elements belong to the caller. The place of each in the list is its index.
	Task<Elements> CreateElements(MineController& root);
	// isHoleEvent: after a fall, the player starts at a random position.
	Task<StartInfo> CreateObjectsAndGetStartInfo(int32_t currentFloor, bool isHoleEvent);
	void Clear() { _elements.clear(); }

	int32_t GetGetOffCount(bool isHoleEvent) const; // number of floors of the next descent
	Find GetRandomBonusItemNum() const;

	// For looking at the models: the pieces of all sets in one long chain, in place of the two steps above.
	Task<Elements> Debug_CreateAllElements(MineController& root);
	Task<StartInfo> Debug_GetStartPos(int32_t currentFloor);

private:
	// The elements that are still to be placed. A count may fall below 0.
	struct Counts {
		int32_t rooms = 0, midiumRooms = 0, aisles = 0;
	};
	enum class Choice { Refused, Aisle, Room, MidiumRoom };

	Counts DrawCounts() const;
	static Choice CalcUseElement(const Counts& left, const MineElmConnecter& base);
	Task<> Extend(Counts& left);
	Elements InitInstance(MineElementController& instance);
	void Keep(const Elements& added);
	Task<bool> InitConnectImpl(MineElementController& instance, MineElmConnecter& base);
	void JoinOrWallOpenings();

	// Defined in MineAreaObjects.cpp.
	Task<> SetUpElements();
	void SetUpExtends(MineElementController& room);
	StartInfo SetUpStairs(bool leadsDown);
	Task<> SetUpOre();
	void SetUpItems();
	Task<> SetUpRandomObstacle();
	void SetUpHole();
	void DrawLanding(StartInfo& start) const;
	Task<Ref<MineCrashableObjects>> MakeObstacle();
	MineElementController& RandomRoom() const;
	MineElementController& RandomElement() const;
	MineElementController& RandomTarget(float roomRate) const;

	const Vector2 _cellSize;
	const std::shared_ptr<MineAssetMaker> _assetMaker;
	const CancellationToken _stop;

	int32_t _floorMax = -1;
	int32_t _sectionIndex = -1;
	const MINEFLOORPARAM* _floorParam = nullptr;
	const MINEITEMRATEPATTERN* _itemTable = nullptr;
	bool _isVolcanoEnv = false;

	Ref<MineController> _root;
	Elements _elements;
	std::vector<Ref<MineElmConnecter>> _unConnectedConnecters; // those that haven't been tried yet
	std::vector<Ref<MineElmConnecter>> _connectersList;        // all connecters
};
