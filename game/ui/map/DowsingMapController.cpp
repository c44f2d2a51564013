/*
 * Runs the dowsing panel of a mine: SetMineData makes a marker for each cell in the floor's list,
 * and a search lights them for some seconds. DoDowSing starts the search and its routines,
 * ExternalUpdate counts the time down, and OffDowSing stops the routines before it plays the
 * closing tweens. Markers are kept by the cell's place in the list, which is how SetHitedCell
 * finds the one to remove. The player stays in the middle because the layers are moved the
 * opposite way.
 */
#include "game/ui/map/DowsingMapController.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "game/event/EventManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerInputController.h"
#include "game/player/PlayerManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/map/MapMotion.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/SoundFile.h"

using namespace worldmap;

// Skip comes after the start, so that the tween which has just begun jumps to its end and the
// parts are off at once.
static void PlayOff(BTweenGroup& tweens, bool needSkip) {
	tweens.PlayAndOthersPause(CommonTweenID::OFF);
	if (needSkip) tweens.Skip(CommonTweenID::OFF);
}

// A marker

COMPONENT(DowsingMapIcon)
void DowsingMapIcon::Publish(Publisher& marker) {
	marker.Required("tweens", &DowsingMapIcon::_BTweenGroup);
	marker.Required("dot", &DowsingMapIcon::_imageOne);
	marker.Required("halo", &DowsingMapIcon::_imageTwo);
}

void DowsingMapIcon::SetColor(Color color) {
	// Each image keeps its own alpha, so the colour that is passed in can't make a faint halo
	// solid.
	for (const auto& image : {_imageOne, _imageTwo}) image->SetColor(color.WithAlpha(image->Alpha()));
}

void DowsingMapIcon::PlayInTween(float delay) {
	// A wait from an earlier search would otherwise go on beside the new one and start the tweens
	// a second time.
	StopRoutines();
	StartRoutine(PlayInWaitTween(delay));
}

Task<> DowsingMapIcon::PlayInWaitTween(float delay) {
	co_await Seconds(delay);
	// Set after the delay, not before: until then the marker hasn't shown, and PlayOutTween has
	// nothing to fade.
	_isLit = true;
	_BTweenGroup->PlayAndOthersPause(CommonTweenID::ON);
	co_await Until([this] { return !_BTweenGroup->IsPlaying(CommonTweenID::ON); });
	_BTweenGroup->Play(CommonTweenID::WAIT);
}

void DowsingMapIcon::PlayOutTween(bool needSkip) {
	StopRoutines();
	// A marker that was lit fades, unless needSkip is set. One still waiting for its delay has
	// _isLit false, so it skips to the end instead of fading from a light it never had. The
	// exchange stands on the left of the test, so the flag is cleared in either case.
	PlayOff(*_BTweenGroup, !std::exchange(_isLit, false) || needSkip);
}

// The area map

COMPONENT(DowsingMapExtendsControl)
void DowsingMapExtendsControl::Publish(Publisher& outcrop) {
	outcrop.Required("alongX", &DowsingMapExtendsControl::_xRect);
	outcrop.Required("alongY", &DowsingMapExtendsControl::_yRect);
}

// Min and Max both belong to the outcrop, hence the added One. For Min (0, 0) and Max (2, 0) the
// size is 3 by 1 cells, so the bar along x is 36.864 long, and its middle lies at 2 * 6.144 =
// 12.288, the centre of the second cell. The offset is added to the place that the bars already
// have, so call this once for a copy.
void DowsingMapExtendsControl::Init(const MineData::ExtendData& data) {
	const Vector2 min(float(data.Min.x), float(data.Min.y)), max(float(data.Max.x), float(data.Max.y));
	const Vector2 size = (max - min + Vector2::One) * SIZE, middle = (max + min) * (SIZE / 2);
	_xRect->SetSize({size.x, SIZE});
	_yRect->SetSize({SIZE, size.y});
	_xRect->Host().SetLocalPosition(_xRect->Host().LocalPosition() + Vector3::Right * middle.x);
	_yRect->Host().SetLocalPosition(_yRect->Host().LocalPosition() + Vector3::Up * middle.y);
	Host().SetActive(false);
}

void DowsingMapController::SetCursoredElm(int32_t elmIndex) {
	const auto found = _elements.find(elmIndex);
	if (found == _elements.end()) return;
	const DowsingMapElement& element = found->second;
	element.picture->SetActive(true);
	if (element.extends) element.extends->Show();
	for (const auto& opening : element.connecters) opening->SetActive(true);
}

// The panel

COMPONENT(DowsingMapController)
void DowsingMapController::Publish(Publisher& panel) {
	panel.Required("marker", &DowsingMapController::_iconBase);
	panel.Required("markers", &DowsingMapController::_iconRoot);
	panel.Required("areaMap", &DowsingMapController::_bgRoot);
	panel.Required("arrow", &DowsingMapController::_playerArrow);
	panel.Required("button", &DowsingMapController::_onTapMapButton);
	panel.Required("guide", &DowsingMapController::_guideIcon);
	panel.Required("frameTweens", &DowsingMapController::_frameBTweenGroup);
	panel.Required("baseTweens", &DowsingMapController::_baseBTweenGroup);
	panel.Required("itemColor", &DowsingMapController::_itemColor);
	panel.Required("stairColor", &DowsingMapController::_stairColor);
}

// Comes before SetMineData: markers are placed with this rate when they are made, and a later
// change doesn't move them.
void DowsingMapController::Init(float unitsAMetre) {
	_minemapRate = unitsAMetre;
	_onTapMapButton->Init([this](int) { DoDowSing(DOWSING_TIME); });
}

void DowsingMapController::OnChangeTargetDevive(InputSystemManager::Device device,
												InputSystemManager::GamepadType type) {
	_guideIcon->Initialize(OPERATEGUIDEBUTTONPARAM::Cancel, type);
	_guideIcon->SetActive(device == InputSystemManager::Device::Gamepad);
}

void DowsingMapController::SetMineData(MineData data) {
	// Clears the area elements as well as the markers, so AddElement has to follow this call, not
	// precede it.
	Clear();
	_mineData = std::move(data);
	for (int i = 0; const MineData::CellData& cell : _mineData.CellDatas) {
		SceneObject& marker = *_iconBase->Copy(_iconRoot);
		marker.SetActive(true);
		Place(marker, DrawnPosition(cell.pos));
		Resize(marker, cell.scale);
		const auto icon = marker.Get<DowsingMapIcon>();
		// The count goes up for each cell, so the key is the cell's index in CellDatas.
		// SetHitedCell relies on GetIconIndex giving the same number.
		_instancedIcons[i++] = icon;
		// Whatever isn't an item, holes included, gets the stairs' colour.
		icon->SetColor(cell.eventType == MineFloorCell::CellEventType::Item ? _itemColor : _stairColor);
	}
}

void DowsingMapController::SetHitedCell(int32_t elmIndex, int32_t cellIndex) {
	// The entry leaves the map before its object is destroyed, so a later search doesn't meet a
	// dead marker. For a cell without a marker, or one dug before, extract gives an empty handle
	// and nothing happens.
	if (const auto marker = _instancedIcons.extract(_mineData.GetIconIndex(elmIndex, cellIndex)))
		marker.mapped()->Host().Destroy();
}

// At the end of the program the markers may have gone before the mine does.
void DowsingMapController::Clear() {
	for (const auto& [index, marker] : std::exchange(_instancedIcons, {})) {
		if (marker) marker->Host().Destroy();
	}
	for (const auto& [index, element] : std::exchange(_elements, {})) {
		if (element.picture) element.picture->Destroy();
		if (element.extends) element.extends->Host().Destroy();
		for (const auto& opening : element.connecters) {
			if (opening) opening->Destroy();
		}
	}
}

void DowsingMapController::SetMapPositionNonLimit(Vector3 playerPosition) {
	// With a rate of 2 and the player at x 3, z 1, the drawn position is (-6, -2) and the layers
	// go to (6, 2). A marker at (-6, -2) then lands on the middle.
	for (const auto& layer : {_iconRoot, _bgRoot}) Place(*layer, -DrawnPosition(playerPosition));
}

void DowsingMapController::SetPlayerRotate(Quaternion rotation) { _playerArrow->SetLocalRotation(rotation); }

void DowsingMapController::ExternalUpdate(float dt) {
	const auto player = PlayerManager::Instance()->Player();
	// Asked for during a search, too: a press that nobody asks for leads to the question whether to leave the game.
	const bool isPressed = player && player->PlayerInput().IsTriggerSouth();
	// A press during a search is read but starts nothing, not even in the frame in which the time
	// runs out.
	if (_dowsingActive) {
		_timer -= dt;
		if (_timer <= 0) OffDowSing(false);
	} else if (isPressed && !evet::EventManager::Instance()->EventIsRunning()) {
		DoDowSing(DOWSING_TIME);
	}
}

void DowsingMapController::DoDowSing(float dowsingTime) {
	constexpr float SPREAD_TIME = 0.4f, SPREAD_REACH = 100; // seconds, and units from the middle
	// Refused while the panel is hidden or the frame is still opening. After that, a tap during a
	// search starts it afresh with the full time.
	if (!Host().IsActive() || _frameBTweenGroup->IsPlaying(CommonTweenID::ON)) return;
	_timer = dowsingTime;
	_dowsingActive = true;
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_097);
	StopRoutines();
	for (const auto& tweens : {_frameBTweenGroup, _baseBTweenGroup}) StartRoutine(PlayInAnim(tweens));
	for (const auto& [index, marker] : _instancedIcons) {
		// The root lies at minus the player's place, so the sum is the marker's offset from the
		// player. At 50 units the delay is 0.5 * 0.4 = 0.2 seconds, and from 100 units on it is
		// 0.4, so the light spreads outwards.
		const float distance = (PlaceOf(marker->Host()) + PlaceOf(*_iconRoot)).Length();
		marker->PlayInTween(Min(distance / SPREAD_REACH, 1.0f) * SPREAD_TIME);
	}
}

// Takes the reference by value, as the routine outlives the caller's loop variable.
Task<> DowsingMapController::PlayInAnim(Ref<BTweenGroup> tweens) {
	tweens->PlayAndOthersPause(CommonTweenID::ON);
	co_await Until([&] { return !tweens->IsPlaying(CommonTweenID::ON); });
	tweens->Play(CommonTweenID::WAIT);
}

void DowsingMapController::OffDowSing(bool needSkip) {
	// Callers needn't know whether a search is on: without one, this does nothing.
	if (!std::exchange(_dowsingActive, false)) return;
	// A PlayInAnim that still waits would start the WAIT tween over the closing one.
	StopRoutines();
	for (const auto& tweens : {_frameBTweenGroup, _baseBTweenGroup}) PlayOff(*tweens, needSkip);
	for (const auto& [index, marker] : _instancedIcons) marker->PlayOutTween(needSkip);
}
