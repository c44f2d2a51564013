/*
 * Runs one field: it converts between world positions and tiles, writes the state of the tiles
 * into a texture for the ground's shader, and follows the player across the grid. Initialize
 * prepares the ground, then the tiles, and sets _isLoaded last; until then ExternalUpdate and
 * OnDayFinished do nothing. Afterwards ExternalUpdate keeps _nowOn, and _select for a gamepad, up
 * to date, and the markers and the balloon follow from these. The player points back to the field
 * he is on, and ReleasePlayer undoes that.
 */
#include "game/farm/CropFieldController.h"

#include "engine/physics/Collider.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Texture.h"
#include "engine/world/Publish.h"
#include "game/chara/CharacterInputBase.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/farm/ActionArea.h"
#include "game/farm/CropAreaTrigger.h"
#include "game/farm/FarmInfo.h"
#include "game/field/grass/GrassCutActionController.h"
#include "game/gimmick/FieldWork.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HandItemController.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/balloons/UICropBalloon.h"
#include "game/ui/widget/UICursor.h"
#include "masterdata/CompostParamKeys.h"
#include "masterdata/CropFieldParamKeys.h"

namespace farm {

using evet::EventManager;
using fieldwork::Hud;
using fieldwork::ThePlayer;

namespace {

// What the ground's shader reads for each FurrowState.
constexpr std::array<float, 8> ColorValue = {0, 0.1f, 0.2f, 0.4f, 0.5f, 0.6f, 0, 0};

Vector3 FrontOf(const chara::Player& player) { return player.Position() + player.Host().Forward(); }

}

COMPONENT(CropFieldController)
void CropFieldController::Publish(Publisher& field) {
	field.Required("cropFieldId", &CropFieldController::_cropFieldId);
	field.Required("ground", &CropFieldController::_fieldMR);
	field.Optional("areaTrigger", &CropFieldController::_areaTrigger);
}

CropFieldController::CropFieldController() = default;
CropFieldController::~CropFieldController() = default;

// Loading.

// The field's events count only while the player is on it.
Task<> CropFieldController::Initialize(PartMapContext) {
	_eventCtrl = Host().Get<evet::EventController>();
	_collider = Host().Get<Collider>();
	_eventCtrl->TouchObject = this;
	// OnEnterTrigger registers the events again.
	EventManager::Instance()->UnRegisteEvent(_eventCtrl);

	_cropFieldInfo = GameInfo::Instance()->FarmInfo().GetCropFieldInfo(_cropFieldId);
	_numRow = Info().Row;
	_numCol = Info().Col;
	_length = Info().Param().length;
	// Without a usable ground _isLoaded stays false, so the field has no tiles and is never
	// updated.
	if (!PrepareGround()) co_return;
	co_await _mtChanger.Init(_fieldMR);
	// The field may have been removed during the wait, so this is asked after each one before
	// members are touched.
	if (IsGone()) co_return;
	_conditionCtrl.Initialize(*this);
	CreateTiles();
	co_await Reload();
	if (IsGone()) co_return;
	_isLoaded = true;
	// This has to come last, as SetOwner calls OnEnterTrigger at once if the player is already
	// inside, and that needs the events and _conditionCtrl ready.
	LinkAreaTrigger();
}

// False when the ground has no material that can show tiles.
bool CropFieldController::PrepareGround() {
	Ref<Material> material;
	for (int i = 0; i < _fieldMR->MaterialCount(); i++) {
		const Ref<Material> shared = _fieldMR->SharedMaterial(i);
		// If several materials match, the last one gets the texture.
		if (shared && shared->Name().find("mt_CropField") != std::string::npos) material = _fieldMR->OwnMaterial(i);
	}
	if (!material) return false;

	const TilePos inner = PlantableRange();
	const Vector3 middle = Host().Position();
	// One pixel for each plantable tile. Point filtering keeps the states of neighbouring tiles
	// from blending.
	_stateTexture.reset(new Texture(inner.col, inner.row, Texture::Format::Gray));
	_stateTexture->SetFilter(Texture::Filter::Point);
	material->SetTexture("CropFieldStateTexture", _stateTexture.get());
	material->SetFloat("Crop_Field_Divisions_X_CropFieldTiling", float(inner.col));
	material->SetFloat("Crop_Field_Divisions_Y_CropFieldTiling", float(inner.row));
	material->SetVector("_middle", {middle.x, middle.y, middle.z, 0});
	return true;
}

void CropFieldController::CreateTiles() {
	// The forward right corner of the grid, from which rows run back and columns run left. With 6
	// rows, 8 columns and a length of 1, it lies 3 forward and 4 to the right of the field's
	// middle.
	_startPos =
		Host().Position() + (Host().Right() * float(_numCol) + Host().Forward() * float(_numRow)) * (_length / 2);
	_furrows.clear();
	for (int32_t index = 0; index < Info().TileCount(); index++) {
		// Tiles are added in the order of their index, since GetFurrowInfo uses the index as the
		// place in this vector.
		_furrows.push_back(std::make_shared<Furrow>(*this, Info().FurrowInfoes[index], GetFurrowRowCol(index)));
	}
}

Task<> CropFieldController::Reload() {
	UpdateAllFurrowStates();
	std::vector<Task<>> loads;
	for (const auto& furrow : _furrows) loads.push_back(furrow->Load());
	return All(std::move(loads));
}

void CropFieldController::LinkAreaTrigger() {
	// If this finds no trigger either, ExternalUpdate works out for itself whether the player is
	// on the field.
	if (!_areaTrigger && Host().Parent()) _areaTrigger = Host().Parent()->GetBelow<CropAreaTrigger>();
	if (_areaTrigger) _areaTrigger->SetOwner(this);
}

// The grid.

bool CropFieldController::IsOutLine(TilePos pos) const {
	return pos.row == 0 || pos.row == _numRow - 1 || pos.col == 0 || pos.col == _numCol - 1;
}

TilePos CropFieldController::PosToIndex(Vector3 pos, bool correct) const {
	// Taken from the position to the corner, so that both distances are positive inside the grid.
	// With a length of 2, a point 5 behind and 3 left of the corner is in row 2, column 1. Without
	// `correct` the result may lie outside the grid, even below 0; with it, it is moved to the
	// nearest tile inside the outline, so row 0 becomes 1.
	const Vector3 way = (_startPos - pos).Flat();
	const TilePos tile{FloorToInt(Dot(way, Host().Forward()) / _length),
					   FloorToInt(Dot(way, Host().Right()) / _length)};
	return correct ? TilePos{Clamp(tile.row, 1, _numRow - 2), Clamp(tile.col, 1, _numCol - 2)} : tile;
}

Vector3 CropFieldController::TileCenter(TilePos pos) const {
	// The half steps lead from a tile's corner to its middle: with a length of 2, tile (0, 0) has
	// its centre 1 behind and 1 left of _startPos.
	return _startPos -
		   (Host().Right() * (float(pos.col) + 0.5f) + Host().Forward() * (float(pos.row) + 0.5f)) * _length;
}

bool CropFieldController::CheckPosIsInArea(Vector3 pos, bool outLine) const {
	// In the field's own space the test holds however the field is turned. The origin is the
	// middle, hence half the size to each side.
	const Vector3 local = Host().ToLocal(pos);
	const TilePos tiles = outLine ? TilePos{_numRow, _numCol} : PlantableRange();
	return std::abs(local.x) <= _length * float(tiles.col) / 2 && std::abs(local.z) <= _length * float(tiles.row) / 2;
}

Furrow* CropFieldController::GetFurrowInfo(TilePos pos) const {
	// The column must be checked before it goes into an index, which runs row by row: with 8
	// columns, row 1 and column 8 would give 16, the first tile of row 2.
	const bool isInGrid = pos.row >= 0 && pos.row < _numRow && pos.col >= 0 && pos.col < _numCol;
	return isInGrid ? GetFurrowInfo(GetFurrowIndex(pos)) : nullptr;
}

Furrow* CropFieldController::GetFurrowInfo(int32_t index) const {
	return index >= 0 && index < std::ssize(_furrows) ? _furrows[std::size_t(index)].get() : nullptr;
}

Furrow& CropFieldController::Tile(TilePos pos) const {
	Furrow* furrow = GetFurrowInfo(pos);
	// For callers that can't go on without the tile; GetFurrowInfo returns null instead.
	if (!furrow) Fail("the field has no such tile");
	return *furrow;
}

Vector3 CropFieldController::GetFurrowCenterPos(const Furrow& furrow) const {
	const FurrowInfo& info = furrow.FurrowInfo();
	if (info.IsSingle()) return furrow.CenterPos();
	// The middle between two opposite corner tiles is the middle of the block.
	return (TileCenter(GetFurrowRowCol(info.RightUp)) + TileCenter(GetFurrowRowCol(info.LeftDown))) / 2;
}

TilePos CropFieldController::GetFurrowSize(const Furrow& furrow) const {
	// LeftDown has the lower index of the two. With 10 columns, corners 22 and 44 are 22 steps
	// apart: 22 / 10 + 1 = 3 rows and 22 % 10 + 1 = 3 columns. Equal corners give 1 by 1.
	const int32_t steps = furrow.FurrowInfo().RightUp - furrow.FurrowInfo().LeftDown;
	return {steps / _numCol + 1, steps % _numCol + 1};
}

std::vector<int32_t> CropFieldController::GetObstacleArea(int32_t rightUp, int32_t leftDown) const {
	// Rows and columns both grow from leftDown to rightUp; with the two swapped, the loops would
	// find nothing. With 10 columns, 22 and 44 give 22 to 24, 32 to 34 and 42 to 44.
	const TilePos first = GetFurrowRowCol(leftDown), last = GetFurrowRowCol(rightUp);
	std::vector<int32_t> area;
	for (int32_t row = first.row; row <= last.row; row++) {
		for (int32_t col = first.col; col <= last.col; col++) area.push_back(GetFurrowIndex({row, col}));
	}
	return area;
}

// A single tile's corners may be any index, as long as they are the same.
std::vector<int32_t> CropFieldController::BlockOf(const Furrow& furrow) const {
	const FurrowInfo& info = furrow.FurrowInfo();
	return info.IsSingle() ? std::vector{furrow.Index()} : GetObstacleArea(info.RightUp, info.LeftDown);
}

Direction CropFieldController::GetDirection() const {
	const Vector3 facing = ThePlayer()->Host().Forward();
	// A Direction's number times 45 is its angle, so Right, 2, lies at 90 degrees. On an exact
	// diagonal two sides fit and the earlier one in this list wins, so Forward and Back go before
	// Left and Right.
	for (const Direction side : {Direction::Forward, Direction::Back, Direction::Left, Direction::Right}) {
		if (Angle(facing, Quaternion::Euler(0, 45.0f * float(side), 0) * Host().Forward()) <= 45) return side;
	}
	return Direction::Forward;
}

Direction CropFieldController::Get8Direction(Vector3 dir) const {
	// Rounding gives -4 to 4, and the mask wraps the negative half: -90 degrees is -2, which
	// becomes 6, Left. Both 180 and -180 become 4, Back.
	return Direction(RoundToInt(SignedAngle(Host().Forward(), dir.Flat(), Vector3::Up) / 45) & 7);
}

Vector3 CropFieldController::FixDirection(Vector3 dir) const {
	return Quaternion::Euler(0, 45.0f * float(Get8Direction(dir)), 0) * Host().Forward();
}

bool CropFieldController::CheckNextFurrow(CropAction action) {
	const TilePos step = DirectionDis.at(std::size_t(Get8Direction(ThePlayer()->Input()->MoveVec())));
	const TilePos here = PosToIndex(ThePlayer()->Position(), true);
	// The next tile in the direction of movement is tried first, then the one beyond it. _nowOn
	// changes only if one of them allows the action.
	for (const TilePos next : {here + step, here + step + step}) {
		evet::EventUndone undone{};
		if (!IsEnableAction(next, action, undone)) continue;
		_nowOn = next;
		return true;
	}
	return false;
}

Vector3 CropFieldController::GetActionPos(TilePos pos) const {
	const Vector3 center = TileCenter(pos);
	// A point on the player's side of the tile, at most ActionDis from its centre. A player who is
	// closer than that gets his own position.
	return center + ClampLength(ThePlayer()->Position() - center, ActionDis);
}

bool CropFieldController::GetPlayerFrontPos(Vector3& res) {
	const Ref<chara::Player> player = ThePlayer();
	res = player ? FrontOf(*player) : Vector3::Zero;
	return bool(player);
}

bool CropFieldController::IsMatchIndex(Vector3 targetPos, bool isFront) const {
	Vector3 front;
	if (!GetPlayerFrontPos(front)) return false;
	// Only the target is moved inside the outline. A player on the outline or off the field
	// therefore matches no target.
	return PosToIndex(targetPos, true) == PosToIndex(isFront ? front : ThePlayer()->Position(), false);
}

// The ground.

void CropFieldController::ChangeFurrowState(TilePos pos, FurrowState state) {
	// The state is stored first, because UpdateFurrowState reads it from there.
	Tile(pos).FurrowInfo().FurrowState = state;
	UpdateFurrowState(pos);
}

void CropFieldController::UpdateFurrowState(TilePos pos) {
	// Tiles of the outline have no pixel; column 0 would be written at -1.
	if (IsOutLine(pos)) return;
	// A shade from 0 to 1 becomes a byte, so 0.4 is stored as 102.
	const auto pixel = uint8_t(RoundToInt(ColorValue.at(std::size_t(Tile(pos).FurrowInfo().FurrowState)) * 255));
	_stateTexture->SetPixels(pos.col - 1, pos.row - 1, 1, 1, {&pixel, 1});
}

void CropFieldController::UpdateAllFurrowStates() {
	for (const auto& furrow : _furrows) UpdateFurrowState(furrow->Pos());
}

int32_t CropFieldController::ShowActionArea(TilePos pos) const {
	return EventManager::ActionArea().Show(TileCenter(pos), Host().EulerAngles().y, _length);
}

void CropFieldController::HideArea(int32_t areaIndex) const { EventManager::ActionArea().Hide(areaIndex); }
void CropFieldController::HideAllArea() const { EventManager::ActionArea().HideAll(); }

// Following the player.

void CropFieldController::OnEnterTrigger() {
	// A repeated entry must not register the events twice or start the sound again.
	if (std::exchange(_isPlayerInArea, true)) return;
	EventManager::Instance()->RegisteEvent(_eventCtrl);
	_conditionCtrl.OnInArea();
}

void CropFieldController::OnExitTrigger() {
	_isPlayerInArea = false;
	_conditionCtrl.OnOutArea();
	// The trigger also reports an exit when it is destroyed, and the event manager may be gone by
	// then. HideAllArea needs it too, so it stays below this line.
	if (!EventManager::ExistsInstance()) return;
	HideAllArea();
	EventManager::Instance()->UnRegisteEvent(_eventCtrl);
}

void CropFieldController::ExternalUpdate(float) {
	const Ref<chara::Player> player = ThePlayer();
	if (!_isLoaded || !player) return;
	// With a trigger, OnEnterTrigger and OnExitTrigger set this flag instead.
	if (!_areaTrigger) _isPlayerInArea = CheckPosIsInArea(FrontOf(*player), true);
	if (_isPlayerInArea && !player->IsRiding()) {
		player->CropFieldController = this;
		UpdateNowRowCol(true);
	} else if (player->CropFieldController == this) {
		ReleasePlayer(true);
	}
}

void CropFieldController::UpdateNowRowCol(bool updateActionArea) {
	const Ref<chara::Player> player = ThePlayer();
	const bool isBusy = GrassCutActionController::Instance()->InFieldCut ||
						EventManager::Instance()->EventIsRunning() || _gamepadInvoke;
	if (isBusy || !player || player->IsRiding()) return;
	const bool gamepad = InputSystemManager::Instance()->CurrentDevice() == InputSystemManager::Device::Gamepad;
	// During a tap approach both tiles stay as they are, whatever the player walks over.
	if (!_enableTapApproach) {
		const TilePos below = PosToIndex(player->Position(), false);
		// With a gamepad the tile ahead is the target, so a change of _select moves the balloon
		// and _nowOn is just stored. Otherwise the tile underfoot plays that part.
		if (gamepad) {
			_nowOn = below;
			Track(_select, MiddleOfGiant(PosToIndex(FrontOf(*player), false)));
		} else {
			Track(_nowOn, below);
		}
	}
	if (updateActionArea) UpdateArea(gamepad);
}

void CropFieldController::Track(TilePos& tracked, TilePos pos) {
	// This runs with every update, so the balloon is touched only when the tile has really
	// changed.
	if (std::exchange(tracked, pos) == pos) return;
	_rowColUpdated = true;
	ShowBalloonAt(pos);
}

// Marks the tile in front of a gamepad's player, or those that a touch can reach.
void CropFieldController::UpdateArea(bool gamepad) const {
	ActionArea& area = EventManager::ActionArea();
	const Furrow* center = GetFurrowInfo(gamepad ? _select : _nowOn);
	if (!center || _enableTapApproach) return area.HideAround();
	int32_t active = 0;
	// Slot 0 is the centre, so a gamepad gets one mark and a touch up to nine.
	for (std::size_t slot = 0; slot < (gamepad ? 1 : ActionArea::neighborDiff.size()); slot++) {
		const Vector3 step = ActionArea::neighborDiff[slot];
		// Rows grow against z and columns against x, so both signs are turned: Up, with z = 1, is
		// the row before the centre's.
		if (CheckNeighborActive(center->Pos() + TilePos{-int32_t(step.z), -int32_t(step.x)})) active |= 1 << slot;
	}
	area.ShowAround(center->CenterPos(), 0, 1, active);
}

void CropFieldController::ReleasePlayer(bool animated) {
	const Ref<chara::Player> player = ThePlayer();
	HideAllArea();
	player->CropFieldController = nullptr;
	player->SelectedSeed = player->SelectedFertilizer = ITEMPARAM::None;
	_nowOn = {};
	// The player is released even if the HUD has already gone; the rest only concerns the HUD.
	if (!UIIngame::ExistsInstance()) return;
	Hud().UICropBalloon().Hide();
	Hud().UICropBalloon().ResetFurrow();
	// The bar stays open only if the player keeps an item in hand and the release is animated.
	// Terminate passes false and so closes it in any case.
	if (Hud().SelectBar().IsShowing() && !(animated && player->HandItemCtrl().IsKeeping()))
		Hud().SelectBar().Hide(animated);
}

// Days, and the end.

Task<> CropFieldController::OnDayFinished() {
	if (!_isLoaded) co_return;
	co_await _mtChanger.ChangeMaterial();
	if (IsGone()) co_return;
	// Done after the wait, so that the states go to the ground once its material has changed.
	UpdateAllFurrowStates();
	for (const auto& furrow : _furrows) furrow->OnDayFinished();
	_conditionCtrl.OnDayFinished();
}

void CropFieldController::OnBecomeNight() {
	for (const auto& furrow : _furrows) furrow->SetNight(true);
}

void CropFieldController::OnBecomeMorning() {
	for (const auto& furrow : _furrows) furrow->SetNight(false);
}

void CropFieldController::Terminate() {
	PartMapFieldEntityBase::Terminate();
	// If the player is already on another field, its cursor and HUD must be left alone.
	if (!PlayerManager::ExistsInstance() || !ThePlayer() || ThePlayer()->CropFieldController != this) return;
	if (chara::Player::FieldCursor) chara::Player::FieldCursor->Hide(UICursor::LockedType::FieldMove);
	ReleasePlayer(false);
}

void CropFieldController::OnDestroy() {
	PartMapFieldEntityBase::OnDestroy();
	_conditionCtrl.OnDestroy();
}

void CropFieldController::OnDisplayInfo() {
	if (!_isPlayerInArea || !IDebugRoot::Instance()->IsDispCropInfo()) return;
	const CropFieldInfo& info = Info();
	IDebugRoot::Instance()->DebugInfoDisplay().AddTextL(
		fmt::format("---\n{}\nEP:{}, {}, {}/{}\n---\n", KeyName<CROPFIELDPARAM>(_cropFieldId), info.EarthPoint,
					KeyName<COMPOSTPARAM>(info.CompostId), info.CompostDay,
					TableAccessor::CompostParam()->effective_days(info.CompostId)));
	if (const Furrow* selected = GetFurrowInfo()) selected->OnDisplayInfo();
}

} // namespace farm
