// The map's life: its start, its frames, and its changes between the small map and the page.

#include "game/ui/map/WorldMapManager.h"

#include "engine/base/Failure.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "game/chara/family/ChildInfo.h"
#include "game/contests/TournamentManager.h"
#include "game/core/state/GameInfo.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/items/quest/QuestInfo.h"
#include "game/player/PlayerManager.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/message/MessageManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIPinchingSlider.h"
#include "game/ui/map/DowsingMapController.h"
#include "game/ui/map/MapMotion.h"
#include "game/ui/map/WorldMapCursor.h"
#include "game/ui/map/WorldMapManagerStates.h"
#include "game/ui/map/WorldMapMapImage.h"
#include "game/ui/map/WorldMapTodoBalloon.h"
#include "game/ui/map/icons/CharacterIcons.h"
#include "game/ui/map/icons/PlaceIcons.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "game/ui/widget/UIButtonBase.h"

COMPONENT(WorldMapManager)
void WorldMapManager::Publish(Publisher& map) {
	using Map = WorldMapManager;
	map.Required("page", &Map::_page);
	map.Required("pageWindow", &Map::_viewRange);
	map.Required("minimap", &Map::_minimapUIElm);
	map.Required("minimapWindow", &Map::_minimapWindow);
	map.Required("mask", &Map::_maskElm);
	map.Required("cover", &Map::_fadeCanvasGroup);
	map.Required("entity", &Map::_mapEntityCanvasGroup);
	map.Required("image", &Map::_imageEntity);
	map.Required("dowsingMap", &Map::_dowsingMapController);
	map.Required("minimapFade", &Map::_minimapBlackFade);

	map.Required("dragTarget", &Map::_dragTarget);
	map.Required("resetButton", &Map::_resetPositionButton);
	map.Required("walk", &Map::_walk);
	map.Required("moveButton", &Map::_moveStartButton);
	map.Required("zoomSlider", &Map::_zoomSlider);
	map.Required("cursor", &Map::_cursor);
	map.Required("selection", &Map::_cursorTween);
	map.Required("marker", &Map::_autoMoveMarker);
	map.Required("nameLabel", &Map::_icon_name_Text);
	map.Required("pinMark", &Map::_common_pin);
	map.Required("balloons", &Map::_todoIconBalloons);

	map.Required("playerIcon", &Map::_playerIcon);
	map.Required("pinIcon", &Map::_freePointPinIcon);
	map.Required("facilities", &Map::_facillityRoot);
	map.Required("placeNames", &Map::_placeNameRoot);
	map.Required("changeObjects", &Map::_changeObjectRoot);
	map.Required("lowIcons", &Map::_overCoverIconRoot_LowPriority);
	map.Required("highIcons", &Map::_overCoverIconRoot_HighPriority);
	map.Required("travelIcon", &Map::_ftIconTemplate);
	map.Required("fishingIcon", &Map::_fishSpotIcon);
	map.Required("villagerIcon", &Map::_npcIconTemplate);
	map.Required("childIcon", &Map::_childIconTemplate);
	map.Required("mobIcon", &Map::_mobNpcIconBase);
	map.Required("findIcon", &Map::_itemRootIcon);
	map.Required("cropIcon", &Map::_itemCklIcon);
	map.Required("animalIcon", &Map::_animalIcon);

	map.Optional("imageSize", &Map::_mapImageBaseSize);
	map.Optional("mapSize", &Map::_mapSize);
	map.Optional("worldSize", &Map::_worldSize);
	map.Required("scales", &Map::_scaleList);
	map.Required("moveTimes", &Map::_posResetTimeList);
	map.Optional("minimapScale", &Map::_minimapScale);
	map.Optional("minemapScale", &Map::_minemapScale);
	map.Optional("detailIconScale", &Map::_onDetailIconScaleRate);
	map.Optional("minimapIconScale", &Map::_minimapIconScale);
	map.Optional("cursorSpeed", &Map::_cursorSpeed);
	map.Optional("pinchSensitivity", &Map::_pinchSensitivity);
	map.Optional("padSensitivity", &Map::_pinchSensitivity_Pad);
	map.Optional("doubleTapInterval", &Map::_doubleTapInterval);
	map.Required("fastTravelFlag", &Map::_fastTravelUnlockFlag);
}

WorldMapManager::WorldMapManager() = default;
WorldMapManager::~WorldMapManager() = default;

// The class's own ExternalUpdate(float) is empty, so only the late pass gets a valid priority. The
// update without an argument is called from outside.
void WorldMapManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::InValid, UpdatePriority::InValid, UpdatePriority::Normal);
}

void WorldMapManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::OpenMenu); }

// Starting

Task<> WorldMapManager::Initialize() {
	// A second call returns at once, even while the first is still waiting below. Its end
	// therefore doesn't mean that the map is ready; Initialized() tells that.
	if (_initialized || _isInitializing) co_return;
	_isInitializing = true;
	const Finally done([this] { _isInitializing = false; });
	co_await Until(
		[] { return SoundManager::Instance()->IsInitialized() && EffectManager::Instance()->IsInitialized(); });

	// With the header's values this is 720 / 1200 = 0.6, so 100 metres become 60 units on the map.
	// It has to be known before the dowsing map, which gets 0.6 * 8 = 4.8, and before positions
	// are converted.
	_convertRate = _mapSize / _worldSize;
	// Half the distance between the widest scale and that of the small map: (4 - 1) / 2 = 1.5 with
	// the header's values.
	_pinchRate = (_minimapScale - _scaleList[0]) / 2;
	_imageEntity->Init(*_viewRange, _mapImageBaseSize, *_cursor);
	_dowsingMapController->Init(_convertRate * _minemapScale);
	InitIcons();
	// The machine must exist before _initialized is set, because the methods that check that flag
	// go on to use the machine without a test for null.
	InitStateMachine();
	InitControls();
	Subscribe();
	// This has to come before OnChangeDevice below, which does nothing on a map that is not
	// initialised.
	_initialized = true;
	_isActive = true;

	// The device in use is passed on by hand, so that the button prompts are right before the
	// player first changes it.
	const auto input = InputSystemManager::Instance();
	OnChangeDevice(input->CurrentDevice(), input->CurrentGamepadType());
	OnLoadFinished();
}

void WorldMapManager::InitStateMachine() {
	_stateMachine = std::make_unique<WorldMapManagerStateMachine>();
	_stateMachine->AddState(std::make_shared<WorldMapManagerMinimapState>(*this));
	_stateMachine->AddState(std::make_shared<WorldMapManagerCursorState>(*this, _cursorSpeed));
	_stateMachine->AddState(std::make_shared<WorldMapManagerFtDialogState>(*this));
	_stateMachine->AddState(std::make_shared<WorldMapManagerIdlingState>(*this));
	_stateMachine->AddState(std::make_shared<WorldMapManagerFtRestrictState>(*this));
	_stateMachine->AddState(
		std::make_shared<WorldMapManagerTabAnimState>(*this, *_page, _fadeCanvasGroup, _mapEntityCanvasGroup));
	_stateMachine->AddState(std::make_shared<WorldMapManagerEventMapState>(*this));
	// Comes last, since the executer is given the finished machine.
	_inputExec = std::make_unique<WorldMapManagerInputActionExecuter>(*_stateMachine);
}

void WorldMapManager::InitControls() {
	_dragTarget->OnPressCallback = {this, &WorldMapManager::OnPressMap};
	_dragTarget->OnDragCallback = {this, &WorldMapManager::OnDragMap};
	// A release is what counts as a tap. The press and drag handlers see the touch first.
	_dragTarget->OnReleaseCallback = {this, &WorldMapManager::OnTapMap};
	_resetPositionButton->Init([this](int) { OnPressResetPosition(); });
	_moveStartButton->Init([this](int) { OnPressAutoMove(); });
	// The place of a group in the published list decides its kind of request: the first gets 0,
	// the next 1. Changing the order in the template changes which requests the balloons show.
	for (int32_t type = 0; const auto& balloons : _todoIconBalloons)
		balloons->Init(QUESTTYPE::Defs(type++), {this, &WorldMapManager::OnTapTodo});
}

void WorldMapManager::Subscribe() {
	GameInfo& game = *GameInfo::Instance();
	game.QuestInfo().TodoChangedEvent.Subscribe({this, &WorldMapManager::SetTodoQuestId});
	game.QuestInfo().TodoRequestItemStateChangedEvent.Subscribe(
		{this, &WorldMapManager::SetTodoQuestRequestItemStatus});
	// The handler merely sets _needFlagReflesh. The work waits for the late update, so that many
	// flags changed in one frame cost a single refresh.
	game.OnFlagChange.Subscribe({this, &WorldMapManager::OnFlagChange});
	// The same handler runs once at the end of Initialize, for the game that is already loaded by
	// then.
	game.OnReInitialized.Subscribe({this, &WorldMapManager::OnLoadFinished});
	game.ChildInfo().OnGoToNextPhase.Subscribe({this, &WorldMapManager::OnChildPhaseChanged});
	Msg::MessageManager::Instance()->LanguageChanged.Subscribe({this, &WorldMapManager::OnChangeLanguage});
	InputSystemManager::Instance()->PlayerTouch().Pinched().Subscribe({this, &WorldMapManager::OnTouchPinch});
}

// Frames

void WorldMapManager::ExternalUpdate() {
	if (IsClosedWorldMap()) return;
	_zoomSlider->ExternalUpdate();
	if (_isLockUpdate) return;
	// The stick is read even during an animated move, while the buttons have to wait for its end.
	if (UIUtil::IsOnGamepad()) _inputExec->StickInputUpdate();
	if (UIUtil::IsOnGamepad() && !IsProccessAsyncMove()) _inputExec->ButtonUpdate();
	if (IsProccessAsyncMove()) return;

	// The time left for a second tap runs down to 0 and no further. It stands still during an
	// animated move, as the method has returned by then.
	_onTapCounter = Max(0.0f, _onTapCounter - Time::UnscaledDelta());
	_stateMachine->Update();
	// Follows the machine's update because the cursor's visibility depends on the state that this
	// may have changed.
	RefreshCursor();
	if (_cursor->Host().IsActive()) _cursor->CheckMostNearlyIcon(_imageEntity->Focus());
}

void WorldMapManager::ExternalLateUpdate(float) {
	if (!_initialized) return;
	// The mark is cleared before the refresh and not after it, so a flag that changes in the
	// course of the refresh is kept for the next frame.
	if (std::exchange(_needFlagReflesh, false)) {
		RefreshPlacementCondition();
		RefleshNpcIconBelongingVillage();
	}
	if (!IsProccessAsyncMove()) _stateMachine->LateUpdate();
	// While the mask is inactive nothing of the map can be seen. The balloons below belong to both
	// windows, the name and the frame to the page only.
	if (!_maskElm->Host().IsActive()) return;
	UpdateBalloons();
	if (IsClosedWorldMap()) return;
	_icon_name_Text->FollowIcon();
	// Set anew in each late update, since the scaled position of an icon changes with the zoom.
	if (_currentTargetIcon) worldmap::Place(_cursorTween->Host(), _currentTargetIcon->ScaledPosition());
}

void WorldMapManager::UpdateBalloons() {
	// One corner of the walking button is converted from the screen to the page window's own
	// coordinates, which puts it in the same units as the half size next to it.
	const Rect button = RectTransform::Of(_moveStartButton->Host()).ScreenArea();
	const WorldMapView view{
		.center = _imageEntity->Center(),
		.halfSize = _viewRange->Size() / 2,
		.buttons = _viewRange->ToLocal({button.x, button.y + button.height}),
		.scale = _currentScaleRate,
		.isRound = IsClosedWorldMap(),
	};
	for (const auto& balloons : _todoIconBalloons) balloons->ExternalUpdate(view);
}

// States

WorldMapManagerState WorldMapManager::CurrentState() const {
	return _stateMachine ? _stateMachine->Next() : State::None;
}

// The new state takes over at once, for the main menu updates nothing during a travel.
void WorldMapManager::GotoState(State state) {
	if (state == State::None || state == CurrentState()) return;
	// An animated move or zoom of the old state would otherwise go on shifting the map under the
	// new one. A pinch is ended for the same reason, before the machine changes over.
	_asyncMove.Stop();
	if (_pinch_Flag) EndPinch();
	_stateMachine->GotoState(state);
	_stateMachine->Update();
	RefreshCursor();
}

void WorldMapManager::ToWorldMapState(int sign) {
	if (!_initialized || CurrentState() == State::WorldMapCursor) return;
	_zoomSlider->Close(0);
	// The direction has to be set first, for GotoState updates the machine at once and the
	// animation starts with what it finds.
	_stateMachine->Get<WorldMapManagerTabAnimState>().StartInAnim(sign);
	GotoState(State::MainMenuTabAnim);
}

void WorldMapManager::ChangeTabWorldMap(int sign) {
	// Besides the small map this covers Idling, in which the page has already been left, and a map
	// that is not initialised.
	if (IsClosed()) return;
	// ShowAsPage restores this level when the page opens again. It must be saved here, before the
	// small map sets a level of its own.
	SaveCurrentScaleLevel();
	_stateMachine->Get<WorldMapManagerTabAnimState>().StartOutAnim(sign);
	GotoState(State::MainMenuTabAnim);
}

void WorldMapManager::CloseWorldMap() {
	// Without the check GotoState would use a machine that doesn't exist yet, since CurrentState
	// then gives None, which differs from MiniMap.
	if (_initialized) GotoState(State::MiniMap);
}

bool WorldMapManager::IsBusy() const {
	// The present state may be null even after the start, so it is tested before it is asked.
	return IsProccessAsyncMove() || (_initialized && _stateMachine->NowState() && _stateMachine->NowState()->IsBusy());
}

// The small map

void WorldMapManager::HangIn(SceneObject& window, float cornerRadius) {
	_maskElm->Host().SetParent(&window, false);
	_maskElm->Host().SetFirstSibling();
	_maskElm->radius = cornerRadius;
}

// Undoes what the page leaves behind (chosen icon, walking goal, slider, lock) before the map is
// hung into the small window. ShowAsPage is its counterpart.
void WorldMapManager::ShowAsMiniMap() {
	SetTargetIcon(nullptr);
	SetAutoMovePosition({});
	_autoMoveMarker->SetState(WorldMapAutoMoveMarker::State::Disable);
	_zoomSlider->Close(0);
	// The page may be left while its touches are locked. If the lock stayed, ExternalUpdate would
	// stop early the next time the page is open.
	_isLockUpdate = false;
	SetActiveMap(false);

	HangIn(_minimapWindow->Host(), _minimapWindow->Width());
	_minimapBlackFade->SetActive(true);
	for (const auto& [id, icon] : _instancedIconDictionary) icon->OnMiniMapSettings(true);
	SetScaleLevel(MapScaleLevel::Detail);
	SetLockInAnim(false);
	PlayTodoIconIn();
	// Places the map on the player now, so that the small window doesn't show the page's last
	// position until the next update.
	UpdateMiniMap();
}

void WorldMapManager::UpdateMiniMap() {
	RefreshFieldUI();
	// Comes before the return below, because the dowsing map and the player's icon need the new
	// position even when the small map is hidden, as in the mine.
	FollowPlayer();
	if (!_minimapUIElm->IsActiveSelf()) return;
	const Vector2 player = _playerIcon->ScaledPosition();
	_imageEntity->SetMapPositionNonLimit(player);
	_minimapBlackFade->OnMinimapUpdate();
	for (const auto& [id, icon] : _instancedIconDictionary) icon->OnMiniMapAction(player);
}

// Indoors the arrow stands upright on the building.
void WorldMapManager::FollowPlayer() {
	const Ref<SceneObject> player = PlayerManager::Instance()->PlayerTransform();
	if (!player) return;
	// The map turns the world's axes over. A yaw of 0 looks along +z, which is down on the map, so
	// the upright arrow is turned by 180 degrees. A yaw of 90 looks along +x and gives 90, a
	// quarter turn to the left.
	const Quaternion heading = Quaternion::Euler(0, 0, 180 - player->EulerAngles().y);
	if (_isPlayerInMine) {
		_dowsingMapController->SetMapPositionNonLimit(player->Position());
		_dowsingMapController->SetPlayerRotate(heading);
	}
	const auto building = _instancedIconDictionary.find(_playerBelongingFacility);
	// On the field the arrow follows the player; elsewhere it takes the place of the building's
	// icon. If no icon has the stored key, it stays where it was last.
	if (PartMapManager::Instance()->IsFieldMap()) {
		_playerIcon->Data().SetPosition(ConvertPositionWsToCs(player->Position(), false));
		_playerIcon->SetPlayerRotate(heading);
	} else if (building != _instancedIconDictionary.end()) {
		_playerIcon->Data().SetPosition(building->second->Data().Position);
		_playerIcon->SetPlayerRotate(Quaternion::Identity);
	}
}

void WorldMapManager::RefreshFieldUI() {
	// What both small maps need in order to show. The instance of the HUD is tested for existence
	// before it is used, so the order of these conditions matters. The field and the mine then
	// choose between the two maps.
	const bool hudShows = _isActive && !_isFieldUIHidden && CurrentState() == State::MiniMap &&
						  UIIngame::ExistsInstance() && UIIngame::Instance()->Host().IsActive() &&
						  PlayerManager::Instance()->PlayerTransform();
	_minimapUIElm->SetActive(hudShows && PartMapManager::Instance()->IsFieldMap() &&
							 !tournament::TournamentManager::Instance()->IsHideMap());
	_dowsingMapController->Host().SetActive(hudShows && _isPlayerInMine && !_dowsingMapController->LockUIActive);
}

// Independent of HideFieldUI: each has its own flag, and the small maps show only if both allow
// it. Ending one kind of hiding thus can't undo the other.
void WorldMapManager::SetActive(bool active) {
	_isActive = active;
	RefreshFieldUI();
}

void WorldMapManager::SetDebugActive(bool isActive) {
	// The page goes first, as the small maps show in the MiniMap state alone.
	CloseWorldMap();
	SetActive(isActive);
}

void WorldMapManager::HideFieldUI() {
	_isFieldUIHidden = true;
	RefreshFieldUI();
}

// A scene may have moved everybody, and the map doesn't get its frames until it ends.
void WorldMapManager::ShowFieldUI() {
	_isFieldUIHidden = false;
	// With the page open only the flag changes. ShowAsMiniMap takes it into account on the way
	// back.
	if (CurrentState() == State::MiniMap) UpdateMiniMap();
}

// The page

// No cover opens on Dellby's map, so there is only the map to be seen.
Task<> WorldMapManager::PlayOpenMapCoverAnim() {
	if (CurrentState() == State::EventMap) co_await NextFrame();
}

void WorldMapManager::ShowAsPage(bool centersPlayer) {
	constexpr float CORNER_RADIUS = 34;
	_dowsingMapController->OffDowSing(true);
	// Hides the small maps, provided that the state has already changed from MiniMap when this
	// method is called.
	RefreshFieldUI();
	SetActiveMap(true);
	HangIn(_viewRange->Host(), CORNER_RADIUS);
	_minimapBlackFade->SetActive(false);
	_walk->SetActive(PartMapManager::Instance()->IsFieldMap());
	for (const auto& [id, icon] : _instancedIconDictionary) icon->OnMiniMapSettings(false);
	// A pinch hides the frame and the name of the chosen icon, so they are brought back here.
	ShowTarget(true);
	OnChangeLanguage(); // The farm's name is the player's to choose.
	gimmick::GimmickManager::Instance()->CharaSchedule().CheckQuestStartEvent();
	// The level comes before the centring, because the player's scaled position depends on the
	// zoom. In the other order the map would be centred on a point of the old scale.
	SetScaleLevel(PreScaleLevel);
	if (centersPlayer) SetMapPosition(_playerIcon->ScaledPosition());
}

void WorldMapManager::SetActiveMap(bool active) { _page->SetActive(active); }

void WorldMapManager::SetActiveTouch(bool active) {
	_isLockUpdate = !active;
	_mapEntityCanvasGroup->SetTouchable(active);
	MainMenuManager::Instance()->SetActiveTouch(active);
}

// Derives both settings afresh from state, lock, pinch and device, so it has to be called after a
// change to one of them. ExternalUpdate also does so in each frame that gets that far.
void WorldMapManager::RefreshCursor() {
	const bool isSelecting = CurrentState() == State::WorldMapCursor;
	_mapEntityCanvasGroup->SetTouchable(isSelecting && !_isLockUpdate);
	_cursor->SetActive(isSelecting && !_pinch_Flag && UIUtil::IsOnGamepad());
}

void WorldMapManager::ShowCursorGuide() const { _cursor->SetOperateGuide(); }

void WorldMapManager::OnChangeDevice(Device device, GamepadType type) {
	// A change of device before the start may be dropped here, since Initialize passes on the
	// current one itself.
	if (!_initialized) return;
	for (const auto& [button, key] : {std::pair{_resetPositionButton, OPERATEGUIDEBUTTONPARAM::Y},
									  std::pair{_moveStartButton, OPERATEGUIDEBUTTONPARAM::X}}) {
		button->GuideIcon()->Initialize(key, type);
		button->GuideIcon()->SetActive(device == Device::Gamepad);
	}
	_dowsingMapController->OnChangeTargetDevive(device, type);
	EndPinch(); // for a stick that is put down in the middle of a zoom
	RefreshCursor();
	// Without a gamepad the cursor is hidden, so an offset left by the stick is taken back.
	if (!IsClosed() && device != Device::Gamepad) _imageEntity->ResetCursorPos();
}

// The cursor's prompts would cover those of a dialog, a tip or a list.
void WorldMapManager::ChangeOperateGuide(Id<OPERATEGUIDEGROUP> guide, bool forceChange) {
	const bool isCursorFree = CurrentState() == State::WorldMapCursor && !UIManager::Instance()->IsShowingTipsDialog();
	// A forced change skips both conditions, that of the state and that of the open tip.
	if (forceChange || isCursorFree) MainMenuManager::Instance()->ChangeOperateGuide(guide.Key());
}
