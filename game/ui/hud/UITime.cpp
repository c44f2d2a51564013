/*
 * Draws the game's date, time, weather and time zone into the icons and labels of the clock.
 * OnStart subscribes to the events of the game, the environment and the message manager, then
 * draws all parts through OnStartIngame. After that each event redraws its own part, while a
 * change of language, or enabling the clock again, redraws everything. TimeZoneChange takes the
 * zone from its caller, so a derived clock can pass one that differs from the live one.
 */
#include "game/ui/hud/UITime.h"

#include "engine/base/Text.h"
#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/core/util/CalenderUtil.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentUtil.h"
#include "game/environment/weather/ClimateAreaChecker.h"
#include "game/environment/weather/WeatherController.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/UIAssetPath.h"
#include "masterdata/WeatherParam.h"

COMPONENT(UITime)

void UITime::Publish(Publisher& fields) {
	fields.Optional("seasonIcon", &UITime::SeasonIcon);
	fields.Optional("timeZoneIcon", &UITime::TimeZoneIcon);
	fields.Optional("weatherIcon", &UITime::WeatherIcon);
	fields.Optional("date", &UITime::Date);
	fields.Optional("week", &UITime::Week);
	fields.Optional("time", &UITime::Time);
	fields.Optional("ampm", &UITime::AMPM);
}

namespace {

void Show(Ref<Image> image, int32_t pathId) {
	if (image) image->SetSprite(UIManager::Instance()->GetSprite(pathId));
}

void Show(Ref<MeshTextEx> label, std::string_view text) {
	if (label) label->SetText(text);
}

}

void UITime::OnDateChange(DateInfo date) {
	// The day counts from 0: day 0 is printed as 1, and its remainder by WEEK_MAX picks the
	// weekday.
	Show(SeasonIcon, CalenderUtil::GetSeasonTexturePathId(date._month));
	Show(Week, Msg::MessageManager::Instance()->GetMessage(
				   int(CalenderUtil::GetWeekMsgId(date._day % CalenderUtil::WEEK_MAX))));
	Show(Date, Msg::MessageManager::GetDayToString(date._day + 1));
}

void UITime::OnTimeChange(TimeInfo time) {
	const bool isGerman = SystemDataInfo::Instance()->GetLanguage() == SystemLanguage::German;
	Show(AMPM, isGerman ? "Uhr" : time._hour > 11 ? "PM" : "AM");
	// The 12-hour form maps 0 to 12, 12 to 12 and 13 to 1: (13 + 11) % 12 + 1 = 1. German keeps
	// the 24 hours and shows "Uhr" in place of AM or PM.
	Show(Time, Format("{:02}:{:02}", isGerman ? time._hour : (time._hour + 11) % 12 + 1, time._minute));
}

void UITime::OnWeatherChange() {
	constexpr int32_t WEATHER_ICONS = 6;
	const int32_t icon = EnvironmentManager::Instance()->Weather().GetWeatherParam().icon;
	// The icon is an offset from the sunny sprite, so the weather sprites must have consecutive
	// ids. A value outside 0 to 5 leaves the former icon standing.
	if (icon >= 0 && icon < WEATHER_ICONS) Show(WeatherIcon, UIASSETPATH::Weather_Sunny + icon);
}

void UITime::TimeZoneChange(TimeScheduleController::TimeZoneId zone) {
	const int32_t icon = zone != TimeScheduleController::TimeZoneId::Night ? UIASSETPATH::TimeZone_DayTime
						 : EnvironmentUtil::IsStarbloomTime()              ? UIASSETPATH::TimeZone_Starbloom
																		   : UIASSETPATH::TimeZone_Night;
	// The sprite is set only if the choice differs from the last one, as this is called far more
	// often than the zone changes.
	if (std::exchange(_curUiId, icon) != icon) Show(TimeZoneIcon, icon);
}

void UITime::OnStart() {
	if (!GameInfo::ExistsInstance()) return; // the screen is shown without a game
	const auto environment = EnvironmentManager::Instance();
	// One handler serves three events, whatever arguments they pass. It holds a Ref and tests it,
	// so a call without a clock does nothing.
	const auto showWeather = [clock = Ref(this)](auto...) {
		if (clock) clock->OnWeatherChange();
	};
	GameInfo::Instance()->DateChange.Subscribe({this, &UITime::OnDateChange});
	GameInfo::Instance()->TimeChange.Subscribe({this, &UITime::OnTimeChange});
	environment->Weather().CurrentWeatherParamChange.Subscribe(showWeather);
	environment->RegisterFinishedOneDayCallback(showWeather);
	environment->ClimateAreaChecker().CallbackAreaChangeInRoom.Subscribe(showWeather);
	Msg::MessageManager::Instance()->LanguageChanged.Subscribe({this, &UITime::OnStartIngame});
	OnStartIngame();
	_initialized = true;
}

// Before OnStart has finished there is nothing to redraw, as OnStart draws by itself. Without a
// game _initialized stays false, and this does nothing.
void UITime::OnEnable() {
	if (_initialized && GameInfo::ExistsInstance()) OnStartIngame();
}

Ref<UITime> UITime::OfField() { return UIIngame::ExistsInstance() ? &UIIngame::Instance()->Time() : nullptr; }

void UITime::OnStartIngame() {
	OnDateChange(GameInfo::Instance()->Date());
	OnTimeChange(GameInfo::Instance()->Time());
	OnWeatherChange();
	TimeZoneChange(EnvironmentManager::Instance()->TimeZone());
}
