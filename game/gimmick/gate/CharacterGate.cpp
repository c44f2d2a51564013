/*
 * Keeps one character standing at a place while the player is near and its conditions hold. After
 * Initialize, ExternalUpdate compares what should be there (range, hours, events) with what is
 * there, and creates, fades, hides or destroys accordingly. Creations and fades are coroutines
 * lasting many frames: _state tells which is under way, and a coroutine gives up when _serial no
 * longer holds the number it began with. A character whose conditions end is switched off and kept
 * for reuse, while leaving the range destroys it. Questions that depend on the kind of character
 * go to _container, which exists from Initialize on.
 */
#include "game/gimmick/gate/CharacterGate.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/Publish.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/ai/BehaviorTreeAsset.h"
#include "game/chara/ai/BehaviorTreeController.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/contests/TournamentManager.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentUtil.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/event/talk/AutoTalkManager.h"
#include "game/field/PartMapManager.h"
#include "game/field/PartMapRoot.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/PlacementController.h"
#include "game/gimmick/gate/CharacterGateContainer.h"
#include "game/gimmick/schedule/CharaScheduleController.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/ui/hud/balloons/QuestNortice.h"
#include "game/ui/map/WorldMapManager.h"
#include "masterdata/AutoTalkGroupKeys.h"
#include "masterdata/BehaviorTreeAssetParamKeys.h"
#include "masterdata/CharacterParamKeys.h"
#include "masterdata/DearParam.h"
#include "masterdata/PlacementParamKeys.h"
#include "masterdata/ScheduleInfoKeys.h"

#include <algorithm>

namespace gimmick {

namespace {

constexpr float fadeTime = chara::CharacterBase::DEFAULT_DITHER_TIME;

// Dereferences the instance unchecked, so OnCreate and OnDestroy, which may run without a manager,
// test ExistsInstance first.
GimmickManager& Gimmicks() { return *GimmickManager::Instance(); }

// Relies on the order of the enum: a child's row has to lie between these two, both included.
bool IsChild(CHARACTERPARAM::Defs id) { return id >= CHARACTERPARAM::Kid_M_01_01 && id <= CHARACTERPARAM::Kid_W_03_01; }

}

COMPONENT(CharacterGate)

void CharacterGate::Publish(Publisher& fields) {
	// All fields are optional; one that is left out keeps the default from the header.
	fields.Optional("character", &CharacterGate::_characterParamId);
	fields.Optional("schedule", &CharacterGate::_scheduleInfoId);
	fields.Optional("tree", &CharacterGate::_bt);
	fields.Optional("autoTalkGroup", &CharacterGate::_autoTalkGroupId);
	fields.Optional("placement", &CharacterGate::_placement);
	fields.Optional("objectName", &CharacterGate::_objectName);
	fields.Optional("events", &CharacterGate::EventDatas);
	fields.Optional("tournamentCreate", &CharacterGate::_tournamentCreate);
	fields.Optional("receiptNPC", &CharacterGate::_receiptNPC);
	fields.Optional("forceReplaceWhenStarbloom", &CharacterGate::_forceReplaceWhenStarbloom);
}

CharacterGate::CharacterGate() : _questNortice(new QuestNortice) {}
// Defined here because the header only declares the container's class, and unique_ptr needs the
// complete type to delete it.
CharacterGate::~CharacterGate() = default;

// Setting up.

void CharacterGate::OnCreate() {
	if (!GimmickManager::ExistsInstance()) return;
	_characterParamId = npc::NpcInfo::CheckCharacterParamChildhoodId(_characterParamId);
	if (IsChild(_characterParamId)) SetupChildCharacterParam();
	// Such a gate stays out of the updater's buckets, and Initialize leaves _isActivate false for
	// it, so its controller has to create and show the character.
	_isScheduleCtrlChild = Host().Parent() && Host().Parent()->Get<CharaScheduleController>();
	if (_isScheduleCtrlChild && CharaScheduleControllerManager::PreparesAhead) {
		// Reading a villager's plans takes half a frame: better behind the loading screen than when they come.
		const std::string plans(TableAccessor::BehaviorTreeAssetParam()->asset_path(_bt));
		Gimmicks().CreateBehaviorTreeAsset(plans, AssetLoadPriority::Default).Forget();
	}
	// Registering only queues the gate. Its container and icon come with Initialize, in a later
	// update.
	Gimmicks().RegisterGate(&Host());
}

void CharacterGate::OnEnable() { _questNortice->OnEnable(); }
void CharacterGate::OnDisable() { _questNortice->OnDisable(); }

void CharacterGate::OnDestroy() {
	// Outdates a creation or a fade that is still under way.
	_serial++;
	if (GimmickManager::ExistsInstance()) Gimmicks().UnregisterGate(&Host());
}

void CharacterGate::SetupChildCharacterParam() {
	const auto child = CHARACTERPARAM::Defs(GameInfo::Instance()->ChildInfo().CharaParam());
	// Without a child in the save the gate keeps the character it was given.
	if (child != CHARACTERPARAM::None) _characterParamId = child;
}

void CharacterGate::SetupExternal(GateType type) {
	if (type == GateType::PlayerParent) {
		_bt = BEHAVIORTREEASSETPARAM::FamilyAI_Parent;
		_characterParamId = GameInfo::Instance()->PlayerInfo().ParentType;
		const auto note = TableAccessor::CharacterParam()->npc_param(_characterParamId);
		// The schedule is found in three steps: the character's row names a note, the note a dear
		// row, and that row the schedule of married life. Having a schedule also decides which
		// container Initialize picks.
		_scheduleInfoId = TableAccessor::DearParam()->married_schedule(TableAccessor::NpcNoteParam()->dear(note));
	} else if (type == GateType::PlayerChild) {
		_bt = BEHAVIORTREEASSETPARAM::FamilyAI_Child2;
		SetupChildCharacterParam();
	}
}

void CharacterGate::Initialize() {
	const auto partMaps = PartMapManager::Instance();
	const Ref<PartMapRoot> root = Host().Root().Get<PartMapRoot>();
	// A part map's root at the top of the hierarchy means a room. Without one the gate belongs to
	// the field, and its part map is looked up by position.
	_isBackGround = !root;
	const auto partMap = root
							 ? root->PartMapID()
							 : partMaps->GetPartMapIdFromPosition(Host().Position(), PARTMAPSETTINGS::Settings_Default);
	_sceneId = TableAccessor::PartMap()->sceneID(partMap);
	// Has to come before the icon and the placement below, since both ask the container.
	_container = CharacterGateContainer::For(*this, partMap);
	_mapIconUid = _container->MapIconId(*this);
	if (_isScheduleCtrlChild) return;
	// A gate initialised in the middle of a travel stays idle until OnFinishedFastTravel.
	_isActivate = partMaps->State() == PartMapManager::ManagerState::EnableUpdate;
	RefreshPlacementCondition();
}

void CharacterGate::SetPos(Vector3 pos) { Host().SetPosition(pos); }
void CharacterGate::SetRotate(Quaternion rot) { Host().SetRotation(rot); }

void CharacterGate::UpdateMapIcon() const {
	if (_mapIconUid != 0 && _iconUpdateActive)
		WorldMapManager::Instance()->UpdateIconPosition(_mapIconUid, Host().Position());
}

// A visitor is on the map during their hours and at no others, however far away the player is.
void CharacterGate::UpdateVisitorIcon() {
	if (_mapIconUid == 0) return;
	// Keeps the previous answer, so that the icon is reset once, on the turn when the hours end,
	// and not on each turn after it.
	const bool wasOnMap = std::exchange(_isVisitorOnMap, IsWanted());
	WorldMapManager& map = *WorldMapManager::Instance();
	if (_isVisitorOnMap) {
		// Follows the character while it is shown, and otherwise marks the gate's own place.
		map.UpdateIconPosition(_mapIconUid, (_target && _target->IsActive() ? *_target : Host()).Position());
	} else if (wasOnMap) {
		map.ResetNpcIcon(_mapIconUid);
	}
}

// Whether the character should be there.

bool CharacterGate::IsInActiveRange() const {
	using Level = GimmickManager::ActiveLevel;
	// A field gate acts only on the field map, a room's gate only off it.
	if (_isBackGround != PartMapManager::Instance()->IsFieldMap()) return false;
	// An existing character is measured from where it stands and against the wider range. At 25
	// metres one that exists stays, but none is made, so a player walking along the edge doesn't
	// make it come and go.
	return _target ? Gimmicks().IsInActiveRange(*_target, Level::Lv_2)
				   : Gimmicks().IsInActiveRange(Host(), Level::Lv_1);
}

bool CharacterGate::IsFestivalGuest() const { return _forceReplaceWhenStarbloom && EnvironmentUtil::IsStarbloomTime(); }

bool CharacterGate::IsWanted() const {
	// The festival overrides the hours only; the container can still say that the character
	// doesn't belong here.
	return (IsFestivalGuest() || _container->IsEnableTimeZone()) && _container->IsEnableInfo();
}

bool CharacterGate::IsHiddenByEvent() const {
	return std::ranges::count(evet::EventManager::Instance()->HideInEvent, _characterParamId) > 0;
}

bool CharacterGate::CanCreate() const {
	return _characterParamId != CHARACTERPARAM::None && !_hasFailed &&
		   (_tournamentCreate || !tournament::TournamentManager::Instance()->IsBusy());
}

void CharacterGate::ExternalUpdate() {
	if (!Host().IsActive() || !_isActivate) return;
	// Done before the range test, because a visitor's icon has to be right at any distance.
	if (_container->IsVisitor())
		UpdateVisitorIcon();
	else
		UpdateMapIcon();
	// Also cancels a creation under way. With nothing to destroy it returns at once, so calling it
	// on each turn out of range costs little.
	if (!IsInActiveRange()) return DestroyNpc();
	// A creation or a fade runs to its end before conditions are looked at again, and a character
	// taking part in an event is left to it.
	if (_state == State::Creating || _state == State::Dithering || (_chara && _chara->InEvent)) return;

	const bool isWanted = IsWanted(), isHidden = IsHiddenByEvent(), isShown = _target && _target->IsActive();
	// Take hours that end and begin again: the shown character fades out, which leaves _state at
	// None and _target set but inactive. When it is wanted again, the last branch switches the
	// same object on and fades it in. The middle branch is for a gate that has no object yet.
	if (_state == State::Created && isShown) {
		if (isHidden) {
			HideCharaInEvent();
		} else if (!isWanted) {
			DeactivateNpc().Forget();
		}
	} else if (isWanted && !isHidden && !_target) {
		CreateNpc(nullptr, true).Forget();
	} else if (isWanted && !isHidden && _state == State::None && !isShown) {
		ActivateNpc();
		FadeIn().Forget();
	}
}

Task<> CharacterGate::RefreshPlacementConditionImpl() {
	const bool isPlaced = IsFestivalGuest()
							  ? PlacementController::CheckPlacementConditionWhenStarbloom(_placement, &Host())
							  : PlacementController::CheckPlacementCondition(_placement, &Host());
	// Comes first, since ExternalUpdate ignores a gate whose object is inactive.
	Host().SetActive(isPlaced);
	_iconUpdateActive = isPlaced && IsWanted();
	UpdateMapIcon();
	if (!_iconUpdateActive || !IsInActiveRange()) co_return DestroyNpc();
	// Awaited, so that a caller placing gates one after the other goes on when this character is
	// ready. Its fade-in is not waited for.
	if (_state == State::None && !_target && _isActivate) co_await CreateNpc(nullptr, true);
}

void CharacterGate::OnBecomeNight() {
	// Other gates keep their placement at nightfall; their hours are tested in ExternalUpdate
	// anyway.
	if (IsFestivalGuest()) RefreshPlacementCondition();
}

void CharacterGate::OnStartFastTravel() {
	// Has to be cleared before the character goes, as no new one may be made until the journey
	// ends.
	_isActivate = false;
	_hasFailed = false;
	DestroyNpc();
}

Task<> CharacterGate::OnFinishedFastTravel() {
	_isActivate = true;
	return RefreshPlacementConditionImpl();
}

// Making the character.

Task<> CharacterGate::CreateNpc(std::shared_ptr<ScheduleControllerImpl> pathMoveCtrl, bool enableAppearProcess) {
	if (!CanCreate() || IsCreating()) co_return;
	// Read again, since the child in the save may have changed since OnCreate.
	if (IsChild(_characterParamId)) SetupChildCharacterParam();
	// Set before the first wait, so that a second call meanwhile is turned away by IsCreating.
	_state = State::Creating;
	const int serial = ++_serial;
	try {
		co_await MakeCharacter(serial, std::move(pathMoveCtrl));
	} catch (const std::exception&) {
		// The error goes no further: the tests below find no finished character and treat it as a
		// failure.
		LogCaughtError("a character gate");
	}
	// Say this creation got number 4. If the player leaves, DestroyNpc makes it 5, and a new
	// creation 6. The old one then finds 6 and must not touch _state or _chara, which now belong
	// to the new one.
	if (serial != _serial) co_return;
	if (!_chara || !_chara->IsInitialized()) {
		// Stops ExternalUpdate from trying again on each turn. The next travel clears it.
		_hasFailed = true;
		co_return DestroyNpc();
	}

	_state = State::Created;
	_iconUpdateActive = true;
	if (_container->IsAnimal() && _mapIconUid != 0) WorldMapManager::Instance()->SetActiveIcon(_mapIconUid, true);
	if (IsHiddenByEvent()) {
		HideCharaInEvent();
	} else if (enableAppearProcess) {
		FadeIn().Forget();
	} else {
		_chara->DitherCtrl()->DitherVanishNoAnim();
	}
}

// Nothing of it is drawn until it is ready.
Task<> CharacterGate::MakeCharacter(int serial, std::shared_ptr<ScheduleControllerImpl> pathMoveCtrl) {
	const std::string treePath(TableAccessor::BehaviorTreeAssetParam()->asset_path(_bt));
	const Ref<bt::BehaviorTreeAsset> tree =
		co_await Gimmicks().CreateBehaviorTreeAsset(treePath, AssetLoadPriority::Default);
	// Nothing has been made yet, so there is nothing to clean up.
	if (serial != _serial) co_return;
	const Ref<SceneObject> made = co_await Gimmicks().CreateNpc(_characterParamId, GroundBelow(), Host().Rotation());
	// The object isn't in _target yet, so DestroyNpc couldn't have removed it; it has to be done
	// here.
	if (made && serial != _serial) made->DestroyNow();
	if (!made) co_return;

	// From here on DestroyNpc can find the object and remove it.
	_target = made;
	_chara = made->Get<chara::CharacterBase>();
	std::vector<Ref<MeshRenderer>> renderers = made->GetAllBelow<MeshRenderer>();
	// Renderers that the character itself keeps off are dropped from the list, or they would be
	// switched on at the end.
	std::erase_if(renderers, [](Ref<MeshRenderer> renderer) { return !renderer->IsEnabled(); });
	for (const auto& renderer : renderers) renderer->SetEnabled(false);
	SetUpCharacter(tree, std::move(pathMoveCtrl));

	// Holds its own reference, because DestroyNpc empties the member. The wait also ends when the
	// character is gone.
	co_await Until([npc = _chara] { return !npc || npc->IsInitialized(); });
	for (const auto& renderer : renderers) {
		if (renderer) renderer->SetEnabled(true);
	}
}

void CharacterGate::SetUpCharacter(Ref<bt::BehaviorTreeAsset> tree,
								   std::shared_ptr<ScheduleControllerImpl> pathMoveCtrl) {
	// Under a schedule controller the character becomes a sibling of the gate, not its child.
	_target->SetParent(_isScheduleCtrlChild ? Host().Parent() : &Host());
	if (!_objectName.empty()) _target->SetName(_objectName);
	if (_autoTalkGroupId != AUTOTALKGROUP::None) {
		ui::AutoTalkManager::Instance()->RegisterTalkerObject(_target, _autoTalkGroupId, _characterParamId);
	}
	_questNortice->Initialize(_target, _characterParamId, _objectName);

	_chara->AI()->ScheduleController = std::move(pathMoveCtrl);
	if (tree) _chara->_btAsset = tree;
	// A mass of 60 becomes 6000, so that bumping into the character hardly moves it.
	if (_receiptNPC && _chara->Rig()) _chara->Rig()->SetMass(_chara->Rig()->Mass() * 100);
	for (const evet::EventData& event : EventDatas) _target->GetOrAdd<evet::EventController>()->AddEvent(event);
	_container->OnCreateNpc(*_chara);
	const auto note = _chara->Param().npc_param;
	if (const auto npc = Cast<chara::NpcCharacter>(_chara); npc && note > 0) npc->InitContainer(note);
}

// The ray begins above a bridge or a step, but below roofs and awnings.
Vector3 CharacterGate::GroundBelow() const {
	constexpr float above = 1.8f, below = 2; // metres
	const Vector3 position = Host().Position();
	// With the gate at height 10 the ray runs from 11.8 down to 8. If it hits nothing, the gate's
	// own position serves.
	const auto ground = Physics::Raycast(position + Vector3::Up * above, Vector3::Down, above + below,
										 Layers::Mask({"Stage", "StageObject"}));
	return ground ? ground->point : position;
}

// Showing and hiding it.

// False when something else has been done with the character meanwhile.
Task<bool> CharacterGate::Fade(Task<> fade) {
	fade.Forget();
	// Keeps ExternalUpdate from starting anything else during the fade.
	_state = State::Dithering;
	const int serial = ++_serial;
	co_await Until([=, this] { return serial != _serial || !_chara || _chara->DitherCtrl()->IsFinished(); });
	// Whatever raised the number has set _state itself, so it is left alone.
	if (serial != _serial) co_return false;
	// Neutral for both directions: FadeIn goes on to Created, while a vanished character stays at
	// None.
	_state = State::None;
	co_return bool(_chara);
}

Task<> CharacterGate::FadeIn() {
	if (!_chara || !co_await Fade(_chara->DitherCtrl()->StartDitherAppear(fadeTime))) co_return;
	// Events start again only once the character is fully visible; DeactivateNpc stops them before
	// the fade, so none begins with a vanishing character.
	EnableEvents(true);
	_state = State::Created;
}

Task<> CharacterGate::DeactivateNpc() {
	EnableEvents(false);
	if (co_await Fade(_chara->DitherCtrl()->StartDitherVanish(fadeTime))) DeactivateNpcImmediate();
}

void CharacterGate::EnableEvents(bool enable) {
	if (const auto events = _target->Get<evet::EventController>()) events->IsEnableEvent = enable;
}

void CharacterGate::ActivateNpc() {
	if (!_chara) return;
	_chara->Enable();
	// It may have walked off before it was switched off, so it starts from the gate again.
	_chara->SetPos(GroundBelow());
	_chara->SetRotate(Host().Rotation());
	_chara->DitherCtrl()->Reset();
	if (_chara->SceneId != _sceneId) Gimmicks().ChangeBelongScene(*Cast<chara::NpcCharacter>(_chara), _sceneId);
	_iconUpdateActive = true;
	_container->OnActiveteNpc(*_chara);
}

void CharacterGate::DeactivateNpcImmediate() {
	// A half-made character can't be kept for later, so the creation is cancelled.
	if (IsCreating()) return DestroyNpc();
	if (!_chara) return;
	// Ends a fade that is still waiting, which would otherwise set _state later.
	_serial++;
	_state = State::None;
	_chara->AI()->BehaviorTree().Abort();
	_chara->StopMove();
	_chara->Disable();
	_iconUpdateActive = false;
}

void CharacterGate::DestroyNpc() {
	// A creation without an object yet passes this test, as its _state is Creating, and is
	// outdated by the new number.
	if (_state == State::None && !_target) return;
	_serial++;
	_state = State::None;
	_chara = nullptr;
	// The member is emptied first, so code run by the destruction finds no target here.
	if (_target) std::exchange(_target, nullptr)->Destroy();
}

void CharacterGate::HideCharaInEvent() {
	if (!_chara || !_target->IsActiveSelf()) return;
	const ACTIONSTATEID::Defs state = _chara->StateMachine()->BaseState();
	// Only these three states are brought back to waiting; a character in another state is
	// switched off as it is.
	if (state == ACTIONSTATEID::Wait || state == ACTIONSTATEID::Move || state == ACTIONSTATEID::Letter) {
		_chara->ChangeState(ACTIONSTATEID::Wait);
	}
	_chara->Disable();
	// _state stays Created, so ExternalUpdate doesn't bring the character back during the event;
	// that is left to the event manager.
	evet::EventManager::Instance()->AddCharaActiveOnEventEnd(_target);
}

}
