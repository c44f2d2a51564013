/*
 * Joins season tabs and day cells into one page by listening to both kinds of list, whose
 * callbacks are told apart by the type of their argument. The hooks of CategoryPage are overridden
 * privately, so they are reached through the base class and not through this one. Widgets are
 * bound by Publish, and Build then makes the lists from them.
 */
#pragma once

#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/menu/CategoryPage.h"
#include "game/ui/menu/calendar/CalenderDayItem.h"
#include "masterdata/TipsDialogParam.h"

#include <vector>

class RectTransform;
class SceneObject;
namespace ui {
class CalenderDetail;
}

namespace ui {

// The main menu's calendar: a tab for each season, its 28 days, and beside them what happens on the chosen one.
class CalenderManager : public CategoryPage<CalenderManager>,
						public ICategoryButtonListListener,
						public IScrollButtonListListener<CalenderDayItem> {
public:
	static constexpr TIPSDIALOGPARAM::Defs TIPS_PARAM = TIPSDIALOGPARAM::Tips_Com_007;

	void Decided(CategoryButtonList& list) override;
	void Changed(CategoryButtonList& list) override;
	void Decided(ScrollButtonList<CalenderDayItem>& list) override;
	void Changed(ScrollButtonList<CalenderDayItem>& list) override;

	static void Publish(Publisher& page);

private:
	void Build() override;
	TIPSDIALOGPARAM::Defs Tip() const override { return TIPS_PARAM; }
	void OnSelecting() override { ShowGuide(); }
	void UserInputs() override;
	void ListInputs() override;
	void LeaveList() override;
	void UpdateLists() override;
	// Stays true while the detail window is still on its way out, since UpdateLists clears the
	// flag only after that.
	bool HasOpenWindow() const override { return _showsDetail; }
	void OnClose() override;
	void ChangeDeviceUI(Device device) override;

	void InitDayButton();
	void ShowDay();
	void ShowGuide();
	void OpenDetail();

	std::vector<Ref<CalenderCategoryItem>> _categoryButtons;
	Ref<SceneObject> _categoryPadCursor;
	// The day items found below this object become the cells, in the order in which they are
	// found.
	Ref<RectTransform> _scrollButtonParent;
	Ref<SceneObject> _scrollCursorTransform;
	Ref<CalenderScheduleList> _scheduleList;
	Ref<CalenderDetail> _calenderDetail;

	ScrollButtonList<CalenderDayItem> _scrollButtonList;
	// Counts from 0 like the list's index, whereas CalenderDayItem::GetDay counts from 1.
	int _currentDay = 0; // A second tap on this cell opens its detail.
	bool _showsDetail = false;
};

} // namespace ui
