#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "game/core/util/ValueAnimation.h"
#include "game/masterdata/Id.h"
#include "game/ui/map/MapScaleLevel.h"
#include "game/ui/menu/MainMenuPage.h"

#include <array>
#include <map>
#include <memory>
#include <optional>

class BTweenGroup;
class CanvasGroup;
class ClipArea;
class DowsingMapController;
class InputTouchTarget;
class RectTransform;
class UIButtonBase;
class UIPinchingSlider;
class WorldMapAutoMoveMarker;
class WorldMapBlackFade;
class WorldMapChangeObjectIcon;
class WorldMapCommonPart;
class WorldMapCursor;
class WorldMapIconBase;
class WorldMapIconNameText;
class WorldMapManagerInputActionExecuter;
class WorldMapManagerStateMachine;
class WorldMapMapImage;
class WorldMapNpcIcon;
class WorldMapPlayerIcon;
class WorldMapTodoBalloonRoot;
struct DOMESTICANIMALPARAM;
struct FASTTRAVEL;
struct ITEMPARAM;
struct OPERATEGUIDEGROUP;
struct QUESTTODOPARAM;
struct WorldMapIconData;
namespace keys::QuestParam {
enum Defs : int32_t;
}
namespace keys::QuestType {
enum Defs : int32_t;
}

enum class WorldMapManagerState : int {
	None,
	MiniMap,
	WorldMapCursor,
	FastTravelDialog,
	FastTravelList,
	ItemSearch,
	Idling, // the menu shows another page
	FastTravelRestrict,
	MainMenuTabAnim,
	EventMap
};

// The map as the screen over the field sees it.
class IWorldMapManagerUIIngame {
public:
	virtual void SetActive(bool active) = 0;

protected:
	~IWorldMapManagerUIIngame() = default;
};

// The map of the village. It is one picture with its icons, seen through one of two windows: the small round one
// of the HUD, or the page of the main menu. In the mine the dowsing map takes the small one's place.
//
// The map turns both axes of the world over, as the camera does: +x is to the left and +z is down. A position on it is
// either at scale 1 or, where it is called scaled, at the present zoom.
//
// WorldMapManager.cpp has its life, WorldMapNavigation.cpp how the player moves over it, and WorldMapIcons.cpp what it
// shows. Icons are named by the keys of the MapIcon tables. Whatever it is told before it is initialised is ignored.
class WorldMapManager : public SingletonBehaviour<WorldMapManager>,
						public IWorldMapManagerUIIngame,
						public IMainMenuPage {
public:
	using Easing = util::anim::Easing;
	using State = WorldMapManagerState;

	WorldMapManager();
	~WorldMapManager() override;

	Task<> Initialize();
	bool Initialized() const { return _initialized; }
	void OnLoadFinished();

	// Called by the game when villagers change.
	void UpdateIconPosition(int32_t iconId, Vector3 worldSpacePosition);
	void SetActiveIcon(int32_t iconId, bool active);
	void SetNpcInFacility(int32_t npcIconID, bool isInFacility, int32_t facilityIconID);
	void SetNpcInMyHome(int32_t npcIconID, bool isInFacility);
	void ResetNpcIcon(int32_t npcIconID); // The villager is nowhere until the map hears of them again.
	void SetQuestIcon(int32_t iconId, bool isSet);

	// Of the player. Entering the mine gives the map of its floors.
	void SetPlayerInFacility(bool isInFacility, int32_t facilityIconID);
	Ref<DowsingMapController> SetInMine(bool active);
	void SetActiveDowsingMap(bool active);
	void UpdateMineIconText(bool active, int32_t floor);

	// Of the story. The map hears of changed flags by itself.
	void RefleshIconFlag();
	void RefleshNpcIconBelongingVillage();
	void RefreshPlacementCondition();
	bool GetNeedShowCoverOpenAnimation() const { return false; } // No part of Dellby lies under a cover.
	Task<> PlayOpenMapCoverAnim();
	bool IsFastTravelUnlocked() const;

	// The small map goes and comes with the HUD.
	void SetActive(bool active) override;
	void HideFieldUI();
	void ShowFieldUI();

	// The large one is a page of the main menu, which also updates both.
	void Open(int sign) override { ToWorldMapState(sign); }
	void Close(int sign) override { ChangeTabWorldMap(sign); }
	void ToWorldMapState(int sign);
	void ChangeTabWorldMap(int sign);
	void CloseWorldMap();
	bool IsClosed() const override { return IsClosedWorldMap() || CurrentState() == State::Idling; }
	bool IsClosedWorldMap() const { return !_initialized || CurrentState() == State::MiniMap; }
	bool IsBusy() const override;
	bool IsProccessAsyncMove() const { return !_asyncMove.IsDone(); }
	void OnChangeDevice(Device device, GamepadType type) override;
	float InOutSpeedRate() const { return 1 / _inOutSpeed; }
	void ExternalUpdate();

	// Used by the map's states and menus.
	State CurrentState() const;
	void GotoState(State state);
	WorldMapManagerStateMachine& StateMachine() const { return *_stateMachine; }
	void ShowAsMiniMap();
	void UpdateMiniMap();
	void ShowAsPage(bool centersPlayer);
	void SetActiveMap(bool active);   // shows or hides the page
	void SetActiveTouch(bool active); // of the page and the menu; without it the gamepad rests too
	void ShowCursorGuide() const;
	void ChangeOperateGuide(Id<OPERATEGUIDEGROUP> guide, bool forceChange = false);
	void PlayTodoIconIn();
	void PlayTodoIconOut();
	void SetActiveOffTodoIcon();
	void SetLockInAnim(bool isLock);

	// Searches. A crop has an icon of another kind than the finds.
	void ActivateItemIcon(Id<ITEMPARAM> id, bool isCrop);
	void DisActivateItemIcon(Id<ITEMPARAM> id);
	void ActivateAnimalIcon(Id<DOMESTICANIMALPARAM> id);
	void DisActivateAnimalIcon(Id<DOMESTICANIMALPARAM> id);
	void DisActivateAllSearchIcon();

	// Positions.
	Vector2 ConvertPositionWsToCs(Vector3 pos, bool scaleFix) const;
	Vector2 ConvertPosition(Vector3 pos) const { return ConvertPositionWsToCs(pos, true); }
	Vector3 ConvertPositionCsToWs(Vector2 pos) const { return Vector3{-pos.x, 0, -pos.y} / _convertRate; }
	Vector2 ConvertScreenPostoMapPos(Vector2 pos) const; // converts pixels to a position on the scaled map
	Vector2 PositionOf(Id<FASTTRAVEL> point) const;

	// Zoom.
	MapScaleLevel CurrentScaleLevel() const { return _currentScaleLevel; }
	float CurrentScaleRate() const { return _currentScaleRate; }
	float GetScaleRate(MapScaleLevel level) const;
	MapScaleLevel GetNextCurrentScale(bool isDownSize) const; // one step out or in
	MapScaleLevel PreScaleLevel = MapScaleLevel::Region;      // the level that is restored when the page opens again
	void SaveCurrentScaleLevel() { PreScaleLevel = _currentScaleLevel; }
	void SetScaleLevel(MapScaleLevel nextScaleLevel);
	// The scaled position, if there is one, slides into focus meanwhile.
	void SetScaleLevelAsync(MapScaleLevel nextScaleLevel, std::optional<Vector2> focus = {});

	// Moves. Animated ones block each other, and the player's input.
	void MoveMap(Vector2 moveVector);
	void SetMapPosition(Vector2 position);
	void SetMapPositionAsync(Vector2 position);

	// The gamepad.
	void OnPinch(Vector2 inputVector, bool isEndPinch);
	bool IsPinching() const { return _pinch_Flag; }
	void OnPressSubmit();
	void OnPressCancel();
	void OnPressResetPosition();
	void OnPressAutoMove();
	Ref<WorldMapIconBase> GetInRangeMostNearlyIcon(Vector2 pos, float sqrRange) const;
	Ref<WorldMapIconBase> GetIconDrawnAt(Vector2 pos) const; // whose house the map shows there, at any zoom
	Vector2 GetPlaceMeant(Vector2 pos) const;
	bool OnTargetIconChange(const WorldMapIconBase& icon); // false while the map can't snap to it yet

	// Icons.
	using Icons = std::map<int32_t, Ref<WorldMapIconBase>>;
	const Icons& IconDic() const { return _instancedIconDictionary; } // all icons but the player's
	void AddIcon(WorldMapIconBase& icon);                             // one that is ready, while the map is in use
	WorldMapPlayerIcon& PlayerIcon() const { return *_playerIcon; }
	WorldMapIconNameText& Icon_name_Text() const { return *_icon_name_Text; }
	WorldMapCommonPart& t_CommonPin() const { return *_common_pin; }
	bool IsTouchATap() const { return !_ignoreDoubleTapFlag && !IsProccessAsyncMove(); }
	void OnTapMapIcon(WorldMapIconBase& icon);

	// For the developers' menu.
	float& DebugScalingTime() { return _mapScalingTime; }
	Easing& DebugScalingEasing() { return _mapScalingEasing; }
	Easing& DebugResetEasing() { return _resetToPlayerPosEasing; }
	std::array<float, 3>& DebugResetTime() { return _posResetTimeList; }
	std::array<float, 3>& DebugScaleRates() { return _scaleList; }
	void SetDebugActive(bool isActive);
	bool IsActive() const { return _isActive; }

	void ExternalUpdate(float) override {}
	void ExternalLateUpdate(float dt) override;
	void SetUpdatePriority() override;
	void SetUpdateType() override;
	static void Publish(Publisher& map);

private:
	// WorldMapManager.cpp
	void InitStateMachine();
	void InitControls();
	void Subscribe();
	void HangIn(SceneObject& window, float cornerRadius);
	void RefreshFieldUI();
	void FollowPlayer();
	void RefreshCursor();
	void UpdateBalloons();

	// WorldMapNavigation.cpp
	float GetIconScale(float scale) const;
	MapScaleLevel GetNearScaleLevel() const;
	float GetResetTime() const;
	void SetIconsScale(float nextScale);
	void SetIconsLevel(MapScaleLevel level);
	Task<> PlayZoom(MapScaleLevel level, std::optional<Vector2> focus);
	Task<> PlayMove(Vector2 targetPosition, float time, Easing easing, bool activeOnCursor);
	void OnPressMap(InputTouch& touch, InputTouchTarget& target);
	void OnDragMap(InputTouch& touch, InputTouchTarget& target);
	void DragMap(InputTouch& touch, float slack);
	void OnTapMap(InputTouch& touch, InputTouchTarget& target);
	void OnTouchPinch(InputTouch& touch);
	void Pinch(Vector2 pinchCenter, float pinchDelta);
	void EndPinch();
	void OnTapTodo(keys::QuestType::Defs type, std::size_t idx);
	void SetTargetIcon(Ref<WorldMapIconBase> icon);
	void ShowTarget(bool isShown); // its frame and its name, which a pinch hides
	void SetAutoMoveMarking(Vector2 position);
	bool CheckCanAutoMove(Vector2 position, bool spacing);
	void SetAutoMovePosition(std::optional<Vector3> position);

	// WorldMapIcons.cpp
	void InitIcons();
	void FixedIconInit();
	void NpcIconInit();
	void FastTravelIconInit();
	void ItemIconInit();
	template <class T>
	Ref<T> FindIcon(int32_t id) const;
	void RefleshNpcIconBelongingVillageImpl(WorldMapNpcIcon& npcIcon);
	void ShowFound(const std::shared_ptr<WorldMapIconData>& data, SceneObject& kind);
	template <class Test>
	void RemoveFound(Test hasEnded);
	void SetTodoQuestId(keys::QuestParam::Defs questId, keys::QuestType::Defs type);
	void SetUpTodoIconImpl(Id<QUESTTODOPARAM> todoParamID, std::size_t index, keys::QuestType::Defs type);
	void SetTodoQuestRequestItemStatus(const std::array<bool, 24>& status, keys::QuestType::Defs type);
	void OnFlagChange(int32_t) { _needFlagReflesh = true; }
	void OnChildPhaseChanged();
	void KeepBabyAtHome();
	void OnChangeLanguage();

	// The two windows, and what is seen through them.
	Ref<SceneObject> _page, _minimapUIElm;
	Ref<RectTransform> _viewRange, _minimapWindow;
	Ref<ClipArea> _maskElm; // a child of one of the windows
	Ref<CanvasGroup> _fadeCanvasGroup, _mapEntityCanvasGroup;
	Ref<WorldMapMapImage> _imageEntity;
	Ref<DowsingMapController> _dowsingMapController;
	Ref<WorldMapBlackFade> _minimapBlackFade;

	// Controls and marks on the map.
	Ref<InputTouchTarget> _dragTarget;
	Ref<UIButtonBase> _resetPositionButton, _moveStartButton;
	Ref<SceneObject> _walk; // holds the button for walking, which is of no use indoors
	Ref<UIPinchingSlider> _zoomSlider;
	Ref<WorldMapCursor> _cursor;
	Ref<BTweenGroup> _cursorTween; // the frame round the chosen icon
	Ref<WorldMapAutoMoveMarker> _autoMoveMarker;
	Ref<WorldMapIconNameText> _icon_name_Text;
	Ref<WorldMapCommonPart> _common_pin;
	std::vector<Ref<WorldMapTodoBalloonRoot>> _todoIconBalloons; // indexed by the kind of request

	// Icons: those that the template has placed, and the templates of the others.
	Ref<WorldMapPlayerIcon> _playerIcon;
	Ref<WorldMapIconBase> _freePointPinIcon;
	Ref<SceneObject> _facillityRoot, _placeNameRoot, _changeObjectRoot;
	Ref<SceneObject> _overCoverIconRoot_LowPriority, _overCoverIconRoot_HighPriority;
	Ref<SceneObject> _ftIconTemplate, _fishSpotIcon, _npcIconTemplate, _childIconTemplate, _mobNpcIconBase;
	Ref<SceneObject> _itemRootIcon, _itemCklIcon, _animalIcon;

	// Settings.
	Vector2 _mapImageBaseSize{1280, 720};
	float _mapSize = 720, _worldSize = 1200;  // so many units of the map are so many metres
	std::array<float, 3> _scaleList{1, 1, 1}; // World, Region, Detail
	std::array<float, 3> _posResetTimeList{}; // duration of an animated move at these scales, in seconds
	float _minimapScale = 4, _minemapScale = 8;
	float _onDetailIconScaleRate = 1.5f, _minimapIconScale = 1;
	float _inOutSpeed = 2;
	float _cursorSpeed = 10;      // canvas units in a sixtieth of a second
	float _mapScalingTime = 0.5f; // seconds
	Easing _mapScalingEasing = Easing::EaseOutQuart;
	Easing _resetToPlayerPosEasing = Easing::EaseInOutCubic;
	float _pinchBase = 720, _pinchSensitivity = 1, _pinchSensitivity_Pad = 1;
	float _doubleTapInterval = 1; // seconds
	float _doubleTapLength = 70;  // pixels
	int32_t _fastTravelUnlockFlag = 0;

	std::unique_ptr<WorldMapManagerStateMachine> _stateMachine;
	std::unique_ptr<WorldMapManagerInputActionExecuter> _inputExec;
	Icons _instancedIconDictionary;
	std::vector<Ref<WorldMapChangeObjectIcon>> _changeObjectIcons;
	float _convertRate = 1; // map units per metre
	MapScaleLevel _currentScaleLevel = MapScaleLevel::Region;
	float _currentScaleRate = 1;
	Task<> _asyncMove; // an animated move or zoom

	Ref<WorldMapIconBase> _currentTargetIcon;
	std::optional<Vector3> _autoMovePosition; // a place of the field that the player can reach
	Vector2 _dragPosition, _preTouchPos;      // in pixels: the finger, and the first tap of two
	float _onTapCounter = 0;                  // seconds in which a second tap is a double tap
	float _pinchRate = 0;
	bool _ignoreDoubleTapFlag = false; // The touch is a drag or a pinch.
	bool _pinch_Flag = false;
	bool _isLockUpdate = false;

	int32_t _playerBelongingFacility = 0; // the icon of the building or mine that the player is in
	bool _isPlayerInMine = false;
	bool _isActive = false, _isFieldUIHidden = false;
	bool _initialized = false, _isInitializing = false, _needFlagReflesh = false;
};
