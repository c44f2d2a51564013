/*
 * Joins the openings of rooms and aisles in pairs, and walls off those that find no partner. The
 * cells of an opening have to be gathered before it is joined, because the direction towards a
 * partner is summed up from the partner's cells. SetConnectConfirm records the link for one side,
 * so it has to run on both. From then on the link itself keeps the opening from being walled off.
 */
#include "game/mine/floor/MineElmConnecter.h"

#include "engine/physics/Collider.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/Publish.h"
#include "game/mine/floor/MineElementController.h"

#include <algorithm>

namespace {
constexpr float SAME_PLACE = 0.2f; // metres
}

COMPONENT(MineElmConnecter)
void MineElmConnecter::Publish(Publisher& opening) {
	opening.Required("collider", &MineElmConnecter::_collider);
	opening.Optional("blockWall", &MineElmConnecter::_blockWall);
	opening.Optional("sideWalls", &MineElmConnecter::_connecterWall);
	opening.Optional("sill", &MineElmConnecter::_connecterLinkRenderer);
	opening.Optional("group", &MineElmConnecter::_connectGroup);
}

void MineElmConnecter::Init(MineElementController& owner, int32_t connecterIndex) {
	_owner = &owner;
	_connecterIndex = connecterIndex;
	_containsCell.clear();
}

bool MineElmConnecter::Contains(Vector3 cellpos) const { return _collider->GetBounds().Contains(cellpos); }

void MineElmConnecter::IncludeConnecterLRCell() {
	// The count is fixed before the loop appends to the list, or the widening would creep on along
	// the border. Cells 4 and 5 become 4, 5, 3, 6.
	for (std::size_t i = 0, inside = _containsCell.size(); i < inside; i++) {
		for (MineFloorCell* beside : _containsCell[i]->GetLRCell()) {
			if (std::ranges::count(_containsCell, beside) == 0) _containsCell.push_back(beside);
		}
	}
}

bool MineElmConnecter::Blocked() const { return _blockWall && _blockWall->IsActiveSelf(); }

void MineElmConnecter::SetConnectConfirm(MineElmConnecter& connecter) {
	_connectTarget = &connecter;
	Vector3 sum;
	for (const MineFloorCell* cell : connecter._containsCell) sum += cell->CenterPos - Host().Position();
	// Partner cells at (-0.5, 1) and (0.5, 1) add up to (0, 2), which gives (0, 1).
	_connectVec = {RoundToInt(Clamp(sum.x, -1.0f, 1.0f)), RoundToInt(Clamp(sum.z, -1.0f, 1.0f))};
	if (_blockWall) _blockWall->SetActive(false);
	const bool leadsIntoAisle = connecter.Owner().Type == MineElementController::ElementType::Aisle;
	if (_connecterWall) _connecterWall->SetActive(leadsIntoAisle);
}

void MineElmConnecter::SetBlock() {
	if (Connected()) return;
	if (_blockWall) _blockWall->SetActive(true);
	if (_connecterWall) _connecterWall->SetActive(true);
}

void MineElmConnecter::SetHole() {
	if (_connecterLinkRenderer) _connecterLinkRenderer->SetEnabled(false);
}

void MineElmConnecter::CheckOverLapConnecter(const std::vector<Ref<MineElmConnecter>>& connecters) {
	if (Connected()) return;
	for (const Ref<MineElmConnecter>& other : connecters) {
		if (!other || other.Get() == this || other->Connected()) continue;
		if (Distance(other->Host().Position(), Host().Position()) <= SAME_PLACE)
			return other->Owner().ConnectConfirm(other->ConnecterIndex(), *this);
	}
	// Without a match the wall goes up, so the other openings should be in place before this runs.
	SetBlock();
}

int32_t MineElmConnecter::GetConnectLength() const {
	const Ref<MineElmConnecter> farEnd = _owner->TryGetAnotherConnecter(_connecterIndex);
	// An aisle of 6 whose far end joins an element of 4 gives 10. The sum goes no further than
	// that one.
	const bool hangsOn = farEnd && farEnd->Connected();
	return _owner->GetElementLength() + (hangsOn ? farEnd->ConnectTarget()->Owner().GetElementLength() : 0);
}
