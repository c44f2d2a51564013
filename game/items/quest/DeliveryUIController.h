#pragma once

#include "game/items/quest/DeliveryViews.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/dialog/UIWindow.h"

namespace ui {

// Lets the player choose which of their goods a villager gets; better ones may raise the reward. The screen takes and
// gives nothing itself: it leaves the hand-over with the scripts' Quest module, for when the request is finished.
class DeliveryUIController : public Component {
public:
	enum class State { Starting, ListSelect, NumSelect, DeliverDialog, Finishing, Finished };
	enum class InputMode { List, Submit, Back };
	enum class RichRank { Default, Rank_1, Rank_2 };

	void Initialize();
	void Open(Id<QUESTPARAM> questId);
	// It stays, with its answer, until the script destroys it.
	bool IsFinished() const { return _window.IsClosed(); }
	bool IsDeliveredCompleted() const { return _isDeliveryCompleted; }

	void OnUpdate() override;
	static void Publish(Publisher& screen);

private:
	using Choices = std::array<QuestRequireSetData, quest::ENTRIES>;

	static void DeliverItem(quest::QuestId questId, const Choices& choices, RichRank rank);

	void ChangeState(State state);
	bool IsComplete() const;
	void CheckReward();
	void UserInputs();
	void MoveCursor(InputMode mode, int row);
	void ShowCursor();
	void OnClickSelectNum(int index);
	void OnClickDecide();
	void OnClickBack();
	void OnDeliverDialogFinished(DialogButton button);

	Ref<BTweenGroup> _BTweenGroup;
	Ref<MeshTextEx> _client;
	Ref<UIButtonBase> _decideButton;
	Ref<UIButtonBase> _backButton;
	std::array<Ref<DeliveryUIRequestItem>, quest::ENTRIES> _requests;
	std::array<Ref<UIButtonBase>, quest::ENTRIES> _openSelectNumButton;
	std::array<Ref<DeliveryUIRewordItem>, quest::ENTRIES> _rewords;
	Ref<DeliveryUISelectNum> _selectNumWindow;
	Ref<RewardStarView> _rewardStarView;
	Choices _questRequireSetDatas;
	bool _isDeliveryCompleted = false;
	quest::QuestId _questId{};
	InputMode _inputMode = InputMode::List;
	RichRank _rich_rank = RichRank::Default;
	int _selectIndex = 0;
	UIWindow<State, State::Starting, State::ListSelect, State::Finishing, State::Finished> _window;
};

} // namespace ui
