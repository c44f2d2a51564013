#pragma once

#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/menu/MainMenuPage.h"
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
class CalenderManager : public MainMenuPage<CalenderManager>,
						public ICategoryButtonListListener,
						public IScrollButtonListListener<CalenderDayItem> {
public:
	// Where the gamepad's cursor is. CategoryCancel is the main menu's close button.
	enum class CursorType { CategoryList, CategoryCancel, ScrollList };
	static constexpr TIPSDIALOGPARAM::Defs TIPS_PARAM = TIPSDIALOGPARAM::Tips_Com_007;

	void Decided(CategoryButtonList& list) override;
	void Changed(CategoryButtonList& list) override;
	void Decided(ScrollButtonList<CalenderDayItem>& list) override;
	void Changed(ScrollButtonList<CalenderDayItem>& list) override;

	static void Publish(Publisher& page);

private:
	void Build() override;
	TIPSDIALOGPARAM::Defs Tip() const override { return TIPS_PARAM; }
	void OnOpen() override { _cursorType = CursorType::CategoryList; }
	void OnSelecting() override { ShowGuide(); }
	void UserInputs() override;
	void UpdateLists() override;
	bool HasOpenWindow() const override { return _showsDetail; }
	void OnClose() override;
	void ChangeDeviceUI(Device device) override;

	void InitDayButton();
	void ShowDay();
	void ShowGuide();
	void OpenDetail();
	void ChangeCursor(CursorType next);

	std::vector<Ref<CalenderCategoryItem>> _categoryButtons;
	Ref<SceneObject> _categoryPadCursor;
	Ref<RectTransform> _scrollButtonParent;
	Ref<SceneObject> _scrollCursorTransform;
	Ref<CalenderScheduleList> _scheduleList;
	Ref<CalenderDetail> _calenderDetail;

	CategoryButtonList _categoryButtonList;
	ScrollButtonList<CalenderDayItem> _scrollButtonList;
	CursorType _cursorType = CursorType::CategoryList;
	int _currentDay = 0; // A second tap on this cell opens its detail.
	bool _showsDetail = false;
};

} // namespace ui
