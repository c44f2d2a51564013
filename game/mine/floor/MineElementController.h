#pragma once

#include "engine/base/Owned.h"
#include "engine/world/Component.h"
#include "game/event/IEventTouchObject.h"
#include "game/masterdata/Id.h"
#include "game/mine/floor/MineParts.h"

#include <span>

class IStone;
class MeshRenderer;
class MineController;
class MineCrashableObjects;
class MineGroundTouchTarget;
class MineRoomExtends;
class MineTouchableObject;
class Texture;

// A room or an aisle of the mine: a grid of cells within walls, with openings by which it hangs on others. Column 0
// lies on its right side, and row 0 at its front. An L-shaped aisle is two of these, the second a child of the first.
class MineElementController : public Component, public IMineCanHitObject, public evet::IEventTouchObject {
public:
	enum class ElementType : int32_t { Room, Aisle };
	enum class ElementSize : int32_t { Normal, Midium, Large };

	// Layout volumes with this tag may overlap each other.
	static constexpr std::string_view IGNORE_INTERACT_TAG = "MineIgnoreInteract";
	// For developers: every hit shows a pit; every dug cell is a trap.
	static inline bool HoleDebugView = false, HoleDebugEvent = false;

	ElementType Type = ElementType::Room;
	ElementSize Size = ElementSize::Normal;
	int32_t Row = 1, Col = 1;
	bool ItemPlacementFlag = false; // it has got a vein or a buried thing
	bool PitHoleMode = false;       // traps also open for a player who only steps on them

	MineElementController();
	~MineElementController() override;

	// Assembly.
	void Init(MineController& root, int32_t elmIndex, Vector2 cellSize);
	void ApplyPrivateConnecter(); // connects the halves of an L-shaped element
	// Turns and moves it until that opening of its own faces the other one; the second makes the two a passage.
	void ConnectElements(int32_t connectRequestIndex, const MineElmConnecter& connecter);
	void ConnectConfirm(int32_t connectRequestIndex, MineElmConnecter& connecter);
	bool CheckBoundIntersects(const MineElementController& ctrl) const;
	void DisableWallRoot();
	const std::vector<Ref<MineElmConnecter>>& Connecters() const { return _connecters; }
	Ref<MineElmConnecter> TryGetAnotherConnecter(int32_t ignoreIndex) const; // the other end of an aisle
	int32_t GetElementLength() const;
	int32_t ElmIndex() const { return _elmIndex; }
	int32_t GetViewElmIndex() const { return FirstHalf().ElmIndex(); } // how the dowsing map counts it
	void GetMapMineData(MineData& data) const;
	void Release();

	// Furnishing, in MineElementPopulation.cpp. Each draws a few places, and gives false or none if none will do.
	bool SetItem(Id<ITEMPARAM> itemId, int32_t num);
	bool SetDownStair();
	bool SetRandomHole();
	std::optional<Vector3> SetUpStairAndGetStartPos(MineTouchableObject& stair);
	std::optional<Vector3> GetRandomStartPos();
	bool SetObject(MineCrashableObjects& objBase, bool isItemObject);
	// Stands a copy of the rock on that cell.
	bool SetObjectByIndex(const MineCrashableObjects& objBase, int32_t index);
	// Puts copies of the stone into a passage. A room leaves that to an aisle of its own.
	bool SetObstacle(const MineCrashableObjects& objBase, bool mayHandOver = true);
	bool SetExtends(MineRoomExtends& extends);

	// Cells.
	std::span<const MineFloorCell> Cells() const { return _cells; }
	MineFloorCell* GetCell(int32_t index); // null for an index out of range
	int32_t GetIndexByColRow(int32_t col, int32_t row) const { return col + row * Col; }
	// The cell at a point of the world, or -1. A point up to a cell beyond a wall counts as the cell before it.
	int32_t GetCursorCellIndex(Vector3 pos, bool saveIndex);
	MineFloorCell* GetCursoredCell() { return GetCell(_curIndex); }
	void SetCurCellIndex(int32_t index) { _curIndex = index; }
	// The step from the saved point back onto the grid: x along the world's z, and y along its x.
	CellOffset Overrun() const { return _overrunIndex; }
	MineFloorCell* GetNeighborCell(int32_t index, CellOffset neibor); // the cell from which such a step leads here
	Vector3 GetNeiborCellPos(int32_t cellIdx);                        // where the player stands to hit that cell
	void ApplyCellColor(MineFloorCell::CellState state, int32_t col, int32_t row);

	// Playing, defined in MineElementPlay.cpp.
	void ExternalUpdate(float dt);
	Ref<IMineCanHitObject> GetCanHitObject(int32_t cell);
	Ref<SceneObject> GetCanHitSceneObject(int32_t cell);
	Ref<IStone> GetCurrentIStone();
	void InvokeFallStoneEvent();
	void ApplyHoleEvent(int32_t cellIndex, Id<EFFECTFILE> effectId);
	void CrashObject(int32_t index);
	void ReleaseOnThingsCell(std::span<const int32_t> indexes, int32_t objIndex);

	// Its floor as the hammer's target, at the current cell.
	void ApplyHit(int32_t cellIdx, bool doLotteryFallStone) override;
	MineFloorCell::CellEventType GetHitEvent() const override;
	keys::ItemParam::Defs GetItemId() const override;
	int32_t GetItemNum() override;
	Vector3 GetObjectPos() const override;
	MineHitObjectType GetHitObjectType() const override { return MineHitObjectType::floor; }
	bool CanCrushStone() const override { return true; }
	bool CanCrushStoneNext() const override { return false; }

	// Touches on its floor, which start the events of the mine's controller.
	Ref<evet::EventController> EventOwner() const override;
	void SetEventOwner(Ref<evet::EventController>) override {}
	Ref<Collider> OwnCollider() const override { return _ownCollider; }
	void SetOwnCollider(Ref<Collider> collider) override { _ownCollider = collider; }
	bool CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) override;
	bool OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) override;
	bool JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor>, bool& updatedCursor) override;
	bool CheckExecuteTapEvent(bool& cancel) override {
		cancel = false;
		return false;
	}
	bool CheckExecuteTapEventImpl() const; // the player has come near the tapped cell
	bool OnNearbyPlayerGamepad(Ref<UIGuideAction> guide, bool, bool& operatedGuide, bool& forceMove) override;
	bool OnPressTouchDownEvent() override;
	bool GetEventPosition(Vector3& target) override;
	void OnRelease() override;

	MineCellIndex GetTappedIndexAndReset();
	void ResetIsTap() { _isTap = false; }
	void ResetTapIndex();

	static void Publish(Publisher& fields);

private:
	using CellState = MineFloorCell::CellState;
	using CellEventType = MineFloorCell::CellEventType;

	const MineElementController& FirstHalf() const { return _isChildElm ? *_privateConnectElm : *this; }
	void MakeCells();
	void ConstructNextCell();
	void FillConnecters();
	void MakeStateTexture();
	void FollowPose();
	void SetConnectElmWall(const MineElementController& other);
	bool IsBeyondPassage(const MineFloorCell& cell, CellOffset overrun, int32_t col, int32_t row) const;
	const MineFloorCell* CursoredCell() const;

	MineFloorCell& RandomCell();
	MineFloorCell* GetNoneEventCell(bool checkEnterance, bool checkAround);
	std::vector<int32_t> FindFootprint(const MineFloorCell& anchor, CellOffset size);
	bool WouldBarTheWay(std::span<const int32_t> footprint);
	void PlaceObject(MineCrashableObjects& object, std::vector<int32_t> footprint, const MineFloorCell& anchor);
	void PlaceTrapHole(const MineFloorCell& cell);
	void PlaceStair(MineTouchableObject& stair, const MineFloorCell& cell);
	CellOffset FitExtends(const MineFloorCell& drawn, const MineRoomExtends& extends) const;
	bool MayCover(std::span<MineFloorCell* const> covered) const;
	bool StaysInOnePiece(std::span<MineFloorCell* const> covered) const;

	void Dig(MineFloorCell& cell);
	std::vector<Vector3> GetFallStonePositions(int32_t num) const;
	Ref<MineCrashableObjects> ObjectOn(const MineFloorCell* cell) const;
	MineFloorCell* CellOfEitherHalf(Vector3 pos);
	bool StartFloorEvent();

	Ref<MeshRenderer> _floorMR;
	Ref<SceneObject> _wallRoot; // the layout volumes of both halves
	std::vector<Ref<MineElmConnecter>> _connecters;
	Ref<MineGroundTouchTarget> _groundTapTarget; // shared by both halves
	int32_t _privateConnecterIndex = -1;
	Ref<MineElementController> _privateConnectElm; // the other half of an L-shaped element

	Ref<MineController> _root;
	int32_t _elmIndex = -1;
	bool _isChildElm = false; // this is the second half
	Vector2 _cellSize = {1, 1};
	Vector3 _startPos; // the corner of column 0 and row 0
	std::vector<MineFloorCell> _cells;
	std::vector<Ref<Collider>> _wallColliders;
	Owned<Texture> _renderTexture; // a pixel a cell, which tells the floor's shader its state

	std::vector<Ref<MineCrashableObjects>> _mineCrashableObjects; // none for broken ones
	std::vector<Ref<IMineElementPart>> _instanceObjectList;

	int32_t _curIndex = -1;
	CellOffset _overrunIndex;
	Ref<Collider> _ownCollider;
	const MineFloorCell* _tapped = nullptr;
	bool _isTap = false; // the player is walking there
};
