#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Math.h"
#include "engine/world/SceneObject.h"
#include "game/ui/map/icons/WorldMapIconBase.h"
#include "masterdata/QuestType.h"

#include <array>

class BTweenGroup;
class Image;
class UIButtonBase;

// What of the map is in view, in its scaled positions.
struct WorldMapView {
	Vector2 center;
	Vector2 halfSize;
	Vector2 buttons; // upper left corner of those that cover its lower right one, from its middle
	float scale = 1;
	bool isRound = false; // true for the small map, which is round
};

// Marks a place or a villager that a task leads to. While that is out of view, the balloon waits at the edge and
// points the way.
class WorldMapTodoBalloon : public Component {
public:
	void Init(QUESTTYPE::Defs type, Delegate<void()> onTap);

	// It marks an icon, or a position on the map at scale 1, until it is cleared.
	void RegisterTodoIcon(WorldMapIconBase& icon);
	void SetPosition(Vector2 position);
	void Clear();
	void SetViewActive(bool active); // off while that line of the task is done
	bool IsDeactive() const { return !_hasTarget || !_viewActive; }
	Vector2 GetTodoPos(float scale) const;
	Ref<WorldMapIconBase> TodoIcon() const { return _todoIcon; } // none for a mere position
	bool IsOffScreen() const { return _base->IsActiveSelf(); }   // waits at the edge of the view

	void PlayInAnim();
	void PlayHideAnim();
	void ExternalUpdate(const WorldMapView& view);

	static void Publish(Publisher& balloon);

private:
	void Show(bool hasTarget, bool viewActive);

	Ref<UIButtonBase> _button;
	Ref<BTweenGroup> _bTween;
	Ref<Image> _pin;             // stands on the target while that is in view
	Ref<SceneObject> _base;      // placed at the edge of the map
	Ref<SceneObject> _frameRoot; // rotates to the direction; points up by default
	float _radius = 40;          // distance to the edge
	float _pinHeight = 0;        // from its point to its middle
	float _aboveIcon = 40;

	Ref<WorldMapIconBase> _todoIcon;
	Vector2 _absPosition;
	bool _hasTarget = false;
	bool _viewActive = false;
};

// The balloons of one kind of request, one for each line of the task. Each is made when it is first needed.
class WorldMapTodoBalloonRoot : public Component {
public:
	static constexpr std::size_t BALLOON_MAX = 24;
	using ClickAction = Delegate<void(QUESTTYPE::Defs, std::size_t)>;

	void Init(QUESTTYPE::Defs type, ClickAction action);
	WorldMapTodoBalloon& GetBalloon(std::size_t index);
	void SetViewActive(std::size_t index, bool active);
	void ActiveOffAll();

	void SetLockInAnim(bool isLock) { _lockAnimation = isLock; }
	void PlayInAnimAll();
	void PlayHideAnimAll();
	void ExternalUpdate(const WorldMapView& view);

	static void Publish(Publisher& root);

private:
	template <class Act>
	void ForEachShown(Act act);

	Ref<SceneObject> _balloonBase;
	std::array<Ref<WorldMapTodoBalloon>, BALLOON_MAX> _balloons;
	QUESTTYPE::Defs _type = QUESTTYPE::Main;
	ClickAction _onTapAction;
	bool _lockAnimation = false;
};

// One of the places of a WorldMapTodoIcon.
class WorldMapTodoElmIcon : public WorldMapIconBase {
public:
	void Activate(Vector2 pos); // map position at scale 1
	void DisActivate();
};

// Marks a task's places with icons instead of balloons. Dellby's map has none.
class WorldMapTodoIcon : public WorldMapIconBase {
public:
	using WorldMapIconBase::Init;
	void Init(std::shared_ptr<WorldMapIconData> data, float currentScale) override;
	void SetTodo(bool isTodo) override;
	void SetTodoParam(std::size_t index, Vector2 pos);
	void SetElmView(std::size_t index, bool isView);

	void SetNextScaleRatio(float scaleRatio) override;
	using WorldMapIconBase::OnChangeScaleLevel;
	void OnChangeScaleLevel(MapScaleLevel level) override;
	void OnMiniMapSettings(bool isMiniMap) override;
	void OnMiniMapAction(Vector2 playerPosition) override;

	static void Publish(Publisher& icon);

private:
	std::vector<Ref<WorldMapTodoElmIcon>> _elms;
};
