#pragma once

#include "engine/base/Owned.h"
#include "game/event/EventController.h"
#include "game/event/IEventTouchObject.h"
#include "game/farm/CropFieldConditionController.h"
#include "game/farm/CropFieldInfo.h"
#include "game/farm/CropFieldMaterialChanger.h"
#include "game/farm/Furrow.h"
#include "game/field/PartMapFieldEntityBase.h"

#include <optional>

class MeshRenderer;
class Texture;

namespace farm {

class CropAreaTrigger;

// One field of the farm in the scene. It lays a grid of tiles (Furrow) over its ground, shades the ground by their
// states, follows the player from tile to tile, turns touches and the gamepad's button into work events, and does the
// work that those events ask for. Its object also has the ground's collider and an EventController with the events.
//
// CropFieldController.cpp has the grid and its life, CropFieldWork.cpp the work, CropFieldTouch.cpp the targeting,
// CropFieldDebug.cpp what is for developers.
class CropFieldController : public PartMapFieldEntityBase, public evet::IEventTouchObject {
public:
	static inline float ActionDis = 1.4f; // distance in metres from which the player can work a tile
	// The offset to the next tile in each Direction.
	static constexpr std::array<TilePos, 8> DirectionDis = {
		{{-1, 0}, {-1, -1}, {0, -1}, {1, -1}, {1, 0}, {1, 1}, {0, 1}, {-1, 1}}};

	CropFieldController();
	~CropFieldController() override;

	keys::CropFieldParam::Defs CropFieldId() const { return _cropFieldId; }
	CropFieldInfo& Info() const { return *_cropFieldInfo; } // valid once the field has begun to load
	bool IsLoaded() const { return _isLoaded; }             // until then, the field does nothing
	bool IsPlayerInArea() const { return _isPlayerInArea; }
	bool ShowCursor = true;

	// The grid.
	int32_t NumRow() const { return _numRow; }
	int32_t NumCol() const { return _numCol; }
	TilePos PlantableRange() const { return {_numRow - 2, _numCol - 2}; }
	bool IsOutLine(TilePos pos) const;
	int32_t GetFurrowIndex(TilePos pos) const { return pos.row * _numCol + pos.col; }
	TilePos GetFurrowRowCol(int32_t index) const { return {index / _numCol, index % _numCol}; }
	// The tile at a world position. With `correct`, the nearest one inside the outline.
	TilePos PosToIndex(Vector3 pos, bool correct) const;
	Vector3 TileCenter(TilePos pos) const;
	bool CheckPosIsInArea(Vector3 pos, bool outLine) const;

	// Tiles; null outside the grid. Without an argument: the selected one, which the field's events work on.
	Furrow* GetFurrowInfo(TilePos pos) const;
	Furrow* GetFurrowInfo(int32_t index) const;
	Furrow* GetFurrowInfo(Vector3 pos) const { return GetFurrowInfo(PosToIndex(pos, true)); }
	Furrow* GetFurrowInfo() const { return GetFurrowInfo(_select); }
	Ref<SceneObject> SelectedFurrowObject() const { return GetFurrowInfo() ? GetFurrowInfo()->Obj() : nullptr; }
	Vector3 GetFurrowCenterPos(const Furrow& furrow) const; // centre of the tile's block
	TilePos GetFurrowSize(const Furrow& furrow) const;      // rows and columns of the tile's block
	std::vector<int32_t> GetObstacleArea(int32_t rightUp, int32_t leftDown) const;
	bool CheckNeighborActive(TilePos pos) const { return GetFurrowInfo(pos) && !IsOutLine(pos); }
	// Whether there is a tile, and nothing on it bars the way.
	static bool CheckObstacle(const Furrow* furrow) { return furrow && !furrow->IsExistCollider(); }
	bool IsCloseCross(TilePos pos) const; // stones and fences stand on all four sides

	// Directions, as seen from the field.
	Direction GetDirection() const; // the side that the player faces
	Direction Get8Direction(Vector3 dir) const;
	Vector3 FixDirection(Vector3 dir) const; // the nearest of the eight directions
	// Moves on to the next tile in the direction of the player's controls that allows the work, or to the one after.
	bool CheckNextFurrow(CropAction action);

	// The position at which the player stands to work a tile.
	Vector3 GetActionPos(TilePos pos) const;
	Vector3 GetNeighborPos(TilePos pos) const;
	static bool GetPlayerFrontPos(Vector3& res);              // false without a player
	bool IsMatchIndex(Vector3 targetPos, bool isFront) const; // the player stands on that tile, or before it

	// The marks on the ground. ShowActionArea returns what HideArea takes.
	int32_t ShowActionArea(TilePos pos) const;
	void HideArea(int32_t areaIndex) const;
	void HideAllArea() const;

	// The work itself. Call it only after IsEnableAction has allowed it.
	bool IsEnableAction(CropAction action, evet::EventUndone& undone) const; // on the selected tile
	bool IsEnableAction(TilePos pos, CropAction action, evet::EventUndone& undone) const;
	void Plow(TilePos pos);
	void Plant(TilePos pos, Id<ITEMPARAM> seed);
	void Watering(TilePos pos);
	void Fertilize(TilePos pos, Id<ITEMPARAM> fertilizer);
	void PreHarvest(TilePos pos) const { GetFurrowInfo(pos)->PreHarvest(); } // stands before the motion
	NewItems Harvest(TilePos pos, bool& trans);                              // trans: the crop had changed its form
	void KillCrop(TilePos pos);
	NewItems Weeding(TilePos pos);
	bool CrushStone(TilePos pos); // true when the stone broke
	bool CutTree(TilePos pos);    // true when not even the stump is left
	void DestroyObstacle(TilePos pos);
	Task<> SetUpFarmItem(TilePos pos, Id<ITEMPARAM> item);
	void UnSetUpFarmItem(TilePos pos);
	bool InWorkingSprinklerArea(int32_t furrowIndex) const;

	// Compost.
	void CompostField(Id<ITEMPARAM> compost);
	void ChangeFieldState(CropFieldState state);
	bool IsExistCrop() const;
	bool IsExistCropOrObstacle() const { return IsExistCrop() || Info().GetObstacleCount() > 0; }
	void SetWarning(bool active);

	// Changes a tile's state in its record and on the ground.
	void ChangeFurrowState(TilePos pos, FurrowState state);
	// Rebuilds all tiles from their records, after code outside of the field has changed these.
	Task<> Reload();

	// For developers. The first changes what is on a tile; all bare ground becomes untilled.
	Task<> UpdateFurrow(int32_t index, FurrowInfo info);
	void DebugOnDayFinished(int32_t index);

	// For the executors of work events.
	TilePos GetSelectedPosOnEvent() const { return _select; }
	bool InvokeEventGamepad() const { return _gamepadInvoke; }
	void OnEndedEvent();
	// The first key after the mouse means the crop that is named beside the player, if there is work to do on it, else
	// the tile ahead.
	void SelectForFirstKey();

	// Called by the field's CropAreaTrigger.
	void OnEnterTrigger();
	void OnExitTrigger();

	Ref<evet::EventController> EventOwner() const override { return _eventCtrl; }
	void SetEventOwner(Ref<evet::EventController>) override {}
	Ref<Collider> OwnCollider() const override { return _collider; }
	void SetOwnCollider(Ref<Collider>) override {}
	bool CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updatedCursor) override;
	bool OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) override;
	bool JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
							  bool& updatedCursor) override;
	bool CheckExecuteTapEvent(bool& cancel) override;
	bool OnNearbyPlayerGamepad(Ref<UIGuideAction> guide, bool changedEvent, bool& operatedGuide,
							   bool& forceMove) override;
	bool GetEventPosition(Vector3& target) override;
	bool OnPressTouchDownEvent() override;
	void OnCancelTapApproach() override;
	void OnRelease() override {}

	Task<> Initialize(PartMapContext context) override;
	void ExternalUpdate(float dt) override;
	Task<> OnDayFinished() override;
	void OnBecomeNight() override;
	void OnBecomeMorning() override;
	void Terminate() override;
	void OnDisplayInfo() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	Furrow& Tile(TilePos pos) const; // `pos` must be inside the grid
	std::vector<int32_t> BlockOf(const Furrow& furrow) const;
	void SpreadObstacle(int32_t index);
	void CheckData();
	void ClearRestOfBlock(const Furrow& furrow);
	bool PrepareGround();
	void CreateTiles();
	void LinkAreaTrigger();
	void UpdateFurrowState(TilePos pos);
	void UpdateAllFurrowStates();
	bool GetsWaterByItself(TilePos pos) const;

	void UpdateNowRowCol(bool updateActionArea);
	void Track(TilePos& tracked, TilePos pos);
	void UpdateArea(bool gamepad) const;
	void ReleasePlayer(bool animated);

	void SelectAt(Vector3 pos);
	TilePos MiddleOfGiant(TilePos pos) const;
	void ShowBalloonAt(TilePos pos) const;
	bool IsNeighborPos(TilePos pos) const;
	Furrow* GetRachableNeighbor(const Furrow& furrow) const;
	bool ChooseGamepadEvent();

	keys::CropFieldParam::Defs _cropFieldId{};
	Ref<MeshRenderer> _fieldMR; // the ground's renderer
	Ref<CropAreaTrigger> _areaTrigger;

	std::shared_ptr<CropFieldInfo> _cropFieldInfo;
	std::vector<std::shared_ptr<Furrow>> _furrows;
	Ref<evet::EventController> _eventCtrl;
	Ref<Collider> _collider;
	Owned<Texture> _stateTexture; // a pixel for each tile inside the outline
	CropFieldMaterialChanger _mtChanger;
	CropFieldConditionController _conditionCtrl;
	int32_t _numRow = 0;
	int32_t _numCol = 0;
	float _length = 1; // side of a tile in metres
	Vector3 _startPos; // the grid's corner at the field's forward right
	bool _isLoaded = false;
	bool _isPlayerInArea = false;

	TilePos _nowOn;  // the tile below the player
	TilePos _select; // the tile that was touched last, or the one in front of the player with a gamepad
	bool _rowColUpdated = false;

	// A walk to the selected tile.
	Vector3 _eventPos; // its goal
	bool _enableTapApproach = false;
	bool _approachCursor = false;
	std::optional<TilePos> _runningEventTap; // the tile that was tapped during an event, for the balloon afterwards

	// The events that the gamepad's button would start, and whether they are running.
	evet::EventSet _currentEvSet;
	EVENTINVOCATIONTYPE::Defs _commitEventInvoke = EVENTINVOCATIONTYPE::None;
	bool _canInvokeAnyEvent = false;
	bool _gamepadInvoke = false;
};

} // namespace farm
