#pragma once

#include "engine/world/Component.h"
#include "game/masterdata/Id.h"
#include "game/ui/widget/UIButtonBase.h"
#include "game/ui/widget/UIButtons.h"
#include "masterdata/CalenderScheduleParam.h"

#include <array>
#include <string>
#include <vector>

class GridLayout;
class MeshTextEx;
class SceneObject;
class UIPortrait;

namespace ui {

// The tab of a season.
class CalenderCategoryItem : public UITabButtonBase {};

// One day of the calendar, with the icons of what happens on it. Seasons count from 0 here, and days from 1.
class CalenderDayItem : public UIButtonBase {
public:
	using Schedule = CALENDERSCHEDULEPARAM::Defs;
	static constexpr std::size_t MOST_ICONS = 4;

	// Whether the story has opened a row of the schedule, and whether it falls on that day of the present year.
	static bool CheckEnableFlag(Id<CALENDERSCHEDULEPARAM> idx);
	static bool CheckDate(Id<CALENDERSCHEDULEPARAM> idx, int month, int day);
	// How the calendar names and shows a row.
	static std::string TitleOf(Schedule schedule);
	static void ShowIcon(UIPortrait& portrait, Schedule schedule);

	void Initialize(int month, int day);
	int GetMonth() const { return _month; }
	int GetDay() const { return _day; }
	const std::vector<Schedule>& GetSchedule() const { return _schedules; }
	int TodoCount() const { return _todoCount; } // number of requests that are due
	bool HasDetail() const { return !_schedules.empty() || _todoCount > 0; }

	static void Publish(Publisher& cell);

private:
	void ShowIcons(std::size_t count);
	void ShowTodo();

	Ref<MeshTextEx> _dayText;
	Ref<SceneObject> _currentDayBase; // marks today
	Ref<GridLayout> _iconLayout;
	std::array<Ref<UIPortrait>, MOST_ICONS> _eventIcon;
	Ref<UIPortrait> _todoCommonIcon;
	Ref<UIPortrait> _todoUniqueIcon;

	int _month = 0;
	int _day = 1;
	std::vector<Schedule> _schedules;
	int _todoCount = 0;
};

// The panel beside the days that lists what happens on one of them.
class CalenderScheduleList : public Component {
public:
	void UpdateScheduleTextList(const CalenderDayItem& day);

	static void Publish(Publisher& panel);

private:
	Ref<MeshTextEx> _calenderScheduleTitle;
	std::vector<Ref<SceneObject>> _calenderScheduleList; // Each line has a portrait and a text.
};

} // namespace ui
