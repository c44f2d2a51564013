/*
 * Shows a scrolling text in a window that opens and closes with an animation. Init comes first,
 * then SetTxt and Open; touch stays off until the window reports that it has opened, and goes off
 * again in Close. The back button, the cancel action and, if enabled, a tap on the cancel panel
 * end in Cancel.
 */
#include "game/ui/title/TitleCreditView.h"

#include "engine/canvas/Layout.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtonBase.h"

COMPONENT(TitleCreditView)

void TitleCreditView::Publish(Publisher& view) {
	view.Required("content", &TitleCreditView::_content);
	view.Required("scrollBar", &TitleCreditView::_scrollbar);
	view.Required("dragArea", &TitleCreditView::_dragArea);
	view.Required("fitter", &TitleCreditView::_sizeFlitter);
	view.Required("message", &TitleCreditView::_message);
	view.Required("tweens", &TitleCreditView::_bTweenGroup);
	view.Required("cancelPanel", &TitleCreditView::_cancelPanel);
	view.Required("backButton", &TitleCreditView::_backButton);
}

void TitleCreditView::Init() {
	_window.Initialize(Host(), _bTweenGroup);
	_window.Opened = [this] { SetActiveTouch(true); };
	_cancelPanel->Init();
	_cancelPanel->OnReleaseCallback = {this, &TitleCreditView::OnTouchClose};
	_backButton->Init([this](int) { Cancel(); });
	const float height = _dragArea->Host().Get<RectTransform>()->Size().y;
	_scrollRect.Initialize(_content, _dragArea, _scrollbar, height);
	SetActiveTouch(false);
	Host().SetActive(false);
}

void TitleCreditView::SetTxt(const std::string& text) {
	_message->SetText(text);
	// The order matters: the scroll range depends on the content's size, which has to be adapted
	// to the new text first.
	_sizeFlitter->Rebuild();
	_scrollRect.CalcScrollSize();
	_scrollRect.ResetScroll();
}

void TitleCreditView::SetActiveTouch(bool active) {
	_scrollRect.SetActiveTouch(active);
	_backButton->SetActiveTouch(active);
	// The panel follows only if the owner allows it, so opening the window does not undo
	// SetEnableCancelPanel(false).
	_cancelPanel->SetActiveTouch(active && _cancelPanelEnable);
}

void TitleCreditView::SetEnableCancelPanel(bool active) {
	_cancelPanelEnable = active;
	_cancelPanel->SetActiveTouch(active);
}

void TitleCreditView::Open() { _window.In(); }

void TitleCreditView::Close() {
	SetActiveTouch(false);
	_window.Out();
}

void TitleCreditView::ExternalUpdate() {
	if (_window.Update()) {
		if (UIUtil::IsPressedCancelAction())
			Cancel();
		else
			_scrollRect.OnUpdate();
	}
}

void TitleCreditView::Cancel() {
	UIUtil::PlaySeUICancel();
	Close();
}
