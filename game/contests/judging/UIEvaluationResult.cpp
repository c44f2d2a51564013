/*
 * Shows the score board of the judging, with one panel of digits per entry. The points come in
 * through SetResultPoints before the show; each panel then rolls random numbers until
 * AnnounceScore settles it on its own points. Initialize leaves the board transparent and deaf to
 * touches, which Open and SetClickActionTouchPanel change.
 */
#include "game/contests/judging/UIEvaluationResult.h"

#include "engine/base/Random.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/UIAssetPath.h"

namespace ui {

COMPONENT(UIEvaluationScore)
void UIEvaluationScore::Publish(Publisher& panel) { panel.Required("digits", &UIEvaluationScore::_scores); }

void UIEvaluationScore::StartRandom() {
	// A hidden panel ignores this, so an unused one stays off the board.
	if (_state != State::Hide) ChangeState(State::Rand);
}

void UIEvaluationScore::AnnounceScore() {
	if (_state != State::Hide) ChangeState(State::Score);
}

void UIEvaluationScore::ChangeState(State state) {
	_state = state;
	Host().SetActive(state != State::Hide);
	if (state == State::Score) ShowNumber(_scorePoint);
	if (state != State::NoScore) return;
	for (const Ref<Image>& digit : _scores) digit->Host().SetActive(false);
}

void UIEvaluationScore::OnUpdate() {
	constexpr int HIGHEST = 100;
	if (_state == State::Rand) ShowNumber(Random::Range(0, HIGHEST + 1));
}

void UIEvaluationScore::ShowNumber(int value) {
	for (const Ref<Image>& digit : _scores) {
		// The digits run from the lowest place up: 75 sets 5, then 7, and hides the third. The
		// front digit stays on, so that 0 shows as a 0.
		digit->Host().SetActive(value > 0 || digit == _scores.front());
		digit->SetSprite(
			UIManager::Instance()->GetSprite(UIASSETPATH::ui_tournament_veldra_expo_count_000_00 + value % 10));
		value /= 10;
	}
}

COMPONENT(UIEvaluationResult)
void UIEvaluationResult::Publish(Publisher& board) {
	board.Required("scores", &UIEvaluationResult::_evaluationScores);
	board.Required("tweens", &UIEvaluationResult::_BTweenGroup);
	board.Required("group", &UIEvaluationResult::_canvasGroup);
	board.Required("touchPanel", &UIEvaluationResult::_touchPanel);
}

void UIEvaluationResult::Initialize() {
	_canvasGroup->SetAlpha(0);
	_touchPanel->SetActiveTouch(false);
}

void UIEvaluationResult::SetResultPoints(const std::vector<int>& results) {
	// All panels go off first, so that those beyond the number of results stay off.
	for (const Ref<UIEvaluationScore>& panel : _evaluationScores) panel->Disable();
	for (std::size_t i = 0; i < results.size(); i++) {
		_evaluationScores.at(i)->SetScore(results[i]);
		_evaluationScores[i]->Enable();
	}
}

void UIEvaluationResult::Open() { _BTweenGroup->Play(CommonTweenID::IN); }

void UIEvaluationResult::SetClickActionTouchPanel(Delegate<void(int)> action) {
	_touchPanel->Init(std::move(action));
	_touchPanel->SetActiveTouch(true);
}

Task<> UIEvaluationResult::Leave() {
	_BTweenGroup->Play(CommonTweenID::OUT);
	// Destroying the board earlier would cut off its closing tween.
	co_await Until([this] { return !_BTweenGroup->IsPlaying(); });
	Host().Destroy();
}

}
