#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/core/state/GameTime.h"
#include "game/ui/dialog/UIWindow.h"

#include <vector>

class BTweenGroup;
class SceneObject;
namespace ui {
class CalenderCategoryItem;
class CalenderDayItem;
class CalenderScheduleList;
}

namespace ui {

// The calendar at the end of a day. Its cursor moves from the day that has ended to the new one, into the next
// season if need be; then it closes by itself.
class OnDayFinishCalenderControll : public Component {
public:
	enum class State { Initialize, Starting, DayShifting, Finishing, Finished };

	void Initialize(); // Shows the day before today.
	void Open();
	void Close() { _window.Out(); }
	void UserInputs(); // Lets Submit close it earlier. Nobody asks for that so far.
	// False from Initialize until the calendar has gone.
	bool IsClose() const { return _window.IsClosed() && !_isPrepared; }

	void OnCreate() override;
	void OnUpdate() override { _window.Update(); }
	static void Publish(Publisher& calendar);

private:
	void Show(DateInfo date);
	Vector3 PlaceOf(int day) const;
	Task<> ShiftingAnimation();

	Ref<BTweenGroup> _bTweenGroup; // It lies on everything that shows.
	std::vector<Ref<CalenderCategoryItem>> _categoryButtons;
	Ref<SceneObject> _scrollButtonParent;
	Ref<BTweenGroup> _scrollCursor;
	Ref<CalenderScheduleList> _scheduleList;

	UIWindow<State, State::Starting, State::DayShifting, State::Finishing, State::Finished> _window;
	std::vector<Ref<CalenderDayItem>> _scrollButtons;
	bool _isPrepared = false;
};

} // namespace ui
