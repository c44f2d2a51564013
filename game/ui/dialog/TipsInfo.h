#pragma once

#include "game/core/save/SavedState.h"
#include "masterdata/TipsDialogParam.h"

#include <array>

// Which tips the player has come across and which of them are still to be read. Part of a saved game.
class TipsInfo : public SavedState {
public:
	using Tip = TIPSDIALOGPARAM::Defs;
	enum class TipsNewState : int32_t { NotFound, New, Found };

	static constexpr int32_t S_VERSION = 2;
	static constexpr int TIPS_MAX_NUM = 300;

	void Initialize(); // for a new game

	TipsNewState GetNewState(Tip idx) const { return _tipsNewStates.at(idx); }
	void SetNewState(Tip idx, TipsNewState state); // with a new one, the tip that it leads to becomes new
	void ChangeAllTipsState(TipsNewState state);

	// A tip for the loading screen, never the previous one (-1: none): a greeting for a returning player, or
	// any that the player knows. None when there is no other.
	static Tip GetRandomGoTitleTips(int32_t beforeIdx);
	Tip GetRandomFoundTips(int32_t beforeIdx) const;

private:
	void Fields(SaveFields& fields) override;
	void FollowLink(Tip idx);

	std::array<TipsNewState, TIPS_MAX_NUM> _tipsNewStates{}; // indexed by uid
};
