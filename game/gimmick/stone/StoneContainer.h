#pragma once

#include "game/event/EventUndone.h"
#include "game/field/stage/StageObjectInfo.h"
#include "game/gimmick/StageObjectGroup.h"

struct STONEPARAM;
namespace keys::StoneParam {
enum Defs : int32_t;
}

class StoneGroupController;

// One rock of a group. It outlives its model, which is gone while the rock is broken.
class StoneContainer : public std::enable_shared_from_this<StoneContainer> {
public:
	StoneContainer(StoneGroupController& owner, StageObjectGroup::Place place);

	keys::StoneParam::Defs StoneParamId() const;
	const STONEPARAM& Param() const;

	// Shows the rock, or nothing, as its record says.
	Task<> LoadModel();
	bool CanCrushStone() const;
	bool IsEnableCrush(evet::EventUndone& undone) const;
	bool CrushStone(); // one blow; true when stones went into the bag

	// For all that the hammer breaks, on fields and in the mine too.
	static void PlayCrushEffect(const SceneObject& stone);
	static void PlayCrushEndEffect(Id<STONEPARAM> stone, Vector3 pos);
	static bool GiveOre(Id<ITEMPARAM> item, int32_t count);

private:
	const STONEGROUPPARAM& Group() const;
	void RemoveModel();

	Ref<StoneGroupController> _owner;
	StageObjectGroup::Place _place;
	std::shared_ptr<stage::StoneInfo> _stoneInfo;
	Ref<SceneObject> _stone;
};

// A group of rocks in the scene.
//
//	Object 'Rocks' { StoneGroupController { group = 'Area_001_Stone_Group_01' }, Object 'Rock' { position = … }, … }
class StoneGroupController : public StageObjectGroup {
public:
	keys::StoneGroupParam::Defs StoneGroup() const { return _stoneGroup; }

	void InitializePre() override;
	Task<> Initialize(PartMapContext) override { return OnDayFinished(); }
	void ExternalUpdate(float) override {}
	Task<> OnDayFinished() override;
	static void Publish(Publisher& fields);

private:
	keys::StoneGroupParam::Defs _stoneGroup{};
	std::vector<std::shared_ptr<StoneContainer>> _containers;
};
