// The part-map manager's travel: the player leaves one place behind the loading screen and arrives at another.

#include "engine/base/EnumNames.h"
#include "engine/base/Failure.h"
#include "engine/base/Text.h"
#include "engine/base/Time.h"
#include "engine/physics/Physics.h"
#include "engine/picture/Light.h"
#include "engine/picture/Texture.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/core/render/RenderPipelineExSetter.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentParam.h"
#include "game/environment/weather/ClimateAreaChecker.h"
#include "game/environment/weather/EnvironmentEffectController.h"
#include "game/environment/weather/LocalAreaChecker.h"
#include "game/environment/weather/WeatherController.h"
#include "game/event/EventManager.h"
#include "game/event/talk/AutoTalkManager.h"
#include "game/field/BackgroundController.h"
#include "game/field/PartMapManager.h"
#include "game/field/PartMapRoot.h"
#include "game/field/Traveller.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/GimmickUtil.h"
#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/title/options/OptionMenuManager.h"
#include "masterdata/FieldText.h"
#include "masterdata/HouseParam.h"
#include "masterdata/MapIconFacillity.h"

namespace {

using Target = PartMapManager::FastTravelTarget;

constexpr float TRAVEL_TIME_LIMIT = 60; // seconds of frames, many times what the longest travel takes

ILoadingScreen& Loading() { return AlwaysOnDisplayUIContainer::LoadingScreen(); }

template <class Three>
Vector3 ToVector(const Three& values) {
	return {values[0], values[1], values[2]};
}

void TakePoseOf(const SceneObject& point, Target& target) {
	target.Position = point.Position();
	target.Rotate = point.EulerAngles();
}

// Drops a ray from 500 above the map's root, reaching 300 below it. With the root at height 20, it
// runs from 520 down to -280; ground at 35 puts the player at 38. Without a hit, the root's own
// position serves.
void FindPointAbove(const SceneObject& root, Target& target) {
	const auto ground = Physics::Raycast(root.Position() + Vector3::Up * 500, Vector3::Down, 800,
										 Layers::Mask({"Stage", "RoadClosed"}));
	target.Position = ground ? ground->point + Vector3::Up * 3 : root.Position();
}

// A door's exit point may have a child, which says where a ridden animal waits.
void FindPointInField(const SceneObject& point, Target& target) {
	const Ref<SceneObject> exit = point.Find("PlayerExitPoint");
	TakePoseOf(exit ? *exit : point, target);
	if (!exit || exit->ChildCount() == 0) return;
	const SceneObject& wait = exit->Child(0);
	// Ground must lie within 5 below the child. Otherwise the target keeps the waiting place it
	// already had.
	if (const auto ground = Physics::Raycast(wait.Position(), Vector3::Down, 5, Layers::Mask({"Stage"}))) {
		target.WaitPosition = ground->point;
		target.WaitRotate = wait.EulerAngles();
	}
}

// Replaces only the position and rotation; the scene and map remain those of the target.
void TakeBedside(Target& target) {
	const Target bed(TableAccessor::FastTravel()->Item(gimmick::GimmickUtil::GetIntoHomeFastTravelIDFromBed()));
	target.Position = bed.Position;
	target.Rotate = bed.Rotate;
}

void ShowOnWorldMap(const Target& target) {
	MAPICONFACILLITY::Defs icon = {};
	for (const HOUSEPARAM& house : *TableAccessor::HouseParam()) {
		// On a field map each house is skipped, so the icon stays zero. Indoors the first house
		// with this map decides it.
		if (target.IsFieldMap || house.partmap_id != target.PartMapId) continue;
		icon = house.iconId;
		break;
	}
	WorldMapManager::Instance()->SetPlayerInFacility(!target.IsFieldMap, icon);
}

Task<> ReturnToTitleAndSaySo() {
	scene::SceneChanger::Instance()->GoTitle();
	// Waits for the title scene and for the loading screen to close, so that the message opens
	// over a title the player can see.
	co_await Until([] { return Scene::Find("Title") && !Loading().IsOpen(); });
	UIManager::Instance()->OpenCommonDialog({.text = UIUtil::Message(FieldText::FIELD_TRAVEL_FAILED),
											 .type = DialogType::OK,
											 .defaultButton = DialogButton::OK});
}

}

Target::FastTravelTarget(const FASTTRAVEL& ftInfo)
	: Position(ToVector(ftInfo.position)), Rotate{0, ftInfo.rotate, 0}, WaitPosition(ToVector(ftInfo.wait_position)),
	  WaitRotate{0, ftInfo.wait_rotate, 0}, PartMapId(ftInfo.partmapID), FastTravelId(ftInfo.uid),
	  IsOasis(ftInfo.isOasis == 1), NeedSetAnimalPos(ftInfo.wait == 1),
	  TravelPointObjectName(ftInfo.travelPointObject) {
	const PARTMAP& map = TableAccessor::PartMap()->Item(PartMapId);
	SceneId = map.sceneID;
	IsFieldMap = map.partMapType == Field;
}

// A target for a saved game: the map comes from the table, the pose and camera from the player's
// saved data.
Target::FastTravelTarget(const PARTMAP& partMapData)
	: SceneId(partMapData.sceneID), PartMapId(partMapData.uid), IsFieldMap(partMapData.partMapType == Field),
	  FromContinue(true) {
	const PlayerInfo& saved = GameInfo::Instance()->PlayerInfo();
	Position = saved.CurPos;
	Rotate = {0, saved.CurRotY, 0};
	CameraPos = saved.CameraPos;
	CameraRot = saved.CameraRot;
}

// The travel as a whole

void PartMapManager::RequestFastTravel(FASTTRAVEL::Defs fastTravelDefs) {
	StartTravel(Target(TableAccessor::FastTravel()->Item(fastTravelDefs)));
}

void PartMapManager::RequestFastTravel(PARTMAP::Defs partmapId, bool devMode) {
	Target target(TableAccessor::PartMap()->Item(partmapId));
	target.DevMode = devMode;
	// The constructor marks the target as a continued game, which a dev-mode travel is not.
	target.FromContinue = !devMode;
	StartTravel(std::move(target));
}

void PartMapManager::StartTravel(FastTravelTarget target) {
	if (IsRunning()) return;
	// The target is stored before the travel starts, because its steps read it from the member and
	// not from a parameter.
	_fastTravelTarget = std::move(target);
	_travel = WatchTravel();
}

// Runs the travel as a task of its own and looks at it once a frame, so that one which never ends
// can be given up. A failure inside it and the time limit both end in the same handler, which
// takes the player to the title.
Task<> PartMapManager::WatchTravel() {
	Task<> travel = RequestFastTravelImpl();
	const Finally stopped([&] { travel.Stop(); });
	try {
		// While the player is away from the game, nothing moves and no time counts.
		for (float waited = 0; !travel.IsDone();
			 waited += GameInfo::Instance()->IsFocus() ? Time::UnscaledDelta() : 0) {
			if (waited > TRAVEL_TIME_LIMIT) Fail("it is stuck in the state {}", EnumName(_state));
			co_await NextFrame();
		}
		// The travel is already done here; awaiting it brings out the error it may have ended
		// with.
		co_await travel;
	} catch (const Cancelled&) {
		// Being cancelled is no failure, so it passes on without a return to the title.
		throw;
	} catch (...) {
		LogCaughtError("the travel");
		// Stopped before the cleanup, so that no step of the travel runs on while its list and
		// state are reset.
		travel.Stop();
		EndTravel();
		_state = ManagerState::PreFastTravel; // until the title: no new travel begins, and late scenes go again
		FinishedFastTravelCallback.Clear();
		FinishedFastTravelCallbackAfterFade.Clear();
		ReturnToTitleAndSaySo().Forget();
	}
}

// Shared by the successful and the failed end. Without it, the clock that LoadTargetPlace stops
// would stay stopped.
void PartMapManager::EndTravel() {
	_waitInitializeList.clear();
	EnvironmentManager::Instance()->SetActiveTimeElapsed(TimeLockId::FastTravel, true);
}

// Sets the state before each of the three phases, so a travel that gets stuck is reported with the
// phase it was in. The last state, EnableUpdate, is set by FinishedFastTravel once the screen has
// opened.
Task<> PartMapManager::RequestFastTravelImpl() {
	_state = ManagerState::PreFastTravel;
	co_await LeavePlace();
	_state = ManagerState::FastTravelling;
	co_await LoadTargetPlace();
	_state = ManagerState::FinishFastTraveling;
	co_await FinishedFastTravel();
}

// Leaving

Task<> PartMapManager::LeavePlace() {
	const auto gimmicks = gimmick::GimmickManager::Instance();
	Traveller::LockCamera(true);
	if (const auto pause = UIManager::Instance()->UIPauseUtil()) pause->UnPause();
	// The screen must cover the view before the place is taken apart.
	co_await Loading().Open();
	gimmicks->SetRequestedfastTravelFlag();
	// The player of a game that is being left for a saved one is still about, until the new scene has its own.
	co_await Until([&] { return _isPlayerSceneLoaded && Traveller::IsReady(); });
	// Only after the wait above is there a player to freeze. Release in OpenOnArrival undoes it.
	Traveller::Freeze();

	gimmicks->RequestFastTravel();
	OptionMenuManager::Instance()->FinishOptionMenu();
	MainMenuManager::Instance()->FinishMainMenu();
	CameraManager::Instance()->SetActiveMainCamera(false);
	// A scene still loading could otherwise come in after the unloading and be left over.
	co_await Until([&] { return _asyncLoadingSceneList.empty(); });
	DropIconItemManager::Instance()->DeleteMineDropItem();
	co_await UnloadAllPartMaps();
	// Comes after the unloading, when the old maps no longer use their textures.
	Texture::FreeUnseen();
}

// Loading

Task<> PartMapManager::LoadTargetPlace() {
	const PARTMAP& map = TableAccessor::PartMap()->Item(_fastTravelTarget.PartMapId);
	// This error goes to WatchTravel, which ends the travel at the title.
	if (map.sceneID == SCENE::Dummy) Fail("the travel point {} leads to no scene", int(_fastTravelTarget.FastTravelId));
	ui::AutoTalkManager::Instance()->DeleteAll();
	_gridManager.Reset();
	_gridManager.Initialize(map.uid, map.PartMapSettings);
	_isFieldMap = _fastTravelTarget.IsFieldMap;

	EnvironmentManager& environment = *EnvironmentManager::Instance();
	environment.SetActiveTimeElapsed(TimeLockId::FastTravel, false);
	environment.ClimateAreaChecker().RequestFastTravel();
	environment.LocalAreaChecker().RequestFastTravel();
	if (!_isFieldMap) SoundManager::Instance()->RequestFastTravel();

	// The background scene's controller registers itself when it starts, so later travels find it
	// and skip this load.
	if (!_bgCtrl) co_await scene::SceneChanger::Instance()->LoadSceneAdditiveAsync(SCENE::BackgroundArea);
	for (const SCENE::Defs scene : _gridManager.GetLoadTargetScenes()) co_await LoadPartMap(scene);
	co_await Until([&] { return _gridManager.IsAllLoaded(); });
}

void PartMapManager::PartMapSettings(int32_t partMapType) {
	EnvironmentManager& environment = *EnvironmentManager::Instance();
	CameraManager& camera = *CameraManager::Instance();
	// Both flags are written for each type of map, so going from a mine to a room turns the one
	// off and the other on.
	environment.EnvironmentParam()._mineLighting = partMapType == Mine;
	environment.EnvironmentParam()._roomLighting = partMapType == Room;
	if (partMapType == Field) camera.SetCameraBackGroundType(Camera::Clear::Sky);
	if (partMapType == Room || partMapType == Mine) {
		camera.SetCameraBackGroundType(Camera::Clear::Color);
		environment.Weather().EnterRoom();
		environment.EnvEffect().EnterRoom(_isBreakDown);
	}
	if (_bgCtrl) _bgCtrl->SetEventRoot(partMapType != Mine);
	// Cleared for each type of map, though only a room or mine passes it on, so it affects one
	// arrival at most.
	_isBreakDown = false;
}

// Arriving

Task<> PartMapManager::FinishedFastTravel() {
	// A reference, so the pose that CalculateFastTravelPos writes into the member is the one that
	// Place and the later steps use.
	const Target& target = _fastTravelTarget;
	_gridManager.ActivateGrassData();
	StartIngame();
	if (_bgCtrl) co_await _bgCtrl->StartAsync();

	CalculateFastTravelPos();
	Traveller::Place(target);
	ShowOnWorldMap(target);
	co_await NextFrame();

	DropIconItemManager::Instance()->OnLoadScene();
	EnvironmentManager::Instance()->ClimateAreaChecker().OnFinishedFastTravel(target.FastTravelId);
	FinishedFastTravelCallback();
	Traveller::BringWaitingAnimal(target);
	Traveller::PlaceCamera(target);
	FixRenderPipelineAsset();

	co_await InitializeArrival();
	co_await OpenOnArrival();

	// Set only after the screen has opened and the animal house, if there is one, has finished
	// loading.
	_state = ManagerState::EnableUpdate;
	gimmick::GimmickManager::Instance()->OnFinishedFastTravelAfterFadeFinish().Forget();
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::Player);
	evet::EventManager::Instance()->OnFinishedFastTravel(target.SceneId);
}

void PartMapManager::StartIngame() {
	EnvironmentManager::Instance()->StartIngame();
	evet::EventManager::Instance()->StartIngame();
	UIManager::Instance()->StartIngame();
	DropIconItemManager::Instance()->StartIngame();
}

// Settles the arrival pose, the first matching case winning: dev mode, a continued game slept in
// bed, a field map, then indoors. Where no case finds a point, the pose from the table or the save
// stays. The target's scene must be loaded, because points are searched below its root.
void PartMapManager::CalculateFastTravelPos() {
	Target& target = _fastTravelTarget;
	const SceneObject& root = _loadedPartMap[target.SceneId]->Host();
	const std::string& name = target.TravelPointObjectName;
	const GameInfo& game = *GameInfo::Instance();
	if (target.DevMode) {
		FindPointAbove(root, target);
	} else if (target.FromContinue && game.SleepOnBed) {
		TakeBedside(target);
	} else if (target.IsFieldMap) {
		// A field target without a point's name keeps its own pose, which is how a continued game
		// returns to its saved spot.
		if (name.empty()) return;
		const Ref<SceneObject> point = root.Find(name) ? root.Find(name) : Host().Find(name);
		if (point) FindPointInField(*point, target);
	} else if (game.SleepOnBed) {
		// Takes the saved position only; the rotation stays the target's.
		target.Position = game.PlayerInfo().CurPos;
	} else if (const Ref<SceneObject> entrance = root.Find("PlayerEnterPoint")) {
		// Indoors the map's entrance wins over the point named by the target.
		TakePoseOf(*entrance, target);
	} else if (const Ref<SceneObject> point = name.empty() ? nullptr : root.Find(name)) {
		TakePoseOf(*point, target);
	}
}

void PartMapManager::FixRenderPipelineAsset() const {
	constexpr int lampsIndoors = 8;
	Light::SetLampLimit(_isFieldMap ? 0 : lampsIndoors);
	RenderPipelineExSetter::ChangeShadowParam(_isFieldMap);
}

// What the player sees first is ready before the screen opens.
Task<> PartMapManager::InitializeArrival() {
	// Each waiting map gets InitializePre, but only the arrival map is finished behind the screen.
	// With A, B and C waiting and an arrival in B, B is completed here, and A and C follow in
	// OpenOnArrival.
	for (const Ref<PartMapRoot>& root : _waitInitializeList) root->InitializePre();
	const Ref<PartMapRoot> arrival = _loadedPartMap[_fastTravelTarget.SceneId];
	// Taken off the list so that OpenOnArrival doesn't initialize it a second time.
	std::erase(_waitInitializeList, arrival);
	co_await arrival->InitializeAfter();
	// A failure among the villagers is kept to itself, so the player still arrives.
	co_await FailAlone("the villagers' arrival", gimmick::GimmickManager::Instance()->OnFinishedFastTravelPreFadeFinish(
													 _gridManager.SettingsId()));
}

Task<> PartMapManager::OpenOnArrival() {
	// Undoes the camera lock and the freeze of LeavePlace while the screen still hides the change.
	Traveller::LockCamera(false);
	CameraManager::Instance()->ResetFreeCameraPosAngle(false);
	CameraManager::Instance()->ChangeSwtichMode(cam::CameraMode::OverrHead);
	Traveller::Release();
	co_await Loading().Close();
	if (_fastTravelTarget.FromContinue) Loading().SetLoadingFadeLock(false);

	FinishedFastTravelCallbackAfterFade();
	EnvironmentManager::Instance()->LocalAreaChecker().OnFinishedFastTravel(_fastTravelTarget.FastTravelId);
	// Started without waiting, so the player can already look around. This must come before
	// EndTravel, which empties the list.
	for (const Ref<PartMapRoot>& root : _waitInitializeList) root->InitializeAfter().Forget();
	EndTravel();
	// Without an animal house this ends at once. Otherwise its loading still counts as part of the
	// travel, and against the time limit.
	co_await Until(
		[] { return !AnimalHouseManager::ExistsInstance() || !AnimalHouseManager::Instance()->IsLoading(); });
}
