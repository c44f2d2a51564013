/*
 * Marks the targets of tasks on the map, by balloons or by icons. A WorldMapTodoBalloonRoot fills
 * its slots with balloons on demand and passes each view on to those that are shown; a balloon
 * then sits on its target or waits at the edge. The root's Init has to come before GetBalloon,
 * which hands the type and the tap action on to a new balloon. A WorldMapTodoIcon instead switches
 * a set of points and passes scale and small map changes on to them.
 */
#include "game/ui/map/WorldMapTodoBalloon.h"

#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/map/MapMotion.h"
#include "game/ui/map/icons/WorldMapIconBase.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtonBase.h"

// One balloon

COMPONENT(WorldMapTodoBalloon)
void WorldMapTodoBalloon::Publish(Publisher& balloon) {
	balloon.Required("button", &WorldMapTodoBalloon::_button);
	balloon.Required("tweens", &WorldMapTodoBalloon::_bTween);
	balloon.Required("pin", &WorldMapTodoBalloon::_pin);
	balloon.Required("base", &WorldMapTodoBalloon::_base);
	balloon.Required("pointer", &WorldMapTodoBalloon::_frameRoot);
	balloon.Optional("radius", &WorldMapTodoBalloon::_radius);
	balloon.Optional("pinHeight", &WorldMapTodoBalloon::_pinHeight);
	balloon.Optional("aboveIcon", &WorldMapTodoBalloon::_aboveIcon);
}

void WorldMapTodoBalloon::Init(QUESTTYPE::Defs type, Delegate<void()> onTap) {
	_pin->SetSprite(UIManager::Instance()->GetSprite(TableAccessor::QuestType()->pin_icon_path(type)));
	_button->Init([onTap](int) { onTap(); });
}

void WorldMapTodoBalloon::RegisterTodoIcon(WorldMapIconBase& icon) {
	// Releases the icon marked before, so that its SetTodo(true) is matched by a SetTodo(false)
	// even when the same icon is registered again.
	Clear();
	_todoIcon = &icon;
	icon.SetTodo(true);
	Show(true, true);
}

void WorldMapTodoBalloon::SetPosition(Vector2 position) {
	Clear();
	_absPosition = position;
	Show(true, true);
}

void WorldMapTodoBalloon::Clear() {
	// Has to run while _todoIcon is still set, since it takes the mark off the icon. If the view
	// was off already, the icon isn't told twice, which would upset its count.
	SetViewActive(false);
	_todoIcon = nullptr;
	_hasTarget = false;
}

void WorldMapTodoBalloon::SetViewActive(bool active) {
	if (_todoIcon && active != _viewActive) _todoIcon->SetTodo(active);
	Show(_hasTarget, active);
}

void WorldMapTodoBalloon::Show(bool hasTarget, bool viewActive) {
	_hasTarget = hasTarget;
	_viewActive = viewActive;
	Host().SetActive(!IsDeactive());
	if (!IsDeactive()) PlayInAnim();
}

Vector2 WorldMapTodoBalloon::GetTodoPos(float scale) const {
	// An icon answers in scaled units already, while a position is kept at scale 1: (100, 50)
	// becomes (200, 100) at scale 2.
	return _todoIcon ? _todoIcon->ScaledPosition() : _absPosition * scale;
}

void WorldMapTodoBalloon::PlayInAnim() { _bTween->PlayAndOthersPause({CommonTweenID::IN, CommonTweenID::WAIT}); }
void WorldMapTodoBalloon::PlayHideAnim() { _bTween->PlayAndOthersPause(CommonTweenID::OUT); }

void WorldMapTodoBalloon::ExternalUpdate(const WorldMapView& view) {
	// Nobody can be marked who is away from the village.
	_button->Host().SetActive(!_todoIcon || _todoIcon->IsActive());

	// Both are measured from the middle of the view. With halfSize (400, 300) and _radius 40,
	// reach is (360, 260), so a target at (500, 100) is held at (360, 100).
	const Vector2 away = GetTodoPos(view.scale) - view.center, reach = view.halfSize - Vector2::One * _radius;
	Vector2 held = view.isRound ? ClampLength(away, WorldMapIconBase::PRIORITY_VIEW_RADIUS)
								: Vector2{Clamp(away.x, -reach.x, reach.x), Clamp(away.y, -reach.y, reach.y)};
	// Lifts the balloon clear of the buttons. With their corner at (200, -180) and _radius 40, one
	// at (300, -200) goes up to y = -140; its target then counts as off screen, and the arrow
	// points down at it.
	if (!view.isRound && held.x > view.buttons.x - _radius) held.y = Max(held.y, view.buttons.y + _radius);
	const bool isOffScreen = held != away;
	_base->SetActive(isOffScreen);
	_pin->Host().SetActive(!isOffScreen);
	if (isOffScreen) _frameRoot->SetLocalEulerAngles({0, 0, SignedAngle(Vector2::Up, away - held)});

	const float size = view.isRound ? 0.7f : 1;
	worldmap::Resize(Host(), size);
	// Only an icon in view gets the lift, which shrinks with the balloon: 40 becomes 28 on the
	// small map.
	worldmap::Place(Host(), view.center + held + Vector2::Up * (_todoIcon && !isOffScreen ? _aboveIcon * size : 0));
	worldmap::Place(_button->Host(), Vector2::Up * (isOffScreen ? 0 : _pinHeight));
}

// Those of a kind of request

COMPONENT(WorldMapTodoBalloonRoot)
void WorldMapTodoBalloonRoot::Publish(Publisher& root) {
	root.Required("balloon", &WorldMapTodoBalloonRoot::_balloonBase);
}

template <class Act>
void WorldMapTodoBalloonRoot::ForEachShown(Act act) {
	for (const auto& balloon : _balloons) {
		if (balloon && !balloon->IsDeactive()) act(*balloon);
	}
}

void WorldMapTodoBalloonRoot::Init(QUESTTYPE::Defs type, ClickAction action) {
	_type = type;
	_onTapAction = std::move(action);
}

WorldMapTodoBalloon& WorldMapTodoBalloonRoot::GetBalloon(std::size_t index) {
	Ref<WorldMapTodoBalloon>& balloon = _balloons.at(index);
	if (!balloon) {
		balloon = _balloonBase->Copy(&Host())->Get<WorldMapTodoBalloon>();
		// The pin's picture is chosen now from _type, but a tap reads _type and _onTapAction when
		// it happens.
		balloon->Init(_type, [this, index] { _onTapAction(_type, index); });
	}
	return *balloon;
}

void WorldMapTodoBalloonRoot::SetViewActive(std::size_t index, bool active) {
	const auto& balloon = _balloons.at(index);
	// Equality here means that the state has to change. Without this test a repeated true would
	// restart the in animation through Show.
	if (balloon && balloon->IsDeactive() == active) balloon->SetViewActive(active);
}

void WorldMapTodoBalloonRoot::ActiveOffAll() {
	// Not ForEachShown: a balloon whose view is off still holds its target and has to let go of
	// it.
	for (const auto& balloon : _balloons) {
		if (balloon) balloon->Clear();
	}
}

void WorldMapTodoBalloonRoot::PlayInAnimAll() {
	if (!_lockAnimation) ForEachShown([](WorldMapTodoBalloon& balloon) { balloon.PlayInAnim(); });
}

void WorldMapTodoBalloonRoot::PlayHideAnimAll() {
	ForEachShown([](WorldMapTodoBalloon& balloon) { balloon.PlayHideAnim(); });
}

void WorldMapTodoBalloonRoot::ExternalUpdate(const WorldMapView& view) {
	ForEachShown([&](WorldMapTodoBalloon& balloon) { balloon.ExternalUpdate(view); });
}

// Icons in their place

COMPONENT(WorldMapTodoElmIcon)

void WorldMapTodoElmIcon::Activate(Vector2 pos) {
	SetPosition(pos);
	SetFlagActive(true);
	SetActive(true);
}

void WorldMapTodoElmIcon::DisActivate() { SetFlagActive(false); }

COMPONENT(WorldMapTodoIcon)
void WorldMapTodoIcon::Publish(Publisher& icon) { icon.Required("points", &WorldMapTodoIcon::_elms); }

// The points are placed on the map, so they hang beside this icon.
void WorldMapTodoIcon::Init(std::shared_ptr<WorldMapIconData> data, float currentScale) {
	for (const auto& point : _elms) {
		const auto record = std::make_shared<WorldMapIconData>(*data);
		record->IconType = ICONTYPE::Todo;
		point->Host().SetParent(Host().Parent(), false);
		point->Init(record, currentScale);
		point->DisActivate();
	}
	WorldMapIconBase::Init(std::move(data), currentScale);
	SetTodo(false);
}

// A plain switch, not a count. Switching on places no points, which is left to SetTodoParam;
// switching off clears them all.
void WorldMapTodoIcon::SetTodo(bool isTodo) {
	SetActive(isTodo);
	if (isTodo) return Host().SetLastSibling();
	for (const auto& point : _elms) point->DisActivate();
}

void WorldMapTodoIcon::SetTodoParam(std::size_t index, Vector2 pos) {
	if (index < _elms.size()) _elms[index]->Activate(pos);
}

void WorldMapTodoIcon::SetElmView(std::size_t index, bool isView) { _elms.at(index)->SetActive(isView); }

void WorldMapTodoIcon::SetNextScaleRatio(float scaleRatio) {
	WorldMapIconBase::SetNextScaleRatio(scaleRatio);
	for (const auto& point : _elms) point->SetNextScaleRatio(scaleRatio);
}

void WorldMapTodoIcon::OnChangeScaleLevel(MapScaleLevel level) {
	WorldMapIconBase::OnChangeScaleLevel(level);
	for (const auto& point : _elms) point->OnChangeScaleLevel(level);
}

void WorldMapTodoIcon::OnMiniMapSettings(bool isMiniMap) {
	WorldMapIconBase::OnMiniMapSettings(isMiniMap);
	for (const auto& point : _elms) point->OnMiniMapSettings(isMiniMap);
}

void WorldMapTodoIcon::OnMiniMapAction(Vector2 playerPosition) {
	for (const auto& point : _elms) point->OnMiniMapAction(playerPosition);
}
