/*
 * Keeps the state of each tip by its number and draws random tips for the loading screen.
 * ForEachTip is the common walk over the table, and AnyOther builds on it to collect the
 * candidates that pass a test. States spread along links: a tip that becomes New through
 * SetNewState makes the one it links to New as well. Fields runs the same step for data of version
 * 1.
 */
#include "game/ui/dialog/TipsInfo.h"

#include "engine/base/Random.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/title/TitleUI.h"
#include "masterdata/TIPSCATEGORY.h"

#include <vector>

namespace {

bool IsGreeting(TipsInfo::Tip tip) {
	return tip >= TIPSDIALOGPARAM::GoIngame_001 && tip <= TIPSDIALOGPARAM::GoIngame_004;
}

// Every tip of the table.
template <class Act>
void ForEachTip(Act act) {
	// The table may have more rows than the state array has places, so the walk ends at whichever
	// is smaller.
	const int count = Min(int(TableAccessor::TipsDialogParam()->GetSize()), TipsInfo::TIPS_MAX_NUM);
	for (int tip = 0; tip < count; tip++) act(TipsInfo::Tip(tip));
}

// Gathers the candidates first, so that one draw settles it, however few pass the test.
template <class Test>
TipsInfo::Tip AnyOther(int32_t before, Test test) {
	std::vector<TipsInfo::Tip> tips;
	ForEachTip([&](TipsInfo::Tip tip) {
		if (int32_t(tip) != before && test(tip)) tips.push_back(tip);
	});
	return tips.empty() ? TIPSDIALOGPARAM::None : tips[std::size_t(Random::Range(0, int(tips.size())))];
}

}

void TipsInfo::Initialize() {
	// Clears the places beyond the table's end too, which the walks below don't reach.
	_tipsNewStates.fill(TipsNewState::NotFound);
	if (TitleUI::TestMode()) {
		ForEachTip([this](Tip tip) { _tipsNewStates[tip] = TipsNewState::New; });
	} else {
		ChangeAllTipsState(TipsNewState::NotFound);
	}
}

void TipsInfo::ChangeAllTipsState(TipsNewState state) {
	const auto table = TableAccessor::TipsDialogParam();
	ForEachTip([&](Tip tip) {
		// Tips of this category are Found whatever state is asked for, so GetRandomFoundTips can
		// draw them from the start of a game.
		_tipsNewStates[tip] = table->category(tip) == TIPSCATEGORY::LoadingOnly ? TipsNewState::Found : state;
	});
}

void TipsInfo::SetNewState(Tip idx, TipsNewState state) {
	_tipsNewStates.at(idx) = state;
	if (state == TipsNewState::New) FollowLink(idx);
}

void TipsInfo::FollowLink(Tip idx) {
	const uint32_t link = TableAccessor::TipsDialogParam()->link_tips(idx);
	if (link == TIPSDIALOGPARAM::None) return;
	TipsNewState& linked = _tipsNewStates.at(link);
	// Only an unknown tip is raised to New; one that has been read stays Found. The link of the
	// linked tip isn't followed from here.
	if (linked == TipsNewState::NotFound) linked = TipsNewState::New;
}

TipsInfo::Tip TipsInfo::GetRandomGoTitleTips(int32_t beforeIdx) { return AnyOther(beforeIdx, IsGreeting); }

TipsInfo::Tip TipsInfo::GetRandomFoundTips(int32_t beforeIdx) const {
	return AnyOther(beforeIdx, [this](Tip tip) {
		return tip != TIPSDIALOGPARAM::None && !IsGreeting(tip) && _tipsNewStates[tip] != TipsNewState::NotFound;
	});
}

void TipsInfo::Fields(SaveFields& fields) {
	const int32_t version = fields.Version(S_VERSION);
	// Goes over the whole array, not just the table's rows, so the number of saved states doesn't
	// depend on the table.
	for (TipsNewState& state : _tipsNewStates) fields.Enum(state);
	if (version == 1) { // Version 1 had no links between tips.
		ForEachTip([this](Tip tip) {
			if (_tipsNewStates[tip] != TipsNewState::NotFound) FollowLink(tip);
		});
	}
}
