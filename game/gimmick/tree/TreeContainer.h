#pragma once

#include "game/event/EventUndone.h"
#include "game/field/stage/StageObjectInfo.h"
#include "game/gimmick/StageObjectGroup.h"
#include "game/gimmick/tree/TreeAnim.h"

struct TREEFRUITPARAM;
struct TREEPARAM;
namespace keys::StageObjectModel {
enum Defs : int32_t;
}

class TreeGroupController;

// One tree of a group. It outlives its models, which change as the tree grows. Felled, it leaves a stump, which is a
// tree again after some days; a stump that is dug out leaves a bare spot, where a sapling comes up.
//
// A model has the parts all_LOD0 (the whole tree), bottom_LOD0 (its stump), top_LOD0 (what falls) and tree_shadow, and
// below FruitsAttachGroup the places of its fruit. Parts that it lacks are passed over.
class TreeContainer : public std::enable_shared_from_this<TreeContainer> {
public:
	static constexpr float ActionDis = 1.6f; // metres from which the player reaches it
	static constexpr float ObstacleRadius = 1;

	TreeContainer(TreeGroupController& owner, StageObjectGroup::Place place);

	const stage::TreeInfo& Info() const { return *_treeInfo; }
	keys::ItemParam::Defs ItemParam() const;
	bool EnableHarvestEv = true; // a touch looks for fruit rather than swinging the axe

	// Shows the tree as its record and the season say.
	Task<> CheckModeChange();
	void ExternalUpdate(float dt) { _treeAnim.ExternalUpdate(dt); }

	bool CanCutTree() const;
	bool IsEnableCut(evet::EventUndone& undone) const;
	bool CutTree(); // one blow; true when wood went into the bag
	void HarvestFruits();

private:
	const TREEPARAM& Param() const;
	const TREEFRUITPARAM& FruitParam() const;
	int32_t AxeLevel() const;
	void Install(SceneObject& model);
	void RemoveModel();
	void ChangeStump(bool isEnable, bool anim);
	Task<> ShowFruits();
	void DestroyFruits();
	void Fell();
	void DigOutStump();
	Task<> DelayDestroyStump(Ref<SceneObject> tree);
	static Task<> DelayedDestroy(Ref<SceneObject> object);

	Ref<TreeGroupController> _owner;
	StageObjectGroup::Place _place;
	std::shared_ptr<stage::TreeInfo> _treeInfo;
	Ref<SceneObject> _tree;
	keys::StageObjectModel::Defs _curModelId{};
	std::vector<Ref<SceneObject>> _fruits;
	TreeAnim _treeAnim;
	uint32_t _refreshes = 0; // A refresh that finds a later one begun gives way to it.
};

// A group of trees in the scene.
//
//	Object 'Copse' { TreeGroupController { group = 'Area_001_Tree_Group_01' }, Object 'Tree' { position = … }, … }
class TreeGroupController : public StageObjectGroup {
public:
	keys::TreeGroupParam::Defs TreeGroup() const { return _treeGroup; }

	Task<> Initialize(PartMapContext context) override;
	void ExternalUpdate(float dt) override;
	Task<> OnDayFinished() override;
	Task<> RefreshPlacementCondition() override;
	static void Publish(Publisher& fields);

private:
	keys::TreeGroupParam::Defs _treeGroup{};
	int32_t _seasonPattern = 0; // the season that its trees show
	std::vector<std::shared_ptr<TreeContainer>> _containers;
};
