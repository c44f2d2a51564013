// What every script finds before any module has added its own: the tables' keys, the managers and the kinds of
// objects that scripts get into their hands.

#include "game/event/lua/LuaBinding.h"

#include "engine/physics/Collider.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/event/FastTravelNominator.h"
#include "game/event/lua/CharaLabel.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "masterdata/ActionStateIdKeys.h"
#include "masterdata/CharacterParamKeys.h"
#include "masterdata/EffectFileKeys.h"
#include "masterdata/EmotionFileKeys.h"
#include "masterdata/EventFlagKeys.h"
#include "masterdata/EventListKeys.h"
#include "masterdata/FaceParamKeys.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/GroupFlagKeys.h"
#include "masterdata/ItemParamKeys.h"
#include "masterdata/QuestParamKeys.h"
#include "masterdata/SoundFileKeys.h"
#include "masterdata/StageObjectModelKeys.h"

namespace Kestle::Lua {

namespace {

using evet::EventController;
using evet::EventManager;
using evet::EventUndone;
using evet::FastTravelNominator;

void RegisterEnumerations() {
	RegisterKeys<EVENTFLAG>("FlagId");
	RegisterKeys<GROUPFLAG>("GFlagId");
	RegisterKeys<CHARACTERPARAM>("CharaId");
	RegisterKeys<ACTIONSTATEID>("ActionStateId");
	RegisterKeys<FACEPARAM>("FaceId");
	RegisterKeys<EMOTIONFILE>("EmotionId");
	RegisterKeys<FASTTRAVEL>("FastTravelId");
	RegisterKeys<QUESTPARAM>("QuestId");
	RegisterKeys<ITEMPARAM>("ItemId");
	RegisterKeys<SOUNDFILE>("SoundId");
	RegisterKeys<STAGEOBJECTMODEL>("ObjectId");
	RegisterKeys<EFFECTFILE>("EffectId");
	RegisterKeys<EVENTLIST>("EventId");
	RegisterStatic<CharaLabel>("CharaLabel");
	RegisterStatic<evet::DoorType>("DoorType");
}

void RegisterEventManager() {
	RegisterType("EventManager", EventManager::Instance().Get())
		.Property("EventIsRunning", &EventManager::EventIsRunning)
		.Property("RunningEvent", &EventManager::RunningEvent)
		.Property("Target", &EventManager::Target)
		.Property("HasNextEvent", &EventManager::HasNextEvent)
		.Property("LastItem", &EventManager::LastItem)
		.Property("HideInEvent", [](EventManager& events) { return events.HideInEvent; })
		.Property("LoadLuaEvent", [](EventManager& events) { return events.LoadLuaEvent; })
		.Property(
			"GrayoutGuide", [](EventManager& events) { return events.GrayoutGuide; },
			[](EventManager& events, bool grey) { events.GrayoutGuide = grey; })
		.Property(
			"SkipIndex", [](EventManager& events) { return events.SkipIndex; },
			[](EventManager& events, int32_t index) { events.SkipIndex = index; })
		.Function("AddNextEvent", &EventManager::AddNextEvent)
		.Function("AddEventAfterEventEnd", &EventManager::AddEventAfterEventEnd)
		.Function("CancelEventOnDayFinish", &EventManager::CancelEventOnDayFinish)
		.Function("StopEvent", &EventManager::StopEvent)
		.Function("CallEvent", &EventManager::CallEvent)
		.Function("AfterProcess", &EventManager::AfterProcess)
		.Function("IsHideUIEvent", &EventManager::IsHideUIEvent)
		.Function("IsInvalidExecuteEvent", &EventManager::IsInvalidExecuteEvent)
		.Function("AddEventEndAction", &EventManager::AddEventEndAction)
		.Function("AddCharaActiveOnEventEnd", &EventManager::AddCharaActiveOnEventEnd)
		.Function("ExecuteGetItemEvent", &EventManager::ExecuteGetItemEvent)
		.Function("ExecuteTriggerEnterEventAfter", &EventManager::ExecuteTriggerEnterEventAfter)
		.Function("ClearTriggerEnterEvent", &EventManager::ClearTriggerEnterEvent);
}

// What a function also says by its reference parameters follows its result.
void RegisterEventEntries() {
	using Controller = Ref<EventController>;
	ScriptClass<EventController>(LuaManager::Instance()->Interpreter(), "EventController");
	ScriptClass<EventManager>(LuaManager::Instance()->Interpreter(), "EventManager")
		.Function("ExecuteTouchDownEvent",
				  [](EventManager& events, Controller ev, bool showUndoneStatus) {
					  EventUndone undone{};
					  const bool isQueued = events.ExecuteTouchDownEvent(ev, showUndoneStatus, undone);
					  return std::pair(isQueued, int32_t(undone));
				  })
		.Function("ExecuteTouchApproachEvent",
				  [](EventManager& events, Controller ev) {
					  bool cancel = false;
					  EventUndone undone{};
					  const bool isQueued = events.ExecuteTouchApproachEvent(ev, cancel, undone);
					  return std::pair(isQueued, std::pair(cancel, int32_t(undone)));
				  })
		.Function("ShowUndoneStatus",
				  [](EventManager& events, int32_t eventId, int32_t undone) {
					  return events.ShowUndoneStatus(eventId, EventUndone(undone));
				  })
		.Function("ExecuteTriggerEvent",
				  [](EventManager& events, Ref<Collider> collider, int32_t triggerType) {
					  events.ExecuteTriggerEvent(collider, EVENTINVOCATIONTYPE::Defs(triggerType));
				  })
		.Function("OnTimeChange", [](EventManager& events) { events.OnTimeChange(GameInfo::Instance()->Time()); })
		.Function("OnFinishedFastTravel", [](EventManager& events) { events.OnFinishedFastTravel(); })
		.Function("GetSightableController",
				  [](EventManager& events, Vector3 front) {
					  float distanceSqr = 0;
					  const auto [plain, held] = events.GetSightableController(front, distanceSqr);
					  return std::pair(plain, std::pair(held, distanceSqr));
				  })
		.Function("OnPreGrassApproachIgnoreHp",
				  [](EventManager& events, Vector2 touchPos) {
					  Vector3 goalPos;
					  const bool isFound = events.OnPreGrassApproachIgnoreHp(touchPos, goalPos);
					  return std::pair(isFound, goalPos);
				  })
		.Function("OnFindGrassIgnoreHp",
				  [](EventManager& events) {
					  Vector3 goalPos;
					  bool changeIdx = false;
					  const bool isFound = events.OnFindGrassIgnoreHp(goalPos, changeIdx);
					  return std::pair(isFound, std::pair(goalPos, changeIdx));
				  })
		.Function("ExecuteGrassCut", [](EventManager& events) {
			bool cancel = false;
			const bool isQueued = events.ExecuteGrassCut(cancel);
			return std::pair(isQueued, cancel);
		});
}

void RegisterOtherManagers() {
	RegisterType("CameraManager", CameraManager::Instance().Get())
		.Function("ResetCameraPosAngle", &CameraManager::ResetCameraPosAngle)
		.Function("ResetFreeCameraPosAngle", &CameraManager::ResetFreeCameraPosAngle)
		.Function("SetHotSpringSettings", &CameraManager::SetHotSpringSettings)
		.Function("SetActiveMainCamera", &CameraManager::SetActiveMainCamera);
	RegisterType("PlayerManager", PlayerManager::Instance().Get())
		.Property("Player", &PlayerManager::Player)
		.Property("PlayerObject", &PlayerManager::PlayerObject)
		.Property("IsPlayerLoading", &PlayerManager::IsPlayerLoading)
		.Property("IsBathing", &PlayerManager::IsBathing)
		.Function("EnterHotSpring", &PlayerManager::EnterHotSpring)
		.Function("EnterHotSpringPostProcess", &PlayerManager::EnterHotSpringPostProcess)
		.Function<void()>("ExitHotSpring", &PlayerManager::ExitHotSpring)
		.Function<void(Ref<SceneObject>)>("ExitHotSpring", &PlayerManager::ExitHotSpring)
		.Function("ExitHotSpringPostProcess", &PlayerManager::ExitHotSpringPostProcess)
		.Function("EnterWedding", &PlayerManager::EnterWedding)
		.Function("ExitWedding", &PlayerManager::ExitWedding);
}

void RegisterObjects(Script& script) {
	ScriptClass<SceneObject>(script, "SceneObject")
		.Property("Name", &SceneObject::Name)
		.Property("Position", &SceneObject::Position)
		.Property("Forward", &SceneObject::Forward);
	using chara::Player;
	ScriptClass<Player>(script, "Player")
		.Property("Position", &Player::Position)
		.Property("EulerAngleY", &Player::EulerAngleY)
		.Property("CurrentState", &Player::CurrentState)
		.Property("HandItem", [](Player& player) { return player.HandItem; })
		.Property(
			"SelectedSeed", [](Player& player) { return player.SelectedSeed; },
			[](Player& player, Id<ITEMPARAM> seed) { player.SelectedSeed = seed.Key(); })
		.Property(
			"SelectedFertilizer", [](Player& player) { return player.SelectedFertilizer; },
			[](Player& player, Id<ITEMPARAM> fertilizer) { player.SelectedFertilizer = fertilizer.Key(); })
		.Property("SelectedHerbicide", [](Player& player) { return player.SelectedHerbicide; })
		.Property("IsRunning", [](Player& player) { return player.IsRunning; })
		.Property("IsDash", [](Player& player) { return player.IsDash; })
		.Property("IsSneak", [](Player& player) { return player.IsSneak; })
		.Property(
			"EnableLookAt", [](Player& player) { return player.EnableLookAt; },
			[](Player& player, bool enable) { player.EnableLookAt = enable; })
		.Function("IsRiding", &Player::IsRiding)
		.Function("CanEnterButtonEvent", &Player::CanEnterButtonEvent)
		.Function("PlayLowHPIcon", &Player::PlayLowHPIcon)
		.Function("OnGrazeEnd", [](Player& player) { player.OnGrazeEnd().Forget(); })
		.Function<void(Vector3, bool)>("LookAt", &Player::LookAt)
		.Function<void(Ref<SceneObject>)>("LookAt", &Player::LookAt);
	ScriptClass<FastTravelNominator>(script, "FastTravelNominator")
		.Property("FastTravelID", [](FastTravelNominator& door) { return door.FastTravelID; })
		.Property("DoorType", &FastTravelNominator::DoorType)
		.Function("PlayDoorAnim", &FastTravelNominator::PlayDoorAnim)
		.Function("EnterPointPos", &FastTravelNominator::EnterPointPos)
		.Function("EnterLookAtPos", &FastTravelNominator::EnterLookAtPos)
		.Function("EnterLookAtObj", &FastTravelNominator::EnterLookAtObj)
		.Function("MoveEndPos", &FastTravelNominator::MoveEndPos)
		.Function("ExitPointPos", &FastTravelNominator::ExitPointPos)
		.Function("ExitLookAtPos", &FastTravelNominator::ExitLookAtPos)
		.Function("ExitPointBack", &FastTravelNominator::ExitPointBack)
		.Function("SetLocked", &FastTravelNominator::SetLocked)
		.Function("IsEnableDoor", &FastTravelNominator::IsEnableDoor)
		.Function("IsPlayerNear", &FastTravelNominator::IsPlayerNear);
}

} // namespace

void LuaManager::RegisterHostGlobals() {
	RegisterEnumerations();
	RegisterEventManager();
	RegisterEventEntries();
	RegisterOtherManagers();
	RegisterObjects(*_script);
	PlayerManager::OnPlayerInstanceChanged().Subscribe({this, &LuaManager::OnPlayerChanged});
}

void LuaManager::OnPlayerChanged(Ref<chara::Player> player, Ref<SceneObject>) { _script->Set("Player", player); }

} // namespace Kestle::Lua
