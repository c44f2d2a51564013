#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/mine/floor/MineData.h"
#include "game/services/input/InputSystemManager.h"

#include <map>

class BTweenGroup;
class Image;
class OperateGuideIcon;
class RectTransform;
class UIButtonBase;

// Marks a cell of the mine's floor that hides something. It shows only during a dowse.
class DowsingMapIcon : public Component {
public:
	void SetColor(Color color);
	void PlayInTween(float delay); // scaled seconds
	void PlayOutTween(bool needSkip);

	static void Publish(Publisher& marker);

private:
	Task<> PlayInWaitTween(float delay);

	Ref<BTweenGroup> _BTweenGroup;
	Ref<Image> _imageOne, _imageTwo;
	bool _isLit = false;
};

// The bars that a room's outcrop draws on the area map: one along each side of the cells that it covers.
class DowsingMapExtendsControl : public Component {
public:
	static constexpr float SIZE = 12.288f; // of a cell, as drawn

	void Init(const MineData::ExtendData& data);
	void Show() { Host().SetActive(true); }

	static void Publish(Publisher& outcrop);

private:
	Ref<RectTransform> _xRect, _yRect;
};

// What the area map shows of a room or an aisle once the player has been there.
struct DowsingMapElement {
	Ref<SceneObject> picture;
	Ref<DowsingMapExtendsControl> extends;    // none without an outcrop
	std::vector<Ref<SceneObject>> connecters; // its openings
};

// Takes the small map's place in the mine. A tap on it, or the pad's South, dowses: for a few seconds it shows where
// the floor around the player hides finds, stairs and holes.
class DowsingMapController : public Component {
public:
	static constexpr float DOWSING_TIME = 3; // seconds

	void Init(float unitsAMetre);

	// The floor.
	void SetMineData(MineData data);
	void SetHitedCell(int32_t elmIndex, int32_t cellIndex); // It was dug: its marker goes for good.
	void Clear();
	void SetCursoredElm(int32_t elmIndex); // The player is there.
	void SetMapPositionNonLimit(Vector3 playerPosition);
	void SetPlayerRotate(Quaternion rotation);

	// Dowsing.
	void ExternalUpdate(float dt);
	void DoDowSing(float dowsingTime);
	void OffDowSing(bool needSkip);

	// The area map lies below the markers. Dellby's mine has no pictures for it.
	void AddElement(int32_t elmIndex, DowsingMapElement element) { _elements[elmIndex] = std::move(element); }
	SceneObject& AreaRoot() const { return *_bgRoot; }
	void SetActiveAreaMap(bool active) { _bgRoot->SetActive(active); }

	bool LockUIActive = true; // This floor has nothing to dowse for, or there is no floor.
	void OnChangeTargetDevive(InputSystemManager::Device device, InputSystemManager::GamepadType type);

	static void Publish(Publisher& panel);

private:
	Vector2 DrawnPosition(Vector3 world) const { return Vector2{-world.x, -world.z} * _minemapRate; }
	Task<> PlayInAnim(Ref<BTweenGroup> tweens);

	Ref<SceneObject> _iconBase;
	Ref<SceneObject> _iconRoot; // moves, so that the player stays in the middle
	Ref<SceneObject> _bgRoot;   // moves with it
	Ref<SceneObject> _playerArrow;
	Ref<UIButtonBase> _onTapMapButton;
	Ref<OperateGuideIcon> _guideIcon;
	Ref<BTweenGroup> _frameBTweenGroup, _baseBTweenGroup;
	Color _itemColor, _stairColor;

	MineData _mineData;
	std::map<int, Ref<DowsingMapIcon>> _instancedIcons; // by the cell's place in the floor's list
	std::map<int32_t, DowsingMapElement> _elements;
	float _minemapRate = 1; // canvas units per metre
	float _timer = 0;       // remaining seconds of the search
	bool _dowsingActive = false;
};
