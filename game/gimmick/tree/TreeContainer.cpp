/*
 * Runs the trees of a scene: a group makes one container for each place, and the container keeps
 * the tree's record and the model that shows it in step. Phase and season choose the model in
 * CheckModeChange, which loads it, installs its touch events and hangs its fruit; blows and
 * harvests change both the record and the parts on show. Loading takes time, so _refreshes tells
 * which refresh is the current one, and an older one throws away what it loaded.
 */
#include "game/gimmick/tree/TreeContainer.h"

#include "engine/base/Time.h"
#include "engine/physics/Collider.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/scenery/AmbientMotion.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/event/EventTouchObject.h"
#include "game/field/stage/StageObjectBase.h"
#include "game/gimmick/FieldWork.h"
#include "game/gimmick/StageObjectUpdaters.h"
#include "game/gimmick/tree/Tree.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIStageObjectHpBar.h"
#include "masterdata/EffectFile.h"
#include "masterdata/EventList.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/SoundFile.h"
#include "masterdata/StageObjectModel.h"
#include "masterdata/ToolParam.h"
#include "masterdata/TreeFruitParam.h"
#include "masterdata/TreeGroupParamKeys.h"
#include "masterdata/TreeParam.h"
#include "masterdata/TreeSeasonParam.h"

using namespace fieldwork;
using evet::EventUndone;
using stage::TreeInfo;

namespace {

constexpr int32_t YOUNG_TREE = 2; // the first phase in which it can be cut

// The wood in a tree or a stump: what its hit points are worth, and what the last blow adds.
struct Yield {
	int32_t pieces, bonus;
};

// Felling leaves CurrentPhase as it was, so the stump of a tree cut in phase 2 still pays by the
// young columns, and a stump of a later phase by the others.
Yield YieldOf(const TreeInfo& tree, const TREEPARAM& param) {
	const bool isYoung = tree.CurrentPhase == YOUNG_TREE;
	if (tree.IsStump)
		return isYoung ? Yield{param.num_second_stump, param.num_stump_second_bonus}
					   : Yield{param.num_stump, param.num_stump_bonus};
	return isYoung ? Yield{param.num_second, param.num_second_bonus} : Yield{param.num_first, param.num_first_bonus};
}

void Show(Ref<SceneObject> part, bool shown) {
	if (part) part->SetActive(shown);
}

}

// A tree without a saved record is a bare spot for good.
TreeContainer::TreeContainer(TreeGroupController& owner, StageObjectGroup::Place place)
	: _owner(&owner), _place(std::move(place)),
	  _treeInfo(GameInfo::Instance()->StageObjInfo().GetTreeInfo(owner.TreeGroup(), _place.index)) {
	if (!_treeInfo) _treeInfo = std::make_shared<TreeInfo>();
}

const TREEPARAM& TreeContainer::Param() const {
	return TableAccessor::TreeParam()->Item(
		TreeInfoUpdater::TreeOfSeason(TreeInfoUpdater::CalculateSeasonPattern(_owner->TreeGroup())));
}

const TREEFRUITPARAM& TreeContainer::FruitParam() const {
	return TableAccessor::TreeFruitParam()->Item(Param().fruit_param);
}
int32_t TreeContainer::AxeLevel() const { return TableAccessor::TreeGroupParam()->level(_owner->TreeGroup()); }

ITEMPARAM::Defs TreeContainer::ItemParam() const {
	return FruitParam().item_fruit && _treeInfo->CurrentPhaseF != 0 ? FruitParam().item_fruit : Param().item;
}

// Models.

Task<> TreeContainer::CheckModeChange() {
	// Every refresh takes the next number; if _refreshes differs after a wait, a later refresh has
	// started and the tree is its business.
	const uint32_t refresh = ++_refreshes;
	const STAGEOBJECTMODEL::Defs modelId = Param().Param[_treeInfo->CurrentPhase].model;
	if (!modelId) co_return RemoveModel();
	// The same model is kept across refreshes. RemoveModel leaves _curModelId as it is, so a
	// missing _tree has to force a load too.
	if (modelId != _curModelId || !_tree) {
		const Ref<SceneObject> model = co_await _owner->CreateStageObj(modelId, _owner->DestroyToken(), nullptr);
		if (!model) co_return;
		// The load may end after the group is gone or a later refresh has begun; the new model is
		// then nobody's, and has to be destroyed here.
		if (!_owner || refresh != _refreshes) co_return DelayedDestroy(model).Forget();
		// The old model stays in view until the new one is ready, so the spot isn't empty during
		// the load.
		RemoveModel();
		_curModelId = modelId;
		Install(*model);
	}
	_treeAnim.Initialize(_tree, Param().smoke_type != 0);
	if (_treeInfo->CurrentPhase >= YOUNG_TREE) ChangeStump(!_treeInfo->IsStump, false);
	co_await ShowFruits();
}

void TreeContainer::Install(SceneObject& model) {
	_tree = &model;
	model.Add<Tree>()->SetOwner(shared_from_this());
	std::vector<evet::EventData> work;
	if (FruitParam().fruit_model)
		work.push_back({.EventUID = EVENTLIST::HarvestFruits, .Distance = ActionDis, .Priority = 1});
	work.push_back({.EventUID = EVENTLIST::CutTreeField, .Distance = ActionDis});
	const Ref<evet::EventController> events = _owner->Install(model, _place, ObstacleRadius, work);
	if (model.ChildCount() == 0) return;
	for (const auto& touchable : model.Child(0).GetAllBelow<evet::EventTouchObject>()) {
		touchable->SetEventOwner(events);
		touchable->SetOwnCollider(touchable->Host().Get<Collider>());
	}
}

void TreeContainer::RemoveModel() {
	// The fruits are children of the model and go with it, so only the list is emptied.
	_fruits.clear();
	DelayedDestroy(std::exchange(_tree, nullptr)).Forget();
}

// A model without a part for the whole tree stands as its bottom and its top together.
void TreeContainer::ChangeStump(bool isEnable, bool anim) {
	// With isEnable the whole tree stands. A model with all_LOD0 then shows that and hides the
	// bottom, and a stump shows the reverse. Without all_LOD0 the bottom stays on, and the top
	// alone comes and goes.
	const Ref<SceneObject> all = _tree->Find("all_LOD0"), top = _tree->Find("top_LOD0");
	Show(all, isEnable);
	Show(_tree->Find("bottom_LOD0"), !all || !isEnable);
	if (top && anim) {
		_treeAnim.TreeFallDownAnim(*top);
	} else {
		Show(top, !all && isEnable);
	}
	Show(_tree->Find("tree_shadow"), isEnable);
	if (const auto fading = _tree->Get<stage::StageObjectBase>())
		fading->SetActiveDither(stage::StageObjectBase::CAMERA_DITHER_CHANNEL, isEnable);
}

Task<> TreeContainer::ShowFruits() {
	const TREEFRUITPARAM& param = FruitParam();
	if (!param.fruit_model || _treeInfo->CurrentPhase != TreeInfo::LAST_PHASE) co_return;
	// A fruit phase that yields nothing takes down what still hangs. Otherwise fruit that already
	// hangs is left alone, so that a repeated refresh doesn't double it.
	if (param.FruitParam[_treeInfo->CurrentPhaseF].num == 0) co_return DestroyFruits();
	if (_treeInfo->CurrentPhaseF == 0 || !_fruits.empty()) co_return;

	const uint32_t refresh = _refreshes;
	// The attach points are numbered from 1 without gaps: with FruitsAttach1, FruitsAttach2 and
	// FruitsAttach4, the search ends at 3 and two fruits hang.
	for (int number = 1;
		 const Ref<SceneObject> point = _tree ? _tree->Find(fmt::format("FruitsAttach{}", number)) : nullptr;
		 number++) {
		const Ref<SceneObject> fruit =
			co_await _owner->CreateStageObj(param.fruit_model, _owner->DestroyToken(), nullptr);
		if (!fruit) co_return;
		if (!point || refresh != _refreshes) co_return DelayedDestroy(fruit).Forget();
		fruit->SetParent(point, false);
		if (const auto scale = fruit->Find("scale")) scale->SetLocalScale(Vector3::One * param.scale);
		if (const auto swing = fruit->Find("swing")) swing->Add<FruitWindAnimation>();
		const Ref<SceneObject> whole = _tree->Find("all_LOD0");
		if (const auto fading = whole ? whole->GetBelow<stage::StageObjectBase>() : nullptr)
			fading->AddCameraDitherTarget(fruit->GetBelow<MeshRenderer>());
		_fruits.push_back(fruit);
	}
}

void TreeContainer::DestroyFruits() {
	for (const Ref<SceneObject>& fruit : std::exchange(_fruits, {})) DelayedDestroy(fruit).Forget();
}

// Work.

void TreeContainer::HarvestFruits() {
	const TREEFRUITPARAM& param = FruitParam();
	// The amount belongs to the current fruit phase, so it has to be read before the phase is
	// reset below.
	if (item::ItemInfo::AddItemToBagImpl(param.item_fruit, param.FruitParam[_treeInfo->CurrentPhaseF].num, false, true,
										 true) > 0) {
		SoundManager::Instance()->PlaySe(item::ItemInfo::GetPlaySe(param.item_fruit));
	}
	// The effects take their places from the fruits, so they come before DestroyFruits.
	for (const Ref<SceneObject>& fruit : _fruits) {
		if (fruit) PlayEffect(EFFECTFILE::EF_GRASSMOWING_01, fruit->Position());
	}
	DestroyFruits();
	_treeInfo->CurrentPhaseF = 0;
	_treeInfo->RemainDay = param.FruitParam[0].day;
}

bool TreeContainer::CanCutTree() const { return Tool(ITEMCATEGORY::Axe).level >= AxeLevel(); }

// For a tree below phase 2 the tool isn't asked about at all, and undone stays None.
bool TreeContainer::IsEnableCut(EventUndone& undone) const {
	undone = EventUndone::None;
	return _treeInfo->CurrentPhase >= YOUNG_TREE && CanUseTool(ITEMCATEGORY::Axe, AxeLevel(), undone);
}

bool TreeContainer::CutTree() {
	const TREEPARAM& param = Param();
	TreeInfo& info = *_treeInfo;
	Pay(Tool(ITEMCATEGORY::Axe).hp_cost);
	_treeAnim.PlayCutEffect(info.IsStump);

	// Taken before the record changes, since Fell and DigOutStump flip IsStump and this blow still
	// belongs to the old state.
	const Yield yield = YieldOf(info, param);
	// Capped at what is left, so that the damage dealt to one tree adds up to its hit points: with
	// 10 left, a blow of 25 counts as 10.
	const int32_t dealt = Min(Tool(ITEMCATEGORY::Axe).damage, info.Hp);
	info.Hp -= dealt;
	info.SumDamage += dealt;
	// Wood is earned by damage: with 100 hit points and 5 pieces, one piece stands for 20. The
	// test keeps a yield of 0 pieces from dividing by zero.
	int32_t pieces = TakePieces(info.SumDamage, yield.pieces > 0 ? param.hp / yield.pieces : 0);
	// Opened before the refill below, so the last blow shows the bar at 0.
	Hud().StageObjectHpBar().Open(_place.position, float(param.hp), float(info.Hp));
	if (info.Hp < 1) {
		pieces += yield.bonus;
		info.SumDamage = 0;
		info.CurrentPhaseF = 0;
		info.Hp = param.hp;
		if (info.IsStump)
			DigOutStump();
		else
			Fell();
	}

	const int32_t added = item::ItemInfo::AddItemToBagImpl(param.item, pieces, false, true, false);
	Items().AddHarvestDataCount(item::ItemInfo::HarvestItemType::Wood);
	// This counts the pieces cut, while the result tells whether any of them went into the bag.
	Items().AddItemHarvestCount(param.item, pieces);
	return added > 0;
}

void TreeContainer::Fell() {
	PlaySe(SOUNDFILE::SE_012, _place.position);
	_treeInfo->IsStump = true;
	_treeInfo->RemainDay = Param().day_from_stump;
	DestroyFruits();
	ChangeStump(false, true);
}

void TreeContainer::DigOutStump() {
	PlaySe(SOUNDFILE::SE_014, _place.position);
	_treeInfo->IsStump = false;
	_treeInfo->CurrentPhase = 0;
	_treeInfo->RemainDay = Param().Param[0].day;
	// The model stays for a moment after the record has lost the stump, and mustn't be worked on
	// meanwhile.
	evet::EventManager::Instance()->UnRegisteEvent(_tree->Get<evet::EventController>());
	_treeAnim.PlayDestroyEffect();
	DelayDestroyStump(_tree).Forget();
}

// A top that is still falling belongs to the same model, which therefore waits for it.
Task<> TreeContainer::DelayDestroyStump(Ref<SceneObject> tree) {
	// The model comes as an argument, since _tree may hold a newer one by the time the waits are
	// over.
	co_await Seconds(TreeAnim::StumpDestroyDelayTime);
	if (tree) Show(tree->Find("bottom_LOD0"), false);
	co_await Until([&] { return !tree || !_treeAnim.IsFalling(); });
	DelayedDestroy(tree).Forget();
}

// A night changes most trees of the village at once. They are out of sight immediately, but no frame destroys many.
Task<> TreeContainer::DelayedDestroy(Ref<SceneObject> object) {
	constexpr int MOST_IN_A_FRAME = 3;
	// Static, so that the limit holds across the trees of all groups together.
	static int frame = 0, destroyed = 0;
	if (!object) co_return;
	object->SetActive(false);
	co_await NextFrame();
	co_await NextFrame();
	for (; object; co_await NextFrame()) {
		// The first to arrive in a new frame resets the count. Seven objects that become ready in
		// the same frame go 3, 3 and 1 over three frames.
		if (std::exchange(frame, Time::FrameCount()) != Time::FrameCount()) destroyed = 0;
		if (destroyed++ < MOST_IN_A_FRAME) co_return object->Destroy();
	}
}

// The group.

COMPONENT(TreeGroupController)
void TreeGroupController::Publish(Publisher& group) {
	StageObjectGroup::Publish(group);
	group.Required("group", &TreeGroupController::_treeGroup);
}

Task<> TreeGroupController::Initialize(PartMapContext) {
	if (_containers.empty()) {
		for (Place& place : TakePlaces())
			_containers.push_back(std::make_shared<TreeContainer>(*this, std::move(place)));
	}
	return OnDayFinished();
}

void TreeGroupController::ExternalUpdate(float dt) {
	for (const auto& container : _containers) container->ExternalUpdate(dt);
}

Task<> TreeGroupController::OnDayFinished() {
	_seasonPattern = TreeInfoUpdater::CalculateSeasonPattern(_treeGroup);
	for (const auto& container : _containers) {
		container->EnableHarvestEv = true;
		// The trees refresh one after another, and the group can vanish during any of these waits,
		// so that is asked before each.
		if (!IsGone()) co_await container->CheckModeChange();
	}
}

// The story may have given the group another kind of tree.
Task<> TreeGroupController::RefreshPlacementCondition() {
	if (_seasonPattern != TreeInfoUpdater::CalculateSeasonPattern(_treeGroup)) co_await OnDayFinished();
}
