/*
 * Works out which cells an outcrop covers, turns it at random and shows the parts that fit the
 * walls nearby. Init or RandomRotate must run before Min, Max or GetExtendsData are used, as they
 * compute the box. Once the outcrop stands in its place, CheckNeedExtendPartActive switches the
 * edge parts and then the fillers.
 */
#include "game/mine/floor/MineRoomExtends.h"

#include "engine/base/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/Publish.h"

#include <algorithm>

void MineRoomExtends::OnEdgeExtends::Publish(Publisher& part) {
	part.Required("objects", &OnEdgeExtends::_extends);
	part.Required("cells", &OnEdgeExtends::_activateTargetFillCellsIndex);
	part.Optional("length", &OnEdgeExtends::EXTENDS_LENGTH);
	part.Optional("collider", &OnEdgeExtends::_ditherTargetCollider);
	part.Optional("alongX", &OnEdgeExtends::_fix_X_Scale);
}

void MineRoomExtends::FillExtends::Publish(Publisher& filler) {
	filler.Required("renderer", &FillExtends::_boxRenderer);
	filler.Optional("between", &FillExtends::_targetExtends);
}

COMPONENT(MineRoomExtends)
void MineRoomExtends::Publish(Publisher& outcrop) {
	outcrop.Required("cells", &MineRoomExtends::FillCells);
	outcrop.Optional("atEdge", &MineRoomExtends::_onEdgeExtends);
	outcrop.Optional("fillers", &MineRoomExtends::_fillExtends);
}

void MineRoomExtends::Init() {
	// Starting from zero takes the anchor into the box: cells (1, 0) and (2, 1) give Min (0, 0)
	// and Max (2, 1).
	Min = Max = {};
	for (const CellOffset cell : FillCells) {
		Min = {::Min(Min.x, cell.x), ::Min(Min.y, cell.y)};
		Max = {::Max(Max.x, cell.x), ::Max(Max.y, cell.y)};
	}
}

void MineRoomExtends::RandomRotate() {
	const int turns = Random::Range(int(Rotate::def), int(Rotate::turnThree) + 1);
	for (int turn = 0; turn < turns; turn++) {
		// One quarter turn takes (2, 1) to (1, -2), a second takes that to (-2, -1).
		for (CellOffset& cell : FillCells) cell = {cell.y, -cell.x};
	}
	// The angle is set outright while the cells turn on from where they are, so a second call
	// could set the two apart.
	Host().SetLocalEulerAngles({0, 90 * float(turns), 0});
	Init();
}

void MineRoomExtends::CheckNeedExtendPartActive(const std::vector<EdgeCell>& edgeCells) const {
	for (const OnEdgeExtends& part : _onEdgeExtends) part.CheckActive(edgeCells, Host().Position());
	// Fillers come last because they read whether the edge parts are active.
	for (const FillExtends& filler : _fillExtends) filler.CheckExtends();
}

// A part for a single cell isn't needed where the outcrop lies along one wall anyway.
bool MineRoomExtends::OnEdgeExtends::IsNeeded(const std::vector<EdgeCell>& edgeCells) const {
	MineFloorCell::EdgeState state = MineFloorCell::None;
	// One target that isn't at the edge rules the part out. With no targets at all, the part
	// always shows.
	for (const int32_t target : _activateTargetFillCellsIndex) {
		const auto found = std::ranges::find(edgeCells, target, &EdgeCell::index);
		if (found == edgeCells.end()) return false;
		state = found->state;
	}
	// With two edge cells, both Horizontal, a single-cell part counts 2 of 2 and stays hidden. If
	// the other cell is Vertical, it counts 1 of 2 and shows.
	return _activateTargetFillCellsIndex.size() != 1 || edgeCells.size() == 1 ||
		   std::ranges::count(edgeCells, state, &EdgeCell::state) < std::ssize(edgeCells);
}

void MineRoomExtends::OnEdgeExtends::CheckActive(const std::vector<EdgeCell>& edgeCells, Vector3 center) const {
	constexpr float RAY_HEIGHT = 2, RAY_LENGTH = 20;
	const bool shows = IsNeeded(edgeCells);
	if (shows && !_extends.empty()) {
		// The ray runs outward from the outcrop's origin through the first object. A wall at
		// 1.9125 with a length of 3.825 gives a scale of 0.5; a farther one leaves it at 1.
		// Without a hit the scale stays as it was.
		SceneObject& first = *_extends.front();
		if (const auto wall = Physics::Raycast(first.Position() + Vector3::Up * RAY_HEIGHT, first.Position() - center,
											   RAY_LENGTH, Layers::Mask({"Stage"}))) {
			const float share = Clamp01(wall->distance / EXTENDS_LENGTH);
			first.SetLocalScale(_fix_X_Scale ? Vector3{share, 1, 1} : Vector3{1, 1, share});
		}
	}
	for (const Ref<SceneObject>& object : _extends) object->SetActive(shows);
	if (_ditherTargetCollider) _ditherTargetCollider->SetEnabled(shows);
}

void MineRoomExtends::FillExtends::CheckExtends() const {
	// An empty list counts as all active, so such a filler is always drawn.
	_boxRenderer->SetEnabled(std::ranges::all_of(_targetExtends, [](auto part) { return part->IsActiveSelf(); }));
}

std::optional<MineData::ExtendData> MineRoomExtends::GetExtendsData(int32_t elmIndex) const {
	return MineData::ExtendData{elmIndex, Min, Max, Host().Position(), Host().EulerAngles().y};
}
