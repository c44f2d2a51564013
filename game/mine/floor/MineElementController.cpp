/*
 * Builds an element's grid, joins elements at their openings, and finds the cell for a point in
 * the world. Init makes the cells and links neighbours; ConnectElements then moves an element into
 * place, and ConnectConfirm links the cells across the opening. Cell positions are stored in world
 * space, so each move has to be followed by FollowPose. The halves of an L-shaped aisle keep
 * separate grids, but move as one and share the layout volumes of the first half. Cell states go
 * to the floor's shader through a small texture.
 */
#include "game/mine/floor/MineElementController.h"

#include "engine/physics/Collider.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Texture.h"
#include "engine/world/Publish.h"
#include "game/mine/MineController.h"
#include "game/mine/floor/MineElmConnecter.h"
#include "game/mine/floor/MineGroundTouchTarget.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"

#include <algorithm>

namespace {

// These three must match the shader's own property names letter by letter.
constexpr const char* MATERIAL_PROPERTY_NAME = "_MIneStateTexture";
constexpr const char* MATERIAL_DIVISION_X = "_MIne_Divisions_X_MIneTiling";
constexpr const char* MATERIAL_DIVISION_Y = "_MIne_Divisions_Y_MIneTiling";
constexpr float EPSILON = 0.05f; // metres by which a point on the border is drawn inside

float GetStateColor(MineFloorCell::CellState state) {
	using enum MineFloorCell::CellState;
	// The other states share 0, which is also what MakeStateTexture fills the texture with.
	return state == Hit ? 0.1f : state == PreHole ? 0.2f : state == Hole ? 1.0f : 0.0f;
}

// How far a row or column lies outside of so many.
int32_t Excess(int32_t index, int32_t count) { return index - Clamp(index, 0, count - 1); }

}

COMPONENT(MineElementController)
void MineElementController::Publish(Publisher& element) {
	using Self = MineElementController;
	element.Required("type", &Self::Type);
	element.Optional("size", &Self::Size);
	element.Required("columns", &Self::Col);
	element.Required("rows", &Self::Row);
	element.Required("floor", &Self::_floorMR);
	element.Optional("volumes", &Self::_wallRoot);
	element.Optional("openings", &Self::_connecters);
	element.Optional("ground", &Self::_groundTapTarget);
	// An index into this half's own openings. Each half of an L-shaped element needs one, while
	// only the first names its secondHalf.
	element.Optional("joint", &Self::_privateConnecterIndex);
	element.Optional("secondHalf", &Self::_privateConnectElm);
}

MineElementController::MineElementController() = default;
// Defined here because the header only declares Texture, and deleting the owned texture needs the
// complete type.
MineElementController::~MineElementController() = default;

// Setting up.

void MineElementController::Init(MineController& root, int32_t elmIndex, Vector2 cellSize) {
	_root = &root;
	_elmIndex = elmIndex;
	_cellSize = cellSize;
	if (_wallRoot) _wallColliders = _wallRoot->GetAllBelow<Collider>();
	// The order counts: the texture is sized by the cells, and FillConnecters tests the centres
	// that FollowPose sets.
	MakeCells();
	MakeStateTexture();
	FollowPose();
	ConstructNextCell();
	FillConnecters();
	if (_groundTapTarget) _groundTapTarget->Init(*this);
}

void MineElementController::MakeCells() {
	// Neighbours, openings and _tapped hold pointers into this vector, so it must not grow or be
	// assigned again once they are set.
	_cells.assign(std::size_t(Row * Col), MineFloorCell(_cellSize));
	for (int32_t index = 0; MineFloorCell & cell : _cells) {
		cell.Owner = this;
		cell.ElmIndex = _elmIndex;
		cell.Index = index++;
		cell.Col = cell.Index % Col;
		cell.Row = cell.Index / Col;
		// The flags combine: a corner cell carries both Vertical and Horizontal.
		cell.CellEdgeState =
			MineFloorCell::EdgeState((cell.Col == 0 || cell.Col == Col - 1 ? MineFloorCell::Vertical : 0) |
									 (cell.Row == 0 || cell.Row == Row - 1 ? MineFloorCell::Horizontal : 0));
	}
}

void MineElementController::ConstructNextCell() {
	for (MineFloorCell& cell : _cells) {
		// Clamped to the grid, so an inner cell gets eight neighbours and a corner of a larger
		// grid three. Those across an opening are added by ConnectConfirm.
		for (int32_t row = Max(cell.Row - 1, 0); row <= Min(cell.Row + 1, Row - 1); row++) {
			for (int32_t col = Max(cell.Col - 1, 0); col <= Min(cell.Col + 1, Col - 1); col++) {
				if (row != cell.Row || col != cell.Col) cell.NextCells.push_back(GetCell(GetIndexByColRow(col, row)));
			}
		}
	}
}

void MineElementController::FillConnecters() {
	for (int32_t index = 0; const Ref<MineElmConnecter>& connecter : _connecters) {
		connecter->Init(*this, index++);
		for (MineFloorCell& cell : _cells) {
			// Only edge cells whose centre lies in the opening belong to it. If two openings held
			// the same cell, the later one would stay in IElmConnecter.
			if (!cell.IsEdge() || !connecter->Contains(cell.CenterPos)) continue;
			cell.IElmConnecter = connecter.Get();
			connecter->AddCell(cell);
		}
		connecter->IncludeConnecterLRCell();
	}
}

void MineElementController::MakeStateTexture() {
	_renderTexture = Owned<Texture>(new Texture(Col, Row, Texture::Format::Gray));
	// Point filtering keeps the value of one cell from blending into the next.
	_renderTexture->SetFilter(Texture::Filter::Point);
	_renderTexture->SetPixels(0, 0, Col, Row, std::vector<uint8_t>(_cells.size()));
	Material& floor = *_floorMR->OwnMaterial();
	floor.SetTexture(MATERIAL_PROPERTY_NAME, _renderTexture.get());
	floor.SetFloat(MATERIAL_DIVISION_X, float(Col));
	floor.SetFloat(MATERIAL_DIVISION_Y, float(Row));
}

void MineElementController::ApplyCellColor(CellState state, int32_t col, int32_t row) {
	// A state becomes a gray level: 0.2 is stored as 51, and 1.0 as 255.
	const uint8_t pixel = uint8_t(RoundToInt(GetStateColor(state) * 255));
	_renderTexture->SetPixels(col, row, 1, 1, {&pixel, 1});
}

// Tells the cells and the floor's shader where the element stands now.
void MineElementController::FollowPose() {
	const Vector3 across = Host().Right() * _cellSize.x, along = Host().Forward() * _cellSize.y;
	// Columns and rows count against the right and forward axes from this corner. With 4 columns
	// of 1 metre the corner lies 2 metres to the right of the middle, so column 0 is centred at
	// 1.5 and column 3 at -1.5.
	_startPos = Host().Position() + across * (float(Col) / 2) + along * (float(Row) / 2);
	for (MineFloorCell& cell : _cells)
		cell.CenterPos = _startPos - across * (float(cell.Col) + 0.5f) - along * (float(cell.Row) + 0.5f);
	Material& floor = *_floorMR->OwnMaterial();
	floor.SetVector("_corner", {_startPos.x, _startPos.z, 0, 0});
	// Negative for the same reason: each step leads from the corner into the grid.
	floor.SetVector("_steps", {-across.x, -across.z, -along.x, -along.z});
}

void MineElementController::Release() {
	_instanceObjectList.clear();
	_mineCrashableObjects.clear();
	Host().SetActive(false);
	Host().Destroy();
}

// Joining.

void MineElementController::ApplyPrivateConnecter() {
	if (!_privateConnectElm) return;
	MineElementController& second = *_privateConnectElm;
	MineElmConnecter& joint = *_connecters.at(std::size_t(_privateConnecterIndex));
	// Both flags must be set before ConnectConfirm, which skips the wall check for a joint between
	// halves.
	joint.IsPrivateConnecter = true;
	second._connecters.at(std::size_t(second._privateConnecterIndex))->IsPrivateConnecter = true;
	// While _isChildElm is still false, FirstHalf() is the second half itself, so only that half
	// moves. Once the two lines at the end have run, the same call would move the first half.
	second.ConnectElements(second._privateConnecterIndex, joint);
	second.ConnectConfirm(second._privateConnecterIndex, joint);
	second._isChildElm = true;
	second._privateConnectElm = this;
}

void MineElementController::ConnectElements(int32_t connectRequestIndex, const MineElmConnecter& connecter) {
	const SceneObject& own = _connecters.at(std::size_t(connectRequestIndex))->Host();
	SceneObject& moved = FirstHalf().Host();
	// Afterwards the opening's yaw is the other's plus 180. If the other looks to 90 and this one
	// to 0, the signed angle is -90 and the turn 270, so this one ends at 270.
	const float turn = 180 - SignedAngle(connecter.Host().Forward(), own.Forward(), Vector3::Up);
	// Rounded so that small errors don't add up along a chain of elements.
	moved.SetEulerAngles({0, Round(moved.EulerAngles().y + turn), 0});
	// Turning has already shifted the opening, so its position must be read only now.
	moved.SetPosition(moved.Position() + connecter.Host().Position() - own.Position());
	FollowPose();
	// The other half has moved along, and its stored cell centres would be stale.
	if (_privateConnectElm) _privateConnectElm->FollowPose();
}

void MineElementController::ConnectConfirm(int32_t connectRequestIndex, MineElmConnecter& connecter) {
	MineElmConnecter& own = *_connecters.at(std::size_t(connectRequestIndex));
	// Neighbours are linked in both directions, so that a search can cross the opening from either
	// side.
	for (MineFloorCell* cell : connecter.ContainsCell()) cell->SetNextCells(own.ContainsCell());
	for (MineFloorCell* cell : own.ContainsCell()) cell->SetNextCells(connecter.ContainsCell());
	own.SetConnectConfirm(connecter);
	connecter.SetConnectConfirm(own);
	if (own.IsPrivateConnecter) return;
	SetConnectElmWall(connecter.Owner());
	connecter.Owner().SetConnectElmWall(*this);
}

void MineElementController::SetConnectElmWall(const MineElementController& other) {
	// The volumes are kept by the first half, even if the opening belongs to the second.
	for (const Ref<Collider>& wall : other.FirstHalf()._wallColliders) {
		const Bounds bounds = wall->GetBounds();
		for (MineFloorCell& cell : _cells) {
			if (bounds.Contains(cell.CenterPos)) cell.Disable();
		}
	}
}

bool MineElementController::CheckBoundIntersects(const MineElementController& ctrl) const {
	const auto mayOverlap = [](const Collider& volume) { return volume.Host().Tag() == IGNORE_INTERACT_TAG; };
	for (const Ref<Collider>& own : FirstHalf()._wallColliders) {
		const Bounds bounds = own->GetBounds();
		for (const Ref<Collider>& other : ctrl.FirstHalf()._wallColliders) {
			// An overlap is forgiven only if both volumes carry the tag; one alone isn't enough.
			if (!(mayOverlap(*own) && mayOverlap(*other)) && bounds.Intersects(other->GetBounds())) return true;
		}
	}
	return false;
}

void MineElementController::DisableWallRoot() {
	if (_wallRoot) _wallRoot->SetActive(false);
}

int32_t MineElementController::GetElementLength() const {
	// GetMapMineData casts this to ElmType, so 0, 1 and 2 have to stay in step with room, aisle
	// and Laisle.
	return Type == ElementType::Room ? 0 : _privateConnectElm ? 2 : 1;
}

Ref<MineElmConnecter> MineElementController::TryGetAnotherConnecter(int32_t ignoreIndex) const {
	if (Type == ElementType::Room) return nullptr;
	// For an L-shaped aisle the far end lies on the other half, and ignoreIndex plays no part. A
	// straight one gives its first opening with another index.
	for (const Ref<MineElmConnecter>& end : _privateConnectElm ? _privateConnectElm->_connecters : _connecters) {
		if (_privateConnectElm ? !end->IsPrivateConnecter : end->ConnecterIndex() != ignoreIndex) return end;
	}
	return nullptr;
}

void MineElementController::GetMapMineData(MineData& data) const {
	for (const MineFloorCell& cell : _cells) {
		if (cell.EventType == CellEventType::Item || cell.EventType == CellEventType::StairAppear || cell.HasTrap())
			data.AddCell(_elmIndex, cell.Index, cell.CenterPos, cell.EventType, cell.ItemId);
	}
	// Each half reports its own cells, but the first half reports the element as a whole.
	if (_isChildElm) return;

	// A copy, since the far end of the second half is added for the map only.
	std::vector<Ref<MineElmConnecter>> ends = _connecters;
	if (_privateConnectElm) ends.push_back(TryGetAnotherConnecter(-1));
	std::vector<Vector3> open;
	for (const Ref<MineElmConnecter>& end : ends) {
		if (end && !end->IsPrivateConnecter && !end->Blocked()) open.push_back(end->Host().Position());
	}
	data.AddElm(_elmIndex, Host().Position(), Host().LocalEulerAngles().y,
				MineData::ElmData::ElmType(GetElementLength()), std::move(open));
	for (const Ref<IMineElementPart>& part : _instanceObjectList) {
		if (const auto outcrop = part->GetExtendsData(_elmIndex)) data.AddExtends(*outcrop);
	}
}

// Cells.

MineFloorCell* MineElementController::GetCell(int32_t index) {
	return index >= 0 && index < std::ssize(_cells) ? &_cells[std::size_t(index)] : nullptr;
}

const MineFloorCell* MineElementController::CursoredCell() const {
	return _curIndex >= 0 && _curIndex < std::ssize(_cells) ? &_cells[std::size_t(_curIndex)] : nullptr;
}

int32_t MineElementController::GetCursorCellIndex(Vector3 pos, bool saveIndex) {
	const Vector3 right = Host().Right(), forward = Host().Forward();
	// The point is drawn towards the middle first, so that one exactly on the outer border falls
	// into the cell inside it.
	const Vector3 fromCorner = (pos + (Host().Position() - pos).Normalized() * EPSILON - _startPos).Flat();
	// Rows run against forward, hence the minus: with cells of 2 metres, a point 3 metres in from
	// the corner is in row 1.
	const int32_t row = FloorToInt(-Dot(forward, fromCorner) / _cellSize.y);
	const int32_t col = FloorToInt(-Dot(right, fromCorner) / _cellSize.x);
	// With 4 columns, column 4 has an excess of 1 and column -1 one of -1; inside the grid it is
	// 0.
	const int32_t rowExcess = Excess(row, Row), colExcess = Excess(col, Col);
	// Cleared first, so that the early returns below leave no current cell behind.
	if (saveIndex) _curIndex = -1;
	if (std::abs(rowExcess) > 1 || std::abs(colExcess) > 1) return -1;

	const Vector3 back = forward * float(rowExcess) + right * float(colExcess);
	// The axes are swapped: x holds the step along the world's z, and y the one along its x.
	// GetNeighborCell and IsBeyondPassage rely on this.
	const CellOffset overrun{RoundToInt(back.z), RoundToInt(back.x)};
	const MineFloorCell& cell = *GetCell(GetIndexByColRow(col - colExcess, row - rowExcess));
	if (IsBeyondPassage(cell, overrun, col, row)) return -1;

	const int32_t index = cell.State == CellState::DisAble ? -1 : cell.Index;
	if (saveIndex) {
		_curIndex = index;
		_overrunIndex = overrun;
	}
	return index;
}

// A point beyond an open passage belongs to the element on its other side.
bool MineElementController::IsBeyondPassage(const MineFloorCell& cell, CellOffset overrun, int32_t col,
											int32_t row) const {
	if (!cell.IsConnected()) return false;
	// The joint lies past the last row of the first half and before column 0 of the second, so
	// each half tests only that side.
	if (cell.IElmConnecter->IsPrivateConnecter) return _isChildElm ? col < 0 : row >= Row;
	const CellOffset way = cell.IElmConnecter->ConnectVec();
	// Compared crosswise, as the overrun's y runs along the world's x.
	return (overrun.y != 0 && way.x != 0) || (overrun.x != 0 && way.y != 0);
}

// A step past the first or last column comes out in the next row.
MineFloorCell* MineElementController::GetNeighborCell(int32_t index, CellOffset neibor) {
	const MineFloorCell* from = GetCell(index);
	if (!from) return nullptr;
	// Undoes the swap of axes, then measures the step along the element's own axes, so the result
	// also holds for a turned element.
	const Vector3 step{float(neibor.y), 0, float(neibor.x)};
	return GetCell(GetIndexByColRow(from->Col + RoundToInt(Dot(step, Host().Right())),
									from->Row + RoundToInt(Dot(step, Host().Forward()))));
}

Vector3 MineElementController::GetNeiborCellPos(int32_t cellIdx) {
	const MineFloorCell& cell = _cells.at(std::size_t(cellIdx));
	const Vector3 player = PlayerManager::Instance()->Player()->Position();
	// Stays the cell's own centre if no neighbour can be walked on.
	Vector3 nearest = cell.CenterPos;
	float least = INFINITY;
	for (const MineFloorCell* next : cell.NextCells) {
		const float distance = (next->CenterPos - player).SqrLength();
		// Nearness is to the player, not to the cell; of two equally near neighbours the first is
		// kept.
		if (!next->IsWalkable() || distance >= least) continue;
		least = distance;
		nearest = next->CenterPos;
	}
	return nearest;
}
