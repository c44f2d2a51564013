#pragma once

#include "engine/world/Component.h"

class BTweenGroup;
class MeshTextEx;

namespace tournament {

// What the HUDs of the fishing and the mine contest share: a countdown, the score with the latest gain, and a banner
// when time is up. Each serves one contest, so its flags are never reset.
class UIScoredTournament : public Component {
public:
	void Init();
	void SetScoreText(int current, int add);
	void SetTimeText(float time);                         // seconds
	bool IsShowReady() const { return _isShowReady; }     // the countdown has ended
	bool IsShowTimeOut() const { return _isShowTimeOut; } // the banner "time out" has been shown

	static void Publish(Publisher& hud);

protected:
	Task<> CountDown();
	Task<> TimeUp();
	static Task<> PlayThrough(Ref<BTweenGroup> tweens, std::string_view animation);

	static constexpr float PAUSE = 0.5f; // seconds before the countdown, and for which the banner stands

private:
	Ref<BTweenGroup> _startBTweenGroup, _scoreBTweenGroup, _finishBTweenGroup;
	Ref<MeshTextEx> _score, _addScore, _timeText;
	bool _isShowReady = false;
	bool _isShowTimeOut = false;
};

// The fishing contest's is started and ended by a whistle.
class UIFishingTournament : public UIScoredTournament {
public:
	void PlayCountDownAndWait();
	void PlayTimeUpAndWait() { StartRoutine(WhistleAndTimeUp()); }

private:
	Task<> WhistleAtGo();
	Task<> WhistleAndTimeUp();
};

// The mine contest's also shows how the final score comes about.
class UIMineTournament : public UIScoredTournament {
public:
	void PlayCountDownAndWait() { StartRoutine(CountDown()); }
	void PlayTimeUpAndWait() { StartRoutine(TimeUp()); }
	void SetResultText(int origineScore, int itemNum, float bonus, int lastScore);
	void ShowResult() { StartRoutine(OpenResult()); }
	void CloseResult();
	bool IsShowResult() const { return _isShowResult; }
	bool IsCloseResult() const { return _isCloseResult; }

	static void Publish(Publisher& hud);

private:
	Task<> OpenResult();

	Ref<BTweenGroup> _resultBTweenGroup;
	Ref<MeshTextEx> _resultPoint_Num, _resultItemNum_Num, _resultBonus_Num, _resultLast_Formula, _resultLast_Num;
	bool _isShowResult = false;
	bool _isCloseResult = false;
};

}
