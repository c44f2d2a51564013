#pragma once

#include "engine/base/Delegate.h"
#include "engine/world/Component.h"

#include <vector>

class BTweenGroup;
class CanvasGroup;
class Image;
class UIButtonBase;

namespace ui {

// One entry's score, whose digits roll until it is announced.
class UIEvaluationScore : public Component {
public:
	enum class State { Hide, NoScore, Rand, Score };

	void SetScore(int score) { _scorePoint = score; }
	void Enable() { ChangeState(State::NoScore); }
	void Disable() { ChangeState(State::Hide); }
	// A hidden panel stays hidden.
	void StartRandom();
	void AnnounceScore();

	void OnUpdate() override;
	static void Publish(Publisher& panel);

private:
	void ChangeState(State state);
	void ShowNumber(int value);

	std::vector<Ref<Image>> _scores; // the digits, the ones first
	int _scorePoint = 0;
	State _state = State::Hide;
};

// The board on which the judging reveals the player's scores, a panel for each entry.
class UIEvaluationResult : public Component {
public:
	void Initialize();
	void SetResultPoints(const std::vector<int>& results);
	void Open();
	void StartRandom(int idx) { _evaluationScores.at(idx)->StartRandom(); }
	void AnnounceScore(int idx) { _evaluationScores.at(idx)->AnnounceScore(); }
	void SetClickActionTouchPanel(Delegate<void(int)> action);
	void Close() { StartRoutine(Leave()); } // It destroys itself when it has gone.

	static void Publish(Publisher& board);

private:
	Task<> Leave();

	std::vector<Ref<UIEvaluationScore>> _evaluationScores;
	Ref<BTweenGroup> _BTweenGroup;
	Ref<CanvasGroup> _canvasGroup;
	Ref<UIButtonBase> _touchPanel;
};

}
