#include "game/ui/title/TitleCreditView.h"

#include "engine/canvas/Layout.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtonBase.h"

#include "masterdata/SoundFile.h"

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
	_sizeFlitter->Rebuild();
	_scrollRect.CalcScrollSize();
	_scrollRect.ResetScroll();
}

void TitleCreditView::SetActiveTouch(bool active) {
	_scrollRect.SetActiveTouch(active);
	_backButton->SetActiveTouch(active);
	_cancelPanel->SetActiveTouch(active && _cancelPanelEnable);
}

void TitleCreditView::SetEnableCancelPanel(bool active) {
	_cancelPanelEnable = active;
	_cancelPanel->SetActiveTouch(active);
}

void TitleCreditView::Open() {
	Host().SetActive(true);
	ChangeState(State::Starting);
}

void TitleCreditView::ExternalUpdate() {
	switch (_state) {
	case State::Starting:
		if (!_bTweenGroup->IsPlaying(CommonTweenID::IN)) ChangeState(State::Idle);
		break;
	case State::Idle:
		if (UIUtil::IsPressedCancelAction()) {
			Cancel();
		} else {
			_scrollRect.OnUpdate();
		}
		break;
	case State::Finishing:
		if (!_bTweenGroup->IsPlaying(CommonTweenID::OUT)) ChangeState(State::Finished);
		break;
	case State::Init:
	case State::Finished:
		break;
	}
}

void TitleCreditView::Cancel() {
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_071);
	Close();
}

void TitleCreditView::ChangeState(State state) {
	_state = state;
	switch (state) {
	case State::Starting:
		_bTweenGroup->Play(CommonTweenID::IN);
		break;
	case State::Idle:
		_bTweenGroup->Play(CommonTweenID::WAIT);
		SetActiveTouch(true);
		break;
	case State::Finishing:
		SetActiveTouch(false);
		_bTweenGroup->Pause(CommonTweenID::WAIT);
		_bTweenGroup->Play(CommonTweenID::OUT);
		break;
	case State::Finished:
		Host().SetActive(false);
		break;
	case State::Init:
		break;
	}
}
