/*
 * Makes, swaps, hides and removes the scene character behind an animal's record. The record
 * outlives its character: _npcAnimal is null whenever there is none, so the methods here test it
 * first. Creation and change of model are coroutines that load assets, and other code can run
 * while they wait. Each new character gets an AnimalContainer that shares ownership of the record,
 * which is why the record must itself be held by a shared_ptr.
 */
#include "engine/world/SceneObject.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/AnimalData.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/util/AssetLoadRequestCue.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/BehaviorTreeAssetParam.h"
#include "masterdata/DomesticAnimalParam.h"

// An animal's character in the scene.

namespace chara {

using gimmick::GimmickManager;

AnimalContainer* AnimalData::Container() const { return AnimalContainer::Of(_npcAnimal); }

Task<Ref<NpcCharacter>> AnimalData::CreateOrGetAnimal() {
	co_await Until([this] { return !_isCreating; }); // Barn, pasture and flute may ask at the same time.
	// A caller that waited takes the character the first one made. If that attempt failed, it goes
	// on and tries for itself.
	if (_npcAnimal) co_return _npcAnimal;
	// The destructor lowers the flag on every way out, also after a failed load. Left raised, it
	// would keep later callers waiting in Until for good.
	struct Creating {
		bool& flag;
		~Creating() { flag = false; }
	} creating{_isCreating = true};

	const auto gimmicks = GimmickManager::Instance();
	const std::string path(TableAccessor::BehaviorTreeAssetParam()->asset_path(BEHAVIORTREEASSETPARAM::Animal_Cattle));
	const auto tree = co_await gimmicks->CreateBehaviorTreeAsset(path, GimmickManager::Priority::High);
	const Ref<SceneObject> object = co_await gimmicks->CreateNpc(_charaId, {}, GimmickManager::Priority::High);
	if (!object) co_return nullptr;
	_npcAnimal = object->Get<NpcCharacter>();
	_npcAnimal->InitContainer(std::make_shared<AnimalContainer>(_npcAnimal, shared_from_this()));
	_npcAnimal->_btAsset = tree;
	co_return _npcAnimal;
}

Task<> AnimalData::ChangeModel() {
	_charaId = Param().change_chara;
	Init();
	// _npcAnimal has to be emptied first, or CreateOrGetAnimal would hand back the old character.
	// With no character in the scene, only the record changes form.
	const Ref<NpcCharacter> old = std::exchange(_npcAnimal, nullptr);
	if (!old) co_return;
	const Ref<NpcCharacter> changed = co_await CreateOrGetAnimal();
	if (!old) co_return DestroyCharacter(); // the player has left the house during the load
	// The old character stays visible during the load and lends its parent, position and rotation
	// to the new one. If the load failed, it is still destroyed and the animal has no character.
	if (changed) {
		changed->Host().SetParent(old->Host().Parent());
		changed->SetPos(old->Host().Position());
		changed->SetRotate(old->Host().Rotation());
		changed->Container()->OnUpdate();
		GimmickManager::SetupNavMeshAgent(changed->Host(), _charaId);
	}
	old->Host().Destroy();
}

void AnimalData::HideCharaInEvent() {
	// An animal that is already inactive isn't handed to the event manager below, so this method
	// doesn't ask for it to be shown at the event's end.
	if (!_npcAnimal || !_npcAnimal->Host().IsActiveSelf()) return;
	const ACTIONSTATEID::Defs state =
		_npcAnimal->IsInitialized() ? _npcAnimal->StateMachine()->BaseState() : ACTIONSTATEID::None;
	// Only these three states are put back to Wait. Any other, and the None of a character that
	// isn't initialized yet, is left alone.
	if (state == ACTIONSTATEID::Wait || state == ACTIONSTATEID::Move || state == ACTIONSTATEID::Letter) {
		_npcAnimal->ChangeState(ACTIONSTATEID::Wait);
	}
	_npcAnimal->Host().SetActive(false);
	evet::EventManager::Instance()->AddCharaActiveOnEventEnd(&_npcAnimal->Host());
}

void AnimalData::GotoHome() {
	DestroyCharacter();
	_state = AnimalState::InHouse;
}

void AnimalData::DestroyCharacter() {
	// The container drops its map subscriptions while the character is still there to reach it
	// through.
	if (AnimalContainer* container = Container()) container->GoToHome();
	if (const Ref<NpcCharacter> character = std::exchange(_npcAnimal, nullptr)) character->Host().Destroy();
}

void AnimalData::OnDisplayInfo(const evet::EventController& target) const {
	if (!_npcAnimal || &target.Host() != &_npcAnimal->Host()) return;
	const auto mark = [](bool holds) { return holds ? "○" : "×"; };
	DebugInfoDisplay& display = IDebugRoot::Instance()->DebugInfoDisplay();
	display.AddTextL(Format("Name   : {}\nLove   : {}\nHealth : {}\nGrow   : {}\n", _name, _love, _health, _grow));
	display.AddTextL(Format("HARVEST:\t{}, can harvest {}\n", _harvest, mark(_canHarvest)));
	display.AddTextL(Format("stroked {}, touched {}, eatFood {}, getItem {}, doSomething {}\n", mark(_stroked),
							mark(_touched), mark(_eatFeed), mark(_getItem), mark(_doSomething)));
	display.AddTextL(Format("hungry {}, potion {}, medicine {}, ride love up {}\n", mark(_hungry), mark(_potion),
							mark(_medicine), mark(_rided)));
	// These two are counts of days, where the lines above show marks.
	display.AddTextL(Format("sick {}, pregnant {}\n", _sick, _pregnant));
}

}
