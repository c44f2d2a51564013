/*
 * Ties each rock of a group to its saved record, and its model to that record. The group makes one
 * container for each place, then LoadModel shows or removes the model at the start and whenever a
 * day finishes. A blow in CrushStone lowers the saved HP, turns the damage into ore and, at zero,
 * removes the model and sets the days until the rock returns. The static effect and ore methods
 * need no container.
 */
#include "game/gimmick/stone/StoneContainer.h"

#include "engine/physics/Physics.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/gimmick/FieldWork.h"
#include "game/gimmick/stone/Stone.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIStageObjectHpBar.h"
#include "masterdata/EffectFile.h"
#include "masterdata/EventList.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/PlayerHpCost.h"
#include "masterdata/SoundFile.h"
#include "masterdata/StoneGroupParamKeys.h"
#include "masterdata/StoneParam.h"
#include "masterdata/ToolParam.h"

using namespace fieldwork;
using evet::EventUndone;

namespace {

// Where the way from the hammer's head to a stone meets its surface. The head may be inside already.
Vector3 PointOfImpact(Vector3 head, const SceneObject& stone) {
	constexpr float BACK = 5;
	const Vector3 way = stone.Position() - head;
	// The first ray runs from the head to the stone's centre. If the head is already inside, that
	// ray can miss the surface, so the second starts 5 further back and ends at the head.
	for (const auto& [from, length] :
		 {std::pair(head, way.Length()), std::pair(head - way.Normalized() * BACK, BACK)}) {
		const auto hit = Physics::Raycast(from, way, length, Layers::Mask({"StageObject"}));
		// Something else standing in front does not count as the stone's surface.
		if (hit && hit->object == &stone) return hit->point;
	}
	return head;
}

}

// A rock without a saved record counts as broken for good.
StoneContainer::StoneContainer(StoneGroupController& owner, StageObjectGroup::Place place)
	: _owner(&owner), _place(std::move(place)),
	  _stoneInfo(GameInfo::Instance()->StageObjInfo().GetStoneInfo(owner.StoneGroup(), _place.index)) {
	if (!_stoneInfo) _stoneInfo = std::make_shared<stage::StoneInfo>();
}

const STONEGROUPPARAM& StoneContainer::Group() const {
	return TableAccessor::StoneGroupParam()->Item(_owner->StoneGroup());
}
STONEPARAM::Defs StoneContainer::StoneParamId() const { return Group().param; }
const STONEPARAM& StoneContainer::Param() const { return TableAccessor::StoneParam()->Item(StoneParamId()); }

Task<> StoneContainer::LoadModel() {
	if (_stoneInfo->Hp < 1 || !Param().model) co_return RemoveModel();
	if (_stone) co_return;
	const Ref<SceneObject> model = co_await _owner->CreateStageObj(Param().model, _owner->DestroyToken(), nullptr);
	if (!model) co_return;
	// During the wait the group may have gone, or another call may have put up a model; the extra
	// one is destroyed.
	if (!_owner || _stone) co_return model->Destroy();
	_stone = model;
	// The component shares ownership, so the container lives at least as long as its model's
	// component.
	_stone->Add<Stone>()->SetOwner(shared_from_this());
	_owner->Install(*_stone, _place, Group().obstacle_radius,
					{{.EventUID = EVENTLIST::CrushStoneField, .Distance = Group().invoke_radius}});
}

void StoneContainer::RemoveModel() {
	if (_stone) std::exchange(_stone, nullptr)->Destroy();
}

bool StoneContainer::CanCrushStone() const { return Tool(ITEMCATEGORY::Hammer).level >= Group().level; }

bool StoneContainer::IsEnableCrush(EventUndone& undone) const {
	// Without a model the result is false while the reason stays None, so callers must not judge
	// by the reason alone.
	undone = EventUndone::None;
	return _stone && CanUseTool(ITEMCATEGORY::Hammer, Group().level, undone);
}

bool StoneContainer::CrushStone() {
	const STONEPARAM& param = Param();
	stage::StoneInfo& info = *_stoneInfo;
	Pay(PLAYERHPCOST::CrashStone);
	// This needs the model, so it comes before the last blow removes it, and callers must make
	// sure that the rock is standing.
	PlayCrushEffect(*_stone);

	// A blow of 5 on a rock with 3 HP left deals 3, so HP ends at 0 and the sum never counts more
	// than the rock had.
	const int32_t dealt = Min(Tool(ITEMCATEGORY::Hammer).damage, info.Hp);
	info.Hp -= dealt;
	info.SumDamage += dealt;
	// A rock with 12 HP and 3 pieces gives one piece for each 4 damage. With no pieces the share
	// is 0, which avoids dividing by zero.
	int32_t pieces = TakePieces(info.SumDamage, param.num > 0 ? param.hp / param.num : 0);
	if (info.Hp < 1) {
		pieces += param.num_bonus;
		// The remainder is dropped, so that it does not count towards the rock that grows back.
		info.SumDamage = 0;
		info.RemainDay = param.respawn_day;
		PlaySe(SOUNDFILE::SE_018, _place.position);
		PlayCrushEndEffect(StoneParamId(), _place.position);
		RemoveModel();
	}
	// The model may be gone by now, so the bar is placed by the saved position. It opens on the
	// last blow too, showing 0.
	Hud().StageObjectHpBar().Open(_place.position, float(param.hp), float(info.Hp));
	return GiveOre(param.item, pieces);
}

bool StoneContainer::GiveOre(Id<ITEMPARAM> item, int32_t count) {
	const int32_t added = item::ItemInfo::AddItemToBagImpl(item, count, false, true, false);
	Items().AddHarvestDataCount(item::ItemInfo::HarvestItemType::Ore);
	Items().AddItemHarvestCount(item, count);
	// The result tells what the bag took in, while the harvest counts above go by the blow and its
	// full count.
	return added > 0;
}

void StoneContainer::PlayCrushEffect(const SceneObject& stone) {
	const Ref<SceneObject> hand = ThePlayer()->RightHandTrans();
	const Ref<SceneObject> head = hand ? hand->Find("EffectPoint") : nullptr;
	if (head)
		PlayEffect(EFFECTFILE::EF_STONECRUSHING_01, PointOfImpact(head->Position(), stone),
				   ThePlayer()->Host().Rotation());
}

void StoneContainer::PlayCrushEndEffect(Id<STONEPARAM> stone, Vector3 pos) {
	PlayEffect(stone.Key() == STONEPARAM::Ob_stn_st_02_01   ? EFFECTFILE::EF_STONECRUSHING_03
			   : stone.Key() == STONEPARAM::Ob_stn_st_03_01 ? EFFECTFILE::EF_STONECRUSHING_04
															: EFFECTFILE::EF_STONECRUSHING_02,
			   pos);
}

COMPONENT(StoneGroupController)
void StoneGroupController::Publish(Publisher& group) {
	StageObjectGroup::Publish(group);
	group.Required("group", &StoneGroupController::_stoneGroup);
}

void StoneGroupController::InitializePre() {
	// A second call keeps the containers, along with the records and models they hold.
	if (!_containers.empty()) return;
	for (Place& place : TakePlaces()) _containers.push_back(std::make_shared<StoneContainer>(*this, std::move(place)));
}

Task<> StoneGroupController::OnDayFinished() {
	for (const auto& container : _containers) {
		// Rocks load one after another, and no further one is begun once the group is gone.
		if (!IsGone()) co_await container->LoadModel();
	}
}
