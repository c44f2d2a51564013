#pragma once

#include "engine/world/Component.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameTime.h"
#include "game/environment/TimeScheduleController.h"

class Image;
class MeshTextEx;

// The clock and calendar in the corner of the screen. It follows the game's clock. Parts that
// a template leaves out are skipped.
class UITime : public Component {
public:
	// The clock of the field's HUD; none while that isn't loaded.
	static Ref<UITime> OfField();
	void SetActive(bool active) { Host().SetActive(active); }

	void OnStartIngame(); // updates all parts
	void OnDateChange(DateInfo date);
	void OnTimeChange(TimeInfo time);
	void OnWeatherChange();
	void TimeZoneChange(TimeScheduleController::TimeZoneId zone);

	void OnStart() override;
	void OnEnable() override;
	static void Publish(Publisher& fields);

private:
	Ref<Image> SeasonIcon;
	Ref<Image> TimeZoneIcon;
	Ref<Image> WeatherIcon;
	Ref<MeshTextEx> Date;
	Ref<MeshTextEx> Week;
	Ref<MeshTextEx> Time;
	Ref<MeshTextEx> AMPM;
	bool _initialized = false;
	int32_t _curUiId = 0; // the present icon of the time zone
};
