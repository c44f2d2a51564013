#pragma once

#include "engine/world/Component.h"
#include "game/mine/floor/MineParts.h"

class MeshRenderer;

// An outcrop that covers some cells of a room, so that no two rooms have the same shape. Its origin stands on its
// anchor cell.
class MineRoomExtends : public Component, public IMineElementPart {
public:
	enum class Rotate : int32_t { def, turnOne, turnTwo, turnThree };

	// One of its cells that lies at the room's edge.
	struct EdgeCell {
		int32_t index; // index in FillCells; -1: the anchor
		MineFloorCell::EdgeState state;
	};

	std::vector<CellOffset> FillCells; // columns and rows from the anchor, which needn't be among them
	CellOffset Min, Max;               // the box around them and the anchor

	void Init();
	void RandomRotate();
	// Shows the parts that belong against a wall, where there is one.
	void CheckNeedExtendPartActive(const std::vector<EdgeCell>& edgeCells) const;

	std::optional<MineData::ExtendData> GetExtendsData(int32_t elmIndex) const override;
	static void Publish(Publisher& fields);

private:
	// Objects that show when all of certain cells lie at the edge. The first is stretched to the wall.
	struct OnEdgeExtends {
		float EXTENDS_LENGTH = 3.825f; // length in metres at full size
		std::vector<Ref<SceneObject>> _extends;
		Ref<Collider> _ditherTargetCollider;
		std::vector<int32_t> _activateTargetFillCellsIndex;
		bool _fix_X_Scale = false; // the room stretches along x instead of z

		void CheckActive(const std::vector<EdgeCell>& edgeCells, Vector3 center) const;
		bool IsNeeded(const std::vector<EdgeCell>& edgeCells) const;
		static void Publish(Publisher& fields);
	};
	// Fills the gap between such objects while all of them show.
	struct FillExtends {
		Ref<MeshRenderer> _boxRenderer;
		std::vector<Ref<SceneObject>> _targetExtends;

		void CheckExtends() const;
		static void Publish(Publisher& fields);
	};

	std::vector<OnEdgeExtends> _onEdgeExtends;
	std::vector<FillExtends> _fillExtends;
};
