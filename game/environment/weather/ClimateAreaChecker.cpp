/*
 * Turns reports of walls, arrivals by fast travel and loaded games into changes of climate. A
 * wall's report waits in Update until the cool time is over, while the other two act at once. All
 * end in ChangeSubAreaCommon, which saves the area, passes on a change of weather area and then
 * directs the weather. Disable stops the walls from counting until OnFinishedFastTravel turns the
 * checker on again.
 */
#include "game/environment/weather/ClimateAreaChecker.h"

#include "engine/base/Time.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/LocalAreaChecker.h"
#include "game/environment/weather/WeatherController.h"
#include "game/farm/FarmInfo.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "masterdata/SubAreaTypeKeys.h"

COMPONENT(ClimateAreaWall)

void ClimateAreaWall::Publish(Publisher& fields) { fields.Required("subArea", &ClimateAreaWall::_subArea); }

namespace env {

namespace {

constexpr float ARRIVAL_CHANGE_TIME = 0.2f;
constexpr float LOAD_CHANGE_TIME = 0.1f;

AREATYPE::Defs AreaOf(SUBAREATYPE::Defs subArea) { return TableAccessor::SubAreaType()->Item(subArea).area_type; }
SUBAREATYPE::Defs SavedSubArea() { return SUBAREATYPE::Defs(GameInfo::Instance()->PlayerInfo().CurSubArea); }

// Gives the one that was saved before.
SUBAREATYPE::Defs SaveSubArea(SUBAREATYPE::Defs subArea) {
	return SUBAREATYPE::Defs(std::exchange(GameInfo::Instance()->PlayerInfo().CurSubArea, subArea));
}

}

void ClimateAreaChecker::Initialize(Ref<SceneObject> owner) {
	_owner = owner;
	_curSubArea = SavedSubArea();
}

void ClimateAreaChecker::Update() {
	if (!_owner || !_isEnable) return;
	_coolTime = Max(_coolTime - Time::Delta(), 0.0f);
	// A request outlives the cool time: a wall reported 1.5 s after a change takes effect 0.5 s
	// later.
	if (!_isRequested || _coolTime > 0) return;
	_isRequested = false;
	// A wall that leads to the present area uses up the request, without a change or a new cool
	// time.
	if (_curArea && _curArea->SubArea() != _curSubArea) {
		ChangeSubAreaCommon(_curArea->SubArea(), WeatherController::OWN_TIME);
	}
}

void ClimateAreaChecker::RegisterArea(Ref<ClimateAreaWall> wall) {
	if (!_isEnable || wall == _curArea) return;
	_curArea = wall;
	_isRequested = true;
}

void ClimateAreaChecker::ChangeSubAreaCommon(SUBAREATYPE::Defs subArea, float changeTime) {
	_curSubArea = subArea;
	_coolTime = COOL_TIME;
	// The new area is saved before OnWeatherAreaChanged runs, because the local areas read the
	// player's weather area from the save. Two sub-areas of the same area_type raise no such
	// change.
	if (AreaOf(SaveSubArea(subArea)) != AreaOf(subArea)) OnWeatherAreaChanged();

	WeatherController& weather = EnvironmentManager::Instance()->Weather();
	// A negative time goes to AreaChanged even indoors.
	if (changeTime < 0 || PartMapManager::Instance()->IsFieldMap()) {
		weather.AreaChanged(subArea, changeTime);
	} else {
		weather.ChangeWeatherInRoom(subArea);
	}
}

void ClimateAreaChecker::OnWeatherAreaChanged() {
	PartMapManager& maps = *PartMapManager::Instance();
	// Indoors the listeners are told instead, and the field's placements stay as they are.
	if (!maps.IsFieldMap()) return CallbackAreaChangeInRoom(_curSubArea);
	maps.RefreshPlacementCondition();
	GameInfo& game = *GameInfo::Instance();
	const AREATYPE::Defs area = AreaOf(_curSubArea);
	if (game.GetWeather(area, 0) == WEATHERID::BadWeather) game.FarmInfo().AddBadWeatherArea(area);
	EnvironmentManager::Instance()->LocalAreaChecker().OnChangeSubArea();
}

void ClimateAreaChecker::OnFinishedFastTravel(FASTTRAVEL::Defs fastTravelId) {
	_isEnable = true;
	const SUBAREATYPE::Defs subArea = TableAccessor::FastTravel()->Item(fastTravelId).sub_area;
	// A destination without a sub-area keeps the present climate.
	if (subArea != SUBAREATYPE::None) ChangeSubAreaCommon(subArea, ARRIVAL_CHANGE_TIME);
}

void ClimateAreaChecker::FinishedFastTravelCallback() {
	// Coming from nowhere, the area counts as changed.
	ChangeSubAreaCommon(SaveSubArea(SUBAREATYPE::None), LOAD_CHANGE_TIME);
}

void ClimateAreaChecker::Disable() {
	_isEnable = false;
	// RegisterArea passes over the current wall, so forgetting it lets the same wall count again
	// later. A request still open finds no wall in Update and lapses.
	_curArea = nullptr;
}

} // namespace env
