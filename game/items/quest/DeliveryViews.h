#pragma once

#include "game/items/quest/QuestViews.h"
#include "game/items/ui/UISelectNumWithQualityBase.h"
#include "game/ui/picker/ItemSelectNumSetData.h"
#include "game/ui/picker/NumSelectUIRequestItemBase.h"

// The parts of the screen on which goods are handed in.
namespace ui {

// How many of each quality go towards one entry of a request.
class QuestRequireSetData : public ItemSelectNumSetData {
public:
	QuestRequireSetData() = default;
	// Begins with the lowest qualities that will do.
	QuestRequireSetData(Id<QUESTPARAM> questId, int requestIdx)
		: QuestRequireSetData(quest::WishOf(questId, requestIdx)) {}
	explicit QuestRequireSetData(const quest::Wish& wish);

	int32_t TotalRequestNum = 0;

	bool IsEnaghItemNum() const { return TotalRequestNum == GetTotalUse(); }
};

class DeliveryUIRequestItem : public NumSelectUIRequestItemBase {
public:
	void Show(const QuestRequireSetData& choice);

	static void Publish(Publisher& row);

private:
	Ref<MeshTextEx> _num;
};

// A reward, which beats a few times when better goods have raised it.
class DeliveryUIRewordItem : public QuestDetailItem {
public:
	static constexpr int LOOP_MAX = 4;

	void SetRewordUp(bool up, int32_t num);

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& row);

private:
	Ref<BTweenGroup> _BTweenGroup;
	Color _defaultTextColor;
	bool _isUp = false;
	int _loopCount = 0;
};

class RewardStarView : public Component {
public:
	void SetMaxStar(int maxNum);
	void SetActiveStarNum(int num);

	static void Publish(Publisher& view);

private:
	std::vector<Ref<SceneObject>> _stars; // each in front of an empty star
};

// The window in which the player changes one choice. Only a choice of the whole number can be decided.
class DeliveryUISelectNum : public UISelectNumWithQualityBase<QuestRequireSetData> {
public:
	void Open(QuestRequireSetData& choice);

	bool UserInputsBase() override;
	void ChangeInputMode(InputMode mode) override;
	void OnNumChanged(int num) override;
	int GetMaxNum() override;
	bool CanRaise(int next) override { return next <= GetMaxNum(); }
	bool CanDecide() override { return _workSpaceData.IsEnaghItemNum(); }

	static void Publish(Publisher& window);

private:
	void UserInputsOfButtons();
	void ShowTotal();

	Ref<SceneObject> _checkIcon;
	Ref<MeshTextEx> _currentItemNum;
};

} // namespace ui
