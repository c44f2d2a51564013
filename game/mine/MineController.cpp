/*
 * Builds, runs and clears the floors of one visit to a mine. InitByMineManager creates the asset
 * maker and the area maker, on which the rest depends. For a change of floor, TearDown removes the
 * old one and CreateFloor builds either a rest area or a floor for digging; both let the player in
 * before they set createdArea. ExternalUpdate does nothing without that flag, and so never sees a
 * floor that is half built.
 */
#include "game/mine/MineController.h"

#include "engine/base/Owned.h"
#include "engine/navigation/NavMeshData.h"
#include "engine/physics/Rigidbody.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/field/Traveller.h"
#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineActionGauge.h"
#include "game/mine/MineInfo.h"
#include "game/mine/MineManager.h"
#include "game/mine/floor/MineAreaMaker.h"
#include "game/mine/floor/MineAssetMaker.h"
#include "game/mine/floor/MineElementController.h"
#include "game/mine/floor/MineRestAreaControll.h"
#include "game/mine/floor/MineTrapHole.h"
#include "game/mine/floor/MineWall.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/ui/hud/UIAreaName.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/map/DowsingMapController.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/MineFloorParam.h"

namespace {

constexpr float SETTLING_TIME = 0.5f;        // seconds in which the camera and the ground follow a new floor
constexpr Vector3 START_STEP = {0, 0, 0.8f}; // from the start position towards the camera

MineInfo& Progress() { return GameInfo::Instance()->MineInfo(); }
MINEPARAM::Defs MineId() { return MineManager::Instance()->MineID(); }
WorldMapManager& WorldMap() { return *WorldMapManager::Instance(); }

bool IsRestFloor(int32_t floor) {
	const MINEPARAM& mine = TableAccessor::MineParam()->Item(MineId());
	// With an interval of 5, floors 5 and 10 are for rest. An interval of 0 means none, and has to
	// be ruled out before the remainder, which would divide by it.
	return mine.IsExtraFlag != 1 && mine.floor_interval != 0 && floor % mine.floor_interval == 0;
}

}

COMPONENT(MineController)
void MineController::Publish(Publisher& mine) {
	PartMapFieldEntityBase::Publish(mine);
	mine.Required("hole", &MineController::_holeEvent);
	mine.Required("stones", &MineController::_stoneRoot);
	mine.Required("events", &MineController::_eventController);
	mine.Optional("cellSize", &MineController::_cellSize);
	mine.Optional("pitSize", &MineController::_pitholeEffectSize);
	mine.Optional("pitShadowSize", &MineController::_pitholeShadowSize);
}

// A visit.

void MineController::OnStart() { MineManager::Instance()->RegisterMineCtrl(this).Forget(); }

Task<> MineController::InitByMineManager() {
	_stageLayerMask = Layers::Mask({"Stage"});
	_dowsingMapController = WorldMap().SetInMine(true);
	// Floors count from 1, even if the manager names a lower start.
	_currentFloor = Max(MineManager::Instance()->StartFloor(), 1);
	_assetMaker = std::make_shared<MineAssetMaker>(Host(), *_stoneRoot, DestroyToken());
	// The area maker gets the assets from this object, so they must be loaded first.
	co_await _assetMaker->Init();

	_areaMaker = std::make_shared<MineAreaMaker>(_cellSize, _assetMaker, DestroyToken());
	_areaMaker->PitHoleDefault_Appear = Debug_Pithole_Default_Appear;
	Progress().SetReachedFloor(MineId(), _currentFloor);
	Progress().SetEnteredFlag(MineId(), true);
	co_await _areaMaker->UpdateCurrentFloorParam(_currentFloor, true);

	// Touch and gamepad have a gauge each, but both buttons end up in the same handler.
	UIIngame::Instance()->MineActionGauge().UIButton().Init({this, &MineController::OnTapActionButton});
	UIIngame::Instance()->MineActionGauge_pad().UIButton().Init({this, &MineController::OnTapActionButton});
	CameraManager::Instance()->SetMineSettings(true);
}

// The travel may have moved the player to its own goal since the floor has placed them.
Task<> MineController::Initialize(PartMapContext context) {
	// The start position is set while the floor is being built; before that InitPlayerPos would
	// use a stale one.
	co_await Until([] { return MineManager::Instance()->IsCreatedArea(); }, DestroyToken());
	_context = std::move(context);
	InitPlayerPos();
	co_await NextFrame(DestroyToken());
}

void MineController::ExternalUpdate(float dt) {
	if (!PlayerManager::Instance()->Player() || !Is(createdArea)) return;
	Set(initPlayerPos, true);
	if (_dowsingMapController) _dowsingMapController->ExternalUpdate(dt);
	// A rest area has neither elements nor falling stones, so the remainder of the update is left
	// out.
	if (Is(isRestArea)) return _restArea->ExternalUpdate(dt);

	const bool gamepad = UIUtil::IsOnGamepad();
	// While an event runs, the element under the cursor must stay as it is, since the event works
	// on it.
	if (!evet::EventManager::Instance()->EventIsRunning()) {
		UpdateCursoredElement(CursorPoint(gamepad));
		if (_dowsingMapController && CurrentElement())
			_dowsingMapController->SetCursoredElm(CurrentElement()->GetViewElmIndex());
	}
	for (FallStoneController& stone : _fallStoneControllers) stone.ExUpdate(dt);
	// Asked after the loop, so that the stones aren't ended while they are being stepped through.
	// Without stones 0 >= 0 holds too, so EndStoneFall has to cope with having nothing to end.
	if (_endStoneCount >= std::ssize(_fallStoneControllers)) EndStoneFall();
	// Stones go on falling during these two events, while the cursor and the elements stand still.
	if (Is(isHitEvent | isTrapHoleEvent)) return;
	UpdateCursor(gamepad);
	for (const Ref<MineElementController>& element : _elements) element->ExternalUpdate(dt);
}

// At the end of the program, any of the managers may have gone before.
void MineController::OnDestroy() {
	PartMapFieldEntityBase::OnDestroy();
	Navigation::Remove(_walkableGround);
	// InitByMineManager sets this pointer before its first wait, together with the map's mine
	// mode. If it is null, there is nothing below to undo.
	if (!_assetMaker) return;
	_assetMaker->ReleaseAll();
	EndStoneFall();
	if (MineManager::ExistsInstance()) MineManager::Instance()->UnRegisterMineCtrl();
	if (CameraManager::ExistsInstance() && CameraManager::Instance()->FreeCamera())
		CameraManager::Instance()->SetMineSettings(false);
	if (WorldMapManager::ExistsInstance()) {
		if (_dowsingMapController) _dowsingMapController->Clear();
		WorldMap().UpdateMineIconText(false, _currentFloor);
		WorldMap().SetInMine(false);
	}
	if (evet::EventManager::ExistsInstance()) HideAllArea();
	if (UIIngame::ExistsInstance()) UIIngame::Instance()->AreaName().Hide();
}

// Floors.

Task<> MineController::CreateNextMineArea(bool isHoleEvent, bool debug) {
	TearDown();
	// Asked before CreateFloor loads the next parameters, while the area maker still has those of
	// the floor being left.
	_getOffCountCache = _areaMaker->GetGetOffCount(isHoleEvent);
	// From floor 9, a drop of 3 with a deepest floor of 10 gives Min(12, 10) = 10. With `debug`
	// the same floor is built again.
	_currentFloor = Min(_currentFloor + (debug ? 0 : _getOffCountCache), _areaMaker->FloorMax());
	Progress().SetReachedFloor(MineId(), _currentFloor);
	return CreateFloor(isHoleEvent);
}

void MineController::TearDown() {
	EndStoneFall();
	// Stops ExternalUpdate from here on, as the elements are about to go.
	_stateFlag = None;
	DropIconItemManager::Instance()->DeleteMineDropItem();
	// The ground disappears below the player, who would fall until the next floor is there.
	// InitPlayerPos turns gravity on again.
	PlayerManager::Instance()->SetPlayerGravityUse(false);
	_eventController->TouchObject = nullptr;
	_curElementsIndex = -1;
	HideAllArea();
	// The list is emptied before the first Release, so whatever that sets off finds no element
	// that is half gone.
	for (const Ref<MineElementController>& element : std::exchange(_elements, {})) element->Release();
	// The pointer has to be null on the next floor, or HasRoomAt would take every place there for
	// free.
	if (_restArea) std::exchange(_restArea, nullptr)->Host().DestroyNow();
	if (_dowsingMapController) _dowsingMapController->OffDowSing(true);
}

Task<> MineController::CreateFloor(bool isHoleEvent) {
	// The choice of floor and the building below both need the parameters of the new floor.
	co_await _areaMaker->UpdateCurrentFloorParam(_currentFloor, false);
	if (IsRestFloor(_currentFloor)) co_return co_await CreateCheckPointArea(_currentFloor >= _areaMaker->FloorMax());
	co_await CreateMineArea(isHoleEvent);
	// Done last, so the walls are still on while LetPlayerIn fits them to the camera and lays the
	// ground.
	for (const Ref<MineElementController>& element : _elements) element->DisableWallRoot();
}

Task<> MineController::CreateMineArea(bool isHoleEvent) {
	MineAreaMaker::StartInfo start;
	if (Debug_MineArea_ViewAssetMode) {
		_elements = co_await _areaMaker->Debug_CreateAllElements(*this);
		start = co_await _areaMaker->Debug_GetStartPos(_currentFloor);
	} else {
		_elements = co_await _areaMaker->CreateElements(*this);
		// The elements have to exist before objects are put on them, and the start position is
		// known only then.
		start = co_await _areaMaker->CreateObjectsAndGetStartInfo(_currentFloor, isHoleEvent);
	}
	_areaMaker->Clear();
	_startPos = start.position;
	ShowOnDowsingMap();
	co_await LetPlayerIn();
	// Set after the player has settled, so neither the cursor nor the elements are updated before.
	Set(createdArea, true);
	WorldMap().UpdateMineIconText(true, _currentFloor);
}

Task<> MineController::CreateCheckPointArea(bool isFloorMax) {
	_restArea = co_await _assetMaker->GetRestArea();
	co_await _restArea->Init(_context, isFloorMax, _areaMaker->FloorParam().fishingSpot);
	// The visit can end while the rest area is loading. This leaves the task before it touches
	// anything of a destroyed mine.
	DestroyToken().ThrowIfCancellationRequested();
	_startPos = _restArea->GetStartPos();
	if (_dowsingMapController) _dowsingMapController->Clear();
	WorldMap().SetActiveDowsingMap(false);
	co_await LetPlayerIn();
	// Both flags go up together; with createdArea alone, ExternalUpdate would treat the rest area
	// as a floor for digging.
	Set(createdArea | isRestArea, true);
}

void MineController::ShowOnDowsingMap() const {
	WorldMap().SetActiveDowsingMap(true);
	if (!_dowsingMapController) return;
	// Each element adds its own part to the same record, which is then handed to the map as a
	// whole.
	MineData data{.CellSize = _cellSize};
	for (const Ref<MineElementController>& element : _elements) element->GetMapMineData(data);
	_dowsingMapController->SetMineData(std::move(data));
}

Task<> MineController::LetPlayerIn() {
	for (const Ref<MineWall>& wall : Host().GetAllBelow<MineWall>()) wall->FitToCamera();
	// The ground comes before the player, who is to stand on it.
	LayWalkableGround();
	Traveller::LockCamera(true);
	InitPlayerPos();
	co_await Seconds(SETTLING_TIME, DestroyToken());
	Traveller::LockCamera(false);
}

void MineController::LayWalkableGround() {
	constexpr float FINENESS = 0.25f; // metres
	// The ground of the previous floor has to go first, or both would be walkable at once.
	Navigation::Remove(_walkableGround);
	const Owned<NavMeshData> ground(new NavMeshData);
	ground->cell = ground->radius = FINENESS;
	ground->AddGround(Host());
	_walkableGround = Navigation::Add(*ground);
}

void MineController::InitPlayerPos() const {
	const Ref<chara::Player> player = PlayerManager::Instance()->Player();
	if (!player) return;
	// One step forward if that is plain floor, otherwise the start position itself.
	player->SetPos(HasRoomAt(_startPos + START_STEP) ? _startPos + START_STEP : _startPos);
	player->SetRotate(Quaternion::Euler(0, 180, 0));
	player->CloseClothsOneFrame();
	player->SetKinematic(false);
	// Clears the speed left from falling through a hole, which would otherwise carry on here.
	player->Rig()->SetVelocity({});
	PlayerManager::Instance()->SetPlayerGravityUse(true);
	CameraManager::Instance()->ResetCameraPosAngle(false);
}

// Whether the place is plain floor: no wall, rock, stair or trap.
bool MineController::HasRoomAt(Vector3 place) const {
	if (_restArea) return true;
	const MineFloorCell* cell = GetAnotherElmCell(GetCurrentCursorElmIndex(place));
	// The distance matters because the cell found need not contain the place. With cells 1.5 long,
	// the place has to lie less than 0.75 from the centre.
	return cell && cell->IsWalkable() && !cell->HasTrap() && Distance(cell->CenterPos, place) < _cellSize.y / 2;
}

// For the elements.

Ref<MineTouchableObject> MineController::NewDownStair() const { return _assetMaker->GetDownStair(); }
const MineTrapHole& MineController::HoleEventObject() const { return *_holeEvent; }
keys::EffectFile::Defs MineController::PitHoleEffect() const { return _assetMaker->PitHoleEffect(); }

// Keeps the map in step with the digging, if there is a map.
void MineController::NoticeCellHit(MineCellIndex cell) {
	if (_dowsingMapController) _dowsingMapController->SetHitedCell(cell.element, cell.cell);
}

// For developers.

void MineController::SetMineParam(Id<MINEPARAM> mineId) {
	MineManager::Instance()->SetMineParam(mineId.Key(), 1);
	MineManager::Instance()->StartCreateNextAreaTask(false);
}

Task<> MineController::SetFloorNum(int32_t floor) {
	// While a floor is still being built, TearDown would pull it away from under the running task.
	// Unlike CreateNextMineArea, this neither caps the number nor records the floor as reached.
	if (!Is(createdArea)) co_return;
	TearDown();
	_currentFloor = floor;
	co_await CreateFloor(false);
}

void MineController::DEBUG_SetHoleMode(bool appear) {
	// Before the area maker exists the call has no effect; InitByMineManager then takes the value
	// from Debug_Pithole_Default_Appear.
	if (_areaMaker) _areaMaker->PitHoleDefault_Appear = appear;
}
