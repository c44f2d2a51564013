#pragma once

#include "engine/navigation/Navigation.h"
#include "game/field/PartMapFieldEntityBase.h"
#include "game/gimmick/stone/IStone.h"
#include "game/mine/FallStone.h"
#include "game/mine/floor/MineFloorCell.h"

#include <memory>
#include <span>

class DowsingMapController;
class IMineCanHitObject;
class MineAreaMaker;
class MineAssetMaker;
class MineRestAreaControll;
class MineTouchableObject;
class MineTrapHole;
struct MINEPARAM;
namespace evet {
class EventController;
}
namespace keys::EffectFile {
enum Defs : int32_t;
}

// What the developers' menu may do to the mine.
class IMineControllDebug {
public:
	bool Debug_FallStone_Max = false; // stones fall with every strike

	virtual int32_t CurrentFloor() const = 0;
	virtual void SetMineParam(Id<MINEPARAM> mineId) = 0; // also goes down a floor
	virtual Task<> SetFloorNum(int32_t floor) = 0;
	virtual void StartStoneFall() = 0; // drops a stone onto the player

protected:
	~IMineControllDebug() = default;
};

// The floor of the mine on which the player stands. It builds one floor after another, follows the player over the
// cells, says what a touch starts, and runs the falling stones and the trap holes. There is one while the player is
// inside, at the root of the mine's scene.
class MineController : public PartMapFieldEntityBase,
					   public IMineControllDebug,
					   public IStoneHitListener,
					   public IStone {
public:
	bool LockUpdateArea = false; // the marks around the player are left as they are
	bool LockInput = false;
	// How the last event of the floor was started, and the middle of the cell that was meant.
	bool GamepadInvoke = false;
	Vector3 EventSelectPos;

	bool Debug_Pithole_Default_Appear = true;
	bool Debug_MineArea_ViewAssetMode = false;

	// Building a floor. Called by the manager.
	Task<> InitByMineManager();
	Task<> CreateMineArea(bool isHoleEvent);
	Task<> CreateNextMineArea(bool isHoleEvent, bool debug);
	int32_t CurrentFloor() const override { return _currentFloor; }
	bool IsInRestArea() const { return Is(isRestArea); }
	// None on a floor for resting, and while the next is being laid out.
	std::span<const Ref<MineElementController>> Elements() const { return _elements; }

	// For the elements.
	Ref<evet::EventController> Events() const { return _eventController; }
	Ref<MineTouchableObject> NewDownStair() const;
	const MineTrapHole& HoleEventObject() const;
	keys::EffectFile::Defs PitHoleEffect() const;
	Vector3 PitholeEffectSize() const { return _pitholeEffectSize; }
	Vector3 PitholeShadowSize() const { return _pitholeShadowSize; }
	void NoticeCellHit(MineCellIndex cell);

	// Cells, marks and touches, in MineControllerCursor.cpp. An index of no cell gives none.
	MineCellIndex GetCurrentCursorElmIndex(Vector3 position) const;
	MineFloorCell* GetAnotherElmCell(MineCellIndex index) const;
	Vector3 GetNeighborCellPos(MineCellIndex index) const;
	bool IsPlayerOnTheCell(MineCellIndex index) const;
	void SetElmCellIndex(MineCellIndex index);
	Ref<SceneObject> CurrentElmTransform() const { return _currentElmTransform; }
	Ref<IMineCanHitObject> CurrentTargetHitObject(MineCellIndex index) const;
	Ref<SceneObject> GetCanHitSceneObject(MineCellIndex index) const;
	int32_t ShowActionArea(MineCellIndex index) const; // returns the mark's index
	static void HideArea(int32_t mark);
	static void HideAllArea();
	// Whether a touch there starts an event; it makes that event the floor's first.
	bool IsEnableAction(Vector3 touchPos);
	bool SetTouchEventID(MineFloorCell::CellState state);
	void SelectForFirstKey();      // The first key after the mouse means the cell ahead, as all others do.
	MineCellIndex GetTappedCell(); // also resets it
	void ResetIsTap();
	void ResetTapIndexes();

	// The rock at the current cell.
	keys::StoneParam::Defs GetStoneParam() const override;
	using IStone::IsEnableCrush;
	bool IsEnableCrush(evet::EventUndone& undone) const override;

	// Stones and holes, in MineControllerHazards.cpp.
	int32_t LotteryStoneFall() const; // number of falling stones; usually 0
	void StartStoneFall(std::span<const Vector3> positions, bool debug);
	bool IsFallingStone() const { return Is(isFallingStone); }
	void StoneHit() override;
	void EndStoneAnim() override;
	void EndHitAnim() { Set(isHitEvent, false); }
	// The first reveals a hole, and the second lets the player fall. Both refuse while another mishap runs.
	bool StartPreTrapHole(SceneObject& hole);
	bool StartTrapHole(SceneObject& hole);
	void ApplyTrapHole(MineCellIndex cell);
	void ApplyHoleHp() const;

	void SetMineParam(Id<MINEPARAM> mineId) override;
	Task<> SetFloorNum(int32_t floor) override;
	void StartStoneFall() override;
	void DEBUG_SetHoleMode(bool appear);

	Task<> Initialize(PartMapContext context) override;
	void ExternalUpdate(float dt) override;
	void OnStart() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	enum MineCtrlStateFlag : uint32_t {
		None = 0,
		createdArea = 1,
		initPlayerPos = 2, // after the floor's first frame
		isFallingStone = 4,
		isHitEvent = 8,
		isTrapHoleEvent = 16,
		isRestArea = 32,
	};
	bool Is(uint32_t anyOf) const { return (_stateFlag & anyOf) != 0; }
	void Set(uint32_t flags, bool on) { _stateFlag = on ? _stateFlag | flags : _stateFlag & ~flags; }

	void TearDown();
	Task<> CreateFloor(bool isHoleEvent);
	Task<> CreateCheckPointArea(bool isFloorMax);
	void ShowOnDowsingMap() const;
	Task<> LetPlayerIn();
	void LayWalkableGround();
	void InitPlayerPos() const;
	bool HasRoomAt(Vector3 place) const;

	Ref<MineElementController> ElementAt(int32_t index) const;
	Ref<MineElementController> CurrentElement() const { return ElementAt(_curElementsIndex); }
	Vector3 CursorPoint(bool gamepad) const;
	void UpdateCursoredElement(Vector3 point);
	void UpdateCursor(bool gamepad);
	template <class Visit>
	void ForEachInReach(const MineFloorCell& center, Visit visit) const;

	void OnTapActionButton(int);
	void EndStoneFall();

	Ref<MineTrapHole> _holeEvent;
	Ref<SceneObject> _stoneRoot;
	Vector2 _cellSize = {1, 1};
	Ref<evet::EventController> _eventController;
	Vector3 _pitholeEffectSize = Vector3::One, _pitholeShadowSize = Vector3::One;

	std::shared_ptr<MineAssetMaker> _assetMaker;
	std::shared_ptr<MineAreaMaker> _areaMaker;
	Ref<DowsingMapController> _dowsingMapController; // the map's, from the start of the visit
	PartMapContext _context;
	uint32_t _stageLayerMask = 0;

	uint32_t _stateFlag = None;
	int32_t _currentFloor = 0;
	int32_t _getOffCountCache = 0; // number of floors of the last descent
	std::vector<Ref<MineElementController>> _elements;
	Ref<MineRestAreaControll> _restArea;
	Navigation::Mesh _walkableGround;
	Vector3 _startPos;
	int32_t _curElementsIndex = -1;
	Ref<SceneObject> _currentElmTransform;

	std::vector<FallStoneController> _fallStoneControllers;
	int32_t _endStoneCount = 0;
	Ref<MineActionGauge> _usingGauge;
};
