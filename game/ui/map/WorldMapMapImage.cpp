/*
 * Scrolls and scales the map's picture, and places the walking marker on it. Limited moves go
 * through SetMapPosition, which clamps the wanted focus, shifts the picture the opposite way and
 * gives the cursor what is left over. Init must come first, for the limits need the window and the
 * map's size. A change of scale multiplies focus and marker by the ratio of new to old.
 */
#include "game/ui/map/WorldMapMapImage.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIUtil.h"
#include "game/ui/map/MapMotion.h"
#include "game/ui/map/WorldMapCursor.h"
#include "masterdata/UIParam.h"

using namespace worldmap;

static Vector2 Within(Vector2 point, Vector2 halfSize, float moreAbove) {
	const float x = Max(halfSize.x, 0.0f), y = Max(halfSize.y, 0.0f);
	return {Clamp(point.x, -x, x), Clamp(point.y, -y, y + moreAbove)};
}

// How much of the window the menu's tabs cover, which hang down from the canvas's upper edge.
static float HeightUnderTabs(const RectTransform& window) {
	const RectTransform& canvas = RectTransform::Of(window.GetCanvas()->Host());
	// Screen pixels over the canvas's scale give canvas units. Tabs 120 high above a window that
	// starts 40 below the canvas's edge cover 80 of it.
	const float aboveWindow = (canvas.ScreenArea().Max().y - window.ScreenArea().Max().y) / canvas.Host().Scale().y;
	return Max(TableAccessor::UIParam()->Item(0).main_menu_tab_height - aboveWindow, 0.0f);
}

// The picture

COMPONENT(WorldMapMapImage)
void WorldMapMapImage::Publish(Publisher& image) { image.Required("scaler", &WorldMapMapImage::_scaler); }

void WorldMapMapImage::Init(RectTransform& window, Vector2 mapSize, WorldMapCursor& cursor) {
	_window = &window;
	_mapSize = mapSize;
	_cursor = &cursor;
	_yLimitOffset = HeightUnderTabs(window);
}

Vector2 WorldMapMapImage::Center() const { return -PlaceOf(Host()); }

Vector2 WorldMapMapImage::Limited(Vector2 center) const {
	// A map of 2000 in a window of 1000 lets the centre go 500 each way, and further up by the
	// strip under the tabs. A map narrower than the window stays at 0 sideways.
	return Within(center, (_mapSize * _scale - _window->Size()) / 2, _yLimitOffset);
}

Vector2 WorldMapMapImage::Reachable(Vector2 position) const {
	const Vector2 center = Limited(position);
	// The cursor adds half a window to those 500 and so reaches the map's edge at 1000. Upwards
	// the strip is taken off again, which keeps the cursor below the tabs.
	return UIUtil::IsOnGamepad() ? center + Within(position - center, _window->Size() / 2, -_yLimitOffset) : center;
}

void WorldMapMapImage::SetScale(float scaleRate, float fromPreScaleRate) {
	_scale = scaleRate;
	Resize(*_scaler, scaleRate);
	SetMapPosition(_focus * fromPreScaleRate);
}

void WorldMapMapImage::MoveMapImage(Vector2 inputVec) {
	if (inputVec.SqrLength() > 0.01f) _cursor->Unfix();
	SetMapPosition(_focus + inputVec);
}

void WorldMapMapImage::SetMapPosition(Vector2 position) {
	_focus = Reachable(position);
	Place(Host(), -Limited(_focus));
	_cursor->SetPosition(_focus - Center());
}

void WorldMapMapImage::SetMapPositionNonLimit(Vector2 position) {
	_focus = position;
	Place(Host(), -position);
}

Task<> WorldMapMapImage::PlayMoveAnim(Vector2 toPos, float time, Easing easing) {
	// The goal is limited first, or the map would hit its edge early and stand still for the rest
	// of the time.
	co_await Animate(time, easing, [this, from = _focus, to = Reachable(toPos)](float progress) {
		SetMapPosition(Lerp(from, to, progress));
	});
}

Task<> WorldMapMapImage::PlayScaleAnim(float fromScale, float toScale, float time, Easing easing,
									   std::optional<Vector2> toPos, Delegate<void(float)> setScale) {
	// Both points are taken back to scale 1, because the scale changes under them in each step.
	const Vector2 start = _focus / fromScale, end = toPos.value_or(_focus) / fromScale;
	co_await Animate(time, easing, [&](float progress) {
		// Ends on toScale exactly, as SetScaleLevelAsync compares scales with ==. The callback
		// must reach SetScale, which sets the _scale used below.
		setScale(progress == 1 ? toScale : Lerp(fromScale, toScale, progress));
		if (toPos) SetMapPosition(Lerp(start, end, progress) * _scale);
	});
}

// The marker

COMPONENT(WorldMapAutoMoveMarker)
void WorldMapAutoMoveMarker::Publish(Publisher& marker) {
	marker.Required("destination", &WorldMapAutoMoveMarker::_destination);
	marker.Required("noEntry", &WorldMapAutoMoveMarker::_noEntry);
}

void WorldMapAutoMoveMarker::SetState(State state) {
	_state = state;
	_destination->SetActive(state == State::Destination);
	_noEntry->SetActive(state == State::NoEntry);
}

void WorldMapAutoMoveMarker::SetPosition(Vector2 scaledPosition) { Place(Host(), scaledPosition); }
void WorldMapAutoMoveMarker::SetNextScaleRatio(float scaleRatio) { SetPosition(PlaceOf(Host()) * scaleRatio); }

// The small map's edge

COMPONENT(WorldMapBlackFade)
void WorldMapBlackFade::Publish(Publisher& fade) {
	fade.Required("anchor", &WorldMapBlackFade::_keepPositionTransform);
}
