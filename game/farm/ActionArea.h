#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <array>

class SceneObject;

namespace farm {

// The marks on the ground for the tiles that can be worked, on fields and in the mine. There is one set for the
// whole game, EventManager::ActionArea. Cells are used in order, and freed only by HideAll.
class ActionArea {
public:
	static constexpr int32_t Count = 49;

	// Bits for the cells of a 3 by 3 block around a tile. Up is +z, Right is +x.
	enum ActiveAround : int32_t {
		Center = 1,
		Up = 2,
		Down = 4,
		Right = 8,
		Left = 16,
		UpR = 32,
		UpL = 64,
		DownR = 128,
		DownL = 256
	};
	static constexpr std::array<Vector3, 9> neighborDiff = {
		{{0, 0, 0}, {0, 0, 1}, {0, 0, -1}, {1, 0, 0}, {-1, 0, 0}, {1, 0, 1}, {-1, 0, 1}, {1, 0, -1}, {-1, 0, -1}}};

	// Creates the cells as children of `parent`.
	explicit ActionArea(Ref<SceneObject> parent);
	void Initialize() { HideAll(); }
	void HideAll();

	// Returns the cell's index, or -1 when all are in use. Hide takes either.
	int32_t Show(Vector3 pos, float rotY, float scale);
	void Hide(int32_t index);

	// Shows the cells of the block around a tile whose bits are set in `active`.
	void ShowAround(Vector3 center, float rotY, float scale, int32_t active);
	void MoveAround(Vector3 center, int32_t active, float scale);
	void HideAround();

	// Shows another cell, for the tile that the player is walking to.
	void ShowAdditional(Vector3 center, float rotY, float scale) { ShowAdditional(center, rotY, Vector3::One * scale); }
	void ShowAdditional(Vector3 center, float rotY, Vector3 scale);
	void HIdeAdditional();

private:
	std::array<Ref<SceneObject>, Count> _area;
	Ref<SceneObject> _additionalArea;
	int32_t _used = 0;
	std::array<int32_t, 9> _neghborhood; // indices of the cells in the block around a tile; -1: none
};

} // namespace farm
