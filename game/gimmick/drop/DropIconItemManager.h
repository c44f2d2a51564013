#pragma once

#include "engine/base/Math.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/masterdata/Id.h"

#include <optional>
#include <unordered_map>

class DropIconItem2DEntity;
class DropIconItem3DEntity;

// Shows the items that lie on the ground, and gives them to the player who walks over them. Each stack has a slot of
// the saved DropIconItemInfo, and the entity of the same index shows it. They all go when the day ends.
//
//	DropIconItemManager::Instance()->DropItem(item, overflow, 1, 2.5f, true);
class DropIconItemManager : public SingletonBehaviour<DropIconItemManager> {
public:
	void Initialize();
	void StartIngame() { _isIngame = true; }

	// A stack hops to free ground, between two lengths away: from the player, who is told that the bag is full, or from
	// a point, below which the ground is looked for as far as downDistance.
	void DropItem(Id<ITEMPARAM> id, int32_t count, float minlength, float maxlength, bool playSe);
	void DropItem(Id<ITEMPARAM> id, int32_t count, Vector3 fromPos, float minlength, float maxlength, bool playSe,
				  float downDistance, bool showFullLog);
	// Icons hop out and then fly to the player, who gets the stack with the last. A splitCount of -1: one for each
	// item.
	void DropItemSplitAndAnimate(Id<ITEMPARAM> id, int32_t count, Vector3 fromPos, int32_t splitCount, float minlength,
								 float maxlength);
	void DropItemSplitAndAnimate(Id<ITEMPARAM> id, int32_t count, const std::vector<Vector3>& fromPosList,
								 float minlength, float maxlength);

	// For entities: the player has reached that slot's stack, or a piece of it. True when the entity is done.
	bool ContactToPlayer(int32_t index);

	void SetShow(bool isShown);
	void OnLoadScene();    // shows those of the player's part map, and hides the rest
	void OnLoadSaveData(); // creates the icons for all slots
	void OnGoTitle();
	void OnDayFinished();
	void DeleteMineDropItem();

	void ExternalUpdate(float dt) override;
	void SetUpdatePriority() override;
	static void Publish(Publisher& fields);

private:
	struct SplitDropData {
		int32_t DropCount = 0; // number of pieces
		int32_t ContactCount = 0;
	};

	Vector3 GetDropPoint(Vector3 fromPos, float length, std::optional<float> angle, float downDistance);
	int32_t TakeSlot(Id<ITEMPARAM> id, int32_t count, Vector3 pos);
	void Remove(int32_t index);
	void StopPieces(int32_t index);
	void ThrowPiece(int32_t index, Id<ITEMPARAM> id, Vector3 from, Vector3 to, bool playSe);
	void CheckSplitData(int32_t index);
	void PlayGetSE();

	Ref<SceneObject> _entity2DBase;
	Ref<SceneObject> _entity3DBase;
	Ref<SceneObject> _canvas; // the parent of the icons

	std::vector<Ref<DropIconItem3DEntity>> _item3DEntities;
	std::vector<Ref<DropIconItem2DEntity>> _splitAnimEntities;
	std::unordered_map<int32_t, SplitDropData> _splitDropItemDic; // stacks whose pieces are flying, by slot
	int32_t _randDropAngle = 0;                                   // degrees; changes with every drop
	float _se_interval = 0.5f;                                    // seconds since the last pick-up sound
	bool _isIngame = false;
};
