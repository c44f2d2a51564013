/*
 * Lets scripts direct characters by label: who plays a part, and how they move, look, act and
 * carry things. A label is filled by SetChara with someone already about, or by CreateCharaImpl,
 * which makes a character over several frames and then hands it to SetChara. The registered
 * entries turn the label into a character through Who, which fails when nobody is there. Taking,
 * making and hiding each register OnEventEnd, which releases the taken, destroys the made and ends
 * the hiding. OnUpdate carries an item from one hand to another.
 */
#include "game/event/lua/modules/LuaFieldCharacterModule.h"

#include "engine/base/Time.h"
#include "engine/navigation/NavMeshAgent.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/ride/RideController.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/ContainerBase.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/looks/LookAtController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/event/Pending.h"
#include "game/event/lua/LuaBinding.h"
#include "game/event/lua/modules/ActingBinding.h"
#include "game/gimmick/GimmickManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIIngameButtons.h"

#include "masterdata/ItemParam.h"

namespace Kestle::Lua {

namespace {

using Self = LuaFieldCharacterModule;
using Binding = ScriptClass<Self>;
using Label = CharaLabel;
using Thing = Ref<SceneObject>;
using HouseType = farm::AnimalHouseInfo::HouseType;
using chara::CharacterBase;

// Static entries aren't given the module, so the free functions and lambdas below fetch it here.
Self& Module() { return *LuaManager::Instance()->GetLuaModule<Self>(LuaModuleType::FieldCharacter); }
GameInfo& Game() { return *GameInfo::Instance(); }

// The reference is meant for use within the call. A character may be gone by a later frame, so
// code that waits keeps a Self::Character and tests it again, as CreateCharaImpl does.
CharacterBase& Who(Label label) {
	const Self::Character chara = Module().GetChara(label);
	// Fail must not return, because the next line uses the character.
	if (!chara) Fail("there is nobody under the label {}", EnumName(label));
	return *chara;
}

// Whoever sets off stops looking at something else.
CharacterBase& Mover(Label label) {
	// A character without a head controller sets off all the same, whereas Head treats the lack as
	// a failure.
	if (auto* head = Who(label).LookAtController()) head->CancelLookAt();
	return Who(label);
}

// Gives null for a null object as well as for one that is no character, so callers have a single
// case to test.
Self::Character CharacterOf(Thing object) { return object ? object->Get<CharacterBase>() : nullptr; }
Self::Character ByName(std::string_view name) { return gimmick::GimmickManager::Instance()->GetUpdatableNpc(name); }
CHARACTERPARAM::Defs IdOf(Self::Character chara) { return chara ? chara->_characterParam : CHARACTERPARAM::None; }
bool IsGod(const CharacterBase& chara) { return chara._characterParam == CHARACTERPARAM::God_01_01; }
ACTIONSTATEID::Defs StateOf(Label label) { return Who(label).StateMachine()->BaseState(); }
bool Rides(const CharacterBase& chara) { return chara.RideCtrl() && chara.RideCtrl()->IsRiding(); }

// The god is only ever dissolved, so that whatever surrounds him stays.
void SetActive(CharacterBase& chara, bool active) {
	// For the god the scene object isn't touched in either direction, so Host().IsActive() doesn't
	// tell whether he is showing.
	if (!IsGod(chara)) return chara.Host().SetActive(active);
	if (active)
		chara.DitherCtrl()->DitherAppearNoAnim();
	else
		chara.DitherCtrl()->DitherVanishNoAnim();
}

// On the ground above or below a place that is about at its height.
Vector3 GetGroundPos(Vector3 near) {
	constexpr float REACH = 3; // metres
	// The ray starts 3 metres above and reaches 6 metres down. For a height of 10 it covers 13 to
	// 7, so ground slightly above the given place is found as well. Without a hit the place comes
	// back unchanged.
	const auto ground = Physics::Raycast(near + Vector3::Up * REACH, Vector3::Down, 2 * REACH, Layers::Mask({"Stage"}));
	return ground ? ground->point : near;
}

CHARACTERPARAM::Defs GetPetCharacterId(int index) {
	std::vector<farm::Animal> pets = Game().AnimalHosueInfo().GetAnimalData(HouseType::MyHouse);
	// Has to come before the clamp, whose upper bound would be -1 for an empty list.
	if (pets.empty()) return CHARACTERPARAM::None;
	// Highest ID first, which makes an index mean the same pet however the house lists them. The
	// sort works on this function's own vector.
	std::ranges::sort(pets, std::greater(), &chara::AnimalData::ID);
	// An index out of range gives the nearest end: with three pets, 5 gives the last and -1 the
	// first.
	return pets[std::clamp(index, 0, int(pets.size()) - 1)]->CharaId();
}

void RegisterIdentity(Binding& chara) {
	// SetChara has two overloads, so the signature is spelled out to choose between them. A script
	// can pass a character or its scene object.
	chara.Function<void(Label, Self::Character)>("SetChara", &Self::SetChara)
		.Function<void(Label, Thing)>("SetChara", &Self::SetChara)
		.Static("SetCharaFromName", [](Label label, std::string_view name) { Module().SetChara(label, ByName(name)); })
		.Static("GetCharaFormName", ByName)
		.Function("GetChara", &Self::GetChara)
		.Property("CreateCharaEnd", &Self::CreateCharaEnd)
		.Function("DestroyChara", &Self::DestroyChara)
		.Function("OnEventEnd", &Self::OnEventEnd)
		.Static("GetCharaPos", [](Label label) { return Who(label).Host().Position(); })
		.Static("IsGod", [](Label label) { return IsGod(Who(label)); })
		.Static("GetCharaParam", IdOf)
		.Static("GetCharacterParamFromObj", [](Thing target) { return IdOf(CharacterOf(target)); })
		.Static("GetChildhoodParam", PlayerInfo::GetChildhoodCharacterParamID)
		.Static("GetChildParam", [] { return Game().ChildInfo().CharaParam(); })
		.Static("GetCharaName", [](Label label) { return Who(label).Param().name; })
		.Static("GetCharaNameLabel",
				[](Label label) { return Msg::MessageManager::Instance()->CastMsgLabel(Who(label).Param().name); })
		.Static("GetPetCharacterId", GetPetCharacterId)
		.Static("GetDearRandomTalk",
				[](Label label) { return Game().NpcInfo().GetDearRandomTalk(Who(label).Param().npc_param); });
	// Both names start the same task and return before the character exists. A script has to wait
	// for CreateCharaEnd before it uses the label.
	for (const char* name : {"CreateChara", "CreateCharaImpl"}) {
		chara.Static(name, [](Label label, Id<CHARACTERPARAM> id, Vector3 position, Vector3 rotation, bool hide) {
			Module().CreateCharaImpl(label, id, position, rotation, hide).Forget();
		});
	}
}

void RegisterActions(Binding& chara) {
	using Acts = ActingBinding<Who>;
	using Emotion = EMOTIONFILE::Defs;
	// The acting entries are shared through a template, and Who tells it how to get from a label
	// to a character.
	Acts::Register(chara);
	chara.Static("ChangeStateTime", Acts::ChangeStateTime)
		.Static("ChangeStateCount", Acts::ChangeStateCount)
		.Static("GetCurrentState", StateOf)
		.Static("IsActionEnd", [](Label label) { return Who(label).IsActionEnd(); })
		.Static("CanCancelAction", [](Label label) { return Who(label).CanCancelAction(); })
		.Static("CancelAction", [](Label label) { Who(label).CancelAction(); })
		.Static("IsMovingBird", [](Label label) { return StateOf(label) == ACTIONSTATEID::BirdMove; })
		.Static("SetInCAction", [](Label label, bool flag) { Who(label).InCAction = flag; })
		.Static("SetAutoChangeState", [](Label label, bool flag) { Who(label).AutoChangeState = flag; })
		.Static("SetAIActive",
				[](Label label, bool flag) {
					// A character without AI is passed over, so a script may use this on anyone in
					// a label.
					if (auto* mind = Who(label).AI()) mind->IsActive = flag;
				})
		.Static("ChangeTargetOptionMesh",
				[](Thing target, chara::OptionMeshType type) {
					// Works on an object instead of a label, and does nothing if that object is no
					// character. PlayTargetEmotion treats its target the same way.
					if (const auto other = CharacterOf(target)) other->ChangeOptionMesh(type);
				})
		.Static("PlayEmotion", [](Label label, Emotion emotion) { Who(label).PlayEmotion(emotion); })
		.Static("PlayEmotion", [](Self::Character other, Emotion emotion) { other->PlayEmotion(emotion); })
		.Static("PlayTargetEmotion", [](Thing target, Emotion emotion) {
			if (const auto other = CharacterOf(target)) other->PlayEmotion(emotion);
		});
}

// These three overloads let one template serve positions, objects and labels. An object or a label
// is turned into a position once, so the mover doesn't follow a goal that moves on.
Vector3 PlaceOf(Vector3 place) { return place; }
Vector3 PlaceOf(Thing object) { return object->Position(); }
Vector3 PlaceOf(Label label) { return Who(label).Host().Position(); }

template <class Goal>
void TurnTo(Label label, Goal goal) {
	Mover(label).TurnTo(PlaceOf(goal));
}

template <class Goal>
void TurnToNoAnim(Label label, Goal goal) {
	Mover(label).TurnToNoAnim(PlaceOf(goal));
}

// A goal is a position, or an object where it stands at the time of the call.
template <class Goal>
void RegisterWays(Binding& chara) {
	// The third argument of WalkTo and RunTo is a time. Speeds have names of their own, because
	// both are floats and overloads couldn't tell them apart.
	chara.Static("WalkTo", [](Label label, Goal goal) { Mover(label).WalkTo(PlaceOf(goal)); })
		.Static("WalkTo", [](Label label, Goal goal, float time) { Mover(label).WalkTo(PlaceOf(goal), time); })
		.Static("WalkToSpeed",
				[](Label label, Goal goal, float speed) { Mover(label).WalkToSpeed(PlaceOf(goal), speed); })
		.Static("RunTo", [](Label label, Goal goal) { Mover(label).RunTo(PlaceOf(goal)); })
		.Static("RunTo", [](Label label, Goal goal, float time) { Mover(label).RunTo(PlaceOf(goal), time); })
		.Static("RunToSpeed",
				[](Label label, Goal goal, float speed) { Mover(label).RunToSpeed(PlaceOf(goal), speed); })
		.Static("TurnToNoAnim", &TurnToNoAnim<Goal>);
}

void RegisterMoves(Binding& chara) {
	// Registering both kinds of goal under the same names lets a script pass either a position or
	// an object to WalkTo and the others.
	RegisterWays<Vector3>(chara);
	RegisterWays<Thing>(chara);
	// The turns go through Mover and so cancel the look. SlideTo, StopMove and Warp use Who, which
	// leaves the head as it is.
	chara.Static("TurnToPos", &TurnTo<Vector3>)
		.Static("TurnToObj", &TurnTo<Thing>)
		.Static("TurnToChara", &TurnTo<Label>)
		.Static("TurnToNoAnim", &TurnToNoAnim<Label>)
		.Static("SlideTo",
				[](Label label, Vector3 goal, Vector3 turnPos, float time) { Who(label).SlideTo(goal, turnPos, time); })
		.Static("StopMove", [](Label label) { Who(label).StopMove(); })
		.Function("IsMoveEnd", &Self::IsMoveEnd)
		.Static("Warp", [](Label label, Vector3 position, Vector3 rotation) { Who(label).Warp(position, rotation); })
		.Static("GetGroundPos", GetGroundPos)
		.Static("IsWarpEnd", [](Label label) { return Who(label).IsWarpEnd(true); })
		.Static("IsWarpEndManualSetKinematic", [](Label label) { return Who(label).IsWarpEnd(false); })
		.Function("CancelRideOrCarry", &Self::CancelRideOrCarry)
		.Function("IsCanceledRideOrCarry", &Self::IsCanceledRideOrCarry);
}

chara::LookAtController& Head(Label label) {
	auto* head = Who(label).LookAtController();
	// The look entries fail loudly here, CancelLookAt among them, so scripts should use them only
	// on characters with a head controller.
	if (!head) Fail("{} has no head to turn", EnumName(label));
	return *head;
}

void RegisterLooks(Binding& chara) {
	chara.Static("LookAt", [](Label label, float across, float down) { Head(label).LookAtAngle(across, down); })
		.Static("LookAtTime", [](Label label, float across, float down,
								 float time) { Head(label).LookAtAngleTime(across, down, time); })
		.Static("LookAtTarget", [](Label label, Thing target) { Head(label).LookAtTarget(target); })
		.Static("LookAtChara",
				[](Label label, Label other) { Head(label).LookAtTarget(&Module().GetSlot(other)->Host()); })
		.Static("CancelLookAt", [](Label label) { Head(label).CancelLookAt(); });
}

void RegisterHands(Binding& chara) {
	chara.Static("SetHandObject", [](Label label, STAGEOBJECTMODEL::Defs object) { Who(label).HandObject = object; })
		.Static("SetCharaHandItem", [](Label label, ITEMPARAM::Defs item) { Who(label).HandItem = item; })
		.Static("AttachHandItemObj",
				[](Label label, ITEMPARAM::Defs item) { Who(label).AttachItem(item, false, false); })
		.Static("DetachHandItemObj", [](Label label) { Who(label).DetachItem(false); })
		.Function("MoveHandItemToChara", &Self::MoveHandItemToChara)
		.Function("GetItemFromPlayer", &Self::GetItemFromPlayer);
}

void SetCollider(Label label, bool active) {
	// A character may have several colliders, and one left on would still block or set off
	// triggers.
	for (const Ref<Collider>& collider : Who(label).Host().GetAll<Collider>()) collider->SetEnabled(active);
	// With the colliders off the player stands in no trigger, so the event of one already entered
	// is dropped. Switching them on again doesn't bring it back.
	if (!active && Who(label).IsPlayer()) evet::EventManager::Instance()->ClearTriggerEnterEvent();
}

void RegisterBodies(Binding& chara) {
	// Gravity and kinematic are opposites here: SetCharaGravity(true) makes the character not
	// kinematic. SetCharaIsKinematic addresses the rigid body itself, while SetKinematic goes
	// through the character.
	chara.Static("SetActive", [](Label label, bool active) { SetActive(Who(label), active); })
		.Static("SetCharaGravity", [](Label label, bool active) { Who(label).SetKinematic(!active); })
		.Static("SetCharaIsKinematic",
				[](Label label, bool active) {
					if (const auto body = Who(label).Rig()) body->SetKinematic(active);
				})
		.Function("SetKinematic", &Self::SetKinematic)
		.Static("SetCollider", SetCollider)
		.Function("HideFieldChara", &Self::HideFieldChara);
}

void HideAnimalImpl(HouseType house) {
	// Hiding works through the list in EventManager, so the animals of the house come back with
	// OnEventEnd and need no call to show them.
	for (const farm::Animal& animal : Game().AnimalHosueInfo().GetAnimalData(house))
		Module().HideFieldChara(animal->CharaId());
}

// Null for anybody who isn't an animal.
chara::ContainerBase* AnimalOf(Label label) {
	const auto npc = Cast<chara::NpcCharacter>(Module().GetSlot(label));
	return npc->IsAnimal() ? npc->Container() : nullptr;
}

void RegisterHousehold(Binding& chara) {
	using npc::NpcInfo;
	// The animal entries do nothing for a character who is no animal, and AnimalIsSickOrPregnant
	// is then false.
	chara.Static("HideAnimalImpl", HideAnimalImpl)
		.Static("HideMyHouseAnimal", [] { HideAnimalImpl(HouseType::MyHouse); })
		.Static("HideAnimalHouseAnimal", [] { HideAnimalImpl(HouseType::AnimalHouse); })
		.Static("AnimalPlaySound",
				[](Label label) {
					if (auto* animal = AnimalOf(label)) animal->PlaySound();
				})
		.Static("AnimalDoAction",
				[](Label label, chara::AnimalAction action) {
					if (auto* animal = AnimalOf(label)) animal->DoAction(action);
				})
		.Static("AnimalIsSickOrPregnant",
				[](Label label) { return AnimalOf(label) && AnimalOf(label)->IsSickOrPregnant(); })
		.Static("SetNpcNoteCategory",
				[](NpcInfo::Villager note, NpcInfo::NpcNoteCategory category) {
					Game().NpcInfo().SetCategory(note, category);
				})
		.Static("SetNpcNoteState", [](NpcInfo::Villager note,
									  NpcInfo::NpcNoteNewState state) { Game().NpcInfo().SetNewState(note, state); })
		.Static("OnPlayerSleep", [] { Game().ChildInfo().OnPlayerSleep(); });
}

} // namespace

LUA_MODULE(LuaFieldCharacterModule)

void LuaFieldCharacterModule::RegisterStaticAndType() {
	Binding chara = RegisterType("CharacterCS", this);
	// The groups add to one binding, so a new group has to be named here before scripts can see
	// its entries.
	for (const auto add : {RegisterIdentity, RegisterActions, RegisterMoves, RegisterLooks, RegisterHands,
						   RegisterBodies, RegisterHousehold}) {
		add(chara);
	}
}

// Taking, making and hiding characters.

Self::Character LuaFieldCharacterModule::GetChara(CharaLabel label) const {
	// The player has no slot: SetChara ignores that label, and the player is asked for afresh on
	// each call.
	return label == CharaLabel::Player ? Character(PlayerManager::Instance()->Player()) : GetSlot(label);
}

void LuaFieldCharacterModule::SetChara(CharaLabel label, Character chara) {
	// Someone who isn't found changes nothing, so the label keeps whoever it had before.
	// SetCharaFromName relies on this when the name is unknown.
	if (label == CharaLabel::Player || !chara) return;
	// From here until OnEventEnd the character belongs to the event. The movement input is set to
	// zero so that a walk already under way doesn't carry on into the scene.
	chara->InEvent = true;
	if (auto* input = chara->Input()) input->SetMoveVec(Vector3::Zero);
	if (auto* dither = chara->DitherCtrl()) dither->Reset();
	_charas.at(std::size_t(label)) = chara;
	// Kept apart from the slots because a label can be given to someone else during the event. The
	// earlier holder loses the label but is still released at the end.
	_taken.push_back(chara);
	CleanUpAtEventEnd();
}

void LuaFieldCharacterModule::SetChara(CharaLabel label, Ref<SceneObject> obj) { SetChara(label, CharacterOf(obj)); }

Task<> LuaFieldCharacterModule::CreateCharaImpl(CharaLabel label, Id<CHARACTERPARAM> chara, Vector3 position,
												Vector3 rotation, bool hide) {
	// Lives until the coroutine ends, so the early ways out close this creation just as the last
	// line does.
	const evet::Pending creation(_creations);
	// Noted before the wait and compared after it, because another event may have begun by the
	// time the character is ready.
	const uint32_t event = evet::EventManager::Instance()->Serial();
	const bool isFriendAtWedding =
		chara == CHARACTERPARAM::ChildhoodFriend_Male_03 || chara == CHARACTERPARAM::ChildhoodFriend_Female_03;
	// The friend at the wedding has a lookup of their own; other ids go through the same mapping
	// that HideFieldChara uses.
	const auto id = isFriendAtWedding ? PlayerInfo::GetChildhoodCharacter03ParamID()
									  : npc::NpcInfo::CheckCharacterParamChildhoodId(chara);
	const Thing object = co_await gimmick::GimmickManager::Instance()->CreateNpc(id);
	if (!object) co_return;
	// The event that asked is over and its clean-up has run. Without this the character would turn
	// up in the next event, under a label which that one may be using.
	if (evet::EventManager::Instance()->Serial() != event) co_return object->Destroy();

	// Removed at once, before the character is placed, since an agent steers its object itself and
	// could draw it away from the position set below.
	if (const auto agent = object->Get<NavMeshAgent>()) agent->DestroyNow();
	// Noted before the test for a character, so that an object without one is destroyed at the end
	// of the event too.
	_createdChara.push_back(object);
	CleanUpAtEventEnd();
	const Character made = CharacterOf(object);
	if (!made) co_return;
	made->ClothDistanceDisable(false);
	made->SetPos(position);
	made->SetRotate(Quaternion::Euler(rotation));
	SetChara(label, made);
	// Hides the character at once so that it isn't seen while it is being set up. The god is
	// dissolved instead of switched off, and for him this waits until he is initialized.
	if (hide && !IsGod(*made)) SetActive(*made, false);
	// Ends as well when the character has been destroyed in the meantime, which is why the next
	// line tests it again.
	co_await Until([&] { return !made || made->IsInitialized(); });
	// Needed for the god, who was left out above, and for anyone whom the initialization has made
	// visible again.
	if (made && hide) SetActive(*made, false);
}

void LuaFieldCharacterModule::DestroyChara(CharaLabel label) {
	const Character chara = GetSlot(label);
	// Only characters made by this module are destroyed. For one taken from the field nothing is
	// erased, so it keeps both its label and its place in the world.
	if (!chara || std::erase(_createdChara, &chara->Host()) == 0) return;
	chara->Host().Destroy();
	_charas.at(std::size_t(label)) = nullptr;
}

void LuaFieldCharacterModule::HideFieldChara(Id<CHARACTERPARAM> chara) {
	auto& hidden = evet::EventManager::Instance()->HideInEvent;
	const CHARACTERPARAM::Defs id = npc::NpcInfo::CheckCharacterParamChildhoodId(chara);
	// An id is entered once, however often it is hidden.
	if (std::ranges::count(hidden, id) == 0) hidden.push_back(id);
	CleanUpAtEventEnd();
}

void LuaFieldCharacterModule::CleanUpAtEventEnd() {
	// May be registered several times in one event. After the first run the lists are empty, so a
	// further run finds nothing to do.
	evet::EventManager::Instance()->AddEventEndAction({this, &LuaFieldCharacterModule::OnEventEnd});
}

void LuaFieldCharacterModule::OnEventEnd() {
	_charas = {};
	// The exchange empties the member before the loop, so the loop works on a list that nothing
	// else can change meanwhile.
	for (const Character& chara : std::exchange(_taken, {})) {
		// Characters made for the event are in this list too, and DestroyChara may have removed
		// one already.
		if (!chara) continue;
		chara->InEvent = false;
		// Set back to true whatever it was before, so a script needn't undo its
		// SetAutoChangeState.
		chara->AutoChangeState = true;
		if (auto* head = chara->LookAtController()) head->CancelLookAt();
	}
	// Comes after the release above, which still has to reach these characters.
	for (const Thing& object : std::exchange(_createdChara, {})) {
		if (object) object->Destroy();
	}
	evet::EventManager::Instance()->HideInEvent.clear();
}

// Moves.

void LuaFieldCharacterModule::WalkTo(CharaLabel label, Vector3 goal) { Mover(label).WalkTo(goal); }
bool LuaFieldCharacterModule::IsMoveEnd(CharaLabel label) const { return Who(label).IsMoveEnd(); }
void LuaFieldCharacterModule::SetKinematic(CharaLabel label, bool flag) { Who(label).SetKinematic(flag); }

void LuaFieldCharacterModule::CancelRideOrCarry(CharaLabel label) {
	CharacterBase& chara = Who(label);
	// Riding goes first, so someone who rides and carries only gets off in this call.
	if (Rides(chara)) {
		chara.RideCtrl()->Unride().Forget();
	} else if (chara.IsCarrying()) {
		chara.PutHandItemToFloor(true).Forget();
	} else {
		// With nothing to cancel, the buttons are left as they are.
		return;
	}
	// The buttons change at once, while getting off or putting down is still going on;
	// IsCanceledRideOrCarry tells when that is over.
	UIIngame::Instance()->SetActiveFieldUIBtns(true, UIUtil::Action);
	UIIngame::Instance()->CommonButton().RemoveButton();
}

bool LuaFieldCharacterModule::IsCanceledRideOrCarry(CharaLabel label) const {
	// Both have to be over, the putting down and the ride, so one question serves either case.
	return !Who(label).IsPutDown() && !Rides(Who(label));
}

// Presents.

bool LuaFieldCharacterModule::GetItemFromPlayer(CharaLabel label) {
	// The present is whatever HandItem holds at this moment, so the player's hand must not be
	// emptied before the call.
	return Cast<chara::NpcCharacter>(GetChara(label))->GetItem(Who(CharaLabel::Player).HandItem);
}

void LuaFieldCharacterModule::MoveHandItemToChara(CharaLabel from, CharaLabel to, float time,
												  util::anim::EasingForSelect easing) {
	const Thing giving = GetSlot(from)->RightHandTrans(), taking = GetSlot(to)->RightHandTrans();
	// Nothing moves if either character has no right hand or the giver's is empty.
	if (!giving || !taking || giving->ChildCount() == 0) return;
	_moveItem = &giving->Child(0);
	// Detached for the flight, or the item would go along with the movements of the giver's hand.
	_moveItem->SetParent(nullptr);
	// Runs when the flight is over, by which time either end may be gone. Without the item there
	// is nothing to do, and without the taking hand the item is destroyed so that it isn't left in
	// the air.
	const auto arrive = [this, taking] {
		if (!_moveItem) return;
		if (!taking) return _moveItem->Destroy();
		// The flight aims at where the hand was at the start. This puts the item where the hand is
		// now, before it is attached.
		_moveItem->SetPosition(taking->Position());
		std::exchange(_moveItem, nullptr)->SetParent(taking);
	};
	Vector3 place;
	// When Start gives false no flight follows, so the item is handed over at once.
	if (!_itemAnim.Start(_moveItem->Position(), taking->Position(), time, place, util::anim::Easing(easing), arrive))
		arrive();
}

void LuaFieldCharacterModule::OnUpdate() {
	Vector3 place;
	// _moveItem is tested again after Update because Update may run arrive, which hands the item
	// over and clears it. The position of the flight must not be applied after that.
	if (_moveItem && _itemAnim.Update(Time::Delta(), place) && _moveItem) _moveItem->SetPosition(place);
}

} // namespace Kestle::Lua
