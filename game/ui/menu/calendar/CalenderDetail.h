#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/ui/dialog/UIWindow.h"
#include "game/ui/widget/KestleScrollRect.h"
#include "masterdata/CalenderScheduleParam.h"

#include <vector>

class BTweenGroup;
class InputTouchTarget;
class MeshTextEx;
class RectTransform;
class SceneObject;
class ScrollBar;
class UIButtonBase;
class UIPortrait;
class VerticalLayout;
namespace ui {
class CalenderDayItem;
}

namespace ui {

// One entry of a day in full: its icon and title, and where it has them, its hours and a description.
class CalenderDetailItem : public Component {
public:
	enum class DetailPaturn { Tournament, ShopSale, Birthday, Wedding };
	enum ScheduleTypeMsg { Place, Time, Desc }; // The texts of a row of CalenderScheduleType.

	void UpdateDetail(CALENDERSCHEDULEPARAM::Defs schedule, int month);
	// Whether the judges come next in that season.
	static bool IsNextEvaluationTournament(int month);

	static void Publish(Publisher& entry);

private:
	Ref<UIPortrait> _icon;
	Ref<MeshTextEx> _title;
	Ref<MeshTextEx> _time;
	Ref<MeshTextEx> _desc;
};

// The window that tells everything about one day. It grows with its entries, and scrolls when they are many.
class CalenderDetail : public Component {
public:
	enum class State { Hide, In, Wait, Out };

	void Open(const CalenderDayItem& day);
	void Close();
	bool IsHide() const { return _window.IsClosed(); }

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& detail);

private:
	void Fill(const CalenderDayItem& day);
	void CalcWindowSize();

	Ref<BTweenGroup> _BTweenGroup;
	Ref<RectTransform> _windowRect;
	Ref<MeshTextEx> _date;
	Ref<CalenderDetailItem> _detailItem; // The template of the entries.
	Ref<VerticalLayout> _detailLayout;
	Ref<MeshTextEx> _questTodoInfoTxt;
	Ref<UIButtonBase> _closeButton;
	Ref<ScrollBar> _scrollbar;
	Ref<InputTouchTarget> _dragArea;
	Ref<SceneObject> _cursor; // shown if there are more entries below
	float _dragHeight = 0;    // maximum visible height of the entries

	UIWindow<State, State::In, State::Wait, State::Out, State::Hide> _window;
	KestleScrollRect _scrollRect;
	std::vector<Ref<SceneObject>> _detailObj;
	Vector2 _windowDefaultSize; // size without entries
};

} // namespace ui
