#include "game/ui/hud/UITime.h"

#include "engine/base/Text.h"
#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/core/util/CalenderUtil.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/WeatherController.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/UIAssetPath.h"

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
	Show(SeasonIcon, CalenderUtil::GetSeasonTexturePathId(date._month));
	Show(Week, Msg::MessageManager::Instance()->GetMessage(
				   int(CalenderUtil::GetWeekMsgId(date._day % CalenderUtil::WEEK_MAX))));
	Show(Date, Msg::MessageManager::GetDayToString(date._day + 1));
}

void UITime::OnTimeChange(TimeInfo time) {
	const bool isGerman = SystemDataInfo::Instance()->GetLanguage() == SystemLanguage::German;
	Show(AMPM, isGerman ? "Uhr" : time._hour > 11 ? "PM" : "AM");
	Show(Time, Format("{:02}:{:02}", isGerman ? time._hour : (time._hour + 11) % 12 + 1, time._minute));
}

void UITime::OnWeatherChange(WEATHERID::Defs weather) {
	if (weather >= WEATHERID::Sunny && weather <= WEATHERID::BadWeather) {
		Show(WeatherIcon, UIASSETPATH::Weather_Sunny + int32_t(weather));
	}
}

void UITime::TimeZoneChange(TimeScheduleController::TimeZoneId zone) {
	const bool isNight = zone == TimeScheduleController::TimeZoneId::Night;
	Show(TimeZoneIcon, isNight ? UIASSETPATH::TimeZone_Night : UIASSETPATH::TimeZone_DayTime);
}

Ref<UITime> UITime::OfField() { return UIIngame::ExistsInstance() ? &UIIngame::Instance()->Time() : nullptr; }

void UITime::OnStartIngame() {
	OnDateChange(GameInfo::Instance()->Date());
	OnTimeChange(GameInfo::Instance()->Time());
	OnWeatherChange(EnvironmentManager::Instance()->Weather().GetWeatherId());
	TimeZoneChange(EnvironmentManager::Instance()->TimeZone());
}
