#pragma once

#include "engine/world/Component.h"
#include "game/mine/floor/MineFloorCell.h"

class MeshRenderer;

// An opening in the wall of a room or an aisle. It lies on the border and faces outwards. In the end it is either
// joined to another one, or walled off.
class MineElmConnecter : public Component {
public:
	// An opening of a room meets only those of an aisle that are in its group.
	enum class ConnecterGroup : int32_t { Group1, Group2 };

	void Init(MineElementController& owner, int32_t connecterIndex);
	MineElementController& Owner() const { return *_owner; }
	int32_t ConnecterIndex() const { return _connecterIndex; }
	ConnecterGroup Group() const { return _connectGroup; }

	// The owner's cells that lie in the opening, and their neighbours along the border.
	const std::vector<MineFloorCell*>& ContainsCell() const { return _containsCell; }
	bool Contains(Vector3 cellpos) const;
	void AddCell(MineFloorCell& cell) { _containsCell.push_back(&cell); }
	void IncludeConnecterLRCell();

	bool Connected() const { return bool(_connectTarget); }
	Ref<MineElmConnecter> ConnectTarget() const { return _connectTarget; }
	CellOffset ConnectVec() const { return _connectVec; } // towards the partner's cells: the world's x and z
	bool Blocked() const;
	void SetConnectConfirm(MineElmConnecter& connecter);
	void SetBlock(); // closes the opening, unless it is connected
	void SetHole();  // the boards across it fall into a pit
	// Joins a free opening to another free one in the same place, or else walls it off.
	void CheckOverLapConnecter(const std::vector<Ref<MineElmConnecter>>& connecters);
	// The length of its aisle together with that of the element which the aisle hangs on.
	int32_t GetConnectLength() const;

	bool IsPrivateConnecter = false; // it joins the halves of an L-shaped aisle
	bool Obstacled = false;          // there are stones in the passage

	static void Publish(Publisher& fields);

private:
	Ref<Collider> _collider;
	Ref<SceneObject> _blockWall;              // the wall with its collider
	Ref<SceneObject> _connecterWall;          // frames a closed opening, and one that leads into an aisle
	Ref<MeshRenderer> _connecterLinkRenderer; // boards across the opening
	ConnecterGroup _connectGroup = ConnecterGroup::Group1;

	Ref<MineElementController> _owner;
	int32_t _connecterIndex = -1;
	std::vector<MineFloorCell*> _containsCell;
	Ref<MineElmConnecter> _connectTarget;
	CellOffset _connectVec;
};
