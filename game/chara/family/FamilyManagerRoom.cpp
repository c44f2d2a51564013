/*
 * Brings the spouse and child into the loaded house and moves the child in and out of the cradle.
 * Creating the room and each change of phase start LoadChild, which makes a baby or toddler
 * directly and opens a gate for a grown child. Loading takes several waits, so a load compares its
 * number with _latestLoad and stops if it has been overtaken. Whether the child is held, in bed or
 * crying is kept in ChildInfo, not here.
 */
#include "game/chara/family/FamilyManagerRoom.h"

#include "engine/navigation/NavMeshAgent.h"
#include "engine/world/Publish.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/ai/BehaviorTreeAsset.h"
#include "game/chara/family/ChildContainer.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/family/FamilyManager.h"
#include "game/chara/looks/CharaCustomizeController.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/gate/CharacterGate.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/gimmick/schedule/CharaScheduleData.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "masterdata/EventList.h"

namespace chara {

namespace {

using GateType = gimmick::CharacterGate::GateType;

ChildInfo& Info() { return GameInfo::Instance()->ChildInfo(); }
gimmick::GimmickManager& Gimmicks() { return *gimmick::GimmickManager::Instance(); }

}

COMPONENT(FamilyManagerRoom)

void FamilyManagerRoom::Publish(Publisher& fields) {
	using Room = FamilyManagerRoom;
	fields.Required("cradle", &Room::BabyPosition);
	fields.Required("floor", &Room::ChildPosition);
	fields.Optional("cradleFront", &Room::ChildBedFrontPosition);
	fields.Optional("childBed", &Room::ChildBedPosition1);
	fields.Optional("laterChildBed", &Room::ChildBedPosition2);
	fields.Optional("partnerBed", &Room::PartnerBedPosition1);
	fields.Optional("laterPartnerBed", &Room::PartnerBedPosition2);
	fields.Optional("childGate", &Room::ChildGate);
	fields.Optional("partnerGate", &Room::PartnerGate);
}

void FamilyManagerRoom::OnCreate() {
	if (!FamilyManager::ExistsInstance()) return; // the scene is shown without a game
	FamilyManager::Instance()->RegisterFamilyManagerRoom(this);
	Info().OnGoToNextPhase.Subscribe({this, &FamilyManagerRoom::OnGoToNextPhase});
	LoadChild().Forget();
	SetupPartner();
}

// A child in the player's arms doesn't leave the house with them.
void FamilyManagerRoom::OnDestroy() {
	// No load follows this one. The new number makes a load that is still waiting give up instead
	// of working on a destroyed room.
	_latestLoad++;
	if (!GameInfo::ExistsInstance()) return;
	Info().OnGoToNextPhase.Unsubscribe({this, &FamilyManagerRoom::OnGoToNextPhase});
	if (Info().Hugged) Info().RemoveChild();
}

Ref<SceneObject> FamilyManagerRoom::ChildBedPos() const {
	return Info().IsLastModel() ? ChildBedPosition2 : ChildBedPosition1;
}

// The spouse's bed depends on the child's phase too, so both beds change together at Grow.
Ref<SceneObject> FamilyManagerRoom::PartnerBedPos() const {
	return Info().IsLastModel() ? PartnerBedPosition2 : PartnerBedPosition1;
}

bool FamilyManagerRoom::IsSleepTime(SCHEDULEINFO::Defs scheduleId) const {
	// These hours stand in for a character without schedule data or without a current schedule.
	TimeInfo start(22, 0), end(6, 0);
	const gimmick::CharaScheduleData* data = Gimmicks().CharaSchedule().GetScheduleData(scheduleId);
	if (data && data->CurrentScheduleId() != NPCSCHEDULEPARAM::None) {
		const NPCSCHEDULEPARAM& day = TableAccessor::NpcScheduleParam()->Item(data->CurrentScheduleId());
		start = TimeInfo(day.light_off_s);
		end = TimeInfo(day.light_off_e);
	}
	const TimeInfo now = GameInfo::Instance()->Time();
	// The night runs over midnight, hence the "or". With 22:00 to 6:00, 23:30 passes the second
	// test and 5:00 the first, while 6:00 and noon pass neither. This needs a start later than the
	// end; otherwise every time would count as night.
	return now < end || now >= start;
}

// Moving in.

void FamilyManagerRoom::SetupPartner() {
	if (!PartnerGate || GameInfo::Instance()->PlayerInfo().ParentType == CHARACTERPARAM::None) return;
	PartnerGate->SetupExternal(GateType::PlayerParent);
	PartnerGate->Host().SetActive(true);
}

Task<> FamilyManagerRoom::LoadChild() {
	// If load 1 is waiting when a change of phase starts load 2, load 1 then finds 2 in
	// _latestLoad and stops.
	const int load = ++_latestLoad;
	// A child that is already there is not replaced, so the old one has to be gone from ChildInfo
	// before a new phase can bring its own model.
	if (!Info().IsDecideName() || Info().Child) co_return;
	co_await PreLoadChildCustomizeAsset();
	if (load != _latestLoad) co_return;
	if (Info().Growing()) co_return co_await MakeSmallChild(load);
	if (!ChildGate) co_return;
	ChildGate->SetupExternal(GateType::PlayerChild);
	ChildGate->Host().SetActive(true);
}

// The manager keeps them, so that the child has its colours from its first frame.
Task<> FamilyManagerRoom::PreLoadChildCustomizeAsset() {
	using Looks = CharaCustomizeController;
	const auto looks = TableAccessor::CharacterCustomize();
	const auto row = TableAccessor::CharacterParam()->customize(Info().CharaParam());
	co_await Gimmicks().GetCustomizeTexture(looks->Skin_body(row, Looks::GetChildSkinIndex()));
	co_await Gimmicks().GetCustomizeTexture(looks->Hair_hair(row, Looks::GetChildHairIndex()));
	co_await Gimmicks().GetCustomizeTexture(looks->Eye_eye(row, Looks::GetChildEyeIndex()));
}

Task<> FamilyManagerRoom::MakeSmallChild(int load) {
	// Read once, so that the behaviour tree, the place and the agent agree even if the phase
	// changes during a wait.
	const bool isBaby = Info().IsBaby();
	const Ref<bt::BehaviorTreeAsset> tree = co_await Gimmicks().CreateBehaviorTreeAsset(
		isBaby ? "Assets/BehaviorTree/FamilyAI_Baby.asset" : "Assets/BehaviorTree/FamilyAI_Child.asset");
	if (load != _latestLoad) co_return;

	const bool liesDown = isBaby || Info().IsBedtime(GameInfo::Instance()->Time());
	// Wider than liesDown: a toddler made at noon while OnDayFinish runs is created on the floor
	// but marked as in bed, and the last line of this method moves it to the cradle.
	const bool isInBed = liesDown || evet::EventManager::Instance()->RunningEvent() == EVENTLIST::OnDayFinish;
	const SceneObject& place = *(liesDown ? BabyPosition : ChildPosition);
	const Ref<SceneObject> made =
		co_await Gimmicks().CreateNpc(Info().CharaParam(), place.Position(), place.Rotation());
	// The object arrived too late and nobody else knows of it, so it is destroyed here. The next
	// test then catches this case as well as a failed creation.
	if (made && load != _latestLoad) made->DestroyNow();
	if (!made) co_return;

	made->SetName("Child");
	made->SetParent(&Host());
	const Ref<NpcCharacter> child = made->Get<NpcCharacter>();
	// From here on, another LoadChild finds this child and makes no second one.
	Info().Child = child;
	Info().InBed = isInBed;
	Info().AiStop = false;
	Info().ResetCancelCryTimerNpc();
	child->InitContainer(std::make_shared<ChildContainer>(child, Info()));
	child->_btAsset = tree;
	if (const auto agent = made->Get<NavMeshAgent>(); agent && isBaby) agent->DestroyNow();
	if (isInBed) child->SetOnItsFeet(false);

	// Initialization takes time, and the child may be removed meanwhile; the wait must end then
	// too.
	co_await Until([=] { return !child || child->IsInitialized(); });
	if (!child) co_return;
	child->AI()->SetFirstPos(ChildPosition->Position());
	// Asks ChildInfo again instead of using isInBed, because TakeBaby may have lifted the child
	// out during the wait.
	if (Info().InBed) PutToBabyBed(made);
}

// The cradle.

void FamilyManagerRoom::TakeBaby() {
	// Only the state changes here; the object isn't moved. For a crying child, the time it must be
	// held starts now.
	Info().InBed = false;
	Info().AiStop = false;
	Info().Hugged = true;
	if (Info().IsCring()) Info().ResetCancelCryTimer();
}

void FamilyManagerRoom::PutToBabyBed(Ref<SceneObject> baby) {
	if (!baby && Info().Child) baby = &Info().Child->Host();
	// Set even if there is no object to move, so the state says "in bed" either way.
	Info().InBed = true;
	if (!baby) return;
	CharacterBase& child = *baby->Get<CharacterBase>();
	baby->SetParent(&Host());
	child.SetOnItsFeet(false);
	child.SetPos(BabyPosition->Position());
	RotateChildByBabyBed(*baby, Info().IsCring());
}

// A crying toddler sits up across the cradle.
void FamilyManagerRoom::RotateChildByBabyBed(SceneObject& child, bool cry) {
	// Being static, this finds the room through the manager. Without a room or a bed the child
	// keeps its rotation.
	const Ref<FamilyManagerRoom> room = FamilyManager::InstanceRoom();
	const Ref<SceneObject> bed = room ? room->ChildBedPos() : nullptr;
	if (!bed) return;
	const float turn = cry && !Info().IsBaby() ? -90 : 0;
	// The turn is relative to the bed: for a bed facing 90 degrees, a crying toddler ends at 0 and
	// any other child at 90.
	child.Get<CharacterBase>()->SetRotate(bed->Rotation() * Quaternion::Euler(0, turn, 0));
}

void FamilyManagerRoom::OnDayFinished() {
	const Ref<NpcCharacter> child = Info().Child;
	if (!child || Info().InBed) return;
	// Comes first, because PutToBabyBed reads whether the child is crying, and the test below
	// whether it sleeps; both should see the state after the player has gone to bed.
	Info().OnPlayerSleep();
	PutToBabyBed(&child->Host());
	if (Info().Sleep()) child->StateMachine()->ChangeState(ACTIONSTATEID::SleepingChild);
}

void FamilyManagerRoom::DevDitherChild() {
	if (Info().Child) Info().Child->DitherCtrl()->StartDitherVanish(1).Forget();
}

void FamilyManagerRoom::DevDitherChild2() {
	if (Info().Child) Info().Child->DitherCtrl()->StartDitherAppear(1).Forget();
}

}
